/*
 * Checks which moves count as a swipe and where a drag leaves the card.
 */
import { isRightwardIntent, swipeCommits, swipeOffset } from '@/cards/vaduvodu/swipe-rules';

it.each([
  [13, 0, false],
  [20, 9, true],
  [20, -11, false],
  [-40, 0, false],
])('takes a move of %i by %i for a swipe: %s', (dx, dy, claims) =>
  expect(isRightwardIntent(dx, dy)).toBe(claims),
);

it.each([
  [-5, 0, false],
  [123, 123, false],
  [124, 124, true],
  [144, 131, true],
  [300, 168, true],
])('at %i points the card stands at %i', (dx, offset, commits) => {
  expect([swipeOffset(dx), swipeCommits(dx)]).toEqual([offset, commits]);
});
