/*
 * Checks day grouping and month counts on one shared set of events, given out of order so that
 * sorting the days and keeping the order within a day both show.
 */
import { groupEventsByDay, monthsOfGroups } from '@/cards/list/day-groups';
import { sampleEvent } from '@test/event-samples';

/**
 * `late` is 23:00 on December 30 at -06:00, and `eve` is already January 1 in UTC: grouping by the
 * UTC day would misplace both.
 */
const groups = groupEventsByDay(
  Object.entries({
    undated: 'soon',
    january: '2027-01-02T19:00:00-06:00',
    late: '2026-12-31T05:00:00Z',
    early: '2026-12-30T09:00:00-06:00',
    eve: '2026-12-31T21:00:00-06:00',
  }).map(([id, startTime]) => sampleEvent({ id, startTime })),
);

it('groups by the local day, and keeps the given order within it', () => {
  expect(groups.map(({ key, label, events }) => [key, label, events.map(({ id }) => id)])).toEqual([
    ['2026-12-30', 'Wednesday, December 30', ['late', 'early']],
    ['2026-12-31', 'Thursday, December 31', ['eve']],
    ['2027-01-02', 'Saturday, January 2', ['january']],
    ['date-tba', 'Date TBA', ['undated']],
  ]);
});

// December counts two events and one from its two days; the undated group has no month and is left
// out.
it('counts the events of each month', () => {
  expect(monthsOfGroups(groups)).toEqual([
    { key: '2026-12', count: 3, firstGroupKey: '2026-12-30', label: 'December' },
    { key: '2027-01', count: 1, firstGroupKey: '2027-01-02', label: 'January 2027' },
  ]);
});
