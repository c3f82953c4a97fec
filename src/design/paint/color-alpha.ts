/*
 * Turns a hex colour, or the tint of a category, into a CSS rgba string.
 */
import { categoryTint } from '@/design/tokens';

/** "#0B2D4B" at 0.3 is "rgba(11, 45, 75, 0.3)". */
export function hexAlpha(color: string, opacity: number): string {
  // The colour needs six digits, read in pairs: "0B" is 11.
  const digits = color.replace('#', '');
  const channels = [0, 2, 4].map((at) => parseInt(digits.slice(at, at + 2), 16));
  return `rgba(${channels.join(', ')}, ${opacity})`;
}

export function tintAlpha(category: string, opacity: number): string {
  return hexAlpha(categoryTint(category), opacity);
}
