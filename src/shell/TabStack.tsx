import { Stack, useNavigation, useRoute } from 'expo-router';
import { useNavigationState } from 'expo-router/react-navigation';
import { useEffect } from 'react';
import { Platform } from 'react-native';

import { pagesOf } from '@/shell/tab-state';
import { TabPages } from '@/shell/TabPages';
import { useStayingOpen } from '@/shell/useDetours';

interface TabStackProps {
  /** Whether a swipe goes back wherever it begins, not only from the edge. */
  fullScreenGestureEnabled?: boolean;
}

/**
 * On a press on the tab in front, a phone scrolls up what it shows: of a tab's pages only the first,
 * since the others close. `AppTabs` can't say so, for an Android phone would make all icons again.
 */
function useScrollingUp() {
  const tab = useNavigation();
  const { key } = useRoute();
  const scrollToTop = useNavigationState(({ routes }) =>
    pagesOf(routes.find((route) => route.key === key)).every(({ name }) => name === 'index'),
  );

  useEffect(() => {
    if (Platform.OS === 'web') return;
    tab.setOptions({ specialEffects: { repeatedTabSelection: { popToRoot: false, scrollToTop } } });
  }, [tab, scrollToTop]);
}

/** The pages of a tab, one above the other. */
export function TabStack({ fullScreenGestureEnabled }: TabStackProps) {
  useScrollingUp();
  return (
    <TabPages>
      <Stack
        screenListeners={useStayingOpen()}
        screenOptions={{ headerShown: false, fullScreenGestureEnabled }}
      />
    </TabPages>
  );
}
