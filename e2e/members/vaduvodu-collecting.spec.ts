import { type Locator, type Page } from '@playwright/test';

import { ids } from '../../backend/ids';
import { PROFILES } from '../../backend/program/profiles';
import { GULFPORT, NOW } from '../../test/route-visits';
import { type BackendControl } from '../support/backend-control';
import { shiftDate } from '../support/shift-date';
import { CODE, enterCode, enterEmail, signIn } from '../support/sign-in';
import { loseAnswer, press, shown } from '../support/steps';
import { expect, test } from '../support/test';

const DELLA = 'della.fontaine@gmail.example';
/** Its venue is not published, so it makes no valid event. */
const UNREADABLE = 'Open Studio at the Old Cannery Loft';
/**
 * The key under which the app looks for its draft. It has to agree with the app, or store would
 * write where nothing is read and the tests would meet an empty draft.
 */
const DRAFT_KEY = 'saltmere.vaduvodu-draft.v1';

const own = (page: Page, id: string) => shown(page, `vaduvodu-${id}`);
const entries = (page: Page) => shown(page, /^vaduvodu-entry-/);
/**
 * Found by its accessible name, which also carries the number of events. The tests read the count
 * from there, as in "Your Vaduvodu, 2 events, ready to share".
 */
const pool = (page: Page) => page.getByRole('button', { name: /^Your Vaduvodu, / });

test.use({ permissions: ['geolocation'], geolocation: GULFPORT });

test.beforeEach(async ({ page, backend }) => {
  // Backend and page must agree on the time. Otherwise events that the backend lists as coming
  // could already be over for the page.
  await backend.reset(NOW);
  await shiftDate(page, NOW);
  // Runs before the page's own scripts at every load, so the replacement outlasts reloads.
  // sessionStorage does too within one tab, which lets the text be read later.
  await page.addInitScript(() => {
    navigator.share = async (shared) => sessionStorage.setItem('shared', shared?.text ?? '');
  });
});

/**
 * Gives ids in the order of the backend's rows, limited to events that were not posted by a
 * member. It can return fewer than asked for when not enough remain after the filters.
 */
async function upcomingIds(backend: BackendControl, count: number): Promise<string[]> {
  const rows = await backend.post<{ id: string; starts_at: string; title: string }[]>('rows', {
    table: 'events',
    where: { status: 'listed', posted_by: null },
  });
  return rows
    .filter(({ starts_at }) => Date.parse(starts_at) > +NOW + 3_600_000)
    .filter(({ title }) => title !== UNREADABLE)
    .slice(0, count)
    .map(({ id }) => id);
}

/** As if they had been collected before the app's next start. */
async function store(page: Page, draft: string[] | string) {
  // A list is wrapped in the form the app stores, while a string goes in as it stands, which
  // allows a damaged draft. The page must already be on the app's origin, since localStorage
  // belongs to it, and a load has to follow.
  const text = typeof draft === 'string' ? draft : JSON.stringify({ version: 2, eventIds: draft });
  await page.evaluate(([key, value]) => localStorage.setItem(key!, value!), [DRAFT_KEY, text]);
}

async function sharedLink(page: Page): Promise<string> {
  await expect(own(page, 'ready-title')).toHaveText('Link created');
  const text = await page.evaluate(() => sessionStorage.getItem('shared'));
  // The link must end the shared text and close with a key of exactly 43 characters. When it does
  // not, exec gives null and the test fails here instead of opening a wrong address.
  return /http\S+\/vaduvodu\/[\w-]{43}$/.exec(text!)![0];
}

/** The feed's card in that place, brought into the middle of the screen. */
async function feedCard(page: Page, place: number) {
  // The splash lies over the feed at the start and would catch a press or a drag meant for a card.
  await expect(page.getByTestId('animated-splash-overlay')).toHaveCount(0);
  // Asks for a full id of 36 characters after the prefix, which leaves out other elements that
  // share it. Places count from 0.
  const frame = shown(page, /^vaduvodu-swipe-[\da-f-]{36}$/).nth(place);
  await frame.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  return { frame, corner: frame.getByTestId(/^vaduvodu-card-/) };
}

/** Begins on the card's picture. */
async function dragWithMouse(page: Page, frame: Locator, dx: number) {
  // Hovering scrolls the card into view if needed and sets the pointer down on it. The box is
  // measured afterwards, because a scroll would make earlier coordinates wrong.
  await frame.hover({ position: { x: 50, y: 50 } });
  const { x, y } = (await frame.boundingBox())!;
  await page.mouse.down();
  // Moves in twelve steps, as a swipe is recognised from movement and not from a single jump. The
  // path drifts 2 pixels downwards on the way.
  await page.mouse.move(x + 50 + dx, y + 52, { steps: 12 });
  await page.mouse.up();
  // Waits until the layer beneath the card is gone, so the swipe has come to rest before the
  // result is read or the next drag begins.
  await expect(frame.getByTestId(/-underlay$/)).toHaveCount(0);
}

async function dragWithFinger(page: Page, frame: Locator, dx: number, dy: number) {
  const { x, y } = (await frame.boundingBox())!;
  // Touch movement is sent through Chromium's DevTools protocol, so this helper needs a Chromium
  // browser.
  const screen = await page.context().newCDPSession(page);
  // share is the part of the way already covered. For dx 200 and dy 10, a share of 0.5 puts the
  // finger 160 pixels right of and 65 below the card's corner.
  const touch = (type: 'touchStart' | 'touchMove', share: number) =>
    screen.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: [{ x: x + 60 + dx * share, y: y + 60 + dy * share }],
    });
  await touch('touchStart', 0);
  for (let step = 1; step <= 10; step += 1) await touch('touchMove', step / 10);
  // The end of a touch carries no points, because no finger is left on the screen.
  await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test('a visitor collects by tap and by swipe, undoes, and finds it all after a reload', async ({
  page,
}) => {
  await page.goto('/');
  const tapped = await feedCard(page, 0);
  await tapped.corner.click();
  await expect(own(page, 'toast-detail')).toContainText('Saved is your own list.');
  await own(page, 'toast-undo').click();
  await expect(pool(page)).toHaveAccessibleName('Your Vaduvodu, empty');
  await tapped.corner.click();

  const swiped = await feedCard(page, 1);
  // Two drags on the same card find the limit from both sides: 100 pixels must leave it
  // uncollected, 140 must collect it. The address checked afterwards shows that neither drag
  // opened the event.
  await dragWithMouse(page, swiped.frame, 100);
  await expect(swiped.corner).toHaveAttribute('aria-pressed', 'false');
  await dragWithMouse(page, swiped.frame, 140);
  await expect(swiped.corner).toHaveAttribute('aria-pressed', 'true');
  await expect(page).toHaveURL('/');

  await page.reload();
  await expect(pool(page)).toHaveAccessibleName('Your Vaduvodu, 2 events, ready to share');
  await pool(page).click();
  await expect(entries(page)).toHaveCount(2);
  await shown(page, /^vaduvodu-remove-[\da-f]{8}/)
    .first()
    .click();
  await expect(entries(page)).toHaveCount(1);
  await own(page, 'undo-button').click();
  await expect(entries(page)).toHaveCount(2);
});

test('two tabs collect into one Vaduvodu', async ({ page, context }) => {
  await page.goto('/');
  await (await feedCard(page, 0)).corner.click();
  const second = await context.newPage();
  // The setup before each test moved the date of the first tab alone. The second one needs its
  // own, before it loads.
  await shiftDate(second, NOW);
  await second.goto('/');
  await (await feedCard(second, 1)).corner.click();
  await (await feedCard(second, 2)).corner.click();

  await page.bringToFront();
  // One event from the first tab and two from the second make three. If a tab wrote its own list
  // without reading the other's, events would be missing here or after the fourth.
  await expect(pool(page)).toHaveAccessibleName(/, 3 events,/);
  await (await feedCard(page, 3)).corner.click();
  await expect(pool(second)).toHaveAccessibleName(/, 4 events,/);
});

test('a finger adds by a swipe to the right, and scrolls by any other', async ({ page }) => {
  await page.goto('/');
  const { frame, corner } = await feedCard(page, 1);
  await dragWithFinger(page, frame, 200, 10);
  await expect(corner).toHaveAttribute('aria-pressed', 'true');

  const next = await feedCard(page, 2);
  const scrolled = () => page.getByTestId('feed-scroll').evaluate(({ scrollTop }) => scrollTop);
  const before = await scrolled();
  // Goes 130 pixels right but 200 up, so it is more a scroll than a swipe. The feed has to move by
  // over 100 pixels and the count has to stay at 1.
  await dragWithFinger(page, next.frame, 130, -200);
  await expect.poll(scrolled).toBeGreaterThan(before + 100);
  await expect(pool(page)).toHaveAccessibleName(/, 1 event,/);
  await expect(page).toHaveURL('/');
});

test('a damaged draft starts empty, and the picker and the event page fill it', async ({
  page,
}) => {
  await page.goto('/');
  // JSON that breaks off in the middle of a string, so parsing it throws. The app still has to
  // start, with an empty draft.
  await store(page, '{"version":2,"eventIds":["');
  await page.reload();
  await expect(shown(page, /^event-card-/).first()).toBeVisible();
  await pool(page).click();
  await own(page, 'find-events').click();
  const picks = page.getByRole('checkbox');
  // The list begins with 24 events. Scrolling to the last brings in more, and place 47, counted
  // from 0, is the 48th, so a second 24 must have followed.
  await expect(picks).toHaveCount(24);
  await picks.last().scrollIntoViewIfNeeded();
  await expect(picks.nth(47)).toBeAttached();

  await own(page, 'picker-search').fill('trivia');
  await picks.nth(0).click();
  await picks.nth(1).click();
  await expect(own(page, 'picker-count')).toHaveText('2 events in your Vaduvodu');
  await own(page, 'picker-done').click();
  await expect(entries(page)).toHaveCount(2);

  await shown(page, /^vaduvodu-row-/)
    .first()
    .click();
  // The event is already in the draft, so the first press takes it out and the second puts it
  // back. The count of 2 below holds only if both worked.
  await shown(page, 'plan-with-friends-toggle').click();
  await expect(own(page, 'toast-message')).toHaveText('Removed from your Vaduvodu');
  await shown(page, 'plan-with-friends-toggle').click();
  await own(page, 'toast-open').click();
  await expect(entries(page)).toHaveCount(2);
  await shown(page, 'masthead-back').click();
  await expect(page).toHaveURL('/');
});

test('signs in, comes back, makes the link, and another browser opens it', async ({
  page,
  otherPage,
  backend,
}) => {
  await page.goto('/');
  await store(page, await upcomingIds(backend, 3));
  await page.goto('/account');
  await shown(page, 'account-vaduvodu-draft').click();
  await own(page, 'draft-name-input').fill('Friday on the coast');
  // Nobody is signed in yet, so sending leads to the sign-in. Afterwards the draft must be there
  // again with its name, ready for a second press.
  await own(page, 'send').click();
  await own(page, 'sign-in').click();
  await enterEmail(page, DELLA);
  await enterCode(page, CODE);

  const saved = () => backend.post<unknown[]>('rows', { table: 'vaduvodus' });
  // Counted before the link is made. With the answer lost, the app has to get its link without
  // leaving a second row, so exactly one more is expected afterwards.
  const before = (await saved()).length;
  await loseAnswer(page, 'rpc/create_vaduvodu');
  await own(page, 'send').click();
  const link = await sharedLink(page);
  expect(await saved()).toHaveLength(before + 1);
  await expect(own(page, 'ready-title')).toBeInViewport();
  await expect(own(page, 'ready-name-note')).toHaveText('Named Friday on the coast.');
  await shiftDate(otherPage, NOW);
  await otherPage.goto(link);
  await expect(shown(otherPage, /^public-vaduvodu-event-/)).toHaveCount(3);

  await page.goto('/account');
  await expect(shown(page, 'account-vaduvodu-draft')).toContainText('3 events · Link made');
  await shown(page, 'account-vaduvodu-draft').click();
  await expect(own(page, 'sent-body')).toContainText('it still works');
  await own(page, 'sent-done').click();
  await expect(page).toHaveURL('/');
  await expect(pool(page)).toHaveAccessibleName('Your Vaduvodu, empty');
});

test.describe('a named link', () => {
  // Runs after the outer setup and leaves the page on the finished link of a named draft with two
  // events. The tests in this group start from there.
  test.beforeEach(async ({ page, backend }) => {
    await signIn(page, DELLA);
    await store(page, await upcomingIds(backend, 2));
    await page.goto('/');
    await pool(page).click();
    await own(page, 'draft-name-input').fill('Friday on the coast');
    await own(page, 'send').click();
    await expect(own(page, 'ready-name-note')).toHaveText('Named Friday on the coast.');
  });

  test('is there again after signing in again', async ({ page, backend }) => {
    await backend.endSignIns();
    await press(page, 'tab-account');
    await page.getByTestId('dialog-ok').click();
    await enterEmail(page, DELLA);
    await enterCode(page, CODE);
    await press(page, 'account-vaduvodu-draft');
    await expect(own(page, 'ready-name-note')).toHaveText('Named Friday on the coast.');
  });

  test('follows its Vaduvodu to a new name, and leads there once that has other events', async ({
    page,
  }) => {
    await press(page, 'vaduvodu-ready-open-this', 'my-vaduvodu-edit');
    await shown(page, 'my-vaduvodu-title-input').fill('Saturday');
    await press(page, 'my-vaduvodu-save');
    await expect(shown(page, 'my-vaduvodu-edit-note')).toContainText('Saved.');
    await page.goBack();
    // The new name was saved on the page of the saved Vaduvodu, and the note beside the link has
    // to take it over without a reload.
    await expect(own(page, 'ready-name-note')).toHaveText('Named Saturday.');

    await press(page, 'vaduvodu-ready-open-this', 'my-vaduvodu-add-events');
    // Picks an event that is not chosen yet. With the two from the setup that makes three, so the
    // link no longer shows what the draft held and the screen has to say so.
    await page.getByRole('checkbox', { checked: false }).first().click();
    await press(page, 'vaduvodu-picker-add');
    await expect(shown(page, 'account-page-subtitle')).toContainText('3 events');
    await page.goBack();
    await expect(own(page, 'sent-body')).toContainText('What it shows has changed since');
    await press(page, 'vaduvodu-sent-open');
    await expect(page.getByRole('heading', { name: 'Saturday' })).toBeVisible();
  });

  test('leaves no page of a deleted Vaduvodu behind that was open already', async ({ page }) => {
    // Opens the page, leaves by another tab and opens it again, so that an earlier visit may still
    // be held when the Vaduvodu is deleted.
    await press(page, 'vaduvodu-ready-open-this', 'tab-feed', 'vaduvodu-ready-open-this');
    await press(page, 'my-vaduvodu-delete', 'dialog-confirm');
    await expect(page).toHaveURL(/\/vaduvodu$/);
    await press(page, 'tab-account');
    await expect(shown(page, 'account-my-vaduvodus')).toBeVisible();
  });
});

test('a hundred events go into one link, and the next one is refused', async ({
  page,
  otherPage,
  backend,
}) => {
  // Takes 101 events: the first is kept apart and the other 100 fill the draft. The one kept apart
  // is then the one to be refused.
  const [further, ...hundred] = await upcomingIds(backend, 101);
  await signIn(page, DELLA);
  await store(page, hundred);
  await page.goto(`/event/${further}`);
  await shown(page, 'plan-with-friends-toggle').click();
  await expect(own(page, 'toast-message')).toHaveText('Your Vaduvodu is full');
  await own(page, 'toast-open').click();
  await expect(entries(page)).toHaveCount(100);

  await own(page, 'send').click();
  await shiftDate(otherPage, NOW);
  await otherPage.goto(await sharedLink(page));
  await expect(shown(otherPage, /^public-vaduvodu-event-/)).toHaveCount(100);
});

test('an event that is cancelled under way is kept and shown until the link is made', async ({
  page,
  backend,
}) => {
  const [id, ...others] = await upcomingIds(backend, 3);
  await page.goto('/');
  await store(page, [id!, ...others]);
  await signIn(page, DELLA);
  await page.getByTestId('tab-feed').click();
  await expect(shown(page, /^event-card-/).first()).toBeVisible();

  // Cancels the event after it was collected. The query for the reason then fails once, so the
  // draft first shows that loading failed, and Try again brings the word about the cancellation.
  await backend.post('rows', { table: 'events', where: { id }, set: { status: 'cancelled' } });
  await backend.answer({ path: '/rest/v1/rpc/event_status_notices_for', status: 500 });
  await pool(page).click();
  await expect(own(page, 'load-failed')).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(own(page, `gone-${id}`)).toContainText('Cancelled: ');

  await own(page, 'send').click();
  await expect(own(page, 'ready')).toBeVisible();
  // Three were collected and one was cancelled, so two go into the link. The notice about the
  // third ends with it.
  await expect(own(page, 'summary')).toHaveText('2 events');
  await expect(own(page, 'gone')).toHaveCount(0);
});

test('an event stays in the draft while its poster is hidden', async ({ page, backend }) => {
  // Looks for an event posted by a member, since one without a poster has nobody to hide. The test
  // signs in as someone else, who can then hide that poster.
  const [beacon] = await backend.post<{ id: string }[]>('rows', {
    table: 'events',
    where: { status: 'listed', posted_by: ids.member(DELLA) },
  });
  const { id } = beacon!;
  await signIn(page, PROFILES.theo.email);
  await store(page, [id]);
  await page.goto(`/event/${id}`);
  await page.getByTestId('community-hide-member').click();
  await page.getByTestId('hide-member-confirm-button').click();
  await page.getByTestId('hide-member-finish').click();
  await pool(page).click();
  // The entry keeps its place but no longer tells what the event is. Once the member is shown
  // again below, the full entry returns without being collected anew.
  await expect(own(page, `hidden-${id}`)).toContainText("An event from a member you've hidden");

  await page.getByTestId('tab-account').click();
  await page.getByTestId('hidden-beacon-member-show').click();
  await expect(page.getByTestId('hidden-beacon-members')).toBeHidden();
  await page.getByTestId('tab-feed').click();
  await expect(own(page, `entry-${id}`)).toBeVisible();
});
