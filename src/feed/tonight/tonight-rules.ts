/*
 * Sorts one day's events into the sections of the evening and explains an empty result.
 * tonightSections keeps the events of the given day and lets sectionOf place each one;
 * tonightEvents joins the sections again, and tonightEmpty reads them for a reason. The moment is
 * passed in throughout, so the same input gives the same answer.
 */
import { type Instant, toZonedIso } from '@/common/zoned-time';
import { eventDayKey, eventTimeZone, parseEventTime } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { hasListedTime, isTonightQualified } from '@/data/events/event-traits';
import { getEventLiveState, isActive } from '@/shell/live-state';

export const EVENING_FROM_HOUR = 17;
const EVENING_FROM_MINUTE = EVENING_FROM_HOUR * 60;

/**
 * The order in which tonightEvents joins the sections. The type below is derived from it, so a
 * name added here must also be filled in by tonightSections.
 */
const SECTION_ORDER = [
  'onNow',
  'laterTonight',
  'tonightTimeNotListed',
  'todayTimeNotListed',
  'earlierThisEvening',
] as const;

export type TonightList = (typeof SECTION_ORDER)[number];

export interface TonightSections extends Record<TonightList, Event[]> {
  /** Today's events, whichever section they reach, or none. */
  dayCount: number;
}

export type TonightEmptyKind = 'not-yet' | 'everything' | 'nothing';

/**
 * Cuts the hour and the minute out of the ISO text: T17:30 gives 17 * 60 + 30 = 1050. Seconds are
 * ignored.
 */
function localMinutes(at: Instant, timeZone: string): number {
  const wallTime = toZonedIso(at, timeZone);
  return Number(wallTime.slice(11, 13)) * 60 + Number(wallTime.slice(14, 16));
}

/** The minute after midnight at which the event starts, on its own wall clock. */
export function listedLocalMinutes(event: Event): number | null {
  const start = parseEventTime(event.startTime);
  return start === null || !hasListedTime(event) ? null : localMinutes(start, eventTimeZone(event));
}

export function isEveningAt(at: Instant, timeZone: string): boolean {
  return localMinutes(at, timeZone) >= EVENING_FROM_MINUTE;
}

/** What starts before the evening belongs to tonight only while it runs. */
function sectionOf(event: Event, at: Instant): TonightList | null {
  // With no listed time the clock cannot rule these out, so they keep a section at any hour.
  if (!hasListedTime(event)) {
    return isTonightQualified(event) ? 'tonightTimeNotListed' : 'todayTimeNotListed';
  }
  const state = getEventLiveState(event, at);
  // Comes before the check of the start, so an event from 10:00 to 18:00 is on now at 17:30.
  if (isActive(state)) return 'onNow';
  // A start that cannot be read becomes 0, which is before the evening, and the event is left out.
  if ((listedLocalMinutes(event) ?? 0) < EVENING_FROM_MINUTE || state.status === 'ended')
    return null;
  // Started, but neither active nor ended: such as a 19:00 event without an end, seen at 19:30.
  return state.status === 'started' ? 'earlierThisEvening' : 'laterTonight';
}

/** Only events whose start can be read reach a timed section. */
const byListedStart = (a: Event, b: Event) =>
  parseEventTime(a.startTime)! - parseEventTime(b.startTime)!;

export function tonightSections(
  events: readonly Event[],
  todayKey: string,
  at: Instant,
): TonightSections {
  const today = events.filter((event) => eventDayKey(event) === todayKey);
  // filter makes a new array, so the sorting below leaves the caller's events as they were.
  const section = (name: TonightList) => today.filter((event) => sectionOf(event, at) === name);
  return {
    onNow: section('onNow').sort(byListedStart),
    laterTonight: section('laterTonight').sort(byListedStart),
    tonightTimeNotListed: section('tonightTimeNotListed'),
    todayTimeNotListed: section('todayTimeNotListed'),
    earlierThisEvening: section('earlierThisEvening').sort(byListedStart),
    dayCount: today.length,
  };
}

export function tonightEvents(sections: TonightSections): Event[] {
  return SECTION_ORDER.flatMap((name) => sections[name]);
}

/** Why every section is empty; null when one is not. */
export function tonightEmpty(
  sections: TonightSections,
  at: Instant,
  timeZone: string,
): TonightEmptyKind | null {
  if (tonightEvents(sections).length > 0) return null;
  // Before 17:00 this wins even if the day had events that are already over.
  if (!isEveningAt(at, timeZone)) return 'not-yet';
  return sections.dayCount > 0 ? 'everything' : 'nothing';
}
