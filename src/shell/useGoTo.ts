import { type Href, router, useNavigationContainerRef } from 'expo-router';
import { TabActions } from 'expo-router/react-navigation';

import { handOnDetour } from '@/shell/detours';
import { currentTabs, goOnTo, type Page, pagesOf, withPages } from '@/shell/tab-state';
import { tabOfPath } from '@/shell/tabs';

/** The page's path within its tab, with its parameters filled in. */
function pathOfPage({ name, params = {} }: Page): string {
  const held = params as Record<string, unknown>;
  return name.replace(/\[([^\]]+)\]/g, (_, key) => encodeURIComponent(String(held[key] ?? '')));
}

/**
 * Shows a page, in whichever tab it belongs: where it is open already, it comes back and the pages
 * above it close.
 */
export function useGoTo(): (path: string) => void {
  const navigation = useNavigationContainerRef();

  return (path) => {
    const [bare = '', query] = path.split('?');
    const { route, page } = tabOfPath(bare);
    const tabs = currentTabs(navigation);
    const tab = tabs?.routes.find(({ name }) => name === route);
    const pages = pagesOf(tab);
    const index = query ? -1 : pages.findLastIndex((open) => pathOfPage(open) === page);
    const found = pages[index];
    if (!tabs || !tab || !found) {
      router.navigate(path as Href);
      return;
    }
    if (index < pages.length - 1) {
      handOnDetour(pages.slice(index + 1), found.key);
      goOnTo(navigation, withPages(tabs, tab, pages.slice(0, index + 1)));
    }
    if (tab !== tabs.routes[tabs.index]) {
      navigation.dispatch({ ...TabActions.jumpTo(tab.name), target: tabs.key });
    }
  };
}
