/*
 * Browser tests for an event's page: opening it from the feed or a link, coming back, failed
 * reads, and handing the event on to other services. EVENT_READ singles out the request for one
 * event, so a test can hold or fail it while the feed's own reading goes on. Each test starts from
 * a backend reset to FRIDAY and a page clock fixed there. The sharing test replaces the browser's
 * ways out with a recorder, so nothing really leaves the page.
 */
import { type Page } from '@playwright/test';

import { ids } from '../../backend/ids';
import { FRIDAY, GULFPORT } from '../../test/route-visits';
import { signIn } from '../support/sign-in';
import { loseAnswer, press } from '../support/steps';
import { expect, test } from '../support/test';

const SHARKS = ids.event('sharks-home-opener', '2026-05-02');

const heading = (page: Page) => page.getByTestId('event-heading');
const notFound = (page: Page) => page.getByTestId('event-not-found');
/**
 * The hex digit after the prefix sets the cards themselves apart from other test ids that begin
 * alike.
 */
const cards = (page: Page) => page.getByTestId('feed-canvas').getByTestId(/^event-card-[0-9a-f]/);

/** What an event's page asks for: that event alone. */
const EVENT_READ = /\/rest\/v1\/events\?.*&id=eq\./;

test.beforeEach(async ({ page, backend }) => {
  await backend.reset(FRIDAY);
  await page.clock.setFixedTime(FRIDAY);
});

test.describe('from the feed', () => {
  test.use({ permissions: ['geolocation'], geolocation: GULFPORT });

  test('opens at once, and leads back to the same place in the list', async ({ page }) => {
    const answers: (() => Promise<void>)[] = [];
    // The request stays open until its stored function is called, which lets the test look at the
    // page before the event has been read.
    await page.route(EVENT_READ, (route) => void answers.push(() => route.continue()));
    await page.goto('/');
    const card = cards(page).filter({ hasText: 'Harbor Lights Walk' });
    await expect(card).toBeAttached();
    // Measured once the network is quiet, since anything arriving later could move the list and
    // spoil the comparison.
    await page.waitForLoadState('networkidle');
    await card.scrollIntoViewIfNeeded();
    const place = await card.boundingBox();

    // Goes round twice, once by the page's button and once by the browser's Back, and both must
    // lead to the same spot.
    for (const back of [() => page.getByTestId('event-back').click(), () => page.goBack()]) {
      await card.click();
      // The event's own read is still held at this point, so the heading can't have come from it.
      await expect(heading(page)).toContainText('Harbor Lights Walk');
      await expect.poll(() => answers.length).toBeGreaterThan(0);
      // Taking the functions out empties the array, so the second round waits for a request of its
      // own.
      for (const answer of answers.splice(0)) await answer();
      await back();
      await expect(page).toHaveURL(/\/$/);
      await expect.poll(() => card.boundingBox()).toEqual(place);
    }
  });

  test('shows the list’s copy when the event can’t be read, until it proves to be gone', async ({
    page,
    backend,
  }) => {
    await page.route(EVENT_READ, (route) => route.abort());
    await page.goto('/');
    const card = cards(page).filter({ hasText: 'Friday Fish Fry' });
    await card.click();
    await expect(page.getByTestId('event-read-failed')).toBeVisible();
    await expect(heading(page)).toContainText('Friday Fish Fry');

    const where = { title: 'Friday Fish Fry' };
    // Changes the row behind the page's back. While reads are blocked the page can't notice; the
    // retry after the block is lifted is what finds the event gone.
    await backend.post('rows', { table: 'events', where, set: { status: 'cancelled' } });
    await page.unroute(EVENT_READ);
    await page.getByTestId('event-read-retry').click();
    await expect(notFound(page)).toContainText('This event may have been removed');
    await page.getByTestId('event-notice-back').click();
    await expect(card).toBeInViewport();
  });
});

test('opens from a link, if need be at the second try, and leads on to the feed', async ({
  page,
}) => {
  await page.route(EVENT_READ, (route) => route.abort());
  // The extra query parameter must not keep the event from being found.
  await page.goto(`/event/${SHARKS}?utm_source=flyer`);
  await expect(page.getByTestId('event-load-failed')).toBeVisible();
  await page.unroute(EVENT_READ);
  await page.getByTestId('event-retry').click();
  await expect(heading(page)).toContainText('Seabright Sharks vs. Bayou Bandits');
  // The link was the first page opened, so there is no feed to return to in the history, and the
  // button has to open it.
  await page.getByTestId('event-back').click();
  await expect(page.getByTestId('feed-canvas')).toBeVisible();

  await page.goto('/event/sharks');
  await expect(notFound(page)).toBeVisible();
  await page.getByTestId('event-notice-back').click();
  await expect(page.getByTestId('feed-canvas')).toBeVisible();
  await expect(page).toHaveURL(/\/$/);
});

test('keeps a note being typed when the event can’t be read again', async ({ page, backend }) => {
  const fry = ids.event('friday-fish-fry', '2026-05-01');
  const where = { id: fry };
  // With the start time marked as unknown, the event's page offers the prompt for reporting it,
  // which this test relies on.
  await backend.post('rows', { table: 'events', where, set: { start_time_known: false } });
  await signIn(page);
  await page.goto(`/event/${fry}`);
  const note = page.getByTestId('community-composer-input');
  await note.fill('Parking is free');
  // The prompt is pressed twice: the first time the Terms come up, and after accepting them it has
  // to be pressed again to open the form.
  await press(page, 'time-report-prompt', 'terms-agree', 'terms-accept', 'time-report-prompt');
  await press(page, 'time-report-start-toggle', 'time-report-start-hour-7', 'time-report-start-pm');
  // Blocked after the form is filled in but before it is sent, so the page loads normally and it
  // is the later read that fails. The unsent note must survive both that failure and the retry.
  await page.route(EVENT_READ, (route) => route.abort());
  await press(page, 'time-report-send');
  await expect(page.getByTestId('event-read-failed')).toContainText("Couldn't load the latest");
  await expect(note).toHaveValue('Parking is free');

  await page.unroute(EVENT_READ);
  await press(page, 'event-read-retry');
  await expect(page.getByTestId('event-read-failed')).toHaveCount(0);
  await expect(note).toHaveValue('Parking is free');
});

test('tells of a save that was lost after its page has closed', async ({ page }) => {
  await signIn(page);
  await page.goto(`/event/${SHARKS}`);
  await loseAnswer(page, 'event_favorites', { onTheWay: true, afterMs: 1000 });
  // Leaves straight after pressing, while the answer is still due a second later. The dialog
  // therefore has to appear on whatever page is open by then.
  await press(page, 'favorite-toggle', 'event-back');
  await expect(page.getByTestId('dialog')).toContainText("That didn't save.");
  await press(page, 'dialog-ok');
});

test('hands the event to friends, calendars, maps, rides and ticket sellers', async ({
  page,
  backend,
}) => {
  const left: unknown[] = [];
  // Exposed before the page opens, so the replacements in the init script can call it from the
  // first press on.
  await page.exposeFunction('leave', (what: unknown) => void left.push(what));
  await page.addInitScript(() => {
    const { leave } = window as unknown as { leave: (what: unknown) => Promise<void> };
    // The first call to share throws and later ones are recorded, so a single test sees both the
    // failure message and its disappearance.
    let sheetOpens = false;
    const share = async (shared: ShareData) => {
      if (sheetOpens) return leave(shared);
      sheetOpens = true;
      throw new Error('The sheet is stuck.');
    };
    Object.defineProperty(navigator, 'share', { value: share });
    // Links opened by a scripted click are recorded instead of followed, which keeps the page in
    // place for the next button.
    HTMLAnchorElement.prototype.click = function () {
      void leave(this.href);
    };
  });
  /** What a press opens, taken apart: the page and the fields that it is given. */
  const opens = async (button: string) => {
    // Emptied in place, because the exposed function keeps adding to this same array. Exactly one
    // entry may follow a press.
    left.length = 0;
    await page.getByTestId(button).click();
    await expect.poll(() => left).toHaveLength(1);
    const { origin, pathname, searchParams } = new URL(left[0] as string);
    return { page: origin + pathname, ...Object.fromEntries(searchParams) };
  };
  const link = `${backend.url}/event/${SHARKS}`;
  const place = 'Seabright Arena, 2400 Sandhill Boulevard, Biloxi, MS';
  await page.goto(`/event/${SHARKS}`);

  await page.getByTestId('event-share').click();
  await expect(page.getByTestId('event-share-failed')).toHaveText("Couldn't open sharing.");
  await page.getByTestId('event-share').click();
  await expect(page.getByTestId('event-share-failed')).toHaveCount(0);
  const when = 'Saturday, May 2 · 7:05 PM - 9:35 PM';
  const text = `Seabright Sharks vs. Bayou Bandits\n${when}\nSeabright Arena · Biloxi\n${link}`;
  await expect.poll(() => left).toEqual([{ text }]);

  // Opens the choice of calendars and leaves nothing itself, so it doesn't go through opens.
  await page.getByTestId('add-to-calendar').click();
  // The dates are in UTC: 7:05 PM on May 2 in Chicago is five hours behind, hence 00:05 on May 3,
  // and the end at 9:35 PM becomes 02:35.
  expect(await opens('add-to-calendar-google')).toEqual({
    page: 'https://calendar.google.com/calendar/render',
    action: 'TEMPLATE',
    text: 'Seabright Sharks vs. Bayou Bandits',
    dates: '20260503T000500Z/20260503T023500Z',
    ctz: 'America/Chicago',
    location: place,
    details: expect.stringContaining(link),
  });
  expect(await opens('event-directions')).toEqual({
    page: 'https://www.google.com/maps/dir/',
    api: '1',
    destination: place,
  });
  // Browsers take no links of the ride apps themselves.
  expect(await opens('event-ride-uber')).toEqual({
    page: 'https://m.uber.com/looking',
    'drop[0]': JSON.stringify({
      latitude: 30.3958,
      longitude: -88.9551,
      addressLine1: 'Seabright Arena',
      addressLine2: place,
    }),
  });
  expect(await opens('event-ride-lyft')).toEqual({
    page: 'https://lyft.com/ride',
    id: 'lyft',
    'destination[latitude]': '30.3958',
    'destination[longitude]': '-88.9551',
  });
  expect(await opens('event-tickets')).toEqual({
    page: 'https://go.example/c/1/2/3',
    u: expect.stringMatching(/^https:\/\/www\.ticketmaster\.com\/seabright-sharks/),
    utm_medium: 'affiliate',
  });
});

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 320, height: 568 } });

  test('moves up to show what the buttons over a tall flyer bring', async ({ page }) => {
    await page.goto(`/event/${ids.event('improv-after-bedtime', '2026-05-01')}`);
    // The upper edge of the tab bar is the limit: whatever reaches below it would be covered.
    const bar = (await page.getByTestId('tab-bar').boundingBox())!;
    for (const [button, answer] of [
      ['add-to-calendar', 'add-to-calendar-google'],
      ['favorite-toggle', 'favorite-sign-in-prompt'],
    ] as const) {
      await page.getByTestId(button).click();
      // Polled because the page may still be moving. An answer at 400 that is 60 high ends at 460,
      // and that end has to lie above the bar.
      await expect
        .poll(async () => {
          const box = (await page.getByTestId(answer).boundingBox())!;
          return box.y + box.height;
        })
        .toBeLessThan(bar.y);
    }
  });
});
