import { type KeyboardEvent } from 'react';
import { type AccessibilityRole } from 'react-native';

/**
 * The toolkit leaves Enter on a link and Space on whatever can be ticked to the browser, which
 * presses no `div`. Buttons are real ones.
 */
export function pressKeys(role: AccessibilityRole): object | undefined {
  if (role === 'button') return undefined;
  const pressing = role === 'link' ? 'Enter' : ' ';

  return {
    // Before the toolkit sees the key: it would show a link as pressed until the key comes up, and
    // that may happen in the tab which the link has opened.
    onKeyDownCapture(event: KeyboardEvent<HTMLElement>) {
      const { key, target, currentTarget, repeat, altKey, ctrlKey, metaKey, shiftKey } = event;
      if (key !== pressing || target !== currentTarget) return;
      if (altKey || ctrlKey || metaKey || shiftKey) return;
      event.preventDefault();
      event.stopPropagation();
      if (!repeat) currentTarget.click();
    },
  };
}
