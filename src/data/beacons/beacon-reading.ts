import { asDay, asList, asRow, nonBlank, oneOf, type Row } from '@/data/backend/row-fields';
import { asLooseId, type TimeSpan, toTimeSpan } from '@/data/beacons/row-values';

/** Why a confirmed Vedude is not live. */
export const BEACON_HOLDS = [
  'place',
  'date',
  'too-far',
  'already-listed',
  'details',
  'held',
  'pending',
] as const;
export type BeaconHold = (typeof BEACON_HOLDS)[number];

const DATE_REASONS = ['started', 'passed', 'no-upcoming-date'] as const;
export type BeaconDateReason = (typeof DATE_REASONS)[number];

const ELIGIBILITIES = ['public', 'closer-look'] as const;
export type BeaconEligibility = (typeof ELIGIBILITIES)[number];

const WEEKDAYS = [
  'sunday',
  'monday',
  'tuesday',
  'wednesday',
  'thursday',
  'friday',
  'saturday',
] as const;

const SCHEDULE_CHECKS = ['weekday-printed', 'weekday-rule'] as const;

/** Both or neither. */
interface WeeklyRule {
  /** Sunday first. */
  recurrenceDays?: (typeof WEEKDAYS)[number][];
  /** As printed. */
  recurrenceText?: string;
}

/** One of the dates of a flyer that lists several. */
export interface ScheduleRow extends TimeSpan {
  /** Its position in the backend's list. */
  entry: number;
  title: string;
  date: string | null;
  /** As printed. */
  dateText: string;
  /** What names another weekday than this date falls on. */
  check: (typeof SCHEDULE_CHECKS)[number] | null;
}

/** What the backend read from a flyer. Its times are texts, and need not be clocks. */
export interface BeaconFacts extends WeeklyRule {
  event: string | null;
  date: string | null;
  dateText: string | null;
  place: string | null;
  streetAddress: string | null;
  city: string | null;
  startTime: string | null;
  endTime: string | null;
  timeText: string | null;
  price: string | null;
  ticketUrl: string | null;
  notes: string | null;
  /** Two rows or more. */
  schedule?: ScheduleRow[];
  /** False when the place may as well be a brand or a sponsor. */
  placeKnown?: boolean;
}

interface ConfirmedDate extends TimeSpan {
  entry: number;
  title: string;
  date: string;
}

/** What the member confirmed, as the backend keeps it. */
export interface ConfirmedBeacon extends TimeSpan, WeeklyRule {
  event: string;
  date: string;
  place: string;
  schedule?: ConfirmedDate[];
  /** The days on which it was matched to events that were listed already. */
  linkedDates?: string[];
  venueId?: string;
}

export interface BeaconReading {
  /** As sent: the backend may know more words than the app. */
  status: string;
  facts: BeaconFacts | null;
  confirmed: ConfirmedBeacon | null;
  liveEventId?: string;
  hold?: BeaconHold;
  /** The backend couldn't tell that the event is public, and keeps it private. */
  closerLook?: true;
  eligibility?: BeaconEligibility;
  dateReason?: BeaconDateReason;
  publishedDates?: string[];
}

export function toReading(row: Row): BeaconReading {
  const status = row.status as string;
  const details = asRow(row.confirmed) ?? {};
  const isWaiting = status === 'confirmed';
  const liveEventId = status === 'live' ? asLooseId(details.event_id) : null;
  const hold = isWaiting ? oneOf(BEACON_HOLDS, details.hold) : null;
  const eligibility = oneOf(ELIGIBILITIES, details.eligibility);
  const dateReason = hold === 'date' ? oneOf(DATE_REASONS, details.date_reason) : null;
  const publishedDates = asList(details.published_dates).flatMap((day) => asDay(day) ?? []);
  return {
    status,
    facts: toFacts(row.facts),
    confirmed: toConfirmation(row.confirmed),
    ...(liveEventId && { liveEventId }),
    ...(hold && { hold }),
    ...(isWaiting && details.closer_look === true && { closerLook: true }),
    ...(eligibility && { eligibility }),
    ...(dateReason && { dateReason }),
    ...(publishedDates.length > 0 && { publishedDates }),
  };
}

export function toFacts(value: unknown): BeaconFacts | null {
  const row = asRow(value);
  if (!row) return null;
  const schedule = asList(row.schedule).flatMap((each, entry) => toScheduleRow(each, entry) ?? []);
  return {
    event: nonBlank(row.event),
    date: asDay(row.date),
    dateText: nonBlank(row.date_text),
    place: nonBlank(row.place),
    streetAddress: nonBlank(row.street_address),
    city: nonBlank(row.city),
    startTime: nonBlank(row.start_time),
    endTime: nonBlank(row.end_time),
    timeText: nonBlank(row.time_text),
    price: nonBlank(row.price),
    ticketUrl: nonBlank(row.ticket_url),
    notes: nonBlank(row.notes),
    ...weeklyRule(row),
    ...(schedule.length > 1 && { schedule }),
    ...(typeof row.place_known === 'boolean' && { placeKnown: row.place_known }),
  };
}

function toScheduleRow(value: unknown, entry: number): ScheduleRow | null {
  const row = asRow(value) ?? {};
  const title = nonBlank(row.title);
  const dateText = nonBlank(row.date_text);
  if (!title || !dateText) return null;
  const check = oneOf(SCHEDULE_CHECKS, row.check);
  return { entry, title, date: asDay(row.date), dateText, ...toTimeSpan(row), check };
}

export function toConfirmation(value: unknown): ConfirmedBeacon | null {
  const row = asRow(value) ?? {};
  const event = nonBlank(row.event);
  const date = asDay(row.date);
  const place = nonBlank(row.place);
  if (!event || !date || !place) return null;
  const schedule = asList(row.schedule).flatMap((each) => toConfirmedDate(each) ?? []);
  const linkedDates = asList(row.linked_events).flatMap((each) => asDay(asRow(each)?.date) ?? []);
  const venueId = asLooseId(row.venue_id);
  return {
    event,
    date,
    place,
    ...toTimeSpan(row),
    ...weeklyRule(row),
    ...(schedule.length > 0 && { schedule }),
    ...(linkedDates.length > 0 && { linkedDates }),
    ...(venueId && { venueId }),
  };
}

function toConfirmedDate(value: unknown): ConfirmedDate | null {
  const row = asRow(value) ?? {};
  const title = nonBlank(row.title);
  const date = asDay(row.date);
  if (!title || !date || typeof row.entry !== 'number') return null;
  return { entry: row.entry, title, date, ...toTimeSpan(row) };
}

export function weeklyRule(row: Row): WeeklyRule {
  const given = asList(row.recurrence_days);
  const recurrenceDays = WEEKDAYS.filter((day) => given.includes(day));
  const recurrenceText = nonBlank(row.recurrence_text);
  // A repeat or a word that is no weekday leaves fewer days than were given.
  const isSound = given.length > 0 && recurrenceDays.length === given.length;
  return isSound && recurrenceText ? { recurrenceDays, recurrenceText } : {};
}
