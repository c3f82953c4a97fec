import { Spacing } from '@/design/tokens';

/** The narrowest that a day chip may be in a week's row. */
export const WEEK_FIT_MIN_CHIP = 40;
export const WEEK_ROW_GAP = Spacing.one + Spacing.half;
export const SELECTOR_STRIP_PADDING = Spacing.three;

/** Whether so many days stand side by side in a window of that width. */
export function weekFits(width: number, days: number): boolean {
  const room = width - 2 * SELECTOR_STRIP_PADDING - WEEK_ROW_GAP * (days - 1);
  return room / days >= WEEK_FIT_MIN_CHIP;
}
