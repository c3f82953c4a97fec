/*
 * Keeps the splash mounted until its curtain reports the end. The image's load or error, or else a
 * timeout, leads to one handover: the phone's splash is hidden, and `playing` turns true when that
 * call settles. SplashCurtain then runs the timeline, and its `onEnd` unmounts everything here.
 */
import { Image } from 'expo-image';
import { hideAsync } from 'expo-splash-screen';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { SPLASH_MARK } from '@/design/brand/brand-images';
import { SplashCurtain } from '@/shell/splash/SplashCurtain';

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
  const [playing, setPlaying] = useState(false);
  // Filled by the effect, whose variables it closes over. A report before that finds nothing to
  // call, and the timeout covers it.
  const markReady = useRef<() => void>(undefined);

  useEffect(() => {
    let mounted = true;
    // The image, the timeout and the cleanup can all reach takeOver; only the first gets through.
    let handedOver = false;
    let frame: number | undefined;
    const takeOver = () => {
      if (handedOver) return;
      handedOver = true;
      const start = () => {
        if (mounted) setPlaying(true);
      };
      // A failed hide starts the curtain as well, or the overlay would stay over the app.
      hideAsync().then(start, start);
    };
    const fallback = setTimeout(takeOver, MARK_READY_FALLBACK_MS);
    markReady.current = () => {
      // Waiting a frame gives the loaded mark a chance to be drawn before the phone's splash goes.
      if (frame === undefined) frame = requestAnimationFrame(takeOver);
    };
    return () => {
      mounted = false;
      clearTimeout(fallback);
      if (frame !== undefined) cancelAnimationFrame(frame);
      // Unmounting early must still hide the phone's splash. `mounted` is false by now, so no
      // state is set.
      takeOver();
    };
  }, []);

  return (
    <SplashCurtain onEnd={onEnd} playing={playing}>
      <Image
        accessibilityLabel=""
        contentFit="contain"
        onError={() => markReady.current?.()}
        onLoad={() => markReady.current?.()}
        source={SPLASH_MARK.source}
        style={StyleSheet.absoluteFill}
        testID="splash-mark"
      />
    </SplashCurtain>
  );
}
