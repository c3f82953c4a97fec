/*
 * Works out which leads an event still allows, when a reminder fires and what it says, and maps
 * event ids to notification identifiers and back. It keeps no state: callers pass in the current
 * time, and times are in milliseconds while leads are in minutes.
 */
import { formatClockTime } from '@/cards/event-words';
import { eventTimeZone, parseEventTime } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { lacksSourceTime } from '@/data/events/event-traits';

/** When an event's reminder comes and what it says. A lead is the minutes before the start. */

const ONE_DAY = 1440;
/**
 * Stored reminders with a lead outside this list are discarded on reading. Keep it ascending, as
 * offeredLead falls back to the first one available.
 */
export const REMINDER_LEADS: readonly number[] = [30, 60, 120, ONE_DAY];
export const DEFAULT_REMINDER_LEAD = 60;

/** A lead is offered only while its reminder is at least this far off. */
export const MIN_REMINDER_NOTICE_MS = 60_000;

export const REMINDER_KIND = 'event-reminder';
/**
 * Scheduled notifications are recognised by this prefix alone; after a change, those already on
 * the phone would no longer be found or cancelled.
 */
const IDENTIFIER_PREFIX = 'saltmere-event-reminder:';

export function isReminderLead(value: unknown): value is number {
  return typeof value === 'number' && REMINDER_LEADS.includes(value);
}

/** Nothing without a start that its source has listed. */
export function reminderStart(event: Event): number | null {
  return lacksSourceTime(event) ? null : parseEventTime(event.startTime);
}

export function reminderFireAt(start: number, lead: number): number {
  return start - lead * 60_000;
}

export function availableLeads(event: Event, now: number): number[] {
  const start = reminderStart(event);
  if (start === null) return [];
  return REMINDER_LEADS.filter(
    (lead) => reminderFireAt(start, lead) - now >= MIN_REMINDER_NOTICE_MS,
  );
}

export function offeredLead(leads: readonly number[]): number | null {
  return leads.includes(DEFAULT_REMINDER_LEAD) ? DEFAULT_REMINDER_LEAD : (leads[0] ?? null);
}

export function reminderIdentifier(eventId: string): string {
  return IDENTIFIER_PREFIX + eventId;
}

export function eventIdOfReminder(identifier: string): string | null {
  if (!identifier.startsWith(IDENTIFIER_PREFIX)) return null;
  // A bare prefix leaves an empty id, which counts as none.
  return identifier.slice(IDENTIFIER_PREFIX.length) || null;
}

export function eventIdOfReminderData(data: unknown): string | null {
  // Null or undefined data becomes an empty object, as destructuring it directly would throw.
  const { kind, eventId } = (data ?? {}) as Record<string, unknown>;
  return kind === REMINDER_KIND && typeof eventId === 'string' && eventId ? eventId : null;
}

export function reminderContent(event: Event, lead: number): { title: string; body: string } {
  const time = formatClockTime(event.startTime, eventTimeZone(event));
  const starts = lead === ONE_DAY ? `Starts tomorrow at ${time}` : `Starts at ${time}`;
  return { title: event.title, body: event.venue ? `${starts} · ${event.venue.name}` : starts };
}
