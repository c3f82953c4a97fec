import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Has the screen reader say a text when it appears or changes, after what it is saying. */
export function useLiveRegion(text: string | null | undefined): void {
  useEffect(() => {
    if (text) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text]);
}
