/*
 * Drives the whole app in a browser through what its pages share: tabs and history, quick second
 * presses, links that lead nowhere, the strip behind the clock, refreshing, and the dialogs,
 * sharing and announcements tried out on `/kit`. A visited page can stay in the document while
 * hidden, so `shown` and `press` take the visible elements, while a plain count by test id also
 * finds the hidden ones. Where a test sets both the backend's time and the page's clock, it does
 * so before `signIn` loads the app. What may settle late is awaited or polled, and a direct
 * comparison is made only after such a wait.
 */
import { type Page } from '@playwright/test';

import { ids } from '../backend/ids';
import { OWNERS } from '../backend/program/businesses';
import { MEMBERS } from '../backend/program/people';
import { GULFPORT, NOW } from '../test/route-visits';
import { signIn } from './support/sign-in';
import { giveUpByTab, leaveApp, press, shown } from './support/steps';
import { expect, test } from './support/test';

/**
 * Goes by test id, because the accessible name may differ: `beacon` is read out as “Drop a
 * Vedude”.
 */
const tab = (page: Page, name: string) => page.getByTestId(`tab-${name}`);
/**
 * Without `exact`, a name would also match as part of a longer one. `last()` settles on one button
 * if several match, which a click would otherwise refuse.
 */
const service = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).last();
const answer = (page: Page) => page.getByTestId('kit-service-answer');

test('opens behind its splash, in four tabs that keep their pages', async ({ page }) => {
  await page.goto('/');
  // Counts elements whether visible or not, so a splash that has merely faded out still fails.
  await expect(page.getByTestId('animated-splash-overlay')).toHaveCount(0);
  await expect(page.getByRole('tab')).toContainText(['Feed', 'Map', 'Diru Durevi', 'Account']);
  await expect(tab(page, 'feed')).toHaveAttribute('aria-selected', 'true');
  await expect(tab(page, 'beacon')).toHaveAccessibleName('Drop a Vedude');

  await tab(page, 'account').click();
  await page.getByTestId('account-continue-email').click();
  // Typed but not sent: this half-filled form is how the test later recognises that the page was
  // kept.
  await page.getByTestId('account-email-input').fill('ana@coast.example');
  await tab(page, 'map').click();
  await expect(page).toHaveURL(/\/map$/);
  await tab(page, 'feed').click();
  await expect(page.getByTestId('feed-canvas')).toBeVisible();

  // The scheme changes while the form is hidden, so the typed address must survive a redraw in
  // other colours as well as the change of tabs.
  await page.emulateMedia({ colorScheme: 'dark' });
  await tab(page, 'account').click();
  await expect(page.getByTestId('account-email-input')).toHaveValue('ana@coast.example');
  // The tabs were pressed in the order Map, Feed, Account, so going back twice shows Feed and then
  // Map.
  await page.goBack();
  await expect(page.getByTestId('feed-canvas')).toBeVisible();
  await page.goBack();
  await expect(page.getByTestId('map-screen')).toBeVisible();
});

test('comes back from an event to the list that it was opened from, as it was left', async ({
  page,
}) => {
  await signIn(page, 'della.fontaine@gmail.example');
  await tab(page, 'feed').click();
  await tab(page, 'account').click();
  await page.getByTestId('account-saved').click();
  const list = page.getByTestId('saved-events-screen');
  // The last card, so that a list longer than the screen has to be scrolled. A return to the top
  // would then show in the card's position.
  const card = list.getByTestId(/^event-card-/).last();
  await card.scrollIntoViewIfNeeded();
  const place = await card.boundingBox();

  // Each round starts from the list that the round before came back to, so the place has to hold
  // twice, once for the page's own Back and once for the browser's.
  for (const back of [() => page.getByTestId('event-back').click(), () => page.goBack()]) {
    await card.click();
    await expect(page.getByTestId('event-detail-scroll')).toBeVisible();
    await expect(tab(page, 'feed')).toHaveAttribute('aria-selected', 'true');
    await back();
    await expect(page).toHaveURL(/\/account\/saved$/);
    // `boundingBox` measures once, relative to the viewport, so it is polled until the list stands
    // where it stood.
    await expect.poll(() => card.boundingBox()).toEqual(place);
  }

  // The events were opened under the Feed tab. After the returns, that tab has to show the feed
  // and not an event left behind.
  await tab(page, 'feed').click();
  await expect(page.getByTestId('feed-canvas')).toBeVisible();
});

test('opens one page on a quick second press', async ({ page, otherPage }) => {
  await signIn(page, MEMBERS.della.email);
  for (const [path, row] of [
    ['/account/saved', /^event-card-/],
    ['/account/going', /^going-row-/],
  ] as const) {
    await page.goto(path);
    await shown(page, row).first().dblclick();
    // Hidden elements count too, so a second event page stacked on the first would give 2.
    await expect(page.getByTestId('event-detail-scroll')).toHaveCount(1);
  }

  await signIn(otherPage, OWNERS.nadia.email);
  await press(otherPage, 'account-business');
  await otherPage.getByRole('button', { name: 'Open business page' }).dblclick();
  await expect(otherPage.getByTestId('business-public')).toHaveCount(1);
});

test('leads from a Vedude over My Beacons to Account, where it was opened from', async ({
  page,
}) => {
  await signIn(page, 'della.fontaine@gmail.example');
  // A locator is looked up anew at each use, so this one still works after the list has been
  // closed, reopened or reloaded.
  const vedude = shown(page, `my-beacon-${ids.submission('held')}`);
  await press(page, 'account-my-beacons');
  await vedude.click();
  await press(page, 'beacon-back', 'my-beacons-back');
  await expect(page).toHaveURL(/\/account$/);

  // My Beacons was left meanwhile.
  await press(page, 'account-my-beacons');
  await vedude.click();
  // My Beacons is closed under Account while the Vedude stays open in its own tab. The Vedude's
  // Back must then lead to My Beacons all the same, which the next press proves by finding that
  // page's Back.
  await press(page, 'tab-account', 'my-beacons-back', 'tab-beacon', 'beacon-back');
  await press(page, 'my-beacons-back');
  await expect(page).toHaveURL(/\/account$/);

  // A reload leaves only the tab in front open.
  await press(page, 'account-my-beacons');
  await vedude.click();
  // A click returns before the new page is necessarily there. Without this wait, the reload might
  // catch the list instead of the Vedude.
  await expect(shown(page, 'beacon-back')).toBeVisible();
  await page.reload();
  await press(page, 'beacon-back', 'my-beacons-back');
  await expect(page).toHaveURL(/\/account$/);
});

test('gives up what was changed in a form on a press on its tab, but not on a double tap from another', async ({
  page,
}) => {
  await signIn(page, MEMBERS.della.email);
  const vaduvodu = `my-vaduvodu-row-${ids.vaduvodu('changed')}`;
  // The presses that lead from Account's first page to the form. `giveUpByTab` walks them twice,
  // so the press on the tab in between has to lead back to that first page.
  const editor = ['account-my-vaduvodus', vaduvodu, 'my-vaduvodu-arrange'];
  await giveUpByTab(page, editor, 'my-vaduvodu-title-input');
  // `giveUpByTab` ends with the form open again, so Account's first page must be brought back
  // before the next way can begin.
  await press(page, 'tab-account');
  const nickname = 'name-nickname-input';
  await giveUpByTab(page, ['account-identity', 'my-profile-edit'], nickname);
  await shown(page, nickname).fill('Dell');
  await press(page, 'tab-feed');
  // The first press of the two brings Account forward. The second arrives when Account is already
  // in front and must not count as the press that gives up the form.
  await tab(page, 'account').dblclick();
  await expect(shown(page, nickname)).toHaveValue('Dell');
});

/** How light a page is, from 0 to 255, where the phone draws its clock. */
async function lightBehindClock(page: Page) {
  // The strip covers 10 to 50 px from the top, within the inset of 59 px that the test below sets.
  const picture = await page.screenshot({ clip: { x: 20, y: 10, width: 350, height: 40 } });
  // The picture is decoded in the page, where a canvas is at hand, and travels there as a data
  // address because arguments must be serialisable.
  return page.evaluate(
    async (address) => {
      const bitmap = await createImageBitmap(await (await fetch(address)).blob());
      const canvas = new OffscreenCanvas(bitmap.width, bitmap.height).getContext('2d')!;
      canvas.drawImage(bitmap, 0, 0);
      const { data } = canvas.getImageData(0, 0, bitmap.width, bitmap.height);
      // Pixels lie as red, green, blue, alpha, so indexes 1, 5, 9 and so on are the greens, which
      // weigh most in how light a colour looks. The maximum finds a single bright pixel that an
      // average would hide. Each pixel becomes one argument, 350 × 40 = 14,000 at a device scale
      // of 1, so the clip should stay small.
      return Math.max(...data.filter((_, channel) => channel % 4 === 1));
    },
    `data:image/png;base64,${picture.toString('base64')}`,
  );
}

test('keeps the dark behind the phone’s white clock, however far a page is scrolled', async ({
  page,
  backend,
}) => {
  // The rows are made for the same day that the flyer's id is built from, so that the last address
  // below leads to an event.
  await backend.reset(new Date('2026-05-02T17:00:00Z'));
  const flyer = ids.event('salt-cypress-light', '2026-05-02');
  // Insets can be set only through Chromium's own protocol; a desktop browser has none by itself.
  const phone = await page.context().newCDPSession(page);
  const insets = { top: 59, topMax: 59, bottom: 34, bottomMax: 34 };
  await phone.send('Emulation.setSafeAreaInsetsOverride', { insets });

  // `shown` is a test id inside this loop and hides the imported helper of that name.
  for (const [path, shown] of [
    ['/', 'feed-canvas'],
    ['/account', 'account-body'],
    ['/kit', 'kit-page'],
    ['/event/0f8fad5b-d9cb-469f-a165-70867728950e', 'event-not-found'],
    [`/event/${flyer}`, 'event-sheet'],
  ] as const) {
    await page.goto(path);
    await expect(page.getByTestId(shown)).toBeVisible();
    await expect(page.getByTestId('animated-splash-overlay')).toHaveCount(0);
    // The wheel scrolls whatever lies under the pointer, so the pointer is put over the page
    // first.
    await page.mouse.move(195, 400);
    // Each turn adds to the one before: the page stands at 0, then 500, then 700 px, or at its end
    // if it is shorter.
    for (const way of [0, 500, 200]) {
      await page.mouse.wheel(0, way);
      // `wheel` does not wait for the scrolling to finish, hence the poll. The brightest green
      // must stay under 150 of 255 to set off white digits.
      await expect.poll(() => lightBehindClock(page), `${path} scrolled ${way}`).toBeLessThan(150);
    }
  }
});

test('changes nothing on a page when the phone is picked up before its connection is back', async ({
  page,
  backend,
}) => {
  await backend.reset(NOW);
  // Installed before the app loads, at the backend's own time; `leaveApp` needs this clock to skip
  // ahead.
  await page.clock.install({ time: NOW });
  await signIn(page, 'della.fontaine@gmail.example');
  // Each page is paired with an element far down on it, whose position gives away anything that
  // pushes the content above it.
  for (const [path, last] of [
    ['/account', 'account-business'],
    ['/account/vaduvodus', /^my-vaduvodu-interest-/],
    [`/member/${ids.ref(`member ${ids.member(MEMBERS.rosalind.email)}`)}`, 'liked-events'],
    [`/event/${ids.event('tidewrack-trivia', '2026-03-17')}`, 'event-secondary-actions'],
  ] as const) {
    // The first loading must be over, or its late answers would change the page between the two
    // looks.
    await page.goto(path, { waitUntil: 'networkidle' });
    const end = shown(page, last).last();
    await end.scrollIntoViewIfNeeded();
    // The text catches a new message or lost rows, and the box catches a shift that leaves the
    // text alone.
    const look = async () => [await page.locator('body').innerText(), await end.boundingBox()];
    const before = await look();

    // Asked for on every page alike.
    const lost = page.waitForEvent('requestfailed', (request) =>
      request.url().includes('/event_going'),
    );
    await page.route(/\/rest\//, (route) => route.abort());
    // Sixteen minutes pass on the page's clock, not in real time.
    await leaveApp(page, '16:00');
    // Until a request has failed there is nothing the page could have reacted to, and the
    // comparison would prove nothing.
    await lost;
    expect(await look()).toEqual(before);
    // The next page in the list needs its data again.
    await page.unroute(/\/rest\//);
  }
});

test('says kindly that a link leads nowhere, and leads on', async ({ page }) => {
  await page.goto('/_sitemap');
  await expect(page.getByTestId('nothing-here')).toBeVisible();
  // The last escape, `%A`, lacks a digit, so `decodeURIComponent` would throw on this query. The
  // address must still lead to the friendly page.
  await page.goto('/account/nowhere%20at/all?x=%E0%A4%A');
  await expect(page.getByTestId('nothing-here')).toContainText('There’s nothing here');
  await page.getByTestId('nothing-here-onward').click();
  await expect(page.getByTestId('feed-canvas')).toBeVisible();
  await expect(page).toHaveURL(/\/$/);
});

test('goes to a tab’s first page when it is pressed again, after a link too', async ({ page }) => {
  await page.goto('/kit');
  await expect(page.getByTestId('kit-page')).toBeVisible();
  // `/kit` was opened by its address, so no feed was visited before it that the press could simply
  // return to.
  await tab(page, 'feed').click();
  await expect(page.getByTestId('feed-canvas')).toBeVisible();
});

test('lets the keyboard reach nothing that stays hidden beneath the tab bar', async ({ page }) => {
  await page.goto('/account');
  await expect(page.getByTestId('account-signed-out')).toBeVisible();
  await expect(page.getByTestId('animated-splash-overlay')).toHaveCount(0);
  const bar = (await page.getByTestId('tab-bar').boundingBox())!;
  // Looked up again at each use, so it follows the focus from one control to the next.
  const focused = page.locator(':focus');
  // Tab is pressed before the first check, and the walk ends at the link for deleting the account.
  // That element must stay reachable, or the loop runs until the test times out.
  do {
    await page.keyboard.press('Tab');
    await expect
      .poll(async () => {
        // The middle of the control decides: one that starts at 700 px and is 40 high counts as
        // 720, which must lie above the bar's upper edge. Polled, since the page may still be
        // scrolling to it.
        const box = (await focused.boundingBox())!;
        return box.y + box.height / 2;
      })
      .toBeLessThan(bar.y);
  } while ((await focused.getAttribute('data-testid')) !== 'account-delete-account');
});

test.describe('the services of the phone', () => {
  // Every test in this group starts from a freshly loaded page; `then` drops the response that
  // `goto` resolves to.
  test.beforeEach(({ page }) => page.goto('/kit').then(() => {}));

  test('dialogs answer once, and Escape or a press outside puts them aside', async ({ page }) => {
    await service(page, 'Confirm').click();
    await expect(page.getByRole('dialog')).toContainText('Take this note down?');
    await page.getByTestId('dialog-confirm').click();
    await expect(answer(page)).toHaveText('Confirm: true');

    await service(page, 'Confirm').click();
    // A click lands in the middle by default, where the dialog may be, so a corner is named.
    await page.getByTestId('dialog-backdrop').click({ position: { x: 10, y: 10 } });
    await expect(answer(page)).toHaveText('Confirm: false');

    await service(page, 'Choose').click();
    await page.getByText('Choose Photo').click();
    await expect(answer(page)).toHaveText('Choose: 1');
    await service(page, 'Choose').click();
    await page.keyboard.press('Escape');
    // A choice put aside answers `null`, whereas a confirmation put aside answers `false`.
    await expect(answer(page)).toHaveText('Choose: null');
    await expect(page.getByRole('dialog')).toHaveCount(0);
  });

  test('a question closes with its page, and a notice stays', async ({ page }) => {
    const dialog = page.getByRole('dialog');
    // Going to Account and back leaves a page ahead in the history, so the open question can later
    // be left by `goForward` without a press on anything beneath it.
    await tab(page, 'account').click();
    await page.goBack();
    await service(page, 'Confirm').click();
    await page.goForward();
    await expect(page.getByTestId('account-signed-out')).toBeVisible();
    await expect(dialog).toHaveCount(0);
    await page.goBack();
    // Leaving the page has to settle the question as a refusal; otherwise its caller would wait
    // on.
    await expect(answer(page)).toHaveText('Confirm: false');

    await service(page, 'Notify').click();
    await page.goForward();
    await expect(page.getByTestId('account-signed-out')).toBeVisible();
    await expect(dialog).toContainText('The event is in your calendar.');
  });

  test('announces to screen readers, the same text twice too', async ({ page }) => {
    const region = page.getByTestId('announcements');
    await service(page, 'Announce').click();
    await expect(region).toHaveText('Saved');
    // Not awaited yet: it resolves after two changes, and those come only from the press below.
    const changes = region.evaluate(
      (element) =>
        new Promise((resolve) => {
          const heard: (string | null)[] = [];
          // Changes made in one go reach an observer as a single call. Hearing two therefore means
          // that the region was emptied and filled in separate turns.
          new MutationObserver(() => {
            heard.push(element.textContent);
            if (heard.length === 2) resolve(heard);
          }).observe(element, { childList: true });
        }),
    );
    await service(page, 'Announce').click();
    // Setting the same text again would be no change to announce, so the region has to be empty in
    // between.
    expect(await changes).toEqual(['', 'Saved']);
  });

  test('shares, or offers to copy', async ({ page, context }) => {
    const text = 'Brass on the Beach\nSaturday, April 11';
    await context.grantPermissions(['clipboard-read', 'clipboard-write']);
    // Hides the browser's own sharing so that the app offers to copy. It holds until the page is
    // loaded again, so it must follow the `goto`.
    await page.evaluate(() => Object.defineProperty(navigator, 'share', { value: undefined }));
    await service(page, 'Share').click();
    await page.getByTestId('share-copy').click();
    await expect(answer(page)).toHaveText('Share: undefined');
    expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(text);
  });

  test('opens web pages beside the app and nothing that runs here', async ({ page, context }) => {
    // Set on the context, because the address opens in a new page that a route on `page` would not
    // cover.
    await context.route('https://saltmere.example/**', (route) => route.fulfill({ body: 'Terms' }));
    // The wait starts before the press, or a page that opens quickly would be missed.
    const opened = context.waitForEvent('page');
    await service(page, 'Open a web page').click();
    expect((await opened).url()).toBe('https://saltmere.example/terms');
    await service(page, 'Open what runs a script').click();
    await expect(answer(page)).toHaveText('Open what runs a script: refused');
  });
});

test('reads the feed again when it is pulled down, or asked to by keyboard', async ({
  page,
  context,
  backend,
}) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation(GULFPORT);
  const reads = async () =>
    (await backend.requests()).filter(({ path }) => path.includes('/rest/v1/events')).length;
  await page.goto('/');
  await expect(page.getByTestId('feed-skeleton')).toHaveCount(0);
  await expect.poll(reads).toBeGreaterThan(0);
  // Reads of the first load that came later would pass for a refresh.
  await page.waitForLoadState('networkidle');

  let before = await reads();
  await page.mouse.move(195, 500);
  // `reads` is checked once per try, so a slow refresh may be noticed only on the next. `before`
  // stays the same throughout, and such a late read still counts.
  await expect(async () => {
    // One turn of the wheel. A busy browser may tear it apart, or pass on half of it.
    await page.mouse.wheel(0, -400);
    await page.mouse.wheel(0, -400);
    expect(await reads()).toBeGreaterThan(before);
  }).toPass();

  // The pull may have set off several reads; they must end before the count for the keyboard is
  // taken.
  await page.waitForLoadState('networkidle');
  before = await reads();
  await page.getByTestId('refresh').focus();
  await page.keyboard.press('Enter');
  await expect.poll(reads).toBeGreaterThan(before);
});
