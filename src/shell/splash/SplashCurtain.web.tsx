/*
 * Plays the timeline with the browser's own element animations instead of a shared progress value.
 * When `playing` turns true, the effect picks the timeline and gives each segment to `animate` as
 * a delay and a duration. The end of the fade calls `onEnd`; in both timelines no segment ends
 * later.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';

import { curtainStyles, type SplashCurtainProps } from '@/shell/splash/curtain-parts';
import {
  LAUNCH_TIMELINE,
  REDUCED_MOTION_TIMELINE,
  RISE_SCALE,
  type Segment,
} from '@/shell/splash/splash-timeline';

// The phones' in-out curves, half by half.
const FADE: Keyframe[] = [
  { opacity: 1, easing: 'ease-in' },
  { opacity: 0.5, easing: 'ease-out' },
  { opacity: 0 },
];
/**
 * Each easing holds until the next keyframe. These two Béziers trace t² and 1 - (1 - t)², the
 * halves of a quadratic in-out, meeting at scale 1.03.
 */
const RISE: Keyframe[] = [
  { transform: 'scale(1)', easing: 'cubic-bezier(0.333, 0, 0.667, 0.333)' },
  { transform: `scale(${(1 + RISE_SCALE) / 2})`, easing: 'cubic-bezier(0.333, 0.667, 0.667, 1)' },
  { transform: `scale(${RISE_SCALE})` },
];

function animate(view: View | null, keyframes: Keyframe[], [from, to]: Segment): Animation {
  const element = view as unknown as HTMLElement;
  // A fade of [300, 650] waits 300 ms and lasts 350. Filling forwards keeps the last keyframe, or
  // the overlay would show again before it unmounts.
  return element.animate(keyframes, { delay: from, duration: to - from, fill: 'forwards' });
}

/** The browser animates off the main thread by itself, and spares the start Reanimated. */
export function SplashCurtain({ playing, onEnd, children }: SplashCurtainProps) {
  const overlay = useRef<View>(null);
  const mark = useRef<View>(null);
  // Calls the latest `onEnd` without making it a dependency that would restart the animations.
  const end = useEffectEvent(onEnd);

  useEffect(() => {
    if (!playing) return;
    const reduced = matchMedia('(prefers-reduced-motion: reduce)').matches;
    const { fade, rise } = reduced ? REDUCED_MOTION_TIMELINE : LAUNCH_TIMELINE;
    if (rise) animate(mark.current, RISE, rise);
    const fading = animate(overlay.current, FADE, fade);
    fading.onfinish = () => end();
    // Cancelling doesn't fire `onfinish`, so a curtain removed midway doesn't report an end.
    return () => fading.cancel();
  }, [playing]);

  return (
    <View aria-hidden ref={overlay} style={curtainStyles.overlay} testID="animated-splash-overlay">
      <View ref={mark} style={curtainStyles.mark} testID="splash-mark-frame">
        {children}
      </View>
    </View>
  );
}
