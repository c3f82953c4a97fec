import {
  CommonActions,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
  type TabNavigationState,
} from 'expo-router/react-navigation';

/** The tabs with the pages open in each, as React Navigation holds them. */
export type TabState = TabNavigationState<ParamListBase>;
export type Tab = TabState['routes'][number];
export type Page = NavigationState['routes'][number];

interface Navigation {
  getRootState: () => NavigationState | undefined;
  dispatch: (action: NavigationAction) => void;
}

export function currentTabs(navigation: Navigation): TabState | undefined {
  const tabs = navigation.getRootState()?.routes[0]?.state;
  return tabs?.type === 'tab' && tabs.stale === false ? (tabs as TabState) : undefined;
}

/** The pages open in a tab; none in one that was never in front. */
export function pagesOf(tab: Tab | undefined): readonly Page[] {
  return tab?.state?.stale === false ? (tab.state.routes as Page[]) : [];
}

/** The page's path within its tab. */
export function pathOf({ name, params = {} }: Page): string {
  const held = params as Record<string, unknown>;
  return name
    .replace(/\/index$/, '')
    .replace(/\[([^\]]+)\]/g, (_, key) => encodeURIComponent(String(held[key] ?? '')));
}

let copies = 0;

/** The same page once more, to be opened beside it. */
export function anotherCopy(page: Page): Page {
  copies += 1;
  return { ...page, key: `${page.name}-copy-${copies}` };
}

export function withPages(tabs: TabState, changed: Tab, pages: Page[]): TabState {
  const state = { ...(changed.state as NavigationState), routes: pages, index: pages.length - 1 };
  return { ...tabs, routes: tabs.routes.map((tab) => (tab === changed ? { ...tab, state } : tab)) };
}

export function goOnTo(navigation: Pick<Navigation, 'dispatch'>, tabs: TabState) {
  navigation.dispatch({ ...CommonActions.reset(tabs), target: tabs.key });
}
