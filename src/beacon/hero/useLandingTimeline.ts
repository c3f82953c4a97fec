/*
 * Drives six shared values from their start to their resting place in a little over three seconds
 * and returns them for styles to read. Shared values stay the same objects between renders, so a
 * new render doesn't restart the effect, and its cleanup stops whatever is still running.
 */
import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

const easeOut = (to: number, duration: number) =>
  withTiming(to, { duration, easing: Easing.out(Easing.quad) });
const swing = (to: number, duration: number) =>
  withTiming(to, { duration, easing: Easing.inOut(Easing.sin) });

/** The values of the landing light. They run once, side by side, on the animation thread. */
export function useLandingTimeline() {
  const bloom = useSharedValue(0);
  const harbor = useSharedValue(0);
  const beamFade = useSharedValue(0);
  /** In degrees, clockwise. */
  const beamSweep = useSharedValue(-60);
  const rays = useSharedValue(0);
  const pulse = useSharedValue(0);

  useEffect(() => {
    bloom.set(withTiming(1, { duration: 700, easing: Easing.out(Easing.cubic) }));
    harbor.set(easeOut(1, 1400));
    // Fades in from 250 to 600 ms, holds until 2450 and dims to 0.45 by 3150, just after the sweep
    // comes to rest at 3100.
    beamFade.set(
      withDelay(
        250,
        withSequence(withTiming(1, { duration: 350 }), withDelay(1850, easeOut(0.45, 700))),
      ),
    );
    beamSweep.set(
      withDelay(250, withSequence(swing(38, 850), swing(-42, 800), swing(16, 650), swing(-6, 550))),
    );
    rays.set(withDelay(450, easeOut(1, 1300)));
    // The second round starts over from 0 instead of running backwards, so the value ends at 1,
    // where the ring is invisible.
    pulse.set(withDelay(200, withRepeat(withTiming(1, { duration: 1300 }), 2)));
    return () =>
      [bloom, harbor, beamFade, beamSweep, rays, pulse].forEach((value) => cancelAnimation(value));
  }, [bloom, harbor, beamFade, beamSweep, rays, pulse]);

  return { bloom, harbor, beamFade, beamSweep, rays, pulse };
}
