import { hexAlpha } from '@/design/paint/color-alpha';
import { type Circle, radialGradient } from '@/design/paint/gradient';

/**
 * A round light that fades out towards its rim. It falls off as light does: an even slope would
 * leave an edge to be seen.
 */
export function glow(color: string, opacity: number, circle: Circle) {
  const stops = [0, 0.25, 0.5, 0.75, 1].map((share) => ({
    at: share * 100,
    color: hexAlpha(color, opacity * (1 - share * share * (3 - 2 * share))),
  }));
  return radialGradient(circle, stops);
}
