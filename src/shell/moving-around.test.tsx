/*
 * Runs the app's tabs, with the real feed and account layouts, and checks where each move leads.
 * One plain component serves for nearly every screen: the page in front puts the functions of its
 * hooks into a shared variable, and the tests call them from there. Steps are passed as functions,
 * so that each reads that variable when it runs; a test that needs an earlier page again saves it
 * first. Results are compared by pathname, by the id of the mounted copy or by the focus token. A
 * test that moves has to call openApp first, since the helpers read the tree that it renders.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router, useIsFocused, useNavigation, useRoute } from 'expo-router';
import { StackActions } from 'expo-router/react-navigation';
import { renderRouter } from 'expo-router/testing-library';
import { useEffect, useId } from 'react';

import * as feedLayout from '@/app/(feed)/_layout';
import * as accountLayout from '@/app/account/_layout';
import { AuthContext } from '@/auth/AuthProvider';
import { type KeptTyping, useKeptTyping } from '@/auth/useKeptTyping';
import { SECOND_TAP_MS } from '@/design/buttons/SecondTapGuard';
import * as appState from '@/platform/app-state';
import { useCloseOnMove } from '@/platform/useCloseOnMove';
import { AppTabs } from '@/shell/AppTabs';
import { isAlreadyInStack, useOpenOnce } from '@/shell/open-once';
import { type Page as OpenPage, pathOf } from '@/shell/tab-state';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';
import { useMoveInFront } from '@/shell/useMoveInFront';
import { useRefocusToken } from '@/shell/useRefocusToken';
import { authOf } from '@test/render';

/** What the page in front can do; `copy` tells one opening of a page from the next. */
let page: {
  /**
   * Comes from useId, so it stays the same while one page is mounted. An equal value proves that
   * the same page came back, which an equal path can't.
   */
  copy: string;
  /**
   * Still 0 on a page that was just opened, and 1 after the first return to it.
   */
  token: number;
  /** The same on a page that counts long absences as well. */
  tokenWithAbsences: number;
  goBack: () => void;
  /**
   * Closes the page even where it was only gone to, which goBack would leave open.
   */
  closeForGood: () => void;
  openOnce: ReturnType<typeof useOpenOnce>;
  goTo: (path: string) => void;
  returnTo: (path: string) => void;
  moveInFront: ReturnType<typeof useMoveInFront>;
  typed: KeptTyping<string>;
  /**
   * Kept under another key than `typed`, so that the two texts of one page never overwrite each
   * other.
   */
  typedInForm: KeptTyping<string>;
  /** As an iPhone does, which has closed the page by the time that it says so. */
  swipeBack: () => void;
};

/**
 * Set anew by each openApp; `after` reads the pathname from it.
 */
let app: ReturnType<typeof renderRouter>;

/**
 * Renders nothing, as the tests ask where the app is and not what it draws.
 */
function Page() {
  const navigation = useNavigation();
  const route = useRoute() as OpenPage;
  const controls = {
    copy: useId(),
    token: useRefocusToken(),
    tokenWithAbsences: useRefocusToken({ countsAbsence: true }),
    goBack: useGoBack('/'),
    closeForGood: useGoBack('/', { forGood: true }),
    openOnce: useOpenOnce(),
    goTo: useGoTo(),
    returnTo: useGoTo({ returning: true }),
    moveInFront: useMoveInFront(),
    typed: useKeptTyping<string>(pathOf(route)),
    typedInForm: useKeptTyping<string>(`form ${pathOf(route)}`, { isForm: true }),
    // The source names this very page and the target the stack that holds it, so the pop can't
    // fall on another page or another navigator.
    swipeBack: () =>
      navigation.dispatch({
        ...StackActions.pop(),
        source: route.key,
        target: navigation.getState()?.key,
      }),
  };
  const inFront = useIsFocused();
  // Without a dependency list this runs after each render, so `page` holds the newest functions.
  // The check for focus is needed because pages beneath stay mounted and may render too; one of
  // them would otherwise take the place of the page in front.
  useEffect(() => {
    if (inFront) page = controls;
  });
  return null;
}

const closeSheet = jest.fn();

/**
 * Passes true on each render, so closeSheet can be called at whatever time the move comes.
 */
function PageWithSheet() {
  useCloseOnMove(true, closeSheet);
  return <Page />;
}

/**
 * Read while rendering, so setting it to false is enough for the next try to succeed. It stays
 * false from then on.
 */
let broken = true;

/**
 * Throws before its Page can mount, so `page` still holds the functions of the screen that was in
 * front before.
 */
function BrokenPage() {
  if (broken) throw new Error('A bad value');
  return <Page />;
}

/**
 * The keys are route files as they would lie in the app's folder. Only the feed and the account
 * get layouts of their own; the map and the beacon stand directly under the tabs.
 */
function openApp(initialUrl: string) {
  app = renderRouter(
    {
      // Gives the account's context directly, so that a person is signed in from the first render.
      _layout: () => (
        <AuthContext value={authOf('ana')}>
          <AppTabs />
        </AuthContext>
      ),
      '(feed)/_layout': feedLayout,
      '(feed)/index': Page,
      '(feed)/search': Page,
      '(feed)/event/[id]': Page,
      '(feed)/venue/[id]': Page,
      '(feed)/sheet': PageWithSheet,
      '(feed)/broken': BrokenPage,
      map: Page,
      'beacon/index': Page,
      'account/_layout': accountLayout,
      'account/index': Page,
      'account/saved': Page,
      'account/business/index': Page,
      'account/business/[id]/index': Page,
    },
    { initialUrl },
  );
}

/**
 * Gives each step an act of its own, so that effects have run and `page` is up to date before the
 * next step reads it. In after(open('/event/a'), () => page.goBack()) the Back is therefore the
 * event's; a bare page.goBack would be that of the page in front before the call.
 */
function after(...steps: (() => void)[]) {
  steps.forEach((step) => act(step));
  return app.getPathname();
}
/**
 * Only makes the step; the push happens when `after` runs it.
 */
const open = (path: string) => () => router.push(path as never);
/**
 * Recognised by its handler, whatever the component is called. `find` throws when nothing matches,
 * so a renamed prop shows at once.
 */
const tabBar = () => screen.UNSAFE_root.find(({ props }) => 'onTabSelected' in props);
/**
 * Looked up afresh on each call, because a tab's options change as the person moves.
 */
const tabNamed = (name: string) =>
  tabBar().find(({ props }) => props.name === name && 'routeKey' in props).props;
/**
 * Sends the event by which the native bar reports a tap. No time passes, so a tap that follows
 * directly can count as the second of a double tap.
 */
const tapTab = (name: string) => () => {
  const bar = tabBar();
  const tab = tabNamed(name);
  // An Android phone would close pages before it tells of the tap.
  expect(tab.options.specialEffects.repeatedTabSelection.popToRoot).toBe(false);
  const nativeEvent = { selectedScreenKey: tab.routeKey, actionOrigin: 'user' };
  bar.props.onTabSelected({ nativeEvent });
};
/**
 * Lets the time for a second tap run out as well, so that the next press counts as a new one. Fake
 * timers must be on.
 */
const pressTab = (name: string) => () => {
  tapTab(name)();
  jest.advanceTimersByTime(SECOND_TAP_MS);
};
/**
 * `from` is not part of the pattern, so venue('v') and venue('v', 'a') are the same page to
 * useOpenOnce.
 */
const venue = (id: string, from?: string) => ({ pathname: '/venue/[id]', params: { id, from } });

/**
 * Both are wrapped, so that `page` is read at the press and not when the table is built.
 */
const backs: [string, () => void][] = [
  ['the page’s own', () => page.goBack()],
  ['the phone’s', () => router.back()],
];

describe.each(backs)('Back, by %s,', (_, back) => {
  // A page that a link opened alone comes back on the way, and has closed by its end.
  it.each([
    ['/', ['/event/a', '/account/saved', '/']],
    ['/account', ['/event/a', '/account/saved', '/account']],
    ['/venue/v', ['/account/saved', '/']],
  ])('leads the whole way over two tabs to %s, which opened first', (first, wayBack) => {
    openApp(first);
    // Opened at '/venue/v', the third step finds that venue beneath the event and closes the
    // event. Two Backs then lead the whole way, where the other rows need three.
    const way = [open('/account/saved'), open('/event/a'), () => page.openOnce(venue('v'))];
    expect(way.map((step) => after(step))).toEqual(['/account/saved', '/event/a', '/venue/v']);
    // Each entry costs one Back: the list gives both the number of presses and the path expected
    // after each.
    expect(wayBack.map(() => after(back))).toEqual(wayBack);
  });

  it('leads to the tab that the page was opened from', () => {
    openApp('/');
    after(open('/event/a'));
    const event = page.copy;
    // The first event stays open in the Feed tab while the person goes on in Account. What is
    // opened next lands above it, so Back must turn off to Account before it gets there.
    after(open('/account'), open('/account/saved'));
    const list = page.copy;
    expect(after(open('/event/b'), open('/venue/v'))).toBe('/venue/v');
    expect(after(back)).toBe('/event/b');
    expect(after(back)).toBe('/account/saved');
    // The same list with one return counted, so it was neither opened again nor focused twice.
    expect(page).toMatchObject({ copy: list, token: 1 });
    after(() => page.goTo('/event/a'));
    expect(page.copy).toBe(event);
  });

  it('stays in a tab that a page of another led back to', () => {
    openApp('/');
    // The person came to '/' from Account, yet the second Back below ends at '/': going to a tab's
    // first page makes that tab the place to stay.
    after(open('/account'), () => page.goTo('/'), open('/event/a'), open('/account/saved'));
    expect(after(back)).toBe('/event/a');
    expect(after(back)).toBe('/');
  });

  it('leads from a page to where the one before it in its place was opened', () => {
    openApp('/beacon');
    // The new page inherits the way back of the one it replaces, though '/beacon' never opened it.
    after(open('/account/business'), () => router.replace('/account/saved'));
    expect(after(back)).toBe('/beacon');
  });
});

describe('Back', () => {
  it('moves once on two presses', () => {
    openApp('/');
    after(open('/event/a'), open('/event/b'));
    // Taken once, so the second press calls a function of a page that has closed already. If that
    // moved too, the path would be '/' and not '/event/a'.
    const { goBack } = page;
    expect(after(goBack, goBack)).toBe('/event/a');

    const event = page;
    // Here the event was only gone to, so Back leaves it open. The second press comes from a page
    // that is still mounted but no longer in front, and must do nothing either.
    after(open('/map'), () => page.goTo('/event/a'));
    expect(after(event.goBack, event.goBack)).toBe('/map');
    after(() => page.goTo('/event/a'));
    expect(page.copy).toBe(event.copy);
  });

  it('closes a page that the person has left for another, and moves nothing else', () => {
    openApp('/');
    after(open('/account/saved'));
    const list = page;
    // The late Back takes the list out of its stack while the map stays in front. Account then
    // shows its first page.
    expect(after(open('/map'), () => list.goBack())).toBe('/map');
    expect(after(() => page.goTo('/account'))).toBe('/account');

    after(() => page.goTo('/'), open('/account/saved'));
    const { goBack } = page;
    // The list now lies directly beneath the business page in one stack. It closes there, and its
    // way back to '/' passes to the page above it.
    expect(after(open('/account/business'), goBack)).toBe('/account/business');
    expect(after(() => page.goBack())).toBe('/');
  });

  it('leads from a link to the first page', () => {
    openApp('/event/a');
    expect(after(() => page.goBack())).toBe('/');
  });

  it('finds the account screen beneath a link into the Account tab', () => {
    openApp('/account/saved');
    expect(after(() => router.back())).toBe('/account');
  });

  it('finds the feed again after a page that came to the Feed tab first', () => {
    openApp('/account/saved');
    after(open('/event/a'));
    expect(after(() => page.goBack())).toBe('/account/saved');
    expect(after(() => page.goTo('/'))).toBe('/');
  });
});

describe('going to a page', () => {
  it.each(['/account/business', '/account/business/b', '/account/business?tab=drafts'])(
    'finds %s where it is open',
    (path) => {
      openApp('/account');
      after(open(path));
      const first = page.copy;
      // Comparing copies matters here: a second page pushed on the same path would give the same
      // pathname.
      after(open('/account/saved'), () => page.goTo(path));
      expect(page.copy).toBe(first);
    },
  );

  it.each(['/', '/map'])('after signing in, leaves a page opened from %s its way out', (from) => {
    openApp('/');
    after(() => page.goTo(from), open('/event/a'), open('/account'));
    // Account was in between, but returning doesn't make it the way out; the event still leads to
    // where it was first opened from.
    expect(after(() => page.returnTo('/event/a'))).toBe('/event/a');
    expect(after(() => page.goBack())).toBe(from);
  });

  it('finds a tab’s first page as it was left, though a phone’s Back led out of it', () => {
    openApp('/');
    const feed = page.copy;
    after(open('/account/saved'), open('/event/a'), () => page.goTo('/'));
    // The event above the feed's first page has closed, so the phone's Back has to change tabs
    // without closing that first page.
    expect(after(() => router.back())).toBe('/account/saved');
    after(() => page.goTo('/'));
    expect(page.copy).toBe(feed);
  });

  it('finds a tab’s first page where a link had opened another alone', () => {
    openApp('/event/a');
    after(open('/map'), () => page.goTo('/'));
    expect(app.getPathname()).toBe('/');
    expect(after(() => router.back())).toBe('/map');
  });

  it('comes back to a page that was closed meanwhile as if it had stayed open', () => {
    openApp('/account');
    // The list isn't open, so this opens it. Back leads to '/account' and not to the map, unlike
    // the plain push from the map below.
    after(open('/map'), () => page.returnTo('/account/saved'));
    expect(after(() => page.goBack())).toBe('/account');
    expect(after(open('/map'), open('/account/saved'), () => page.goBack())).toBe('/map');
  });
});

describe('a page that is open in another tab', () => {
  it.each(backs)('stays beneath one that is opened like it, until Back, by %s', (_, back) => {
    openApp('/');
    after(open('/event/a'));
    const event = page.copy;
    // The second round differs only in its query, and still gets a page of its own. Each Back
    // closes the new copy, so the first event is the one found at the end.
    for (const path of ['/event/a', '/event/a?focus=community', '/event/a']) {
      after(open('/account/saved'), open(path));
      expect(page.copy).not.toBe(event);
      expect(after(back)).toBe('/account/saved');
    }
    after(() => page.goTo('/event/a'));
    expect(page.copy).toBe(event);
  });

  it.each(backs)('stays open when it was only gone to, after Back by %s', (_, back) => {
    openApp('/');
    after(open('/event/a'));
    const event = page.copy;
    for (const from of ['/account/saved', '/map']) {
      expect(after(open(from), () => page.goTo('/event/a'), back)).toBe(from);
    }
    // Had one of the rounds closed the event, this would open it anew under another id.
    after(() => page.returnTo('/event/a'));
    expect(page.copy).toBe(event);
  });

  it('closes when what it showed is gone, though it was only gone to', () => {
    openApp('/account');
    after(open('/account/saved'), open('/map'), () => page.goTo('/account/saved'));
    // An ordinary Back would leave the list open in Account. The press on that tab shows
    // '/account', so it has closed.
    expect(after(() => page.closeForGood())).toBe('/map');
    expect(after(pressTab('account'))).toBe('/account');
  });

  it('has no more than one copy for each tab, however often it is left by the tab bar', () => {
    openApp('/');
    after(open('/event/a'));
    const event = page.copy;
    for (const from of ['/map', '/account/saved', '/account/saved', '/map', '/account/saved']) {
      after(open(from), open('/event/a'), pressTab('account'));
    }
    after(pressTab('(feed)'));
    const copies = [page.copy];
    // Goes Back until the first event is in front, so it relies on that one still being open.
    while (page.copy !== event) {
      after(() => page.goBack());
      copies.push(page.copy);
    }
    // The list starts with the page in front and ends with the first event. Three entries mean two
    // Backs, though five rounds each asked for the event again.
    expect(copies).toHaveLength(3);
  });

  it('stays beneath what was opened from it', () => {
    openApp('/');
    after(open('/account/saved'), open('/event/a'), () => page.openOnce(venue('v')));
    // Opens and closes a second event. The first must keep its place beneath the venue, or Back
    // from the venue would pass it by.
    after(pressTab('account'), open('/event/a'), () => page.goBack());
    expect(after(pressTab('(feed)'))).toBe('/venue/v');
    expect(after(() => page.goBack())).toBe('/event/a');
  });
});

describe('what was typed on a page', () => {
  // Also the expected value in the rows where the form's text has to survive; undefined marks the
  // row that drops it.
  const change = '7 PM';

  it.each([
    ['a link back to the page beneath it', () => page.openOnce(venue('v')), change],
    ['a press on the tab in front', pressTab('(feed)'), undefined],
    [
      'a way from another tab',
      () => [open('/map'), () => page.goTo('/')].forEach((to) => act(to)),
      change,
    ],
  ])('is there again after %s closed it, and gone once Back has', (_, close, inForm) => {
    openApp('/');
    // The event lies above the venue and the feed's first page, so each of the three ways closes
    // it.
    after(open('/venue/v'), open('/event/a'));
    page.typed.keep('Parking is free');
    page.typedInForm.keep(change);
    after(close, open('/event/a'));
    expect([page.typed.read(), page.typedInForm.read()]).toEqual(['Parking is free', inForm]);
    // Kept again because the press on the tab has dropped it in one row; otherwise the last check
    // would have nothing to find gone there.
    page.typedInForm.keep(change);
    after(() => page.goBack(), open('/event/a'));
    expect([page.typed.read(), page.typedInForm.read()]).toEqual([undefined, undefined]);
  });

  it('outlasts a press on the tab in front where another tab had opened its page', () => {
    openApp('/account');
    after(open('/account/saved'), open('/event/a'));
    page.typed.keep('Parking is free');
    expect(after(pressTab('(feed)'))).toBe('/');
    after(open('/event/a'));
    expect(page.typed.read()).toBe('Parking is free');
  });

  it('stays in front on the second tap of the one that chose its tab', () => {
    openApp('/');
    after(open('/account/saved'), pressTab('(feed)'));
    const pause = () => jest.advanceTimersByTime(SECOND_TAP_MS / 2);
    // Half the time has passed since the last tap on Account, but all of it since the first. The
    // next press is still within the time of the last tap and leaves the list in front; it then
    // waits the time out, so the one after it closes the list.
    after(tapTab('account'), pause, tapTab('(feed)'), tapTab('account'), pause);
    expect(after(pressTab('account'))).toBe('/account/saved');
    expect(after(pressTab('account'))).toBe('/account');
  });

  it('is there again after a swipe back from a page that was only gone to', () => {
    openApp('/');
    after(open('/event/a'));
    page.typed.keep('Parking is free');
    after(open('/account/saved'), () => page.goTo('/event/a'));
    // Unlike Back by the page's own button, the swipe has closed the event itself, so it has to be
    // opened again with its text.
    expect(after(() => page.swipeBack())).toBe('/account/saved');
    after(() => page.goTo('/event/a'));
    expect(page.typed.read()).toBe('Parking is free');
    // A move made straight after the swipe must still get through.
    expect(
      after(
        () => page.swipeBack(),
        () => page.goTo('/'),
      ),
    ).toBe('/');
  });

  it('belongs to the page that was opened again with it, whichever copy is left', () => {
    openApp('/');
    after(open('/event/a'));
    page.typed.keep('Parking is free');
    // The second event takes over the text of the first. A third copy is then opened and left by
    // Back, which must not drop the text, as it belongs to the second.
    after(pressTab('(feed)'), open('/event/a'));
    after(open('/account/saved'), open('/event/a'), () => page.goBack());
    after(() => page.goTo('/event/a'), pressTab('(feed)'), open('/event/a'));
    expect(page.typed.read()).toBe('Parking is free');
  });

  it('stays with that page when another copy of it is left', () => {
    openApp('/');
    after(open('/event/a'));
    page.typed.keep('Parking is free');
    after(open('/account/saved'), open('/event/a'));
    // Both copies have the same path and so the same key, yet each keeps its own text. Back drops
    // only that of the copy it closes.
    page.typed.keep('Parking is free after six');
    after(
      () => page.goBack(),
      () => page.goTo('/event/a'),
      pressTab('(feed)'),
      open('/event/a'),
    );
    expect(page.typed.read()).toBe('Parking is free');
  });
});

it('scrolls up only a tab’s first page, and makes the icons of the tabs no second time', () => {
  openApp('/');
  // toBe at the end compares identity, so an equal icon made anew would fail.
  const { icon } = tabNamed('map').options;
  const scrolls = () =>
    ['(feed)', 'map', 'account'].map(
      (name) => tabNamed(name).options.specialEffects.repeatedTabSelection.scrollToTop,
    );
  expect(scrolls()).toEqual([true, true, true]);
  after(open('/event/a'));
  expect(scrolls()).toEqual([false, true, true]);
  after(open('/account/saved'), pressTab('(feed)'));
  // The press only changed tabs: the feed still shows its event, and Account is now the one left
  // on an inner page. The next press closes the event and turns the feed's value to true.
  expect(scrolls()).toEqual([false, true, false]);
  after(pressTab('(feed)'));
  expect(scrolls()).toEqual([true, true, false]);
  expect(tabNamed('map').options.icon).toBe(icon);
});

describe('a move that follows from an answer', () => {
  // `from` is the page that waits for the answer, which may no longer be in front when the answer
  // comes.
  const moveOn = (from: typeof page) => () => from.moveInFront(open('/account/saved'));

  it('waits until the person is back on its page, each time', () => {
    openApp('/account');
    const account = page;
    for (const elsewhere of ['/map', '/beacon']) {
      expect(after(open(elsewhere), moveOn(account))).toBe(elsewhere);
      expect(after(open('/account'))).toBe('/account/saved');
      // A move that stayed waiting after it was made would run again here and show
      // '/account/saved'.
      expect(after(() => page.goBack())).toBe('/account');
    }
  });

  it('is made once on two presses', () => {
    openApp('/account');
    const account = page;
    expect(after(moveOn(account), moveOn(account))).toBe('/account/saved');
    // The second press must not be kept for later either, or coming back would set it off.
    expect(after(() => page.goBack())).toBe('/account');
  });
});

it('counts a long time away from the app as a return only where a page asks for it', () => {
  const listeners = new Set<(active: boolean) => void>();
  // Has to be in place before openApp, so that the pages subscribe to this set and `turn` can
  // reach them.
  jest.spyOn(appState, 'onAppActiveChange').mockImplementation((listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  });
  jest.useFakeTimers();
  const turn = (active: boolean) => listeners.forEach((listener) => listener(active));
  // The second `false` must not start the count again, or the time away would come out as nothing.
  // The limit lies above 14 minutes, 840,000 ms, and at most at 15.
  const leaveFor = (minutes: number) => () => {
    turn(false);
    jest.advanceTimersByTime(minutes * 60_000);
    // An iPhone passes through another state on its way back.
    turn(false);
    turn(true);
  };

  openApp('/');
  after(open('/event/a'), leaveFor(14));
  expect(page).toMatchObject({ token: 0, tokenWithAbsences: 0 });
  after(leaveFor(15));
  expect(page).toMatchObject({ token: 0, tokenWithAbsences: 1 });
  after(() => page.goBack());
  // The feed lay beneath during the long absence, so both its tokens count just this one return.
  expect(page).toMatchObject({ token: 1, tokenWithAbsences: 1 });
  jest.useRealTimers();
});

it('closes a sheet for another page, and not for new parameters', () => {
  openApp('/');
  // Changes the parameters of the same page, so there is no move for the sheet to close on.
  after(open('/sheet'), () => router.setParams({ day: '2026-03-11' }));
  expect(closeSheet).not.toHaveBeenCalled();
  after(open('/event/a'));
  expect(closeSheet).toHaveBeenCalled();
});

it('outlives a screen that throws, and tries it again', () => {
  // React reports a render that throws through console.error; this keeps it out of the test
  // output.
  const logged = jest.spyOn(console, 'error').mockImplementation(() => {});
  openApp('/');
  const feed = page.copy;
  after(open('/broken'));
  fireEvent.press(screen.getByTestId('error-page-back'));
  expect(page.copy).toBe(feed);
  expect(app.getPathname()).toBe('/');

  after(open('/broken'));
  // Has to come before the press, because trying again renders the screen at once.
  broken = false;
  fireEvent.press(screen.getByText('Try again'));
  expect(screen.queryByTestId('error-page')).toBeNull();
  logged.mockRestore();
});

describe('opening once', () => {
  it('comes back to a page that is open and closes those above it', () => {
    openApp('/');
    after(open('/venue/v'));
    const first = page.copy;
    // The venue is second in the stack: the event above it closes, and the venue takes the new
    // parameters, so `from` appears on a page that was opened without it.
    after(open('/event/a'), () => page.openOnce(venue('v', 'a')));
    expect(page.copy).toBe(first);
    expect(app.getSearchParams()).toEqual({ id: 'v', from: 'a' });
    expect(after(() => page.goBack())).toBe('/');
  });

  it('opens another page of the same kind anew', () => {
    openApp('/');
    after(open('/venue/v'), open('/event/a'));
    expect(after(() => page.openOnce(venue('w')))).toBe('/venue/w');
    expect(after(() => page.goBack())).toBe('/event/a');
  });

  it('hands on the way back to another tab', () => {
    openApp('/');
    after(open('/venue/v'), open('/account'), open('/event/a'));
    // The event that closes had come from Account. The venue takes over that way back, though it
    // was itself opened in the Feed tab.
    after(() => page.openOnce(venue('v')));
    expect(after(() => page.goBack())).toBe('/account');
  });

  it.each([
    ['/search?q=brass', true],
    [{ pathname: '/event/[id]', params: { id: 7, focus: 'community' } }, true],
    [{ pathname: '/event/[id]', params: { id: 8 } }, false],
    [{ pathname: '/event/[id]' }, false],
    ['/event', false],
  ])('%j is open: %s', (target, expected) => {
    // The number 7 matches the text '7', as both are compared as strings, and `focus` is no part
    // of the pattern. Without an id the target counts as '', which differs from '7'; '/event'
    // matches no name here.
    const stack = [
      { name: 'index' },
      { name: 'search' },
      { name: 'event/[id]', params: { id: '7' } },
    ];
    expect(isAlreadyInStack(stack, target)).toBe(expected);
  });
});
