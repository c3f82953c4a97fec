import { AccessibilityInfo } from 'react-native';

const SETTINGS = {
  screenReader: { event: 'screenReaderChanged', read: 'isScreenReaderEnabled' },
  reduceMotion: { event: 'reduceMotionChanged', read: 'isReduceMotionEnabled' },
} as const;

/** Tells how a setting of the phone stands, now and after each change, until it is stopped. */
export function watchAccessibilitySetting(
  setting: keyof typeof SETTINGS,
  tell: (on: boolean) => void,
): () => void {
  const { event, read } = SETTINGS[setting];
  let heard = false;
  const subscription = AccessibilityInfo.addEventListener(event, (on) => {
    heard = true;
    tell(on);
  });
  AccessibilityInfo[read]().then(
    (on) => {
      // A change heard since is newer than this answer.
      if (!heard) tell(on);
    },
    () => {},
  );
  return () => {
    heard = true;
    subscription.remove();
  };
}
