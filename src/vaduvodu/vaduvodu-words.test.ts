/*
 * Checks the words and the order in which Vaduvodus are listed: the span in a summary line, when a
 * comment loses its clock time, the date in a notice and the grouping into sections. The cases sit
 * close to the edges, often a minute apart.
 */
import { groupMyVaduvodus } from '@/vaduvodu/lists/sections';
import { publicVaduvoduNoticeLine } from '@/vaduvodu/received/received-words';
import { commentWhenLabel } from '@/vaduvodu/short-dates';
import { summaryLine } from '@/vaduvodu/vaduvodu-words';
import { at } from '@test/sample-session';
import { sampleSummary } from '@test/vaduvodu-pages';

// An end at 00:00 still belongs to Mar 5, one at 00:01 to Mar 6. With no events left, the dates
// are not shown.
test.each([
  [at('19:00', 5), at('00:00', 6), 3, '3 events · Mar 5'],
  [at('19:00', 5), at('00:01', 6), 3, '3 events · Mar 5 – Mar 6'],
  [null, at('00:01', 6), 1, '1 event'],
  [at('19:00', 5), null, 0, 'Nothing left in it'],
])('from %s to %s with %i: %s', (firstStartsAt, lastEndsAt, eventCount, line) => {
  expect(summaryLine(sampleSummary({ firstStartsAt, lastEndsAt, eventCount }))).toBe(line);
});

// One minute short of seven days keeps the time; seven days exactly does not.
test.each([
  [new Date(at('19:29', 8)), 'Mar 1, 7:30 PM'],
  [new Date(at('19:30', 8)), 'Mar 1'],
  [new Date(NaN), 'Mar 1'],
  [null, 'Mar 1'],
])('a comment tells its time for a week: at %s', (now, label) => {
  expect(commentWhenLabel(at('19:30', 1), now)).toBe(label);
});

// February 30 is well formed but no real day, so it is left out just as null is.
test.each([
  ['2026-03-07', 'Cancelled: Kites · Sat, Mar 7'],
  ['2026-02-30', 'Cancelled: Kites'],
  [null, 'Cancelled: Kites'],
])('a notice of %s', (localDate, line) => {
  expect(publicVaduvoduNoticeLine({ title: 'Kites', localDate })).toBe(line);
});

test('sections come in their order, each sorted by the time that matters in it', () => {
  // At 12:00 an end at 12:00 is past and one at 12:01 is not. 'emptied' is unavailable like
  // 'stopped', yet having no events puts it under Past. Coming up runs from the earliest start,
  // with the undated one last.
  const vaduvodus = [
    sampleSummary({ id: 'stopped', status: 'unavailable' }),
    sampleSummary({ id: 'undated' }),
    sampleSummary({ id: 'emptied', status: 'unavailable', eventCount: 0 }),
    sampleSummary({ id: 'later', firstStartsAt: at('19:00', 9) }),
    sampleSummary({ id: 'just over', lastEndsAt: at('12:00') }),
    sampleSummary({ id: 'expired', status: 'expired', lastEndsAt: at('12:00', 20) }),
    sampleSummary({ id: 'under way', firstStartsAt: at('09:00'), lastEndsAt: at('12:01') }),
  ];
  const sections = groupMyVaduvodus(vaduvodus, new Date(at('12:00')));
  expect(
    sections.map((section) => [section.title, ...section.vaduvodus.map(({ id }) => id)]),
  ).toEqual([
    ['Coming up', 'under way', 'later', 'undated'],
    ['Past', 'expired', 'just over', 'emptied'],
    ['No longer shared', 'stopped'],
  ]);
  // Nothing to group gives no sections at all, even without a current time.
  expect(groupMyVaduvodus([], null)).toEqual([]);
});
