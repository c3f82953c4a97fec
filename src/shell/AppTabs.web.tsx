import { useNavigationContainerRef } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { useEffect } from 'react';
import { enableScreens } from 'react-native-screens';

import { TabBar } from '@/shell/TabBar';
import { useDetours } from '@/shell/useDetours';
import { useFocusInSight } from '@/shell/useFocusInSight';
import { useFocusOnPages } from '@/shell/useFocusOnPages';

// Without it the tabs that are not in front stay visible beneath the one that is.
enableScreens();

/** expo-router's native tabs are, in the browser, a strip without icons over the top of the page. */
export function AppTabs() {
  const navigation = useNavigationContainerRef();
  const tabListeners = useDetours();
  useFocusInSight();
  useFocusOnPages();

  // The first entry of the browser's history holds only an address until the state changes once.
  // Going back to it would then build every page anew. The change draws every navigator again, so
  // it is left out of the start and made just before the first thing that could leave the entry.
  useEffect(() => {
    const waiting = new AbortController();
    const fillEntry = () => {
      waiting.abort();
      navigation.resetRoot(navigation.getRootState());
    };
    for (const input of ['pointerdown', 'keydown', 'click']) {
      window.addEventListener(input, fillEntry, { capture: true, signal: waiting.signal });
    }
    return () => waiting.abort();
  }, [navigation]);

  return (
    // Each change of tab is a step that the browser's Back takes back.
    <Tabs
      backBehavior="fullHistory"
      screenListeners={tabListeners}
      screenOptions={{ headerShown: false }}
      tabBar={(props) => <TabBar {...props} />}
    />
  );
}
