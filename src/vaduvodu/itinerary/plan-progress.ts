/*
 * Tells how far a plan has come: how many events are over and which comes next. `planProgress`
 * does the counting, and the line functions turn its result into words, leaving out the next event
 * for plans of kind 'options'. Pass the same `now` to both steps, or the count and the wording may
 * disagree.
 */
import { formatClockTime, formatEventTimeRange, formatShortEventDate } from '@/cards/event-words';
import { compareListedEvents, eventTimeZone, parseEventTime } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { communityTimeTag, hasListedTime } from '@/data/events/event-traits';
import { type VaduvoduKind } from '@/data/vaduvodus/vaduvodu-records';
import { getEventLiveState, isDefinitivelyEnded, isUpcomingOrCurrent } from '@/shell/live-state';

export interface PlanProgress {
  over: number;
  total: number;
  /** An event that is under way is neither over nor next. */
  next: Event | null;
}

/**
 * 'unknown' is included, so an event whose state can't be told may still be next.
 */
const NOT_BEGUN = ['upcoming', 'starting-soon', 'unknown'];

/** Says that an event is over; null while it isn't. */
export function draftPastNote(event: Event, now: Date): 'Ended' | 'Its day has passed' | null {
  // The firmer answer comes first: "Ended" needs a definite end, while the other note covers
  // events that are merely no longer upcoming or current.
  if (isDefinitivelyEnded(event, now)) return 'Ended';
  return isUpcomingOrCurrent(event, now) ? null : 'Its day has passed';
}

export function planProgress(events: readonly Event[], now: Date): PlanProgress {
  const left = events.filter((event) => draftPastNote(event, now) === null);
  const coming = left.filter((event) => NOT_BEGUN.includes(getEventLiveState(event, now).status));
  // `coming` is a fresh array from the filter, so sorting it in place doesn't reorder the plan.
  return {
    over: events.length - left.length,
    total: events.length,
    next: coming.sort(compareListedEvents)[0] ?? null,
  };
}

function overText({ over, total }: PlanProgress): string | null {
  if (over === 0) return null;
  // The verb follows the number over: "1 of 3 is over", "2 of 3 are over". An empty plan has none
  // over and gives null above.
  if (over < total) return `${over} of ${total} ${over === 1 ? 'is' : 'are'} over`;
  return total === 1 ? 'This event is over' : `All ${total} events are over`;
}

export function planProgressLine(progress: PlanProgress, now: Date): string | null {
  const { next } = progress;
  if (!next) return overText(progress);
  // A clock time needs a start that is both listed and readable; otherwise the general time
  // wording is used.
  const time =
    hasListedTime(next) && parseEventTime(next.startTime) !== null
      ? formatClockTime(next.startTime, eventTimeZone(next))
      : formatEventTimeRange(next, now);
  return [
    `Next: ${next.title}`,
    formatShortEventDate(next),
    time,
    communityTimeTag(next),
    overText(progress),
  ]
    .filter(Boolean)
    .join(' · ');
}

/** Of ideas to choose from, none is next. */
export function planProgressLineFor(
  kind: VaduvoduKind | null | undefined,
  progress: PlanProgress,
  now: Date,
): string | null {
  return kind === 'options' ? overText(progress) : planProgressLine(progress, now);
}
