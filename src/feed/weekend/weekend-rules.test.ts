/*
 * Pins down the weekend rules at their edges: which dates a weekend shows, where the day divides,
 * when an event counts as running over days, what the plan lists at a given moment, and how large
 * the art gets. The cases call the real functions on sample events with fixed dates and offsets,
 * and the plan cases pass in their own `now`, so that no result depends on the day the tests run.
 */
import { type Event } from '@/data/events/event';
import { weekendArtBox } from '@/feed/weekend/weekend-card-measures';
import { weekendOf, weekendRangeLabel } from '@/feed/weekend/weekend-days';
import { planWeekend } from '@/feed/weekend/weekend-plan';
import { throughLine, timeOfDayOf } from '@/feed/weekend/weekend-times';
import { sampleEvent } from '@test/event-samples';

/** Days of May 2026, which begins on a Friday. */
const at = (day: number, time: string) => `2026-05-0${day}T${time}:00-05:00`;
const on = (id: string, startTime: string, endTime?: string, more: Partial<Event> = {}) =>
  sampleEvent({ id, startTime, endTime, ...more });
const untimed = { startTimeKnown: false } as const;

// April 27 is a Monday, so its Friday lies four days ahead. On Saturday and Sunday the range
// shrinks to what is left, down to the single date May 3. The last row crosses into a new year.
it.each([
  ['2026-04-27', 'May 1 – May 3', 'May 8 – May 10'],
  ['2026-05-01', 'May 1 – May 3', 'May 8 – May 10'],
  ['2026-05-02', 'May 2 – May 3', 'May 8 – May 10'],
  ['2026-05-03', 'May 3', 'May 8 – May 10'],
  ['2027-12-29', 'Dec 31, 2027 – Jan 2, 2028', 'Jan 7 – Jan 9'],
])('on %s the weekends are %s and %s', (today, ...labels) => {
  const weekends = [weekendOf(today, 'this'), weekendOf(today, 'next')];
  expect(weekends.map(weekendRangeLabel)).toEqual(labels);
});

it('divides the day at noon and at five', () => {
  const parts = ['11:59', '12:00', '16:59', '17:00'].map((time) =>
    timeOfDayOf(on('a', at(1, time))),
  );
  expect(parts).toEqual(['morning', 'afternoon', 'afternoon', 'evening']);
  expect(timeOfDayOf(on('a', at(1, '20:00'), undefined, untimed))).toBe('not-listed');
});

// A timed event needs a full 24 hours, so one minute less gives null. Midnight to midnight is null
// too, because the last moment before the end still falls on Friday. Untimed events go by dates:
// May 1 to May 2 is one day apart and not enough, May 1 to May 3 is two. In the last row 8 PM to 8
// PM is only 23 hours, as the offset changes.
it.each<[Event, string | null]>([
  [on('24 hours', at(1, '20:00'), at(2, '20:00')), 'Through Saturday, until 8:00 PM'],
  [on('a minute less', at(1, '20:00'), at(2, '19:59')), null],
  [on('one whole day', at(1, '00:00'), at(2, '00:00')), null],
  [on('to midnight', at(1, '10:00'), at(4, '00:00')), 'Through Sunday, until midnight'],
  [on('beyond Sunday', at(1, '10:00'), at(5, '18:00')), 'Through Tue, May 5, until 6:00 PM'],
  [on('untimed, two days', at(1, '00:00'), at(2, '18:00'), untimed), null],
  [
    on('untimed, three days', at(1, '00:00'), at(3, '18:00'), untimed),
    'Through Sunday, until 6:00 PM',
  ],
  [
    on('23 hours, as the clocks change', '2026-03-07T20:00:00-06:00', '2026-03-08T20:00:00-05:00'),
    null,
  ],
])('words how long event %# runs', (event, line) => {
  expect(throughLine(event, weekendOf('2026-05-01', 'this'))).toBe(line);
});

describe('the plan', () => {
  // 'thursday' begins before the Friday and so is missing from every expected list, although it
  // runs until Sunday. 'band' has no end time.
  const events = [
    on('thursday', '2026-04-30T10:00:00-05:00', at(3, '18:00')),
    on('fair', at(1, '10:00'), at(3, '18:00')),
    on('party', at(1, '22:00'), at(2, '02:00')),
    on('run', at(2, '07:00'), at(2, '08:00')),
    on('band', at(2, '20:00')),
  ];
  function planAt(day: number, time: string) {
    const today = `2026-05-0${day}`;
    const plan = planWeekend(events, weekendOf(today, 'this'), today, new Date(at(day, time)));
    // Each day becomes a flat list: what is still on, then the groups, then the ended count as its
    // last item.
    const days = plan.days.map(({ groups, stillOn, endedCount }) => [
      ...stillOn.map(({ event, until }) => `${event.id} ${until}`),
      ...groups.map((group) => `${group.timeOfDay} ${group.events.map(({ id }) => id)}`),
      endedCount,
    ]);
    return { days, ids: plan.eventIds };
  }

  it('lists an event on its first day, and as still on after it', () => {
    expect(planAt(1, '09:00')).toEqual({
      days: [
        ['morning fair', 'evening party', 0],
        ['fair through Sunday', 'morning run', 'evening band', 0],
        ['fair until 6:00 PM', 0],
      ],
      ids: ['fair', 'party', 'run', 'band'],
    });
  });

  it('keeps what runs past midnight for as long as it runs', () => {
    expect(planAt(2, '01:00').days[0]).toContain('party until 2:00 AM');
    // The 2 are the party, over at 02:00, and the run, over at 08:00.
    expect(planAt(2, '10:00').days[0]).toEqual(['fair through Sunday', 'evening band', 2]);
  });
});

// 800 leaves 742, whose 0.52 share is far above the upper limit of 196. 40 is less than the insets
// take, so the width stops at 0 and the height at 132.
it.each([
  [390, 332, 173],
  [800, 742, 196],
  [40, 0, 132],
])('sizes the art for a width of %d', (content, width, height) => {
  expect(weekendArtBox(content, 16)).toEqual({ width, height });
});
