/*
 * Pins down how an event's times and the present moment become a status, a label and a choice
 * among many events. Moments are written as minutes from one fixed start, so each row can be read
 * without dates. Rows sit on a boundary or a millisecond beside it, where a changed comparison
 * would show.
 */
import { MINUTE } from '@/common/zoned-time';
import { type Event } from '@/data/events/event';
import {
  formatShortDuration,
  getEventLiveState,
  isUpcomingOrCurrent,
  liveStatusLabel,
  representativeLiveState,
} from '@/shell/live-state';
import { sampleEvent } from '@test/event-samples';

const START = Date.parse('2026-03-06T19:00:00-06:00');
const at = (minutes: number) => new Date(START + minutes * MINUTE).toISOString();

/** Starts at 0 and lasts two hours. */
const timed = sampleEvent({ startTime: at(0), endTime: at(120) });
/**
 * An end that is no later than the start counts as no known end.
 */
const endless = sampleEvent({ startTime: at(0), endTime: at(0) });
const untimed = sampleEvent({ startTime: at(0), startTimeKnown: false });
const dateless = sampleEvent({ startTime: 'soon' });
/**
 * From 19:00 to midnight are five hours. An event without a known start or end is kept until then.
 */
const MIDNIGHT = 5 * 60;

// `1 / MINUTE` is one millisecond. So an hour and a millisecond ahead is still upcoming, an hour
// exactly is starting soon, and a last millisecond is rounded up to 1m.
it.each<[Event, number, string, string | null, boolean]>([
  [timed, -60 - 1 / MINUTE, 'upcoming', null, true],
  [timed, -60, 'starting-soon', 'Starting in 1h', true],
  [timed, -59.5, 'starting-soon', 'Starting in 1h', true],
  [timed, -1 / MINUTE, 'starting-soon', 'Starting in 1m', true],
  [timed, 0, 'live', 'Live Now', true],
  [timed, 90 - 1 / MINUTE, 'live', 'Live Now', true],
  [timed, 90, 'ending-soon', 'Ending in 30m', true],
  [timed, 120, 'ended', null, false],
  [endless, 0, 'started', null, true],
  [endless, MIDNIGHT - 1, 'started', null, true],
  [endless, MIDNIGHT, 'started', null, false],
  [untimed, -30, 'unknown', null, true],
  [untimed, MIDNIGHT, 'unknown', null, false],
  [dateless, 0, 'unknown', null, true],
  [timed, NaN, 'unknown', null, true],
])('%#: after %f minutes: %s', (event, minutes, status, label, keeps) => {
  const now = new Date(START + minutes * MINUTE);
  const state = getEventLiveState(event, now);
  expect(state.status).toBe(status);
  expect(liveStatusLabel(state)).toBe(label);
  expect(isUpcomingOrCurrent(event, now)).toBe(keeps);
});

// Of 120 minutes 89.5 are left, which rounds up to 90, while the progress isn't rounded.
it('says how far along an event is', () =>
  expect(getEventLiveState(timed, START + 30.5 * MINUTE)).toEqual({
    status: 'live',
    progress: 30.5 / 120,
    minutesRemaining: 90,
  }));

it.each([
  [-5, '0m'],
  [59, '59m'],
  [59.5, '1h'],
  [65, '1h 5m'],
  [120, '2h'],
])('words %f minutes', (minutes, text) => expect(formatShortDuration(minutes)).toBe(text));

it.each([
  ['the live one before one about to start', ['soon', 'live'], 'live'],
  ['the one about to end before a live one', ['live', 'ending in 20'], 'ending in 20'],
  ['the one that ends first', ['ending in 20', 'ending in 10', 'ending in 10 too'], 'ending in 10'],
  ['the first live one', ['live', 'live too'], 'live'],
  ['none that is over or far off', ['over', 'far off'], undefined],
  ['none of none', [], undefined],
])('picks %s', (_, titles, chosen) => {
  // Start and end in minutes from now. 'live too' began earlier and ends sooner than 'live', yet
  // with 40 minutes left it is in the same tier, and the first in the list wins.
  const spans: Record<string, [number, number]> = {
    over: [-90, -30],
    'ending in 20': [-60, 20],
    'ending in 10': [-60, 10],
    'ending in 10 too': [-60, 10],
    live: [-60, 60],
    'live too': [-90, 40],
    soon: [5, 60],
    'far off': [90, 120],
  };
  const events = titles.map((title) =>
    sampleEvent({ title, startTime: at(spans[title]![0]), endTime: at(spans[title]![1]) }),
  );
  const { event, state, tier } = representativeLiveState(events, START);
  expect(event?.title).toBe(chosen);
  // Without a chosen event the tier is 'none' and the state null; with one, neither is.
  expect([tier === 'none', state === null]).toEqual([!chosen, !chosen]);
});
