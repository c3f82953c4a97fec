/*
 * Checks one colour against the exact rgba string, spaces included.
 */
import { hexAlpha } from '@/design/paint/color-alpha';

it('blends a colour', () => {
  expect(hexAlpha('#0B2D4B', 0.3)).toBe('rgba(11, 45, 75, 0.3)');
});
