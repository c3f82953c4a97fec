/*
 * Fades its children from clear to opaque when they mount, or shows them at once when motion is
 * reduced.
 */
import { type ReactNode, useEffect } from 'react';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

const FADE_MS = 260;

export function FadeIn({ reduceMotion, children }: { reduceMotion: boolean; children: ReactNode }) {
  // Starting at 1 under reduced motion keeps even the first frame fully visible.
  const opacity = useSharedValue(reduceMotion ? 1 : 0);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  useEffect(() => {
    opacity.set(reduceMotion ? 1 : withTiming(1, { duration: FADE_MS }));
    // Stops a running fade on unmount, or before `reduceMotion` starts the effect again.
    return () => cancelAnimation(opacity);
  }, [opacity, reduceMotion]);

  return <Animated.View style={fading}>{children}</Animated.View>;
}
