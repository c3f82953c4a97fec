/*
 * Checks how titles are cleaned and judged, and how unreadable parts of a backend answer are
 * skipped or counted as zero instead of failing the rest.
 */
import {
  readCancelledNotices,
  readMyVaduvoduInterest,
  readMyVaduvoduNotices,
  readUnavailableCount,
} from '@/data/vaduvodus/vaduvodu-records';
import { cleanVaduvoduTitle, vaduvoduTitleProblem } from '@/data/vaduvodus/vaduvodu-title';

it('cleans a title, and takes blanks for none', () => {
  expect([' Friday\t\n night ', '\u00a0\ufeff'].map(cleanVaduvoduTitle)).toEqual([
    'Friday night',
    null,
  ]);
});

// Sixty shrimps are 120 UTF-16 units and pass, so characters are counted. Sixty-one zero-width
// spaces are 'too-long' and a single one is 'characters': the length is judged first.
it.each([
  ['', null],
  ['a\tb', null],
  ['🦐'.repeat(60), null],
  ['a'.repeat(61), 'too-long'],
  ['\u200b'.repeat(61), 'too-long'],
  ['\u200b', 'characters'],
])('judges the title %j', (title, problem) => expect(vaduvoduTitleProblem(title)).toBe(problem));

it('counts only whole numbers above zero', () => {
  expect([3, 2.5, -1, '3', undefined].map(readUnavailableCount)).toEqual([3, 0, 0, 0, 0]);
});

it('skips the notices and the interest that can’t be read', () => {
  const notice = { event_id: 'a', title: ' Pier Night ', kind: 'postponed', message: ' ' };
  const rows = [notice, { ...notice, kind: 'moved' }, { ...notice, title: ' ' }, null];
  expect(readMyVaduvoduNotices(rows)).toEqual([
    {
      eventId: 'a',
      title: 'Pier Night',
      kind: 'postponed',
      localDate: null,
      venueName: null,
      message: null,
    },
  ]);
  // The kind isn't looked at here, so the 'moved' row stays; the blank title and the null go.
  expect(readCancelledNotices(rows)).toHaveLength(2);
  // A plain string is no member row, which leaves event a without members, and it is dropped. A
  // blank name keeps its member, with null.
  expect(
    readMyVaduvoduInterest([
      { event_id: 'a', members: ['Theo'] },
      { event_id: 'b', members: [{ display_name: ' ' }] },
    ]),
  ).toEqual([{ eventId: 'b', members: [{ displayName: null }] }]);
});
