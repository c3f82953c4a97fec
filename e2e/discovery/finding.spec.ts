/*
 * Browser tests for the ways to find an event: typed search, the tonight and weekend pages, the
 * Tide Watch ranking, and the forecast with its calendar. Before each test the backend and the
 * page's clock are set to the same moment, so the dates written in the tests agree with the data.
 * The tests press elements found by test id and then wait for text, position or address. Where the
 * screen can't show what was fetched, they read the backend's request log, and two of them post
 * rows or failures to it.
 */
import { type Page } from '@playwright/test';

import { FRIDAY, GULFPORT } from '../../test/route-visits';
import { signIn } from '../support/sign-in';
import { holdBack, press, shown } from '../support/steps';
import { expect, test } from '../support/test';

/**
 * A hex digit must follow the prefix, so event-card-3f counts and an id such as
 * event-card-skeleton does not.
 */
const cards = (page: Page) => shown(page, /^event-card-[0-9a-f]/);

test.use({ permissions: ['geolocation'], geolocation: GULFPORT });

test.beforeEach(async ({ page, backend }) => {
  await backend.reset(FRIDAY);
  // Installed before a test opens a page, so the app's first look at the time already gives
  // FRIDAY. The clock runs on from there.
  await page.clock.install({ time: FRIDAY });
});

test('searches without a request, opens a match, and comes back to the same results', async ({
  page,
  backend,
}) => {
  await page.goto('/');
  await page.getByTestId('search-button').click();
  const field = page.getByTestId('search-input');
  const summary = page.getByTestId('search-summary');
  await expect(field).toBeFocused();
  await page.keyboard.type('music');
  await expect(summary).toHaveText(/^\d+ events for “music”$/);

  // Counts reads of the events table alone, so other traffic can't upset the comparison.
  const reads = async () =>
    (await backend.requests()).filter(({ path }) => path === '/rest/v1/events');
  // The baseline is taken once loading has come to rest. A late read from opening the Feed would
  // otherwise be blamed on the search.
  await page.waitForLoadState('networkidle');
  const before = (await reads()).length;
  // Scrolled away from the top first, so that the first card in view after more typing proves that
  // new words bring the list back to its start. Scrolling by script leaves the focus in the field.
  await page.getByTestId('search-scroller').evaluate((list) => list.scrollBy(0, 1500));
  await page.keyboard.type(' jazz brunch');
  await expect(summary).toHaveText(/^\d+ events for “music jazz brunch”$/);
  await expect(cards(page).first()).toBeInViewport();
  expect(await reads()).toHaveLength(before);

  // The id is kept so that the same place in the list can be compared after Back: both the words
  // and the order must have survived.
  const second = (await cards(page).nth(1).getAttribute('data-testid'))!;
  await shown(page, second).click();
  await expect(page.getByTestId('event-body')).toBeVisible();
  await page.getByTestId('event-back').click();
  await expect(field).toHaveValue('music jazz brunch');
  await expect(cards(page).nth(1)).toHaveAttribute('data-testid', second);
});

test('finds in a search that stayed open what has been posted since, reading it once', async ({
  page,
  backend,
}) => {
  // One load may take several such requests, so the test compares multiples of this number and
  // doesn't expect exactly one.
  const reads = async () =>
    (await backend.requests()).filter(
      ({ path, query }) => path === '/rest/v1/events' && query.includes('2026-08'),
    ).length;
  await signIn(page, 'della.fontaine@gmail.example');
  await page.goto('/');
  await press(page, 'search-button');
  await shown(page, 'search-input').fill('zebra');
  await expect(shown(page, 'search-no-results')).toBeVisible();
  const once = await reads();
  // With zero reads the last check, 2 * 0, would pass without anything having been fetched.
  expect(once).toBeGreaterThan(0);

  await press(page, 'tab-beacon', 'beacon-enter-details');
  await shown(page, 'community-title').fill('Zebra Parade');
  await press(page, 'community-date-toggle', 'community-date-day-2026-05-02');
  await shown(page, 'beacon-field-place').fill('Second Street');
  await press(page, 'community-preview-button', 'community-post');
  await expect(shown(page, 'contribution-posted-event')).toContainText('Zebra Parade');
  // Posting must not read the events by itself; the second load belongs to the return to the Feed.
  expect(await reads()).toBe(once);
  await press(page, 'tab-feed');
  await expect(shown(page, 'search-summary')).toHaveText('1 event for “zebra”');
  // If one load takes 3 requests, the total must now be 6: fewer means stale results, more means a
  // repeated read.
  expect(await reads()).toBe(2 * once);
});

test('keeps a pasted text without blanks within the page', async ({ page }) => {
  await page.goto('/search');
  // Emoji, quote and brackets come first, then 10,000 letters with no blank at which a line could
  // break. The ratio of 1 below fails if any part of the heading is pushed out of view.
  await page.getByTestId('search-input').fill(`🌊 "[(${'W'.repeat(10_000)}`);
  const heading = page.getByTestId('search-no-results').getByRole('heading');
  await expect(heading).toBeInViewport({ ratio: 1 });
});

test('looks around tonight and the weekend from search', async ({ page }) => {
  // Runs ahead of the page's own scripts. The replaced share opens no system dialog and leaves its
  // text where the test can read it.
  await page.addInitScript(() => {
    navigator.share = async (data) => sessionStorage.setItem('shared', data?.text ?? '');
  });
  await page.goto('/search');
  await page.getByTestId('search-destination-tonight').click();
  await expect(page.getByTestId('tonight-summary')).toHaveText(
    /^\d+ on now · \d+ to choose from tonight$/,
  );
  await expect(page.getByTestId('tonight-section-on-now')).toContainText('Salt, Cypress & Light');
  await page.getByTestId('tonight-back').click();

  await page.getByTestId('search-destination-weekend').click();
  await expect(page.getByTestId('weekend-day-meta-2026-05-01')).toContainText('May 1 · Today');
  await page
    .getByTestId(/^weekend-share-[0-9a-f]/)
    .first()
    .click();
  // The share may happen after the click has returned, so the stored text is polled.
  await expect
    .poll(() => page.evaluate(() => sessionStorage.getItem('shared')))
    .toContain('Friday, May 1');
  await page
    .getByTestId(/^weekend-vaduvodu-/)
    .first()
    .click();
  await expect(page.getByTestId('weekend-plan-count')).toContainText('1 of this weekend');

  // One step moves the weekend by seven days, from May 1 to May 8.
  await page.getByTestId('weekend-choose-next').click();
  await expect(page.getByTestId('weekend-day-meta-2026-05-08')).toContainText('May 8 · ');
  await page
    .getByTestId(/^weekend-event-[0-9a-f]/)
    .first()
    .click();
  await expect(page.getByTestId('event-body')).toBeVisible();
});

test('ranks Tide Watch anew on return, not under the finger', async ({ page, backend }) => {
  await signIn(page);
  await page.getByTestId('tab-feed').click();
  await page.getByTestId('tide-watch-button').click();
  const entries = page.getByTestId(/^tide-watch-entry-/);
  // The third entry is taken because it has room to rise.
  const entry = (await entries.nth(2).getAttribute('data-testid'))!;
  const event_id = entry.replace('tide-watch-entry-', '');
  // Every row has its own user, fan-0 to fan-99, so they stand for a hundred separate votes.
  const others = Array.from({ length: 100 }, (_, user) => ({ event_id, user_id: `fan-${user}` }));
  await backend.post('rows', { table: 'event_thumbs_up', add: others });

  const thumbsUp = shown(page, `thumbs-up-card-${event_id}`);
  await thumbsUp.click();
  // The hundred added rows and this press make at least 101, and the pattern accepts 100 to 199.
  // The entry must still be third although its count has jumped.
  await expect(thumbsUp).toContainText(/1\d\d/);
  await expect(entries.nth(2)).toHaveAttribute('data-testid', entry);

  // Going to an event and back is what lets the list take its new order.
  await cards(page).first().click();
  await page.getByTestId('event-back').click();
  await expect(entries.first()).toHaveAttribute('data-testid', entry);
});

test('brings Tide Watch back after a failure', async ({ page, backend }) => {
  await page.goto('/');
  await expect(cards(page).first()).toBeVisible();
  // Waits until the Feed has its own counts. A request still under way could otherwise meet the
  // failure meant for Tide Watch.
  await expect(shown(page, /^thumbs-up-card-[0-9a-f-]+$/).first()).toHaveAttribute(
    'aria-busy',
    'false',
  );
  await backend.answer({ path: '/rest/v1/rpc/event_thumbs_up_counts', status: 500 });
  await page.getByTestId('tide-watch-button').click();
  await expect(page.getByTestId('tide-watch-counts-failed')).toBeVisible();

  // Set up before the retry, so that the waiting text stays long enough to be checked; answer()
  // then lets the response through.
  const answer = await holdBack(page, '**/event_thumbs_up_counts');
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByTestId('tide-watch-summary')).toHaveText('Reading the tide…');
  answer();
  await expect(page.getByTestId(/^tide-watch-entry-/).first()).toBeVisible();
});

test('closes the calendar by a touch beside it, and opens nothing beneath', async ({ page }) => {
  await page.goto('/');
  // Measured before the calendar opens, because the touch goes by coordinates. A tap through the
  // locator would wait for the covered button to become reachable.
  const beneath = (await page.getByTestId('tide-watch-button').boundingBox())!;
  await page.getByTestId('forecast-button').tap();
  const calendar = page.getByTestId('forecast-picker');
  await expect(calendar).toBeInViewport({ ratio: 1 });
  await page.touchscreen.tap(beneath.x + beneath.width / 2, beneath.y + beneath.height / 2);
  await expect(calendar).toBeHidden();
  await expect(page).toHaveURL('/');
  await expect(page.getByTestId('forecast-button')).toBeVisible();
});

test('shows the days chosen on the calendar, then all that is coming', async ({ page }) => {
  await page.goto('/');
  await page.getByTestId('forecast-button').click();
  await page.getByTestId('forecast-picker-day-2026-05-29').click();
  // The range crosses a month, so the calendar must turn to June before its last day can be
  // pressed.
  await page.getByTestId('forecast-picker-next').click();
  await page.getByTestId('forecast-picker-day-2026-06-02').click();
  await page.getByTestId('forecast-picker-show').click();
  await expect(page).toHaveURL(/\/forecast\?start=2026-05-29&end=2026-06-02$/);
  await expect(page.getByTestId(/^forecast-day-/).first()).toContainText('Friday, May 29');
  await expect(page.getByTestId('forecast-picker')).toHaveCount(0);

  await page.getByTestId('forecast-range').click();
  // Opened again, the calendar must still know the range; browsing all then drops it.
  await expect(page.getByTestId('forecast-picker-prompt')).toHaveText('May 29 – Jun 2');
  await page.getByTestId('forecast-picker-browse-all').click();
  await expect(page.getByTestId('forecast-summary')).toHaveText(/^\d+ coming up after this week$/);
  await page.getByTestId('forecast-back').click();
  await expect(page.getByTestId('feed-canvas')).toBeVisible();
});

for (const reducedMotion of ['no-preference', 'reduce'] as const) {
  test(`jumps to a month not yet drawn, and back to the top (motion: ${reducedMotion})`, async ({
    page,
  }) => {
    await page.emulateMedia({ reducedMotion });
    // June 31 does not exist, and end is given twice without a date in either. Such a range must
    // fall back to the whole list.
    await page.goto('/forecast?start=2026-06-31&end=%F0%9F%8C%8A&end=2');
    await expect(page.getByTestId('forecast-range')).toContainText('All upcoming');
    const july = page.getByTestId('forecast-day-2026-07-01');
    await expect(cards(page).first()).toBeVisible();
    // Proves that July is not in the page yet, so the jump has to reach beyond what is drawn.
    await expect(july).toHaveCount(0);

    await page.getByTestId('forecast-month-2026-07').click();
    await expect(july.getByRole('heading')).toBeInViewport();
    // Polled while the scroll runs: the day must rest about 8 pixels below the top, so 9.5 passes
    // and 10 does not.
    await expect.poll(async () => Math.abs((await july.boundingBox())!.y - 8)).toBeLessThan(2);
    // The jump must not leave the whole list drawn in the page.
    expect(await cards(page).count()).toBeLessThan(60);

    const list = page.getByTestId('forecast-scroller');
    const backToTop = page.getByTestId('forecast-back-to-top');
    // The scroll height can change as more days are drawn, so one scroll may stop short of the
    // end. The short timeouts let a failed round give way quickly to the next.
    await expect(async () => {
      await list.evaluate((view) => view.scrollBy(0, view.scrollHeight));
      await expect(backToTop).toBeInViewport({ timeout: 500 });
      await expect(cards(page).last()).toBeInViewport({ timeout: 500 });
    }).toPass();
    await backToTop.click();
    await expect(page.getByTestId('forecast-summary')).toBeInViewport();
    await expect(cards(page).first()).toBeInViewport();
  });
}
