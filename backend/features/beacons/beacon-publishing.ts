/*
 * Turns a confirmed submission into listed events, or records on it why none were listed.
 * `publish` settles the venue, expands the details into dates, drops those that are over or too
 * far off, sets aside those already listed, and adds an event row for each date that is left. The
 * outcome is written onto the submission itself, so callers read the result from the object they
 * passed in. All days and times are reckoned in the one town's time zone.
 */
import { randomUUID } from 'node:crypto';

import {
  addZonedDays,
  parseZonedDateKey,
  SALTMERE_TIME_ZONE,
  zonedDateKey,
  zonedDateOf,
  zonedInstant,
  zonedWeekdayName,
} from '@/common/zoned-time';
import { type EventCategory } from '@/data/events/event';

import { type State } from '../../feature';
import { SAMPLE_FLYERS, sampleFlyerPath } from '../../program/sample-flyers';
import { type EventRow, events, toEventRow } from '../events';
import { addStatedVenue, localities, type VenueRow, venues } from '../places';
import { type ConfirmedDetails, type ListedDate, type Submission } from './beacon-submissions';

/**
 * Counted from today, so days 0 to 27: four whole weeks, in which each weekday falls exactly four
 * times.
 */
const WEEKLY_DAYS = 28;
const FARTHEST_DAYS = 90;

/**
 * Reduces a text to its lowercase letters and digits for comparing, so "The Porch!" and "the
 * porch" both become "theporch". A text of punctuation alone becomes empty.
 */
export const plain = (text: string) => text.toLowerCase().replace(/[^\p{L}\p{N}]+/gu, '');

const dayAhead = (state: State, days: number) => addZonedDays(zonedDateOf(state.now()), days);

/**
 * Without a time this is midnight at the start of the day. `day` must already be a valid date key,
 * since the parse result isn't checked. `daysLater` serves ends after midnight: 2026-03-20 with
 * 01:00 and 1 gives 01:00 on the 21st.
 */
export function instantOf(day: string, time: string | null, daysLater = 0): number {
  const [hour, minute] = (time ?? '00:00').split(':').map(Number) as [number, number];
  return zonedInstant(addZonedDays(parseZonedDateKey(day)!, daysLater), hour, minute);
}

/**
 * Without a venue nothing matches, not even events that have no venue either.
 */
export function listedAt(state: State, venueId: string | null, day: string): EventRow[] {
  return state
    .rows(events)
    .filter(({ status, local_date }) => status === 'listed' && local_date === day)
    .filter(({ venue_id }) => venue_id !== null && venue_id === venueId);
}

/** The venue that the words name. Any other place is taken as stated, and is not on the map. */
function venueFor(state: State, place: string): VenueRow {
  // The place may go on after the name, as in "The Porch, upstairs". A name that reduces to
  // nothing would be a prefix of every place, so it is swapped for a hyphen, which `plain` never
  // leaves in a text.
  const known = state
    .rows(venues)
    .find(({ name, published }) => published && plain(place).startsWith(plain(name) || '-'));
  if (known) return known;
  const towns = state.rows(localities);
  // A place that names no known town falls to the first one, so the table must have at least one
  // row.
  const town = towns.find(({ name }) => plain(place).includes(plain(name))) ?? towns[0]!;
  return addStatedVenue(state, place, town);
}

/**
 * A schedule wins over weekly days, and those win over the single date. Weekly days ignore
 * `details.date`: from Friday 1 May 2026, "thursday" gives 7, 14, 21 and 28 May.
 */
function datesOf(state: State, details: ConfirmedDetails): ListedDate[] {
  const { event: title, date, start_time, end_time, schedule, recurrence_days } = details;
  if (schedule) return schedule;
  const days = recurrence_days
    ? Array.from({ length: WEEKLY_DAYS }, (_, ahead) => dayAhead(state, ahead))
        .filter((day) => recurrence_days.includes(zonedWeekdayName(day).toLowerCase()))
        .map(zonedDateKey)
    : [date];
  return days.map((day) => ({ title, date: day, start_time, end_time }));
}

function toBeaconEvent(state: State, submission: Submission, listed: ListedDate): EventRow {
  const { title, date, start_time, end_time } = listed;
  const { sample, facts } = submission;
  const category = submission.category ?? (sample && SAMPLE_FLYERS[sample.name].category);
  // An end that isn't later than the start belongs to the next day: 21:00 to 01:00 ends a day
  // later. Comparing as text works because both are zero-padded. Without both times there is no
  // end.
  const ends = start_time && end_time && instantOf(date, end_time, end_time > start_time ? 0 : 1);
  const row = toEventRow(
    {
      key: submission.id,
      title,
      category: (category ?? 'other') as EventCategory,
      place: '',
      at: start_time ?? undefined,
      text: submission.description ?? facts?.notes,
      price: facts?.price,
      day: date,
      timeZone: SALTMERE_TIME_ZONE,
      startsAt: instantOf(date, start_time),
      endsAt: ends || null,
      flyerName: '',
      repeats: null,
    },
    state.origin,
    state.now().getTime(),
  );
  return {
    ...row,
    id: randomUUID(),
    venue_id: submission.details!.venue_id,
    origin: 'community-beacon',
    posted_by: submission.member_id,
    just_posted: true,
    community_evidence: submission.capture_mode === 'typed' ? 'typed' : 'photo',
    community_contributor_link: submission.link,
    // A member's own photo stays private here: only the backend's flyers become pictures.
    ...(sample && { image_url: state.origin + sampleFlyerPath(sample), image_aspect: 0.75 }),
  };
}

/** A typed event is held by any other at its venue that day, until the member tells them apart. */
function isListed(state: State, submission: Submission, { title, date }: ListedDate): boolean {
  // An unanswered typed event is stopped by whatever is listed there that day; otherwise the
  // titles must agree too.
  const anyWillDo = submission.capture_mode === 'typed' && !submission.distinct_from_listed;
  return listedAt(state, submission.details!.venue_id, date).some(
    (other) => anyWillDo || plain(other.title) === plain(title),
  );
}

/** Lists the dates of a confirmed submission, or leaves it confirmed with the reason why not. */
export function publish(state: State, submission: Submission): void {
  const details = submission.details!;
  // Goes back to plain `confirmed` first and then lays the outcome over it, so a date reason from
  // an earlier attempt can't linger.
  const settle = (outcome: Partial<Submission>) =>
    void Object.assign(submission, { status: 'confirmed', date_reason: null }, outcome);
  // Stored on the details, so a later attempt reuses the venue instead of stating the place anew.
  details.venue_id ??= venueFor(state, details.place).id;

  const today = zonedDateKey(dayAhead(state, 0));
  // A timed date must still lie ahead, while an untimed one counts until its day is over. At noon,
  // 11:00 today is dropped but today without a time stays.
  const upcoming = datesOf(state, details).filter(({ date, start_time }) =>
    start_time ? instantOf(date, start_time) > state.now().getTime() : date >= today,
  );
  if (upcoming.length === 0) {
    const single = details.date < today ? 'passed' : 'started';
    return settle({
      hold: 'date',
      date_reason: details.recurrence_days ? 'no-upcoming-date' : single,
    });
  }

  // The last day counts: on 1 May 2026 that is 30 July. If some dates are near enough, the farther
  // ones are left out; if none is, the submission is held.
  const near = upcoming.filter(({ date }) => date <= zonedDateKey(dayAhead(state, FARTHEST_DAYS)));
  if (near.length === 0) return settle({ hold: 'too-far' });

  // Checked before any row is added, so dates of the same submission can't hold one another back.
  const linked = near.filter((each) => isListed(state, submission, each));
  const added = near
    .filter((each) => !linked.includes(each))
    .map((each) => toBeaconEvent(state, submission, each));
  const linked_dates = linked.map(({ date }) => date);
  if (added.length === 0) return settle({ hold: 'already-listed', linked_dates });

  state.rows(events).push(...added);
  settle({
    status: 'live',
    hold: null,
    event_id: added[0]!.id,
    published_dates: added.map(({ local_date }) => local_date!),
    linked_dates,
  });
}
