/** YouTube's player must not be smaller. */
export const PLAYER_MIN_HEIGHT = 200;

export function playerHeightFor(width: number): number {
  return Math.max(PLAYER_MIN_HEIGHT, Number.isFinite(width) ? Math.round((width * 9) / 16) : 0);
}
