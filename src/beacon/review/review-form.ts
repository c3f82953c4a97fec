/*
 * Turns what was read from a flyer into an editable form, then judges that form. initialForm fills
 * the form from the reading; judgeReview works out from the reading and the current form what was
 * missing, which dates and times apply, what is wrong and whether there is anything to confirm.
 * Both start from prefillOf, so the fields shown empty at first are the ones reported as missing.
 * Nothing is stored here: a changed form has to be judged again.
 */
import {
  firstUpcomingDate,
  includedByDefault,
  scheduleChoices,
  scheduleRowState,
} from '@/beacon/review/flyer-schedule';
import { namesTown, placeFromReading } from '@/beacon/review/read-place';
import {
  beaconStartHasPassed,
  beaconWeeklyDates,
  formatBeaconDay,
} from '@/beacon/when/beacon-days';
import {
  type Clock,
  clockOf,
  formatBeaconTime,
  isClockEmpty,
  NO_CLOCK,
  timeOfClock,
} from '@/beacon/when/clock';
import { CHOOSE_TIME } from '@/beacon/when/when-words';
import { type Instant } from '@/common/zoned-time';
import { type BeaconFacts } from '@/data/beacons/beacon-reading';
import { type BeaconConfirmation } from '@/data/beacons/beacon-repository';
import { type TimeSpan } from '@/data/beacons/row-values';

/** What the member has made of a reading so far. */
export interface ReviewForm {
  weekly: boolean;
  editing: boolean;
  event: string;
  date: string | null;
  place: string;
  venueId: string | null;
  /** Of a flyer with many dates: the ticked entries, and the names typed for them. */
  included: ReadonlySet<number>;
  names: ReadonlyMap<number, string>;
  start: Clock;
  end: Clock;
  timeOpen: boolean;
}

const FIELDS = ['event', 'date', 'place'] as const;
type ReviewField = (typeof FIELDS)[number];

/**
 * With a schedule the single date stays null, because the date then comes from the ticked rows.
 * The place is withheld only when placeKnown is exactly false; an undefined value still goes
 * through placeFromReading.
 */
function prefillOf(facts: BeaconFacts | null): Record<ReviewField, string | null> {
  return {
    event: facts?.event ?? null,
    date: facts?.schedule ? null : (facts?.date ?? null),
    place: facts?.placeKnown === false ? null : placeFromReading(facts),
  };
}

/** Empty when the flyer can't be listed every week. */
export function offeredWeekdays(facts: BeaconFacts | null): readonly string[] {
  return facts?.schedule ? [] : (facts?.recurrenceDays ?? []);
}

/**
 * An end time read without a start is dropped here, because timeProblemOf would refuse it and
 * block confirmation before the member had typed anything.
 */
export function initialForm(facts: BeaconFacts | null, now?: Instant): ReviewForm {
  const { event, date, place } = prefillOf(facts);
  const start = clockOf(facts?.startTime);
  const ticked = facts?.schedule?.filter((row) =>
    includedByDefault(row, scheduleRowState(row, timeOfClock(start), now)),
  );
  return {
    weekly: offeredWeekdays(facts).length > 0,
    editing: false,
    event: event ?? '',
    date,
    place: place ?? '',
    venueId: null,
    included: new Set(ticked?.map(({ entry }) => entry)),
    names: new Map(),
    start,
    end: isClockEmpty(start) ? NO_CLOCK : clockOf(facts?.endTime),
    timeOpen: false,
  };
}

/** Everything that follows from a reading and the form as it stands. */
export interface ReviewStanding {
  /** What the reader didn't find. */
  missing: ReviewField[];
  nothingRead: boolean;
  time: TimeSpan;
  weeklyDates: string[];
  timeProblem: string | null;
  startedProblem: string | null;
  /** Null while the form can't be confirmed. */
  confirmation: BeaconConfirmation | null;
}

export function judgeReview(
  facts: BeaconFacts | null,
  form: ReviewForm,
  now?: Instant,
): ReviewStanding {
  const { weekly, included, names, venueId } = form;
  const rows = facts?.schedule;
  // Three cases exclude each other for the date: a schedule, a weekly listing, or one day. Only
  // the last takes form.date.
  const isOneDay = !rows && !weekly;
  const prefill = prefillOf(facts);
  // Judged by the reading and not by the form, so a field stays in this list after the member has
  // filled it in.
  const missing = FIELDS.filter((field) => !prefill[field] && (field !== 'date' || isOneDay));

  const startTime = timeOfClock(form.start);
  // Without a start the end is null too, whatever the end clock says.
  const time = { startTime, endTime: startTime && timeOfClock(form.end) };
  const weekdays = offeredWeekdays(facts);
  const weeklyDates = weekly ? beaconWeeklyDates(weekdays, startTime, now) : [];
  // With no upcoming date to offer, nothing truthy reaches date below, and the confirmation stays
  // null.
  const firstDate = rows ? firstUpcomingDate(rows, included, startTime, now) : weeklyDates[0];
  const date = isOneDay ? form.date : firstDate;

  const timeProblem = timeProblemOf(form);
  const startedProblem =
    isOneDay && date && beaconStartHasPassed(date, startTime, now)
      ? startedText(date, startTime, weekdays.length > 0)
      : null;

  const [event, place] = [form.event.trim(), form.place.trim()];
  const confirmation =
    event && date && place && !timeProblem && !startedProblem
      ? {
          event,
          date,
          place,
          ...time,
          ...(weekly && { weekly }),
          ...(rows && { schedule: scheduleChoices(rows, included, names, event, time, now) }),
          ...(venueId && { venueId }),
        }
      : null;

  // A schedule or weekly listing never counts the date as missing, so at most two of the three
  // fields can be, and this stays false.
  const nothingRead = missing.length === FIELDS.length;
  return { missing, nothingRead, time, weeklyDates, timeProblem, startedProblem, confirmation };
}

function timeProblemOf({ start, end }: ReviewForm): string | null {
  // Comes first so that a half-set clock is named as such. With an unfinished start and a complete
  // end, the member is told to choose the time, not to add a start.
  if ([start, end].some((clock) => !isClockEmpty(clock) && !timeOfClock(clock))) {
    return CHOOSE_TIME;
  }
  return timeOfClock(end) && !timeOfClock(start)
    ? 'Add when it starts, or clear the end time.'
    : null;
}

function startedText(date: string, startTime: string | null, offersWeekly: boolean): string {
  const advice = offersWeekly
    ? 'List it every week instead, or choose the next day it happens.'
    : 'Choose the next day it happens, or check the time.';
  return `${formatBeaconTime(startTime)} on ${formatBeaconDay(date)} has already started, so Saltmere can’t publish it. ${advice}`;
}

/** What else was read. The town is left out once the place says it. */
export function optionalLines(facts: BeaconFacts | null, place: string) {
  // The town is dropped only if a street address was read as well. With a city alone it stays,
  // even when the place names it.
  if (!facts) return [];
  const { city, streetAddress, price, ticketUrl, notes } = facts;
  return [
    { label: 'Town', value: city && streetAddress && namesTown(place, city) ? null : city },
    { label: 'Price', value: price },
    { label: 'Tickets', value: ticketUrl },
    { label: 'Also on the flyer', value: notes },
  ].filter(({ value }) => value !== null);
}
