import { Easing } from 'react-native-reanimated';

import { RISE_SCALE, type Segment, type SplashTimeline } from '@/shell/splash/splash-timeline';

const fadeCurve = Easing.inOut(Easing.ease);
const riseCurve = Easing.inOut(Easing.quad);

/** How far a segment has come at a moment of the timeline, given as a share of its total. */
function shareOf([from, to]: Segment, progress: number, total: number): number {
  'worklet';
  const share = (progress * total - from) / (to - from);
  return Math.min(Math.max(share, 0), 1);
}

export function splashOpacity(progress: number, { fade, total }: SplashTimeline): number {
  'worklet';
  return fadeCurve(1 - shareOf(fade, progress, total));
}

/** The mark grows only where the timeline has a rise. */
export function splashScale(progress: number, { rise, total }: SplashTimeline): number {
  'worklet';
  return rise ? 1 + (RISE_SCALE - 1) * riseCurve(shareOf(rise, progress, total)) : 1;
}
