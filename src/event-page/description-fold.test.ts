/*
 * Checks the folding guess at its edges: six lines stay, a seventh folds, and a line of 61
 * characters counts as two.
 */
import { isLongDescription } from '@/event-page/description-fold';

const line = 'x'.repeat(60);

it.each([
  ['six full lines', Array(6).fill(line).join('\n'), false],
  ['a seventh line', Array(7).fill('').join('\n'), true],
  ['one line a character longer', [`${line}x`, ...Array(5).fill(line)].join('\n'), true],
])('folds by the lines a description takes: %s', (_, text, long) =>
  expect(isLongDescription(text)).toBe(long),
);
