/** Beginning and end in milliseconds from the start of the timeline. */
export type Segment = readonly [from: number, to: number];

export interface SplashTimeline {
  fade: Segment;
  rise?: Segment;
  total: number;
}

export const LAUNCH_TIMELINE: SplashTimeline = { rise: [150, 650], fade: [300, 650], total: 650 };
export const REDUCED_MOTION_TIMELINE: SplashTimeline = { fade: [150, 450], total: 450 };

export const RISE_SCALE = 1.06;
