import { formatClock, formatLongDay, formatShortDay, zonedClockOf } from '@/common/date-words';
import { SALTMERE_TIME_ZONE, type ZonedDate } from '@/common/zoned-time';
import {
  type DatedRecord,
  eventLocalDate,
  eventTimeZone,
  parseEventTime,
} from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import {
  communityTimeTag,
  hasListedTime,
  isEventTonight,
  isTonightQualified,
  type TimedRecord,
} from '@/data/events/event-traits';

/** How the whole app says when an event is and what it costs, always in the event's own zone. */

export const UNKNOWN_TIME_LABEL = 'Time TBA';
export const TIME_NOT_LISTED_LABEL = 'Time not listed';
export const TONIGHT_LABEL = 'Tonight';
export const EVENING_TIME_NOT_LISTED_LABEL = 'Evening · time not listed';
export const UNKNOWN_DATE_LABEL = 'Date TBA';

const OFFER_DISPLAY: ReadonlyMap<string, string> = new Map([
  ['included with general admission', 'Included with admission'],
  ['no cover charge', 'No cover'],
]);

export type EventDateStyle = 'long' | 'short' | 'none';

/** The instant must parse: "7:30 PM". */
export function formatClockTime(instant: string, zone: string = SALTMERE_TIME_ZONE): string {
  return formatClock(zonedClockOf(parseEventTime(instant)!, zone));
}

/** "7:00 PM - 10:00 PM", or what stands in for a time that nobody has listed. */
export function formatEventTimeRange(event: TimedRecord, now: Date = new Date()): string {
  if (parseEventTime(event.startTime) === null) return UNKNOWN_TIME_LABEL;
  if (!hasListedTime(event)) {
    if (!isTonightQualified(event)) return TIME_NOT_LISTED_LABEL;
    return isEventTonight(event, now) ? TONIGHT_LABEL : EVENING_TIME_NOT_LISTED_LABEL;
  }
  const zone = eventTimeZone(event);
  const start = formatClockTime(event.startTime, zone);
  return event.endTime === undefined || parseEventTime(event.endTime) === null
    ? start
    : `${start} - ${formatClockTime(event.endTime, zone)}`;
}

/** Lets a long line break beside a time rather than within it, before "PM". */
export function keepTimesWhole(line: string): string {
  return line.replace(/ (?=[AP]M\b)/g, '\u00a0');
}

/** "Friday, March 7". The zone is only for a bare instant: a record has its own. */
export function formatEventDate(
  when: DatedRecord | string,
  zone: string = SALTMERE_TIME_ZONE,
): string {
  return wordDate(when, zone, formatLongDay);
}

/** "Fri, Mar 7". */
export function formatShortEventDate(
  when: DatedRecord | string,
  zone: string = SALTMERE_TIME_ZONE,
): string {
  return wordDate(when, zone, formatShortDay);
}

function wordDate(
  when: DatedRecord | string,
  zone: string,
  format: (date: ZonedDate) => string,
): string {
  const date = eventLocalDate(
    typeof when === 'string' ? { startTime: when, timeZone: zone } : when,
  );
  return date ? format(date) : UNKNOWN_DATE_LABEL;
}

/** "Tuesday, June 9 · 6:30 PM - 8:00 PM · locals confirm". */
export function formatEventWhen(
  event: Event,
  now: Date = new Date(),
  dateStyle: EventDateStyle = 'long',
): string {
  const parts = [formatEventTimeRange(event, now)];
  if (dateStyle === 'short') parts.unshift(formatShortEventDate(event));
  else if (dateStyle !== 'none') parts.unshift(formatEventDate(event));
  const tag = communityTimeTag(event);
  if (tag) parts.push(tag);
  return parts.join(' · ');
}

export function isUnlistedTimeLabel(event: Event, now: Date = new Date()): boolean {
  return [TIME_NOT_LISTED_LABEL, EVENING_TIME_NOT_LISTED_LABEL, UNKNOWN_TIME_LABEL].includes(
    formatEventTimeRange(event, now),
  );
}

export function offerChipLabel(event: Event): string | null {
  return event.priceOrCover ?? event.dealSummary ?? null;
}

export function offerChipDisplay(offer: string): string {
  return OFFER_DISPLAY.get(offer.trim().toLowerCase()) ?? offer;
}
