/*
 * Pins the narrowest window in which seven day chips still fit.
 */
import { weekFits } from '@/discovery/selector-measures';

it('puts seven days side by side from 348 points on', () => {
  expect(weekFits(348, 7)).toBe(true);
  expect(weekFits(347, 7)).toBe(false);
});
