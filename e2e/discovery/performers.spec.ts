/*
 * Browser tests for a performer's screen and for the small HTML page that plays a video. The first
 * group resets the backend and freezes the page clock before each test, then walks between event
 * pages and the performer's dates by links and Back. The second group goes through openPlayer,
 * which serves the page's HTML from a route and returns an array that keeps filling with what the
 * page posts. Its tests therefore poll the array or wait for the player before they compare.
 */
import { type Page } from '@playwright/test';

import { PLAYER_ORIGIN } from '../../src/common/settings';
import { appearanceIds, performerByKey } from '../../src/performers/catalog/performer-catalog';
import { performerAppPath } from '../../src/performers/performer-route';
import { playerHtml } from '../../src/performers/video/player-page';
import { NOW } from '../../test/route-visits';
import { shown } from '../support/steps';
import { expect, test } from '../support/test';

test.describe('performers', () => {
  const act = performerByKey('odalie-quill-and-the-bilge-pumps')!;
  const [first, second, third] = appearanceIds(act);
  // The eight hex digits matter: the came-from mark has a test id with the same beginning, and its
  // "m" is no hex digit, so it isn't counted as a row.
  const rows = (page: Page) => shown(page, /^performer-appearance-[\da-f]{8}-/);

  test.beforeEach(async ({ page, context, backend }) => {
    await backend.reset(NOW);
    await page.clock.setFixedTime(NOW);
    // Set on the context, so the tab that the video link opens is covered too. Every https request
    // gets an empty answer, which means the app itself has to be served over plain http.
    await context.route(/^https:/, (route) => route.fulfill({ body: '' }));
  });

  test('an event leads to its performer, on to another date, and back', async ({ page }) => {
    const mark = shown(page, /^performer-appearance-came-from-/);
    await page.goto(`/event/${first}`);
    await expect(shown(page, 'performance-performer')).toHaveText(act.performer);
    await expect(shown(page, /^performer-also-playing-/)).toHaveText([
      'Also playing: Fri, Mar 20 · Pass Harbor Pavilion ›',
      'Also playing: Fri, Apr 3 · The Night Heron ›',
    ]);
    await shown(page, 'performer-more-from').click();
    await expect(rows(page)).toHaveCount(3);
    await expect(mark).toHaveAttribute('data-testid', new RegExp(`${first}$`));

    await page.getByTestId(`performer-appearance-${second}`).click();
    await expect(page).toHaveURL(`/event/${second}`);
    await shown(page, 'performer-more-from').click();
    await expect(mark).toHaveAttribute('data-testid', new RegExp(`${second}$`));
    // Playwright counts hidden elements as well, so a second performer screen left mounted under
    // the current page would fail here.
    await expect(page.getByTestId('performer-screen')).toHaveCount(1);

    // One step back from the performer leads to the first event, not the second: coming to the
    // performer again must not have added another visit to the history.
    await shown(page, 'masthead-back').click();
    await expect(page).toHaveURL(`/event/${first}`);
    await shown(page, `performer-also-playing-${third}`).click();
    await expect(page).toHaveURL(`/event/${third}`);
    await page.getByRole('button', { name: /^(Go )?back$/i }).click();
    await expect(page).toHaveURL(`/event/${first}`);
  });

  test('in a browser the video opens outside, and never in a frame', async ({ page }) => {
    await page.goto(`/event/${first}`);
    // The wait starts before the click and is awaited after it; otherwise the new tab could open
    // before anyone listens.
    const opened = page.context().waitForEvent('page');
    await page.getByRole('link', { name: `Open on YouTube: ${act.youtube!.title}` }).click();
    await expect(await opened).toHaveURL('https://www.youtube.com/watch?v=sample-01-x');
    await expect(page.locator('iframe')).toHaveCount(0);
  });

  test('a link opens the page, whose dates fail and come back', async ({ page, backend }) => {
    // The count is set high so that repeated reads can't use the failure up. The reset further
    // down has to come before the retry is pressed.
    await backend.answer({ path: '/rest/v1/events', method: 'GET', status: 500, times: 1000 });
    await page.goto(performerAppPath('thaddeus-brinewell'));
    await expect(page.getByTestId('performer-load-failed')).toBeVisible();
    await expect(page.getByTestId('performance-thumbnail')).toBeVisible();
    await backend.reset(NOW);
    await page.getByTestId('performer-retry').click();
    // The other one was yesterday.
    await expect(rows(page)).toHaveCount(1);
  });

  test('a link to nobody says so, and Back leads to the feed', async ({ page }) => {
    // Every plain JavaScript object inherits a property with this name, so a careless lookup by
    // key would find something instead of nobody.
    await page.goto(performerAppPath('constructor'));
    await expect(page.getByTestId('performer-unknown')).toBeVisible();
    await shown(page, 'masthead-back').click();
    await expect(page).toHaveURL('/');
  });
});

test.describe('the player’s page', () => {
  // Player keeps its arguments in window.made before it raises the error, so a posted error proves
  // that made is there to read. The callback comes last because it needs YT to exist. The events
  // are blanked since functions can't be carried out of the page.
  const FAKE_API = `
    window.YT = { Player: function (element, options) {
      window.made = { element, ...options, events: undefined };
      options.events.onError({ data: 150 });
    } };
    onYouTubeIframeAPIReady();`;

  /** Opens the page as a web view does, and gives what it posts to the app. */
  async function openPlayer(page: Page, { online = true, channel = true } = {}) {
    const posted: unknown[] = [];
    await page.exposeFunction('toApp', (text: string) => posted.push(JSON.parse(text)));
    // An init script runs before the page's own scripts, so the channel is already there when they
    // look for it.
    if (channel) await page.addInitScript('window.ReactNativeWebView = { postMessage: toApp }');
    // Playwright tries the route added last first, so this one catches what the later routes
    // leave. With online false, the request for the API ends here and fails.
    await page.route('**', (route) => route.abort());
    await page.route(`${PLAYER_ORIGIN}/`, (route) =>
      route.fulfill({ contentType: 'text/html', body: playerHtml('sample-01-x')! }),
    );
    if (online) {
      await page.route('https://www.youtube.com/iframe_api', (route) =>
        route.fulfill({ contentType: 'text/javascript', body: FAKE_API }),
      );
    }
    await page.goto(PLAYER_ORIGIN);
    return posted;
  }

  test('makes one player that waits, fills the page and reports its errors', async ({ page }) => {
    // Listening starts before the page opens, because the request leaves while it loads.
    const script = page.waitForRequest(/iframe_api/);
    const posted = await openPlayer(page);
    await expect.poll(() => posted).toEqual([{ type: 'error', code: 150 }]);
    expect(await page.evaluate('made')).toEqual({
      element: 'player',
      videoId: 'sample-01-x',
      width: '100%',
      height: '100%',
      playerVars: { autoplay: 0, playsinline: 1, rel: 0, enablejsapi: 1, origin: PLAYER_ORIGIN },
    });
    expect((await script).headers().referer).toBe(`${PLAYER_ORIGIN}/`);
    const box = await page.locator('#player').boundingBox();
    expect(box).toEqual({ x: 0, y: 0, ...page.viewportSize() });
  });

  test('says when YouTube can’t be reached', async ({ page }) => {
    const posted = await openPlayer(page, { online: false });
    await expect.poll(() => posted).toEqual([{ type: 'unreachable' }]);
  });

  test('throws nothing outside the app', async ({ page }) => {
    const posted = await openPlayer(page, { channel: false });
    // Without this wait the empty array would prove nothing, as the player might not have been
    // made yet.
    await page.waitForFunction('window.made');
    expect(posted).toEqual([]);
  });
});
