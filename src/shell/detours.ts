import { type Page, pagesOf, type TabState, withPages } from '@/shell/tab-state';

/**
 * A detour is a page that was opened from another tab, as an event's page is from a list in the
 * Account tab. Closing it leads back to that tab, as it was left.
 */
interface Detour {
  /** The tab it was opened from. */
  from: string;
  /** The tabs visited before it. */
  history: TabState['history'];
}

/** By the key of the page. */
const detours = new Map<string, Detour>();
let chosenTab: string | undefined;

/** Each stack's first page, made for a stack that a page had entered alone. */
export function firstPage(beneath: Page): Page {
  return { name: 'index', key: `index-${beneath.key}` };
}

/**
 * Told of each press on the tab bar: Back then moves within the tab that was chosen. Gives the
 * tabs to go on to where a press again would not find the tab's first page, because a link had
 * opened another one alone.
 */
export function pressTab(tabs: TabState, pressed: string): TabState | undefined {
  const tab = tabs.routes.find(({ key }) => key === pressed);
  const [first, ...others] = pagesOf(tab);
  [first, ...others].forEach((page) => page && detours.delete(page.key));
  const again = tab === tabs.routes[tabs.index];
  chosenTab = again ? undefined : pressed;
  return tab && again && first && first.name !== 'index'
    ? withPages(tabs, tab, [firstPage(first)])
    : undefined;
}

/** The tab that comes to the front next leaves its front page the way out that it has. */
export function enterWithoutDetour(tab: string): void {
  chosenTab = tab;
}

/** Pages that close because an earlier one comes back leave that one their way out. */
export function handOnDetour(closed: readonly { key: string }[], to: string): void {
  const first = closed.map(({ key }) => detours.get(key)).find(Boolean);
  closed.forEach(({ key }) => detours.delete(key));
  if (first) detours.set(to, first);
}

/** The tabs without one of their pages. A tab that it stood alone in is left with its first page. */
function withoutPage(tabs: TabState, page: string): TabState {
  const tab = tabs.routes.find((candidate) => pagesOf(candidate).some(({ key }) => key === page));
  if (!tab) return tabs;
  const pages = pagesOf(tab);
  const left = pages.filter(({ key }) => key !== page);
  return withPages(tabs, tab, left.length > 0 ? left : [firstPage(pages[0]!)]);
}

/** The tabs once a page is closed that was a detour; nothing for any other page. */
export function withoutDetour(tabs: TabState, page: string): TabState | undefined {
  const detour = detours.get(page);
  const index = tabs.routes.findIndex(({ key }) => key === detour?.from);
  if (!detour || index === -1) return undefined;
  if (index !== tabs.index) chosenTab = detour.from;
  return withoutPage({ ...tabs, index, history: detour.history }, page);
}

/** The tabs once a page is closed that is not in front: the person stays where they are. */
export function withoutPageBehind(tabs: TabState, page: string): TabState {
  const pages = tabs.routes.map(pagesOf).find((open) => open.some(({ key }) => key === page)) ?? [];
  const above = pages[pages.findIndex(({ key }) => key === page) + 1];
  if (above) handOnDetour([above, { key: page }], above.key);
  return withoutPage(tabs, page);
}

/**
 * Follows the tabs from one state to the next. Gives the tabs to go on to when something is left
 * to do: a detour that the phone closed leads back, and one that entered an empty tab gets that
 * tab's first page beneath it.
 */
export function followTabs(before: TabState, after: TabState): TabState | undefined {
  const left = before.routes[before.index]!;
  const front = after.routes[after.index]!;
  const pages = pagesOf(front);
  const page = pages.at(-1);
  const open = pagesOf(left);
  const top = open.at(-1);

  if (front.key === left.key) {
    if (!page || !top || pages.some(({ key }) => key === top.key)) return undefined;
    if (page.key === open.at(-2)?.key) return withoutDetour(after, top.key);
    // Another page has come in its place.
    if (pages.length === open.length) handOnDetour([top], page.key);
    return undefined;
  }

  const chosen = chosenTab === front.key;
  chosenTab = undefined;
  if (after.history.length < before.history.length) {
    // A phone's Back doesn't close a page that stands alone in its tab: it only leaves the tab.
    // The tab's own first page stays as it was left.
    const alone = open.length === 1 && top?.name !== 'index' ? top : undefined;
    const detour = alone && detours.get(alone.key);
    const isLeft = detour?.from === front.key && after.history.length < detour.history.length;
    return isLeft ? withoutDetour(after, alone!.key) : undefined;
  }
  if (chosen || !page || page.name === 'index') return undefined;
  detours.set(page.key, { from: left.key, history: before.history });
  return pages.length === 1 ? withPages(after, front, [firstPage(page), page]) : undefined;
}
