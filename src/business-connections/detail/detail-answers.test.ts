/*
 * Checks which answers toItemAnswer lets through, merges or refuses.
 */
import {
  type DetailAnswers,
  NO_ANSWERS,
  toItemAnswer,
} from '@/business-connections/detail/detail-answers';
import { type ImportMissing } from '@/data/business/imports-records';

const SEVEN = { hour: 7, minute: 0, meridiem: 'PM' } as const;

// Each row holds the kinds asked, the answers that differ from NO_ANSWERS, and the expected
// result. Null stands for a question still open, as with a clock lacking its meridiem or a title
// of spaces.
test.each<[ImportMissing[], Partial<DetailAnswers>, unknown]>([
  [[], {}, {}],
  [['place'], { venueId: 'v', title: 'Not asked' }, { venueId: 'v' }],
  [['title', 'start'], { title: ' Jam ', clock: SEVEN }, { title: 'Jam', startTime: '19:00' }],
  [['start'], { clock: SEVEN, untimed: true }, { untimed: true }],
  [['start'], { clock: { ...SEVEN, meridiem: null } }, null],
  [['title', 'date'], { title: ' ', date: '2026-03-20' }, null],
])('answers %j with %j', (missing, given, answer) => {
  expect(toItemAnswer(missing, { ...NO_ANSWERS, ...given })).toEqual(answer);
});
