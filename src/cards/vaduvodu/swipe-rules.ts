/** How far to the right a released swipe must have gone to add its event, in points. */
export const SWIPE_ADD_THRESHOLD = 124;
export const SWIPE_MAX_REVEAL = 168;

const INTENT_MINIMUM = 14;
const RESISTANCE = 0.35;

/** Any other move is left to the list. */
export function isRightwardIntent(dx: number, dy: number): boolean {
  return dx >= INTENT_MINIMUM && dx >= 2 * Math.abs(dy);
}

export function swipeOffset(dx: number): number {
  if (dx <= SWIPE_ADD_THRESHOLD) return Math.max(dx, 0);
  return Math.min(SWIPE_MAX_REVEAL, SWIPE_ADD_THRESHOLD + (dx - SWIPE_ADD_THRESHOLD) * RESISTANCE);
}

export function swipeCommits(dx: number): boolean {
  return dx >= SWIPE_ADD_THRESHOLD;
}
