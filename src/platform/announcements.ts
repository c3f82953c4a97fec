import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

import { watchAccessibilitySetting } from '@/platform/accessibility-setting';

/** Has the screen reader say a text that the screen shows elsewhere or not at all. */
export function announce(text: string): void {
  AccessibilityInfo.announceForAccessibility(text);
}

export function useScreenReaderOn(): boolean {
  const [on, setOn] = useState(false);
  useEffect(() => watchAccessibilitySetting('screenReader', setOn), []);
  return on;
}
