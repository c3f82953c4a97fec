import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

/** The phone's own splash, as the app configuration sets it. */
export const NATIVE_SPLASH = { backgroundColor: '#0B2D4B', imageWidth: 140 };

export interface SplashCurtainProps {
  /** The timeline starts when this turns true. */
  playing: boolean;
  onEnd: () => void;
  /** The mark. */
  children: ReactNode;
}

export const curtainStyles = StyleSheet.create({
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
