import { Easing } from 'react-native-reanimated';

/** Beginning and end in milliseconds from the start of the timeline. */
type Segment = readonly [from: number, to: number];

export interface SplashTimeline {
  fade: Segment;
  rise?: Segment;
  total: number;
}

export const LAUNCH_TIMELINE: SplashTimeline = { rise: [150, 650], fade: [300, 650], total: 650 };
export const REDUCED_MOTION_TIMELINE: SplashTimeline = { fade: [150, 450], total: 450 };

export const RISE_SCALE = 1.06;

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
