import { useNavigationContainerRef } from 'expo-router';
import { useEffect } from 'react';

import { followTabs, pressTab } from '@/shell/detours';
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
