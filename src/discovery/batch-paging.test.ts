/*
 * Checks the batch counting and the end-of-list test at their edges.
 */
import { cardsIn, groupsWithin, isNearEnd } from '@/discovery/batch-paging';

/**
 * Running totals are 20, 30 and 35, so a budget of 30 needs two groups and 31 needs three.
 */
const groups = [20, 10, 5].map((length) => ({ events: Array.from({ length }) }));

it('takes groups whole', () => {
  expect([0, 24, 30, 31, 100].map((budget) => groupsWithin(groups, budget))).toEqual([
    1, 2, 2, 3, 3,
  ]);
  expect(groupsWithin([], 24)).toBe(0);
  expect([0, 2, 9].map((count) => cardsIn(groups, count))).toEqual([0, 30, 35]);
});

// 2000 + 800 equals 4000 - 1.5 × 800, so the edge itself counts as near.
it.each([
  [1999, 800, 4000, false],
  [2000, 800, 4000, true],
  [0, 800, 2000, true],
  [0, 0, 2000, false],
  [0, 800, 0, false],
])('at %d in a view of %d, content of %d nears its end: %s', (offset, view, content, near) => {
  expect(isNearEnd(offset, view, content)).toBe(near);
});
