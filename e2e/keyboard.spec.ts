/*
 * Walks through the app by keyboard and checks where the focus lands: on the heading of a page
 * just entered, on the element that led there after going back, and nowhere for someone who
 * pointed. The backend and the page's dates are set to the same moment before a test starts, so
 * seeded events and the days on screen agree. Many steps send a key to whatever holds the focus,
 * so a step depends on the one before having left it in the right place.
 */
import { type Page } from '@playwright/test';

import { ids } from '../backend/ids';
import { FRIDAY, GULFPORT } from '../test/route-visits';
import { signIn } from './support/sign-in';
import { holdBack, press, shown } from './support/steps';
import { expect, test } from './support/test';

/**
 * Made from a name and a day, the id serves both as the address `/event/<id>` and as the end of a
 * card's test id, with no lookup.
 */
const FRY = ids.event('friday-fish-fry', '2026-05-01');

test.use({ permissions: ['geolocation'], geolocation: GULFPORT });

test.beforeEach(async ({ page, backend }) => {
  await backend.reset(FRIDAY);
  // Fixes the dates the page reads but lets its timers run, so delays in the app still elapse.
  await page.clock.setFixedTime(FRIDAY);
});

test('opens links and ticks boxes, once each', async ({ page, context }) => {
  await signIn(page, 'new@coast.example');
  await page.goto(`/event/${FRY}`);
  await page.getByTestId('community-composer-input').fill('Parking is free');
  await press(page, 'community-post');

  // Counts from before the first key, so a page opened by any of the presses below shows up in the
  // length checked at the end.
  const opened: unknown[] = [];
  context.on('page', (terms) => opened.push(terms));
  await page.getByTestId('terms-read').focus();
  // With Control held, Enter must not open the link: the plain Enter below opens one page, and a
  // second would make the count 2.
  await page.keyboard.press('Control+Enter');
  // Listening begins before the key goes down, as the page could otherwise open before anyone
  // waits for it.
  const terms = context.waitForEvent('page');
  await page.keyboard.down('Enter');
  // A second down without an up arrives as a key repeat, which must not open the link again.
  await page.keyboard.down('Enter');
  await (await terms).close();
  await page.keyboard.up('Enter');

  const box = page.getByTestId('terms-agree');
  // Each key must toggle once: Space ticks, Enter unticks, Space ticks again. A key handled twice
  // would leave the box as it was. The round ends on ticked, ready for the terms to be accepted.
  for (const [key, checked] of [
    ['Space', 'true'],
    ['Enter', 'false'],
    ['Space', 'true'],
  ] as const) {
    await box.press(key);
    await expect(box).toHaveAttribute('aria-checked', checked);
  }
  await page.getByTestId('terms-accept').press('Enter');
  await expect(page.getByTestId('terms-sheet')).toBeHidden();
  expect(opened).toHaveLength(1);

  await page.getByTestId('tab-map').press('Space');
  await expect(page).toHaveURL(/\/map$/);
  // Changing tabs by key leaves the focus on the tab rather than moving it to a heading.
  await expect(page.getByTestId('tab-map')).toBeFocused();
});

test('leaves a half-filled form open when Space is pressed after its tab', async ({ page }) => {
  await signIn(page, 'della.fontaine@gmail.example');
  await press(page, 'account-identity', 'my-profile-edit');
  const nickname = shown(page, 'name-nickname-input');
  await nickname.fill('Dell');
  await press(page, 'tab-feed', 'tab-account');
  // Later than the second tap of a double one.
  await page.waitForTimeout(500);
  // The two keys differ on a tab that is already open: Space must keep the form and its "Dell",
  // while Enter goes back to the tab's first page.
  await page.keyboard.press('Space');
  await expect(nickname).toHaveValue('Dell');
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL(/\/account$/);
});

test('finds a new page’s heading, and on the way back what led there', async ({ page }) => {
  await signIn(page, 'della.fontaine@gmail.example');
  const heading = (name: string) => page.getByRole('heading', { name, exact: true });
  const row = page.getByTestId('account-saved');
  // A locator is looked up afresh at each use, so this can be declared before the list exists and
  // means the last card then showing.
  const card = shown(page, /^event-card-/).last();
  await row.press('Enter');
  await expect(heading('Saved Events')).toBeFocused();

  await card.focus();
  // Measured before leaving and compared after each return, which proves that the list's scroll
  // position came back along with the focus.
  const place = await card.boundingBox();
  // Each way back has to end with the card focused, because the next round opens the event by
  // sending Enter to whatever has the focus.
  for (const back of [
    () => shown(page, 'event-back').press('Enter'),
    () => page.goBack(),
    async () => {
      // Held down, it doesn't open the event again.
      await shown(page, 'event-back').focus();
      // One press and two repeats: the press goes back, and the repeats may already reach the
      // card.
      for (let turn = 0; turn < 3; turn += 1) await page.keyboard.down('Enter');
      await expect(card).toBeFocused();
      // The key is still down, so these three are all repeats, now certain to land on the focused
      // card.
      for (let turn = 0; turn < 3; turn += 1) await page.keyboard.down('Enter');
      // Without the release, the next Enter, on `account-page-back`, would count as a repeat too.
      await page.keyboard.up('Enter');
    },
  ]) {
    await page.keyboard.press('Enter');
    await expect(shown(page, 'event-heading').getByRole('heading').first()).toBeFocused();
    await back();
    await expect(card).toBeFocused();
    expect(await card.boundingBox()).toEqual(place);
  }
  await shown(page, 'account-page-back').press('Enter');
  await expect(row).toBeFocused();

  // This list is drawn anew on the way back.
  await page.getByTestId('account-my-vaduvodus').press('Enter');
  await shown(page, /^my-vaduvodu-row-/)
    .last()
    .press('Enter');
  // The list has to be gone first, or the focus check below could pass on its heading before the
  // way back has begun.
  await expect(heading('My Vaduvodus')).toBeHidden();
  await shown(page, 'account-page-back').press('Enter');
  await expect(heading('My Vaduvodus')).toBeFocused();

  // One page shows every Vedude: what was clicked on the last one is gone.
  await press(page, 'account-page-back', 'account-my-beacons');
  await press(page, `my-beacon-${ids.submission('held')}`, 'beacon-back');
  // The focus must go to the heading here, not to the `beacon-back` button used on the previous
  // one.
  await shown(page, `my-beacon-${ids.submission('ready')}`).press('Enter');
  await expect(shown(page, 'beacon-heading')).toBeFocused();
  await press(page, 'beacon-back', `my-beacon-${ids.submission('held')}`, 'beacon-heading');
  await page.goBack();
  await shown(page, `my-beacon-${ids.submission('ready')}`).press('Enter');
  await expect(shown(page, 'beacon-heading')).toBeFocused();
});

test('finds a new page’s heading where the document takes the focus, as in Firefox', async ({
  page,
}) => {
  await signIn(page, 'della.fontaine@gmail.example');
  // Makes the root element focusable, so the focus can rest there instead of on the body when
  // nothing else has it.
  await page.evaluate(() => document.documentElement.setAttribute('tabindex', '-1'));
  await page.getByTestId('account-saved').press('Enter');
  await expect(page.getByRole('heading', { name: 'Saved Events', exact: true })).toBeFocused();
});

test('finds the heading once a list has dropped what led away from it', async ({ page }) => {
  // On a low screen the browser scrolls the list a little while its cards are drawn anew.
  await page.setViewportSize({ width: 390, height: 420 });
  await signIn(page, 'della.fontaine@gmail.example');
  await page.getByTestId('account-saved').press('Enter');
  const card = shown(page, /^event-card-/).last();
  await card.press('Enter');
  const toggle = shown(page, 'favorite-toggle');
  // Waits until the event shows as a favorite, since Enter before that might not mean taking it
  // off the list.
  await expect(toggle).toHaveAttribute('aria-pressed', 'true');
  // Keeps the request waiting until `letGo`, so that the way back still finds the card and focuses
  // it.
  const letGo = await holdBack(page, '**/event_favorites?**');
  await toggle.press('Enter');
  await shown(page, 'event-back').press('Enter');
  await expect(card).toBeFocused();
  // Leaves the scrolling time to finish while the card is still there, so that its removal is what
  // moves the focus to the heading.
  await page.waitForTimeout(500);
  letGo();
  await expect(page.getByRole('heading', { name: 'Saved Events', exact: true })).toBeFocused();
});

test('leaves whoever points without a focus, also after typing', async ({ page }) => {
  // Matches nothing while the focus rests on the body, so a count of 0 means that no element holds
  // it.
  const focused = page.locator(':focus');
  await page.goto('/');
  await press(page, 'search-button');
  // Typing into a field is not getting about by keys: the way back from here must still leave
  // nothing focused.
  await page.getByTestId('search-input').pressSequentially('fry');
  await page.goBack();
  const card = shown(page, /^event-card-/).first();
  await expect(card).toBeVisible();
  await expect(focused).toHaveCount(0);

  await card.click();
  await press(page, 'event-back');
  await expect(card).toBeVisible();
  await expect(focused).toHaveCount(0);

  // Space is to scroll on, though they go back by keys, and Tab to go on from the card.
  const backByKeys = [
    async () => {
      // Sends the keys of the shortcut for the page to notice; `goBack` makes the move through the
      // history.
      await page.keyboard.press('Alt+ArrowLeft');
      await page.goBack();
    },
    () => shown(page, 'event-back').press('Enter'),
  ];
  for (const back of backByKeys) {
    await card.click();
    await expect(shown(page, 'event-back')).toBeVisible();
    await back();
    await expect(card).toBeVisible();
    await expect(focused).toHaveCount(0);
    // Though nothing is focused, Tab must continue from the card that was clicked and reach the
    // `vaduvodu-card-` after it, not start at the top.
    await page.keyboard.press('Tab');
    await expect(focused).toHaveAttribute('data-testid', /^vaduvodu-card-/);
  }

  // Two fingers moved across a touchpad are the browser's Back, too.
  await card.click();
  await expect(shown(page, 'event-back')).toBeVisible();
  await page.keyboard.press('Space');
  // The sideways wheel comes after Space, so the last input before going back is a pointer's and
  // not a key's.
  await page.mouse.wheel(-60, 0);
  await page.goBack();
  await expect(card).toBeVisible();
  await expect(focused).toHaveCount(0);
});

/**
 * Both move the list by 700 pixels, but the first sends wheel events where the pointer stands,
 * hence the move beforehand, while the second scrolls the element without any input.
 */
const WAYS_TO_SCROLL: Record<string, (page: Page) => Promise<unknown>> = {
  'a wheel': async (page) => {
    await page.mouse.move(200, 500);
    await page.mouse.wheel(0, 700);
  },
  'a screen reader': (page) => shown(page, 'feed-scroll').evaluate((list) => list.scrollBy(0, 700)),
};
for (const [name, scroll] of Object.entries(WAYS_TO_SCROLL))
  test(`lets ${name} move a list away from the card that has the focus`, async ({ page }) => {
    await page.goto('/');
    // Skips placeholder cards and reads the id once, which ties the locator to one card. "The
    // second one showing" would mean another card as soon as the list moved.
    const id = await shown(page, /^event-card-(?!skeleton)/)
      .nth(1)
      .getAttribute('data-testid');
    const card = page.getByTestId(id!);
    await card.press('Enter');
    await shown(page, 'event-back').press('Enter');
    await expect(card).toBeFocused();
    // One scroll may not be enough to make the list drop the card from the document, so it is
    // repeated, with half a second's wait each time.
    await expect(async () => {
      await scroll(page);
      await expect(card).toHaveCount(0, { timeout: 500 });
    }).toPass();
    await expect(page.locator(':focus')).toHaveCount(0);
  });

test('goes along to the notes', async ({ page }) => {
  await page.goto(`/event/${FRY}`);
  await page.getByTestId('community-jump').press('Enter');
  const community = page.getByRole('heading', { name: 'Community', exact: true });
  await expect(community).toBeFocused();
  // An element can be focused while out of sight, so its place on the screen is checked as well.
  await expect(community).toBeInViewport();
});

test('chooses the forecast’s days, and comes back to the button that asked for them', async ({
  page,
}) => {
  await page.goto('/');
  await page.getByTestId('forecast-button').press('Enter');
  // The picker takes the focus itself when it opens, and the bare Enter that follows relies on it.
  await expect(page.getByTestId('forecast-picker').locator(':focus')).toContainText('dates');
  await page.keyboard.press('Enter');
  await page.getByTestId('forecast-picker-day-2026-05-29').press('Enter');
  await page.getByTestId('forecast-picker-day-2026-05-30').press('Enter');
  await page.getByTestId('forecast-picker-show').press('Enter');
  await expect(page.getByRole('heading', { name: 'Extended Forecast' })).toBeFocused();
  await page.getByTestId('forecast-back').press('Enter');
  // The picker was the last thing used before the forecast, but it is gone by now, so the focus
  // returns to the button that opened it.
  await expect(page.getByTestId('forecast-button')).toBeFocused();
});

test('comes back to the field that took the focus by itself', async ({ page }) => {
  await page.goto('/');
  await shown(page, 'search-button').press('Enter');
  const field = page.getByTestId('search-input');
  await expect(field).toBeFocused();
  // Goes to the page and not to the field, so the letters arrive because the field took the focus
  // by itself.
  await page.keyboard.type('fry');
  // As a screen reader presses: nothing takes the focus.
  await shown(page, `event-card-${FRY}`).dispatchEvent('click');
  await expect(shown(page, 'event-heading').getByRole('heading').first()).toBeFocused();
  await page.goBack();
  await expect(field).toBeFocused();
});
