/*
 * Exercises the Feed: its days, categories, saved events, empty and failed states, refreshing,
 * scrolling and the change of day. Small helpers find the parts of the page, and two groups set
 * the clock, one on a Friday and one just before midnight. Backend and browser start from the same
 * moment, and tests then move the browser's clock on or change rows behind the page's back. What
 * follows shows whether the Feed noticed, or kept what it should.
 */
import { type Page } from '@playwright/test';

import { FRIDAY, GULFPORT } from '../../test/route-visits';
import { type BackendControl } from '../support/backend-control';
import { CODE, enterCode, signIn } from '../support/sign-in';
import { leaveApp, openPalette, shown } from '../support/steps';
import { expect, test } from '../support/test';

/**
 * A day's chip can stand in the page twice, in the full header and in the compact one, so the one
 * on view is taken.
 */
const day = (page: Page, date: string) => shown(page, `day-chip-${date}`);
/**
 * The hexadecimal digit after the prefix keeps out event-card-skeleton, the placeholder shown
 * while loading.
 */
const cards = (page: Page) => page.getByTestId(/^event-card-[0-9a-f]/);
const card = (page: Page, title: string) => cards(page).filter({ hasText: title });
const summary = (page: Page) => page.getByTestId('feed-summary');
const heading = (page: Page) => page.getByTestId('feed-everything-heading');
const deckTitle = (page: Page) => page.getByTestId('discovery-deck-title');
const compactHeader = (page: Page) => page.getByTestId('feed-compact-header');

/**
 * Without a condition it empties the table, which the tests of an empty area rely on.
 */
const removeEvents = (backend: BackendControl, where?: object) =>
  backend.post('rows', { table: 'events', where, remove: true });

/**
 * Leaves the palette open, since some tests close it and another signs in from it. The categories
 * are pressed one after another, in the order given.
 */
async function chooseCategories(page: Page, ...categories: string[]) {
  await openPalette(page);
  for (const category of categories) await page.getByTestId(`category-palette-${category}`).click();
}

async function closePalette(page: Page) {
  await page.getByTestId('category-palette-close').click();
  // Waits until the palette is gone, so it can't catch the next press.
  await expect(page.getByTestId('category-palette')).toBeHidden();
}

/**
 * Sends real touches through Chromium's debugging protocol, as the mouse wheel would scroll
 * without being a drag. The finger goes down at 400 and moves in twelve steps of 20 pixels to 640.
 */
async function dragDown(page: Page) {
  const screen = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...ys: number[]) =>
    screen.send('Input.dispatchTouchEvent', { type, touchPoints: ys.map((y) => ({ x: 195, y })) });
  await touch('touchStart', 400);
  for (let y = 420; y <= 640; y += 20) await touch('touchMove', y);
  // A touchEnd carries no points, which is what calling it without positions gives.
  await touch('touchEnd');
}

test.describe('on a Friday', () => {
  test.beforeEach(async ({ page, backend }) => {
    await backend.reset(FRIDAY);
    // An installed clock runs on and can be moved forward, which the tests of refreshing need; a
    // fixed one would stand still.
    await page.clock.install({ time: FRIDAY });
  });

  // This test sits outside the Gulfport group because it has to start with no permission and no
  // position.
  test('asks for a place, and takes the phone’s once that is allowed and found', async ({
    page,
    context,
  }) => {
    await page.goto('/');
    await expect(summary(page)).toHaveText('No location yet');
    const reason = page.getByTestId('location-recovery-reason');
    await expect(reason).toContainText('Location is blocked in your browser’s settings.');
    await expect(page.getByTestId('event-card-skeleton')).toHaveCount(0);

    await context.grantPermissions(['geolocation']);
    // A position of null makes the lookup fail although it is allowed, so the reason shown must
    // change from blocked to not found.
    await context.setGeolocation(null);
    await page.getByTestId('location-recovery-device').click();
    await expect(reason).toHaveText('Saltmere couldn’t find your location just now.');

    await context.setGeolocation(GULFPORT);
    await page.getByRole('button', { name: 'Try again' }).click();
    await expect(cards(page).first()).toBeVisible();
    await expect(shown(page, 'location-chip')).toContainText('Near Gulfport');
  });

  test.describe('in Gulfport', () => {
    test.use({ permissions: ['geolocation'], geolocation: GULFPORT });

    test('opens on today; shows the day, mode and categories chosen', async ({ page }) => {
      await page.goto('/');
      await expect(heading(page)).toHaveText('Everything on Today');
      await expect(deckTitle(page)).toHaveText('High Tides');
      // The number depends on the sample events, so the pattern fixes the wording alone.
      await expect(page.getByTestId('feed-summary-now')).toHaveText(/^\d+ happening now$/);
      await expect(page.getByTestId('feed-today-boundary')).toBeVisible();
      await expect(page.getByTestId('feed-day-weather')).toContainText('°');

      await day(page, '2026-05-04').click();
      await expect(heading(page)).toHaveText('Everything on Mon');
      await expect(card(page, 'Red Beans & Vinyl')).toBeVisible();
      // The mark between past and coming events belongs to today and must not appear on another
      // day.
      await expect(page.getByTestId('feed-today-boundary')).toHaveCount(0);
      await shown(page, 'discovery-mode-family').click();
      await expect(deckTitle(page)).toHaveText('Family');

      // Categories take over from the family mode chosen before, as the deck's new title shows.
      await chooseCategories(page, 'sports');
      await closePalette(page);
      await expect(deckTitle(page)).toHaveText('Top Sports');
      await expect(summary(page)).toHaveText('1 to choose from');
      await expect(cards(page)).toContainText(['Pickup Pickleball']);

      // Tuesday has events, but none in Sports. The chip says so before it is pressed, and showing
      // all categories brings the trivia night back.
      await page.getByRole('button', { name: 'Tue, nothing matching' }).click();
      await expect(page.getByTestId('feed-empty-day')).toContainText('No Sports');
      await page.getByRole('button', { name: 'Show all categories' }).click();
      await expect(card(page, 'Tidewrack Trivia Night')).toBeVisible();
    });

    test('offers a member’s stored categories once they sign in from the palette', async ({
      page,
      backend,
    }) => {
      await signIn(page);
      await page.getByTestId('tab-feed').click();
      await chooseCategories(page, 'sports', 'food-deals');
      await closePalette(page);
      await expect(deckTitle(page)).toHaveText('Top picks in your categories');
      const saved = async () =>
        (await backend.requests()).filter(({ path }) => path.endsWith('/set_category_preference'));
      // What is stored is the list of categories switched off: nine remain when two are chosen.
      // The request follows the press in its own time, so the last one is polled for.
      await expect
        .poll(async () => (await saved()).at(-1)?.body)
        .toEqual({ switched_off: Array(9).fill(expect.any(String)) });

      // Clearing the browser's storage makes the page a visitor's again, while the member's choice
      // stays in the backend.
      await page.evaluate(() => localStorage.clear());
      await page.goto('/');
      // A visitor's choice that differs from the stored one, so the outcome shows which of the two
      // wins.
      await chooseCategories(page, 'live-music');
      await page.getByTestId('category-palette-sign-in').click();
      await backend.post('clock', { forwardSeconds: 60 });
      await page.getByTestId('account-continue-email').click();
      await page.getByTestId('account-email-input').fill('ana@coast.example');
      await page.getByTestId('account-email-input').press('Enter');
      await enterCode(page, CODE);
      await expect(page.getByTestId('account-signed-in')).toBeVisible();

      // Counted after signing in and compared once the stored categories are on show: taking them
      // over must not write them back.
      const before = (await saved()).length;
      await page.getByTestId('tab-feed').click();
      await expect(shown(page, 'discovery-mode-more')).toHaveAccessibleName(
        'More categories, showing Food & Drink, Sports',
      );
      expect(await saved()).toHaveLength(before);
    });

    test('saves an event for members, and tells visitors what it needs', async ({
      page,
      backend,
    }) => {
      // The search starts from the frame because the save button and its note belong to the card's
      // frame, and other cards have their own.
      const fishFry = page.getByTestId(/^card-frame-/).filter({ hasText: 'Friday Fish Fry' });
      const save = fishFry.getByTestId(/^save-card-[0-9a-f]/);
      const note = fishFry.getByTestId(/^save-card-note-/);
      await page.goto('/');
      await save.click();
      await expect(note).toContainText('Saving events needs an account');

      await signIn(page);
      await page.getByTestId('tab-feed').click();
      await save.click();
      await expect(save).toHaveAccessibleName('Saved');
      // After a reload the saved state has to come from the backend.
      await page.reload();
      await expect(save).toHaveAccessibleName('Saved');

      await day(page, '2026-05-04').click();
      await expect(card(page, 'Red Beans & Vinyl')).toBeVisible();
      // Set after leaving the day and before coming back, so both the return and the press meet
      // failing answers. What was known to be saved must stay so.
      await backend.answer({ path: '/rest/v1/event_favorites', status: 500, times: 9 });
      await day(page, '2026-05-01').click();
      await expect(save).toHaveAccessibleName('Saved');
      // Pressing a saved event asks to take it back. That fails, so the button must go on saying
      // Saved.
      await save.click();
      await expect(note).toContainText("That didn't save.");
      await expect(save).toHaveAccessibleName('Saved');
    });

    test('says when a day has nothing on, and when the whole area has not', async ({
      page,
      backend,
    }) => {
      await removeEvents(backend, { local_date: '2026-05-04' });
      await page.goto('/');
      await page.getByRole('button', { name: 'Mon, nothing on' }).click();
      await expect(summary(page)).toHaveText('Nothing on this day — try another');
      await expect(page.getByTestId('feed-empty-day')).toContainText('Nothing on yet');
      await expect(page.getByTestId('discovery-deck')).toHaveCount(0);

      // Now the whole table is emptied. The page must speak of the area and drop its message about
      // the single day.
      await removeEvents(backend);
      await page.reload();
      await expect(page.getByTestId('area-empty')).toContainText('within 25 miles of you');
      await expect(page.getByTestId('feed-empty-day')).toHaveCount(0);
    });

    test('comes back by “Try again” when the backend failed, or the connection', async ({
      page,
      context,
      backend,
    }) => {
      // The failures are limited in number, so that Try again can meet a working backend
      // afterwards.
      await backend.answer({ path: '/rest/v1/events', status: 500, times: 2 });
      await page.goto('/');
      const failure = page.getByTestId('feed-load-failed');
      await expect(failure).toContainText("Couldn't load events");
      await expect(summary(page)).toHaveText("Couldn't load events");
      await page.getByTestId('feed-try-again').click();
      await expect(card(page, 'Friday Fish Fry')).toBeVisible();

      await context.setOffline(true);
      // Monday has not been opened yet, so its events must come over the connection that was just
      // cut.
      await day(page, '2026-05-04').click();
      await expect(failure).toBeVisible();
      // Friday's cards must not stay under Monday's heading.
      await expect(cards(page)).toHaveCount(0);
      await context.setOffline(false);
      await page.getByTestId('feed-try-again').click();
      await expect(card(page, 'Red Beans & Vinyl')).toBeVisible();
    });

    test('is up to date for whoever comes back, to the app or to a tab', async ({
      page,
      backend,
    }) => {
      const cancel = (where: object) =>
        backend.post('rows', { table: 'events', where, set: { status: 'cancelled' } });
      // Sixteen minutes on another tab, long enough for the Feed to count as out of date on
      // return.
      const stayElsewhere = async () => {
        await page.getByTestId('tab-account').click();
        await page.clock.fastForward('16:00');
      };
      await page.goto('/');
      await expect(card(page, 'Friday Fish Fry')).toBeVisible();
      await cancel({ title: 'Friday Fish Fry' });
      // Ten minutes away are too few for a refresh, so the cancelled event still shows. After ten
      // more it is gone, so the age counts from the last loading and not from the latest absence.
      await leaveApp(page, '10:00');
      await expect(card(page, 'Friday Fish Fry')).toBeVisible();
      await leaveApp(page, '10:00');
      await expect(card(page, 'Friday Fish Fry')).toHaveCount(0);

      const first = (await cards(page).first().getAttribute('data-testid'))!;
      // The card's test id ends in the event's id, so cutting off the prefix gives the row to
      // cancel.
      await cancel({ id: first.replace('event-card-', '') });
      await stayElsewhere();
      await page.getByTestId('tab-feed').click();
      await expect(page.getByTestId(first)).toHaveCount(0);

      await removeEvents(backend);
      await stayElsewhere();
      // The Map has to notice as well, though the Feed was the tab that loaded last.
      await page.getByTestId('tab-map').click();
      await expect(shown(page, 'area-empty')).toBeVisible();
    });

    test('keeps its place when a card is opened right after scrolling', async ({ page }) => {
      await page.goto('/');
      await expect(cards(page).first()).toBeVisible();
      // The wheel acts on whatever lies under the pointer, so it is placed over the list first.
      await page.mouse.move(195, 500);
      await page.mouse.wheel(0, 1500);
      await expect(compactHeader(page)).toBeVisible();
      // The list draws its cards anew while it scrolls, so the card is found in the very frame.
      await shown(page, 'feed-scroll').evaluate((list) => {
        // A small scroll and a click in the next frame, both run inside the page; a round trip to
        // the test between them would give the list time to settle.
        list.scrollBy(0, -20);
        requestAnimationFrame(() =>
          list.querySelector<HTMLElement>('[data-testid^="event-card-"]')!.click(),
        );
      });
      await expect(shown(page, 'event-body')).toBeVisible();
      await page.waitForTimeout(200);
      await shown(page, 'event-back').click();
      // The compact header shows once the list is scrolled down, so seeing it again means the
      // place was kept.
      await expect(compactHeader(page)).toBeVisible();
    });

    test('keeps the compact header over a short day, until the list is dragged', async ({
      page,
      backend,
    }) => {
      // An emptied Monday is too short to scroll, which would by itself bring the full header
      // back.
      await removeEvents(backend, { local_date: '2026-05-04' });
      await page.goto('/');
      await expect(cards(page).first()).toBeVisible();
      await page.mouse.move(195, 500);
      await page.mouse.wheel(0, 900);
      await expect(compactHeader(page)).toBeVisible();

      await compactHeader(page).getByTestId('day-chip-2026-05-04').click();
      await expect(page.getByTestId('feed-empty-day')).toBeInViewport();
      await compactHeader(page).getByTestId('location-chip-compact').click();
      await page.getByTestId('area-choose-gulf-coast').click();
      await expect(page.getByTestId('area-chooser')).toBeHidden();
      // Neither a new day nor a new area may undo the compact header.
      await expect(compactHeader(page)).toBeVisible();

      // A drag by finger is what brings back the full header with its summary.
      await dragDown(page);
      await expect(compactHeader(page)).toHaveCount(0);
      await expect(summary(page)).toBeInViewport();
    });
  });
});

test.describe('just before midnight', () => {
  test.use({ permissions: ['geolocation'], geolocation: GULFPORT });

  test('rolls on to the next day by itself', async ({ page, backend }) => {
    // 04:58 UTC is 23:58 on Friday in Gulfport, five hours behind in May.
    const lateOnFriday = new Date('2026-05-02T04:58:00Z');
    await backend.reset(lateOnFriday);
    await page.clock.install({ time: lateOnFriday });
    await page.goto('/');
    await expect(card(page, 'Friday Fish Fry')).toBeVisible();
    await expect(day(page, '2026-05-01')).toHaveAccessibleName('Today, has events');

    // Three minutes on it is 00:01 on Saturday, and nothing is pressed or reloaded in between.
    await page.clock.fastForward('03:00');
    await expect(day(page, '2026-05-02')).toHaveAccessibleName('Today, has events');
    // The selection moves along with the date, since today was the day on show.
    await expect(day(page, '2026-05-02')).toHaveAttribute('aria-pressed', 'true');
    await expect(day(page, '2026-05-01')).toHaveCount(0);
    // The row of days moves as a whole: the first falls off and 8 May comes into view at the far
    // end.
    await expect(day(page, '2026-05-08')).toBeVisible();
    await expect(card(page, 'Old Depot Farmers Market')).toBeVisible();
    await expect(card(page, 'Friday Fish Fry')).toHaveCount(0);
  });
});
