import { router, useNavigationContainerRef } from 'expo-router';
import { CommonActions, TabActions } from 'expo-router/react-navigation';

import { comeBackTo, enterWithoutDetour, firstPage } from '@/shell/detours';
import { currentTabs, goOnTo, type Page, pagesOf, pathOf, withPages } from '@/shell/tab-state';
import { tabOfPath } from '@/shell/tabs';

/** Whether this is the page at `path` within its tab, opened with all of `query`. */
function isPageAt(page: Page, path: string, query: URLSearchParams): boolean {
  const held = (page.params ?? {}) as Record<string, unknown>;
  return (
    pathOf(page) === path &&
    Array.from(query).every(([key, value]) => String(held[key] ?? '') === value)
  );
}

interface Choices {
  /** The person comes back to the page, as after signing in: its Back leads where it led before. */
  returning?: boolean;
}

/**
 * Shows a page, in whichever tab it belongs: where it is open already, it comes back and the pages
 * above it close.
 */
export function useGoTo({ returning = false }: Choices = {}): (path: string) => void {
  const navigation = useNavigationContainerRef();

  return (path) => {
    const [bare = '', search] = path.split('?');
    const query = new URLSearchParams(search);
    const { route, page } = tabOfPath(bare);
    const tabs = currentTabs(navigation);
    const tab = tabs?.routes.find(({ name }) => name === route);
    const inFront = tab === tabs?.routes[tabs.index];
    const pages = pagesOf(tab);
    const index = pages.findLastIndex((open) => isPageAt(open, page, query));
    // Where a link had opened a page alone, the tab's first page comes in its place.
    const alone = index === -1 && page === 'index' ? pages.slice(0, 1) : [];
    const kept = [...pages.slice(0, index + 1), ...alone.map(firstPage)];
    const shown = kept.at(-1);
    if (!tabs || !tab || !shown) {
      if (returning && tab && !inFront) enterWithoutDetour(tab.key);
      router.navigate(path);
      return;
    }
    if (index < pages.length - 1) {
      comeBackTo(shown.key, pages.slice(index + 1));
      goOnTo(navigation, withPages(tabs, tab, kept));
    }
    if (inFront) return;
    if (returning) enterWithoutDetour(tab.key);
    // A step back leaves the tab in between out of the phone's and the browser's history too.
    const stepsBack = returning && tabs.history.at(-2)?.key === tab.key;
    const move = stepsBack ? CommonActions.goBack() : TabActions.jumpTo(tab.name);
    navigation.dispatch({ ...move, target: tabs.key });
  };
}
