/*
 * Drives both the overlay's fade and the mark's growth from one shared value that runs from 0 to 1
 * over the timeline's total. The animated styles turn that value into opacity and scale in
 * worklets, so no frame needs a React render. React only starts the run, when `playing` turns
 * true, and gets `onEnd` back when it completes.
 */
import { useEffect, useEffectEvent } from 'react';
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { curtainStyles, type SplashCurtainProps } from '@/shell/splash/curtain-parts';
import { splashOpacity, splashScale } from '@/shell/splash/splash-curves';
import { LAUNCH_TIMELINE, REDUCED_MOTION_TIMELINE } from '@/shell/splash/splash-timeline';

/** Plays the splash's timeline on the animation thread, however busy the app beneath is. */
export function SplashCurtain({ playing, onEnd, children }: SplashCurtainProps) {
  const timeline = useReducedMotion() ? REDUCED_MOTION_TIMELINE : LAUNCH_TIMELINE;
  const progress = useSharedValue(0);
  const overlay = useAnimatedStyle(() => ({ opacity: splashOpacity(progress.get(), timeline) }));
  const mark = useAnimatedStyle(() => ({
    transform: [{ scale: splashScale(progress.get(), timeline) }],
  }));
  // An effect event reads the latest timeline and `onEnd` without being a dependency, so a parent
  // passing a new function on each render doesn't restart the run.
  const play = useEffectEvent(() => {
    // Linear, because the curves do the easing themselves; another easing here would shift the
    // segments' times.
    const run = { duration: timeline.total, easing: Easing.linear };
    progress.set(
      withTiming(1, { ...run, reduceMotion: ReduceMotion.Never }, (finished) => {
        // A cancelled run reports false, so unmounting midway doesn't call `onEnd`. The callback
        // runs on the UI thread and has to hop back.
        if (finished) scheduleOnRN(onEnd);
      }),
    );
  });

  useEffect(() => {
    if (!playing) return;
    play();
    return () => cancelAnimation(progress);
  }, [playing, progress]);

  return (
    <Animated.View
      accessibilityElementsHidden
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[curtainStyles.overlay, overlay]}
      testID="animated-splash-overlay"
    >
      <Animated.View style={[curtainStyles.mark, mark]} testID="splash-mark-frame">
        {children}
      </Animated.View>
    </Animated.View>
  );
}
