/*
 * Decides whether a nearby tip still makes sense at a given moment, and whether its web address
 * may become a link.
 */
import { httpsSiteOf } from '@/common/web-addresses';
import { type Instant } from '@/common/zoned-time';
import { eventDayHasPassed, parseEventTime } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { hasListedTime } from '@/data/events/event-traits';

/** Whether there is still a reason to go somewhere before or after the event. */
export function isNearbyEligible(event: Event, now: Instant): boolean {
  const at = Number(now);
  const start = parseEventTime(event.startTime);
  if (start === null || !Number.isFinite(at)) return false;
  // Comes after the start check, so an unreadable start is refused even when no time is listed.
  if (!hasListedTime(event)) return !eventDayHasPassed(event, now);
  if (event.endTime === undefined) return at < start;
  const end = parseEventTime(event.endTime);
  // An end at or before the start fails at any hour: 19:00 to 18:00 is false even at noon.
  return end !== null && end > start && at < end;
}

export interface NearbyLink {
  url: string;
  /** As shown. */
  host: string;
}

export function nearbyLinkOf(url: string | null | undefined): NearbyLink | null {
  const host = url ? httpsSiteOf(url) : null;
  return url && host ? { url, host } : null;
}
