import { keepTypingOn } from '@/auth/kept-typing';
import { SECOND_TAP_MS } from '@/design/buttons/SecondTapGuard';
import {
  anotherCopy,
  type Page,
  pagesOf,
  pathOf,
  type TabState,
  withPages,
} from '@/shell/tab-state';

/**
 * A detour is a page that was opened from another tab, as an event's page is from a list in the
 * Account tab. Closing it leads back to that tab, as it was left.
 */
interface Detour {
  /** The tab it was opened from. Null once its own was chosen: Back then moves within that one. */
  from: string | null;
  /** The tabs visited before it. */
  history: TabState['history'];
}

/** By the key of the page. */
const detours = new Map<string, Detour>();
/** The same for pages that were open already, and only gone to: Back leaves them open. */
const visits = new Map<string, Detour>();
let chosenTab: string | undefined;
/** The tab that a tap has just chosen: another tap on it may be the second of a double one. */
let tappedTab: string | undefined;
let tapEnd: ReturnType<typeof setTimeout>;

/** Whether Back leads away from a page and leaves it open. */
export const staysOpen = (page: string) => visits.has(page);

const wayOutOf = (page: string) => visits.get(page) ?? detours.get(page);

function takeWayOut(page: string): Detour | undefined {
  const way = wayOutOf(page);
  visits.delete(page);
  detours.delete(page);
  return way;
}

/** What the page showed is gone: Back closes it, though it had been open before it was gone to. */
export function closeOnBack(page: string): void {
  const way = takeWayOut(page);
  if (way) detours.set(page, way);
}

/** Each stack's first page, made for a stack that a page had entered alone. */
export function firstPage(beneath: Page): Page {
  return { name: 'index', key: `index-${beneath.key}` };
}

function noteTap(tab: string): void {
  tappedTab = tab;
  clearTimeout(tapEnd);
  // Not by the clock: a slow phone hears of the second tap only once it has drawn the tab.
  tapEnd = setTimeout(() => (tappedTab = undefined), SECOND_TAP_MS);
}

/**
 * Told of each press on the tab bar: Back then moves within the tab that was chosen. Gives the
 * tabs to go on to when the one in front was pressed and shows its first page again. The second tap
 * of a double one is no such press: the first has only just chosen the tab.
 */
export function pressTab(tabs: TabState, pressed: string): TabState | undefined {
  const tab = tabs.routes.find(({ key }) => key === pressed);
  const again = tab === tabs.routes[tabs.index];
  if (again && tappedTab === pressed) return undefined;
  const pages = pagesOf(tab);
  for (const { key } of pages) {
    const detour = detours.get(key);
    if (detour) detours.set(key, { ...detour, from: null });
    visits.delete(key);
  }
  chosenTab = again ? undefined : pressed;
  if (!again) noteTap(pressed);
  const [first] = pages;
  if (!tab || !again || !first) return undefined;
  // A link had opened another one alone.
  const shown = first.name === 'index' ? first : firstPage(first);
  const closed = pages.filter((page) => page !== shown);
  keepTypingOn(closed, { formsGoOn: false });
  return closed.length > 0 ? withPages(tabs, tab, [shown]) : undefined;
}

/** The tab that comes to the front next leaves its front page the way out that it has. */
export function enterWithoutDetour(tab: string): void {
  chosenTab = tab;
}

/**
 * An earlier page comes back, and those above it close. It gets their way out. What was typed on
 * them is there when they are opened again, for nobody has left them.
 */
export function comeBackTo(page: string, closed: readonly Page[]): void {
  keepTypingOn(closed);
  const first = closed.map(({ key }) => takeWayOut(key)).find((way) => way?.from);
  if (!first) return;
  visits.delete(page);
  detours.set(page, first);
}

/** A page takes over the way out of one that closes beneath it, or in whose place it has come. */
function handOnDetour(closed: string, to: string): void {
  const way = takeWayOut(closed);
  if (way?.from && !wayOutOf(to)) detours.set(to, way);
}

/** The tabs without one of their pages. A tab that it stood alone in is left with its first page. */
function withoutPage(tabs: TabState, page: string): TabState {
  const tab = tabs.routes.find((candidate) => pagesOf(candidate).some(({ key }) => key === page));
  if (!tab) return tabs;
  const pages = pagesOf(tab);
  const left = pages.filter(({ key }) => key !== page);
  return withPages(tabs, tab, left.length > 0 ? left : [firstPage(pages[0]!)]);
}

/** The tabs once Back has led out of a detour; nothing for any other page. */
export function withoutDetour(tabs: TabState, page: string): TabState | undefined {
  const way = wayOutOf(page);
  const index = tabs.routes.findIndex(({ key }) => key === way?.from);
  if (!way?.from || index === -1) return undefined;
  if (index !== tabs.index) chosenTab = way.from;
  const back = { ...tabs, index, history: way.history };
  return visits.delete(page) ? back : withoutPage(back, page);
}

/** The tabs once a page is closed that is not in front: the person stays where they are. */
export function withoutPageBehind(tabs: TabState, page: string): TabState {
  const pages = tabs.routes.map(pagesOf).find((open) => open.some(({ key }) => key === page)) ?? [];
  const above = pages[pages.findIndex(({ key }) => key === page) + 1];
  if (above) handOnDetour(page, above.key);
  return withoutPage(tabs, page);
}

/**
 * Whoever leaves detours by the tab bar and opens the same page again would pile up copies of it.
 * Of those that were opened alike, only the newest stays, and each that another page was opened from.
 */
function withoutOlderCopies(pages: readonly Page[]): Page[] {
  const openedFrom = (page: Page) => detours.get(page.key)?.from;
  const closed = pages.filter((page, place) => {
    const [next, ...others] = pages.slice(place + 1);
    return (
      detours.has(page.key) &&
      next &&
      detours.has(next.key) &&
      [next, ...others].some(
        (later) => pathOf(later) === pathOf(page) && openedFrom(later) === openedFrom(page),
      )
    );
  });
  keepTypingOn(closed);
  return pages.filter((page) => !closed.includes(page));
}

/** The pages of a tab that the person entered by one of them, from another tab. */
function pagesEntered(open: readonly Page[], pages: readonly Page[], way: Detour): Page[] {
  const page = pages.at(-1)!;
  const left = open.find(({ key }) => key === page.key);
  if (left && left.params === page.params) {
    visits.set(page.key, way);
    return [...pages];
  }
  // The router gives its new parameters to a page that is open already. That one stays as it was.
  const opened = left ? anotherCopy(page) : page;
  detours.set(opened.key, way);
  return withoutOlderCopies([...pages.slice(0, -1), ...(left ? [left] : []), opened]);
}

/**
 * Follows the tabs from one state to the next. Gives the tabs to go on to when something is left
 * to do: a detour that the phone closed leads back, one that came in place of an open page gets a
 * place of its own, and one that entered an empty tab gets that tab's first page beneath it.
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
    if (page.key === open.at(-2)?.key) {
      const isToStay = staysOpen(top.key);
      const back = withoutDetour(after, top.key);
      if (!back || !isToStay) return back;
      // An iPhone's swipe closes a page before anyone is asked.
      const again = anotherCopy(top);
      handOnDetour(top.key, again.key);
      return withPages(back, front, [...pages, again]);
    }
    // Another page has come in its place.
    if (pages.length === open.length) handOnDetour(top.key, page.key);
    return undefined;
  }

  const chosen = chosenTab === front.key;
  chosenTab = undefined;
  if (after.history.length < before.history.length) {
    // The browser's Back leaves a page that was gone to without closing it.
    for (const { key } of open) {
      const visit = visits.get(key);
      if (visit && after.history.length <= visit.history.length) visits.delete(key);
    }
    // A phone's Back doesn't close a page that stands alone in its tab: it only leaves the tab.
    // The tab's own first page stays as it was left.
    const alone = open.length === 1 && top?.name !== 'index' ? top : undefined;
    const detour = alone && detours.get(alone.key);
    const isLeft = detour?.from === front.key && after.history.length < detour.history.length;
    return isLeft ? withoutDetour(after, alone!.key) : undefined;
  }
  if (chosen || !page || page.name === 'index') return undefined;
  const entered = pagesEntered(pagesOf(before.routes.find(({ key }) => key === front.key)), pages, {
    from: left.key,
    history: before.history,
  });
  if (entered.length === 1) entered.unshift(firstPage(page));
  const isSettled = entered.length === pages.length && entered.at(-1) === page;
  return isSettled ? undefined : withPages(after, front, entered);
}
