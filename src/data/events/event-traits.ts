import { type Instant, zonedDateKey, zonedDateOf } from '@/common/zoned-time';
import { type DatedRecord, eventDayKey, eventTimeZone } from '@/data/events/chronology';
import { categoryMembership, type Event, type EventCategory } from '@/data/events/event';

/** What kind of event it is: where it comes from, and whose word its start time is. */

export function eventCategories(event: Pick<Event, 'category' | 'categories'>): EventCategory[] {
  return categoryMembership(event.category, event.categories);
}

/** What tells when an event is on: records other than events have it too. */
export interface TimedRecord extends DatedRecord, Pick<Event, 'endTime' | 'timeQualifier'> {
  startTimeKnown?: boolean;
}

export function isTonightQualified(
  event: Pick<TimedRecord, 'startTimeKnown' | 'timeQualifier'>,
): boolean {
  return event.startTimeKnown === false && event.timeQualifier === 'tonight';
}

export function isEventTonight(event: TimedRecord, now: Instant): boolean {
  return (
    isTonightQualified(event) &&
    !Number.isNaN(Number(now)) &&
    eventDayKey(event) === zonedDateKey(zonedDateOf(now, eventTimeZone(event)))
  );
}

export function hasListedTime(event: Pick<TimedRecord, 'startTimeKnown'>): boolean {
  return event.startTimeKnown !== false;
}

export function isCommunityTime(event: Pick<Event, 'startTimeSource'>): boolean {
  return event.startTimeSource === 'community';
}

/** The listing itself gives no start time, whether or not members have supplied one. */
export function lacksSourceTime(event: Event): boolean {
  return !hasListedTime(event) || isCommunityTime(event);
}

export function communityTimeTag(event: Event): string | null {
  if (!isCommunityTime(event) || !event.communityStart) return null;
  switch (event.communityStart.status) {
    case 'confirmed':
      return 'locals confirm';
    case 'disputed':
      return 'still confirming';
    default:
      return 'from a local';
  }
}

export function isCommunityBeacon(event: Pick<Event, 'origin'>): boolean {
  return event.origin === 'community-beacon';
}

export function isTypedCommunityBeacon(event: Event): boolean {
  return isCommunityBeacon(event) && event.communityEvidence === 'typed';
}

export function isSocialFind(event: Event): boolean {
  return event.socialFind !== undefined && !isCommunityBeacon(event);
}

export function isAwaitingConfirmation(event: Event): boolean {
  return event.awaitingConfirmation === true && !isCommunityBeacon(event);
}
