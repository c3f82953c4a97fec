import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Has the screen reader say a text that the screen shows elsewhere or not at all. */
export function announce(text: string): void {
  AccessibilityInfo.announceForAccessibility(text);
}

export function useScreenReaderOn(): boolean {
  const [on, setOn] = useState(false);

  useEffect(() => {
    let heard = false;
    const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', (value) => {
      heard = true;
      setOn(value);
    });
    AccessibilityInfo.isScreenReaderEnabled().then(
      (value) => {
        if (!heard) setOn(value);
      },
      () => {},
    );
    return () => {
      heard = true;
      subscription.remove();
    };
  }, []);

  return on;
}
