/*
 * Covers the app with a drawn copy of the native splash, hides the native one, then plays the
 * copy's exit and unmounts it. The hand-over waits for the mark's image to load or fail, or for
 * the fallback timer, and the animation starts only after hideAsync has settled. One shared value
 * from 0 to 1 drives both opacity and scale through the splash timeline.
 */
import { Image } from 'expo-image';
import { hideAsync } from 'expo-splash-screen';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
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

import { SPLASH_MARK } from '@/design/brand/brand-images';
import {
  LAUNCH_TIMELINE,
  REDUCED_MOTION_TIMELINE,
  splashOpacity,
  splashScale,
} from '@/shell/splash-timeline';

/** The phone's own splash, as the app configuration sets it. */
export const NATIVE_SPLASH = { backgroundColor: '#0B2D4B', imageWidth: 140 };

/** The longest wait for the mark's image. */
export const MARK_READY_FALLBACK_MS = 400;

/**
 * Stands over the app as an exact copy of the phone's splash, takes its place, and fades out over
 * the app that has mounted beneath it.
 */
export function AnimatedSplashOverlay() {
  const [shown, setShown] = useState(true);
  return shown ? <Splash onEnd={() => setShown(false)} /> : null;
}

function Splash({ onEnd }: { onEnd: () => void }) {
  const timeline = useReducedMotion() ? REDUCED_MOTION_TIMELINE : LAUNCH_TIMELINE;
  const progress = useSharedValue(0);
  const overlay = useAnimatedStyle(() => ({ opacity: splashOpacity(progress.get(), timeline) }));
  const mark = useAnimatedStyle(() => ({
    transform: [{ scale: splashScale(progress.get(), timeline) }],
  }));
  const play = useEffectEvent(() => {
    const run = { duration: timeline.total, easing: Easing.linear };
    // Progress runs evenly with time. Reanimated would jump straight to the end under the system's
    // reduced motion, so that is turned off here; the timeline chosen above already allows for it.
    progress.set(
      withTiming(1, { ...run, reduceMotion: ReduceMotion.Never }, (finished) => {
        // The callback runs on the UI thread, so onEnd has to be scheduled back. A cancelled run
        // is not finished and doesn't call it.
        if (finished) scheduleOnRN(onEnd);
      }),
    );
  });

  // Lets the image's handlers reach the function made in the effect. An event that comes before
  // the effect has run does nothing, and the fallback takes over.
  const markReady = useRef<() => void>(undefined);
  useEffect(() => {
    let mounted = true;
    let handedOver = false;
    let frame: number | undefined;
    const takeOver = () => {
      // The image, the timer and the cleanup can all get here; only the first counts.
      if (handedOver) return;
      handedOver = true;
      const start = () => {
        if (mounted) play();
      };
      // Starts after a failure too, or the overlay would stay over the app for good.
      hideAsync().then(start, start);
    };
    const fallback = setTimeout(takeOver, MARK_READY_FALLBACK_MS);
    markReady.current = () => {
      // Waits a frame, so that the loaded mark can be drawn before the native splash goes. A
      // second event asks for no second frame.
      frame ??= requestAnimationFrame(takeOver);
    };
    return () => {
      mounted = false;
      clearTimeout(fallback);
      if (frame !== undefined) cancelAnimationFrame(frame);
      cancelAnimation(progress);
      // Unmounted early, it still hides the native splash, which would otherwise stay. `mounted`
      // is false by now, so nothing is played.
      takeOver();
    };
  }, [progress]);

  return (
    <Animated.View
      accessibilityElementsHidden
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[styles.overlay, overlay]}
      testID="animated-splash-overlay"
    >
      <Animated.View style={[styles.mark, mark]} testID="splash-mark-frame">
        <Image
          contentFit="contain"
          onError={() => markReady.current?.()}
          onLoad={() => markReady.current?.()}
          source={SPLASH_MARK.source}
          style={StyleSheet.absoluteFill}
          testID="splash-mark"
        />
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The overlay lets touches through to the app while it fades.
 */
const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    zIndex: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
    backgroundColor: NATIVE_SPLASH.backgroundColor,
  },
  mark: { width: NATIVE_SPLASH.imageWidth, height: NATIVE_SPLASH.imageWidth },
});
