import { useEffect } from 'react';

import { isFocusGiven } from '@/platform/accessibility/give-focus';

function isCovered(element: Element): boolean {
  const { left, top, width, height } = element.getBoundingClientRect();
  const inFront = document.elementFromPoint(left + width / 2, top + height / 2);
  return inFront !== null && !element.contains(inFront) && !inFront.contains(element);
}

/**
 * Brings what the keyboard reaches out from under the bars that lie over a page: the browser takes
 * it to be in sight there.
 */
export function useFocusInSight() {
  useEffect(() => {
    function onFocus({ target }: FocusEvent) {
      if (!(target instanceof Element) || !target.matches(':focus-visible')) return;
      if (isFocusGiven()) return;
      // The browser itself scrolls only after this event.
      requestAnimationFrame(() => {
        if (isCovered(target)) target.scrollIntoView({ block: 'center', inline: 'nearest' });
      });
    }
    document.addEventListener('focusin', onFocus);
    return () => document.removeEventListener('focusin', onFocus);
  }, []);
}
