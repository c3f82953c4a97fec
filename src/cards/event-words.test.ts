/*
 * Pins the exact words for event dates, times and offers. Cases start from sampleEvent with a few
 * fields changed, and a fixed NOON stands in for the present where the wording depends on it, so
 * results do not change with the day of the run. Many instants are picked to fall on another hour
 * or day in another zone.
 */
import {
  formatClockTime,
  formatEventDate,
  formatEventTimeRange,
  formatEventWhen,
  formatShortEventDate,
  isUnlistedTimeLabel,
  offerChipDisplay,
  offerChipLabel,
} from '@/cards/event-words';
import { type Event } from '@/data/events/event';
import { sampleEvent } from '@test/event-samples';

/**
 * The same coast day as the sample event's 7:00 PM start, which lets an evening event read
 * "Tonight".
 */
const NOON = new Date('2026-03-06T12:00:00-06:00');
const evening: Partial<Event> = { startTimeKnown: false, timeQualifier: 'tonight' };
const fromMembers = (status: 'supplied' | 'disputed' | 'confirmed'): Partial<Event> => ({
  startTimeSource: 'community',
  communityStart: { localStart: '19:00', supporters: 1, disputed: false, status, against: 0 },
});

// Midnight and noon must both read 12, not 0. The last instant is 01:30 UTC on March 7, which at
// six hours behind is 7:30 PM on March 6.
it.each([
  ['2026-03-06T00:00:00-06:00', '12:00 AM'],
  ['2026-03-06T00:05:00-06:00', '12:05 AM'],
  ['2026-03-06T12:00:00-06:00', '12:00 PM'],
  ['2026-03-07T01:30:00Z', '7:30 PM'],
])('reads %s as %s on the coast', (instant, text) => {
  expect(formatClockTime(instant)).toBe(text);
});

// New York is an hour ahead, so the 7 PM start reads 8:00 PM there. A start that cannot be parsed
// wins over the evening wording: "soon" gives "Time TBA".
it.each<[string, Partial<Event>, string]>([
  ['a range', { endTime: '2026-03-06T22:00:00-06:00' }, '7:00 PM - 10:00 PM'],
  ['a range over midnight', { endTime: '2026-03-07T02:00:00-06:00' }, '7:00 PM - 2:00 AM'],
  [
    'its own zone',
    { timeZone: 'America/New_York', endTime: '2026-03-06T22:00:00-06:00' },
    '8:00 PM - 11:00 PM',
  ],
  ['an end that says nothing', { endTime: '' }, '7:00 PM'],
  ['no time', { startTimeKnown: false }, 'Time not listed'],
  ['an evening, on the day', evening, 'Tonight'],
  [
    'an evening, on another day',
    { ...evening, startTime: '2026-03-07T19:00:00-06:00' },
    'Evening · time not listed',
  ],
  ['a start that is no time', { ...evening, startTime: 'soon' }, 'Time TBA'],
])('words %s', (_, changes, text) => {
  const event = sampleEvent(changes);
  expect(formatEventTimeRange(event, NOON)).toBe(text);
  // Ties the predicate to the expected words of the same row: "Tonight" and real times must give
  // false.
  expect(isUnlistedTimeLabel(event, NOON)).toBe(/not listed|TBA/.test(text));
});

// The second instant is still 11 PM on March 6 on the coast, so a comparison by coast day would
// wrongly keep "Tonight".
it('lets "Tonight" go at midnight in the event’s zone', () => {
  const event = sampleEvent({ ...evening, timeZone: 'America/New_York' });
  const at = (time: string) => formatEventTimeRange(event, new Date(time));
  expect(at('2026-03-06T23:59:59-05:00')).toBe('Tonight');
  expect(at('2026-03-07T00:00:00-05:00')).toBe('Evening · time not listed');
});

// 04:30 UTC on September 2 is 12:30 AM that day in New York but 11:30 PM on September 1 on the
// coast. A stored day wins over the start's own day, yet cannot stand in for a start that does not
// parse.
it.each<[string, Parameters<typeof formatEventDate>, string, string]>([
  ['the stored day', [sampleEvent({ localDate: '2026-03-07' })], 'Saturday, March 7', 'Sat, Mar 7'],
  [
    'the day in its own zone',
    [sampleEvent({ startTime: '2026-09-02T04:30:00Z', timeZone: 'America/New_York' })],
    'Wednesday, September 2',
    'Wed, Sep 2',
  ],
  ['a bare instant on the coast', ['2026-09-02T04:30:00Z'], 'Tuesday, September 1', 'Tue, Sep 1'],
  [
    'a bare instant elsewhere',
    ['2026-09-02T04:30:00Z', 'UTC'],
    'Wednesday, September 2',
    'Wed, Sep 2',
  ],
  ['no day', [sampleEvent({ startTime: '', localDate: '2026-03-07' })], 'Date TBA', 'Date TBA'],
])('dates by %s', (_, when, long, short) => {
  expect(formatEventDate(...when)).toBe(long);
  expect(formatShortEventDate(...when)).toBe(short);
});

it('says when on one line, and whose word it is', () => {
  const when = (changes: Partial<Event>, style?: 'long' | 'short' | 'none') =>
    formatEventWhen(sampleEvent(changes), NOON, style);
  expect(when({})).toBe('Friday, March 6 · 7:00 PM');
  expect(when({ startTimeKnown: false }, 'short')).toBe('Fri, Mar 6 · Time not listed');
  expect(when(fromMembers('disputed'), 'none')).toBe('7:00 PM · still confirming');
});

it('shows the price before the deal, in fewer words where it can', () => {
  expect(offerChipLabel(sampleEvent())).toBeNull();
  expect(offerChipLabel(sampleEvent({ dealSummary: '2 for 1' }))).toBe('2 for 1');
  // An empty price still counts as a price, because ?? passes over only null and undefined.
  expect(offerChipLabel(sampleEvent({ dealSummary: '2 for 1', priceOrCover: '' }))).toBe('');
  expect(offerChipDisplay(' No Cover CHARGE ')).toBe('No cover');
  // Trimming serves the lookup alone: an offer without a shorter wording comes back with its
  // spaces.
  expect(offerChipDisplay(' $5 ')).toBe(' $5 ');
});
