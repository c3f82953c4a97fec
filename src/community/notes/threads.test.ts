/*
 * Checks the pure functions behind the notes: threading, jump words, quotes, times, the focused id
 * and the performer test. Times are measured against one fixed NOW, so the results don't depend on
 * the day of the run.
 */
import { jumpWords } from '@/community/notes/jump-words';
import { commentWhen, commentWhenSpoken } from '@/community/notes/note-time';
import { performerUnknown } from '@/community/notes/performer-unknown';
import { quoteOf } from '@/community/notes/quote';
import { branchOf, focusedCommentParam, takesReplies, threadsOf } from '@/community/notes/threads';
import { sampleEvent } from '@test/event-samples';
import { sampleNote, sampleReply } from '@test/note-samples';

const NOW = new Date('2026-03-11T18:00:00Z');

// x and y answer each other, so branchOf would run forever if it took an id twice. The
// 'threadless' reply has only a missing parent to go by and is dropped, which leaves the top note
// and three replies: the 4 in the spoken words.
test('replies that lost their parent or name each other stay in their thread', () => {
  const notes = [
    sampleReply('x', 'y', 'top'),
    sampleReply('y', 'x', 'top'),
    sampleReply('widow', 'gone', 'top'),
    sampleReply('threadless', 'gone'),
    sampleNote('top'),
  ];
  const [thread, ...others] = threadsOf(notes);
  expect([thread!.replies.map(({ id }) => id), others]).toEqual([['x', 'y', 'widow'], []]);
  expect(branchOf(notes, 'x')).toEqual(new Set(['x', 'y']));
  expect(jumpWords(notes, NOW).spoken).toBe('4 local notes, latest 1 hour ago. Jump to Community');
  expect(jumpWords([sampleNote('a', { createdAt: '?' })], NOW).line).toBe('1 local note');
});

test('replies end at depth 25', () => {
  expect([24, 25].map((depth) => takesReplies(sampleNote('a', { depth })))).toEqual([true, false]);
});

const a = (count: number) => 'a'.repeat(count);

// The lengths put the cut at 40 inside something that belongs together. The accent row steps back
// to 39 to keep the e whole. The flags row has three flag halves before the cut and goes back to
// 39, keeping one flag. The joined emoji goes back to 38 and is left out entirely.
test.each([
  [' \n ', null],
  [a(40), a(40)],
  [a(41), `${a(40)}…`],
  ['Wait for it: the headliner is on at ten, not nine', 'Wait for it: the headliner is on at ten…'],
  [`${a(39)}e\u0301x`, `${a(39)}…`],
  [`${a(37)}🇺🇸🇫🇷x`, `${a(37)}🇺🇸…`],
  [`${a(38)}👩\u200d🚀x`, `${a(38)}…`],
  ['.'.repeat(50), `${'.'.repeat(40)}…`],
])('%j is quoted as %j', (body, quote) => expect(quoteOf(body)).toBe(quote));

// The rows sit on the edges: 1439 minutes is 23 hours and 59 minutes and rounds down, 1440 is the
// first full day. A time ahead of the clock counts as just now.
test.each([
  [-60, 'just now', 'just now'],
  [1, '1m', '1 minute ago'],
  [1439, '23h', '23 hours ago'],
  [1440, '1d', '1 day ago'],
])('a note of %d minutes ago is %s', (minutes, shown, spoken) => {
  const written = new Date(NOW.getTime() - minutes * 60_000).toISOString();
  expect([commentWhen(written, NOW), commentWhenSpoken(written, NOW)]).toEqual([shown, spoken]);
});

// The date is built from local parts and read back as local parts, so the test holds in any time
// zone.
test('an older note has its date by the phone’s clock', () => {
  expect(commentWhen(new Date(2026, 0, 5, 23, 59).toISOString(), NOW)).toBe('Jan 5');
});

test('only one whole id names a focused note', () => {
  const id = 'ABCDEF00-0000-4000-8000-000000000001';
  const found = [[id], [id, id], ` ${id}`].map(focusedCommentParam);
  expect(found).toEqual([id.toLowerCase(), null, null]);
});

test.each([
  ['Live DJ Night', true],
  ['Live Music -', true],
  ['Live Band: The Tides', false],
  ['Live music ft. Local Trio', false],
  ['Friday Live Music', false],
])('%s leaves the performer unknown: %s', (title, unknown) => {
  expect(performerUnknown(sampleEvent({ title, category: 'live-music' }))).toBe(unknown);
});
