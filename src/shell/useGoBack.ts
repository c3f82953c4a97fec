import { type Href, router, useNavigation, useRoute } from 'expo-router';

import { withoutDetour } from '@/shell/detours';
import { goOnTo, type TabState } from '@/shell/tab-state';

/**
 * A page's own Back: to where the person came from, in another tab too, or to `fallback` when the
 * page was opened by a link and nothing lies beneath it.
 */
export function useGoBack(fallback: string): () => void {
  const navigation = useNavigation();
  const page = useRoute().key;

  return () => {
    const stack = navigation.getState();
    const place = stack?.routes.findIndex(({ key }) => key === page) ?? -1;
    // A second press finds the page gone.
    if (place === -1) return;
    const tabs = navigation.getParent();
    const next = tabs && withoutDetour(tabs.getState() as TabState, page);
    if (next) goOnTo(tabs, next);
    else if (place > 0) navigation.goBack();
    else router.replace(fallback as Href);
  };
}
