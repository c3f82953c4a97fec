/*
 * Works out from an event's times where it stands at a given moment, and puts that into words,
 * tiers and a choice of one event among many. `getEventLiveState` makes the decision, and the
 * other functions that take an event go through it, so they can't disagree about a boundary.
 * Nothing is stored and no clock is read: the caller passes `now`, and must ask again as time goes
 * on.
 */
import { type Instant, MINUTE } from '@/common/zoned-time';
import { eventDayHasPassed, parseEventTime } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { hasListedTime } from '@/data/events/event-traits';

interface BeforeStart {
  /** Whole minutes, rounded up. */
  minutesUntilStart: number;
}

interface Running {
  /** The share of its time already past, 0 to 1. */
  progress: number;
  /** Whole minutes, rounded up. */
  minutesRemaining: number;
}

export type EventLiveState =
  /** Nobody has said when it starts. */
  | { status: 'unknown' }
  | ({ status: 'upcoming' | 'starting-soon' } & BeforeStart)
  /** Nobody has said when it ends. */
  | { status: 'started' }
  | ({ status: 'live' | 'ending-soon' } & Running)
  | { status: 'ended' };

/**
 * Both limits are inclusive: exactly 60 minutes before the start is already starting soon, and
 * exactly 30 before the end is ending soon.
 */
export const STARTING_SOON_MINUTES = 60;
export const ENDING_SOON_MINUTES = 30;

export function getEventLiveState(event: Event, now: Instant): EventLiveState {
  const at = Number(now);
  const start = parseEventTime(event.startTime);
  // Comparisons with NaN are false, so an invalid `now` would otherwise fall through to the later
  // cases.
  if (start === null || !hasListedTime(event) || Number.isNaN(at)) return { status: 'unknown' };
  if (at < start) {
    const status = start - at <= STARTING_SOON_MINUTES * MINUTE ? 'starting-soon' : 'upcoming';
    return { status, minutesUntilStart: Math.ceil((start - at) / MINUTE) };
  }
  const end = parseEventTime(event.endTime);
  // Without an end after the start such an event never becomes 'ended' here. It also keeps the
  // division below from a span of zero or less.
  if (end === null || end <= start) return { status: 'started' };
  if (at >= end) return { status: 'ended' };
  // From here `start <= at < end`, so progress begins at 0 and stays below 1. At 90 of 120 minutes
  // it is 0.75, with 30 left: ending soon.
  return {
    status: end - at <= ENDING_SOON_MINUTES * MINUTE ? 'ending-soon' : 'live',
    progress: (at - start) / (end - start),
    minutesRemaining: Math.ceil((end - at) / MINUTE),
  };
}

export function isActive(state: EventLiveState): state is Extract<EventLiveState, Running> {
  return state.status === 'live' || state.status === 'ending-soon';
}

export function getEventProgress(event: Event, now: Instant): number | null {
  const state = getEventLiveState(event, now);
  return isActive(state) ? state.progress : null;
}

/**
 * False also for 'started' and 'unknown', whose end can't be told.
 */
export function isDefinitivelyEnded(event: Event, now: Instant): boolean {
  return getEventLiveState(event, now).status === 'ended';
}

/** Whether it belongs among things to come: without a known start or end, until its day is over. */
export function isUpcomingOrCurrent(event: Event, now: Instant): boolean {
  switch (getEventLiveState(event, now).status) {
    case 'started':
    case 'unknown':
      return !eventDayHasPassed(event, now);
    case 'ended':
      return false;
    default:
      return true;
  }
}

/** "45m", "1h", "1h 5m". */
export function formatShortDuration(minutes: number): string {
  // Rounded before it is split into hours: 119.6 becomes 120 and reads "2h", not "1h 60m".
  const whole = Math.max(0, Math.round(minutes));
  if (whole < 60) return `${whole}m`;
  const rest = whole % 60;
  return `${Math.floor(whole / 60)}h${rest ? ` ${rest}m` : ''}`;
}

export function liveStatusLabel(state: EventLiveState): string | null {
  switch (state.status) {
    case 'starting-soon':
      return `Starting in ${formatShortDuration(state.minutesUntilStart)}`;
    case 'live':
      return 'Live Now';
    case 'ending-soon':
      return `Ending in ${formatShortDuration(state.minutesRemaining)}`;
    default:
      return null;
  }
}

/** From the weakest to the strongest. */
const LIVE_TIERS = ['none', 'starting-soon', 'live', 'ending-soon'] as const;

export type LiveTier = (typeof LIVE_TIERS)[number];

/**
 * Tiers and statuses are matched by spelling, so a renamed status must be renamed in `LIVE_TIERS`
 * too. Those without a tier, such as 'upcoming' or 'ended', become 'none'.
 */
export function liveTierOf({ status }: EventLiveState): LiveTier {
  return LIVE_TIERS.find((tier) => tier === status) ?? 'none';
}

export function isLiveNowTier(tier: LiveTier): boolean {
  return tier === 'live' || tier === 'ending-soon';
}

export type RepresentativeLiveState =
  | { tier: 'none'; event: null; state: null }
  | { tier: Exclude<LiveTier, 'none'>; event: Event; state: EventLiveState };

/**
 * Compared only within one tier. Live events all count 0, so among them the first in the list
 * stays.
 */
function minutesToAct(state: EventLiveState | null): number {
  if (state?.status === 'ending-soon') return state.minutesRemaining;
  return state?.status === 'starting-soon' ? state.minutesUntilStart : 0;
}

/** The event that speaks for many: the strongest live state, then the least time left to act. */
export function representativeLiveState(
  events: readonly Event[],
  now: Instant,
): RepresentativeLiveState {
  let best: RepresentativeLiveState = { tier: 'none', event: null, state: null };
  for (const event of events) {
    const state = getEventLiveState(event, now);
    const tier = liveTierOf(state);
    if (tier === 'none') continue;
    const stronger = LIVE_TIERS.indexOf(tier) - LIVE_TIERS.indexOf(best.tier);
    // Strictly less, so that a tie keeps the earlier event. With 20, 10 and 10 minutes to the end,
    // the second replaces the first and the third changes nothing.
    if (stronger > 0 || (stronger === 0 && minutesToAct(state) < minutesToAct(best.state))) {
      best = { tier, event, state };
    }
  }
  return best;
}
