import { useEffect, useState } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

import { watchAccessibilitySetting } from '@/platform/accessibility/accessibility-setting';

/** Has the screen reader say a text that the screen shows elsewhere or not at all. */
export function announce(text: string): void {
  AccessibilityInfo.announceForAccessibility(text);
}

/** Moves the screen reader to a view, and has it say a text after that view's label. */
export function focusAndAnnounce(view: View, text: string): void {
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
}

export function useScreenReaderOn(): boolean {
  const [on, setOn] = useState(false);
  useEffect(() => watchAccessibilitySetting('screenReader', setOn), []);
  return on;
}
