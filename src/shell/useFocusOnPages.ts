import { useNavigationContainerRef } from 'expo-router';
import { useEffect } from 'react';

import { giveFocus, isFocusGiven } from '@/platform/accessibility/give-focus';

/** Neither the body nor anything on a hidden page lies within another element. */
const hasFocus = () => Boolean((document.activeElement as HTMLElement | null)?.offsetParent);
const isField = (target: EventTarget | null) =>
  target instanceof Element && target.matches(':read-write');
/** What has left the document measures nothing, at the corner of the view. */
function isOutOfSight(element: Element): boolean {
  const { top, right, bottom, left } = element.getBoundingClientRect();
  return bottom < 0 || right < 0 || top > window.innerHeight || left > window.innerWidth;
}
const isDialogUp = () => document.querySelector('[aria-modal="true"]') !== null;

/**
 * What held the keyboard's focus is hidden with its page. On the page that comes to the front, the
 * focus goes to where the person was, or else to the heading. Whoever points at things is left
 * alone: the next Space would press what they had opened.
 */
export function useFocusOnPages() {
  const navigation = useNavigationContainerRef();

  useEffect(() => {
    const frontPage = () => (navigation.getCurrentRoute() as { key: string } | undefined)?.key;
    /** Where the person was, by the page's key. */
    const places = new Map<string | undefined, HTMLElement>();
    /** Pages on which they came there by a click. */
    const clickedOn = new Set<string | undefined>();
    /** The page that was in front at the last input, if that was a key. */
    let keyedOn: string | undefined;
    let keyed: EventTarget | null = null;

    function settle() {
      if (isDialogUp() || hasFocus()) return;
      const place = places.get(frontPage());
      if (place) giveFocus(place);
      if (place && clickedOn.has(frontPage())) {
        // Tab is to go on from there, but Space to scroll.
        place.blur();
        settling.disconnect();
      } else if (!hasFocus()) {
        giveFocus(document.documentElement);
      }
    }
    // The heading may still be loading, or a sheet be on its way out.
    const settling = new MutationObserver(settle);

    const listening = new AbortController();
    const { signal } = listening;
    const on = <Type extends keyof WindowEventMap>(
      type: Type,
      listener: (event: WindowEventMap[Type]) => void,
    ) => window.addEventListener(type, listener, { capture: true, signal });

    function followInput(isKey: boolean) {
      settling.disconnect();
      keyedOn = isKey ? frontPage() : undefined;
    }
    on('keydown', (event) => {
      const { key, repeat, target } = event;
      if (!repeat) {
        keyed = target;
        // A phone's screen types with keys too.
        const isTyped = key !== 'Tab' && isField(target);
        followInput(!isTyped || keyedOn !== undefined);
      } else if (target !== keyed && (key === 'Enter' || key === ' ')) {
        // Held down, it would go on to press what has got the focus meanwhile.
        event.preventDefault();
        event.stopPropagation();
      }
    });
    on('click', ({ detail, isTrusted, target }) => {
      if (detail > 0) {
        if (!isField(target)) clickedOn.add(frontPage());
      } else if (isTrusted) {
        // A screen reader presses without a key.
        clickedOn.delete(frontPage());
        followInput(true);
      }
    });
    on('pointerdown', () => followInput(false));
    // The mouse may be on its way to the browser's own Back, and a wheel's turn be a swipe back.
    for (const type of ['pointerleave', 'wheel']) {
      const options = { passive: true, signal };
      document.documentElement.addEventListener(type, () => followInput(false), options);
    }

    on('focusin', ({ target }) => {
      if (isFocusGiven() || isDialogUp()) return;
      // A field may focus itself while its page is still being put in place.
      queueMicrotask(() => {
        places.set(frontPage(), target as HTMLElement);
        clickedOn.delete(frontPage());
      });
    });
    // Whoever reads on has left their place: a long list may let go of it. The browser scrolls a
    // little by itself while a list is drawn anew.
    on('scroll', () => {
      if (keyedOn === undefined) return;
      const place = places.get(frontPage());
      if (place && isOutOfSight(place)) settling.disconnect();
    });
    const stopFollowing = navigation.addListener('state', () => {
      for (const [page, place] of places) if (!place.isConnected) places.delete(page);
      if (keyedOn === undefined || keyedOn === frontPage()) return;
      settling.observe(document.body, { childList: true, subtree: true });
      settle();
    });
    return () => {
      stopFollowing();
      settling.disconnect();
      listening.abort();
    };
  }, [navigation]);
}
