/*
 * Pins the limits of eligibility by moving the clock and a few event fields around one evening
 * event. The limits are exclusive: at the very minute of the start, the end or the next midnight
 * the answer is already false.
 */
import { type Event } from '@/data/events/event';
import { isNearbyEligible } from '@/event-page/nearby/nearby-rules';
import { sampleEvent } from '@test/event-samples';

const DAY = '2026-03-06T';
/**
 * The offset is written out, so the results don't depend on the time zone of the machine that runs
 * the tests.
 */
const at = (clock: string) => new Date(`${DAY}${clock}:00-06:00`);

/** It starts at seven in the evening. */
it.each<[string, Partial<Event>, string, boolean]>([
  ['one with an end, until then', { endTime: `${DAY}22:00:00-06:00` }, '21:59', true],
  ['one with an end, from then on', { endTime: `${DAY}22:00:00-06:00` }, '22:00', false],
  ['one without an end, before it starts', {}, '18:59', true],
  ['one without an end, from its start on', {}, '19:00', false],
  ['one that ends before it starts', { endTime: `${DAY}18:00:00-06:00` }, '12:00', false],
  ['one whose end can’t be read', { endTime: 'late' }, '12:00', false],
  ['one without a listed time, all day', { startTimeKnown: false }, '23:59', true],
  ['one whose start can’t be read', { startTime: 'soon', startTimeKnown: false }, '12:00', false],
])('%s', (_, changes, clock, eligible) => {
  expect(isNearbyEligible(sampleEvent(changes), at(clock))).toBe(eligible);
});

it('ends with the day of an event without a listed time', () => {
  const event = sampleEvent({ startTimeKnown: false });
  // One minute after the 23:59 case above, which is still eligible.
  expect(isNearbyEligible(event, new Date('2026-03-07T00:00:00-06:00'))).toBe(false);
});
