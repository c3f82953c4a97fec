import { useNavigationContainerRef } from 'expo-router';
import { type NavigationAction } from 'expo-router/react-navigation';
import { useEffect } from 'react';

import { keepTypingOn } from '@/auth/kept-typing';
import { followTabs, pressTab, staysOpen, withoutDetour } from '@/shell/detours';
import { currentTabs, goOnTo } from '@/shell/tab-state';

/**
 * Leads back to the tab that a page was opened from, however that page is closed. Gives what the
 * tabs listen to.
 */
export function useDetours() {
  const navigation = useNavigationContainerRef();

  useEffect(() => {
    let before = currentTabs(navigation);
    return navigation.addListener('state', () => {
      const after = currentTabs(navigation);
      const next = before && after && followTabs(before, after);
      before = after;
      if (next) goOnTo(navigation, next);
    });
  }, [navigation]);

  return ({ route }: { route: { key: string } }) => ({
    tabPress: () => {
      const tabs = currentTabs(navigation);
      const next = tabs && pressTab(tabs, route.key);
      if (next) goOnTo(navigation, next);
    },
  });
}

interface Closing {
  data: { action: NavigationAction };
  preventDefault: () => void;
}

/**
 * For the stacks of the tabs, as what they listen to. A phone's Back would close a page that was
 * only gone to from another tab: it leads back there, and the page stays open.
 */
export function useStayingOpen() {
  const navigation = useNavigationContainerRef();

  return ({ route }: { route: { key: string } }) => ({
    beforeRemove: ({ data, preventDefault }: Closing) => {
      if (!staysOpen(route.key)) return;
      const tabs = currentTabs(navigation);
      const next = data.action.type === 'GO_BACK' && tabs && withoutDetour(tabs, route.key);
      if (next) {
        preventDefault();
        goOnTo(navigation, next);
      } else if (data.action.type === 'POP') {
        // An iPhone's swipe has taken it away already. It is opened again.
        keepTypingOn([route]);
      }
    },
  });
}
