import { router, useNavigation, useNavigationContainerRef, useRoute } from 'expo-router';
import { useRef } from 'react';

import { SECOND_TAP_MS } from '@/design/buttons/SecondTapGuard';
import { closeOnBack, withoutDetour, withoutPageBehind } from '@/shell/detours';
import { currentTabs, goOnTo } from '@/shell/tab-state';

interface Choices {
  /** What the page showed has been deleted: it doesn't stay open in its tab. */
  forGood?: boolean;
}

/**
 * A page's own Back: to where the person came from, in another tab too, or to `fallback` when the
 * page was opened by a link and nothing lies beneath it. A page that an answer closes once the
 * person has moved on goes from its tab, and they stay where they are.
 */
export function useGoBack(fallback: string, { forGood = false }: Choices = {}): () => void {
  const container = useNavigationContainerRef();
  const navigation = useNavigation();
  const page = useRoute().key;
  const pressedAt = useRef(-Infinity);

  return () => {
    const stack = navigation.getState();
    const place = stack?.routes.findIndex(({ key }) => key === page) ?? -1;
    const isInFront = navigation.isFocused();
    // A second press finds the page gone, or left open in its tab.
    if (place === -1 || (!isInFront && Date.now() - pressedAt.current < SECOND_TAP_MS)) return;
    pressedAt.current = Date.now();
    if (forGood) closeOnBack(page);
    const tabs = currentTabs(container);
    const close = isInFront ? withoutDetour : withoutPageBehind;
    const next = tabs && close(tabs, page);
    if (next) goOnTo(container, next);
    else if (place > 0) navigation.goBack();
    else router.replace(fallback);
  };
}
