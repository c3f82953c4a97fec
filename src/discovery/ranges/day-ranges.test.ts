/*
 * Checks day ranges from the taps that choose them to the bounds that cut them, the instants they
 * become and the words that show them.
 */
import {
  clampRange,
  completeRange,
  selectDay,
  toInstantRange,
} from '@/discovery/ranges/day-ranges';
import { formatRange, spokenRange } from '@/discovery/ranges/range-words';

const march = (start: string, end: string) => ({
  start: `2026-03-${start}`,
  end: `2026-03-${end}`,
});

// A range wholly outside the bounds ends up with its start after its end: March 1 to 9 is cut to
// 10 to 09, hence null.
it.each([
  [march('12', '14'), march('12', '14')],
  [march('01', '31'), march('10', '20')],
  [march('01', '09'), null],
  [march('21', '25'), null],
  [march('14', '12'), null],
  [march('12', '32'), null],
  [{ start: 'x', end: '2026-03-12' }, null],
  [undefined, null],
])('cuts %j to the bounds', (range, cut) => {
  expect(clampRange(range, { first: '2026-03-10', last: '2026-03-20' })).toEqual(cut);
});

it.each([
  [['12'], null],
  [['12', '14'], march('12', '14')],
  [['12', '12'], march('12', '12')],
  [['12', '10'], null],
  [['12', '10', '11'], march('10', '11')],
  [['12', '14', '16'], null],
])('chooses by the taps %j', (taps, range) => {
  // Starts from an empty selection; the taps 12, 10, 11 begin anew at 10, which 11 then ends.
  const selection = taps.map((day) => `2026-03-${day}`).reduce(selectDay, {});
  expect(completeRange(selection)).toEqual(range);
});

// The day the clocks go forward lasts 23 hours, so the end has another offset than the start.
it('follows the clocks when they change', () => {
  expect(toInstantRange(march('08', '08'))).toEqual({
    start: '2026-03-08T00:00:00-06:00',
    end: '2026-03-09T00:00:00-05:00',
    days: { first: '2026-03-08', last: '2026-03-08' },
  });
});

it.each([
  [march('09', '09'), 'Mar 9', 'March 9'],
  [march('05', '09'), 'Mar 5 – Mar 9', 'March 5 to March 9'],
  [
    { start: '2027-12-31', end: '2028-01-02' },
    'Dec 31, 2027 – Jan 2, 2028',
    'December 31 to January 2',
  ],
])('words %j', (range, shown, spoken) => {
  expect([formatRange(range), spokenRange(range)]).toEqual([shown, spoken]);
});
