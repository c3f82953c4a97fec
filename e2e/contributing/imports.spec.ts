/*
 * Drives the app in a browser against a controllable backend, through a member's work with
 * Facebook Pages: connecting, setup, imports, previews, pausing, reconnecting and disconnecting.
 * Each test begins from a backend reset to the moment at which the browser's clock is also fixed,
 * so dates and ids can be written out in advance. Small helpers sign in, answer the Facebook popup
 * and pick a Page, and the tests chain them before checking what is on screen. Where the screen
 * isn't proof enough, tests read rows and recorded requests from the backend, or delay, fail and
 * abort its answers.
 */
import { type Page } from '@playwright/test';

import { ids } from '../../backend/ids';
import { OWNERS } from '../../backend/program/businesses';
import { MEMBERS } from '../../backend/program/people';
import { GULFPORT, NOW } from '../../test/route-visits';
import { type BackendControl } from '../support/backend-control';
import { signIn } from '../support/sign-in';
import { openFromFeed, press, shown } from '../support/steps';
import { expect, test } from '../support/test';

const ROSALIND = MEMBERS.rosalind.email;
const OWEN = OWNERS.owen.email;
const PAGES = '/account/business-connections';
const LANTERN = 'lantern-and-line';
const LIVE_OAK = 'live-oak-social';
/**
 * Ids are computed from a key and a date, so a test can address an event without first reading its
 * id from the screen.
 */
const SUPPER = ids.event(`${LIVE_OAK} supper`, '2026-03-30');

/**
 * The id takes both the member and the Page. The same Page connected by ROSALIND and by OWEN is
 * therefore addressed as two connections.
 */
const connectionOf = (email: string, page: string) => ids.connection(ids.member(email), page);

// The position is of use to the app only with the permission granted beside it; without it the
// browser would refuse the request.
test.use({ geolocation: GULFPORT, permissions: ['geolocation'] });

test.beforeEach(async ({ page, backend }) => {
  await backend.reset(NOW);
  // A fixed time stops the date from advancing but leaves timers running, so delays and timeouts
  // in the app still elapse.
  await page.clock.setFixedTime(NOW);
});

/** Presses what opens the window that stands in for Facebook, and answers there. */
async function atFacebook(page: Page, button: string, answer: string) {
  // Waiting for the popup has to begin before the press. The other way round, a window that opens
  // at once could be missed and the wait would never end well.
  const [window] = await Promise.all([page.waitForEvent('popup'), press(page, button)]);
  // 'close' shuts the window without answering; any other answer names a button, so 'no_pages'
  // clicks facebook-no_pages. With noWaitAfter the click doesn't wait for a navigation that it
  // sets off in the popup.
  if (answer === 'close') await window.close();
  else await window.getByTestId(`facebook-${answer}`).click({ noWaitAfter: true });
}

/**
 * Needs a screen that already has the connect button. It returns after the last press without
 * waiting for the outcome, which lets answeredInTheFeed hold back the answer to that press; other
 * callers wait through their own expectations.
 */
async function connect(page: Page, pageId: string) {
  await atFacebook(page, 'business-connections-connect', 'choose');
  await press(page, `business-connections-page-${pageId}`);
  await press(page, 'business-connections-connect-selected');
}

async function openAs(page: Page, email: string, path: string) {
  await signIn(page, email);
  await page.goto(path);
}

/**
 * OWEN's connection to this Page is there after the reset, so no test has to connect it first.
 */
const openLiveOak = (page: Page) => openAs(page, OWEN, `${PAGES}/${connectionOf(OWEN, LIVE_OAK)}`);

/**
 * Looks in the events table itself, so the result doesn't depend on what a screen happens to show.
 * It reads once and doesn't retry, unlike the expectations on locators.
 */
const isListed = async (backend: BackendControl, id: string) =>
  (await backend.post<object[]>('rows', { table: 'events', where: { id } })).length === 1;

test('leads from Account through Facebook and the setup to an event in the Feed', async ({
  page,
}) => {
  await signIn(page, ROSALIND);
  await press(page, 'account-business', 'business-start-facebook');
  await expect(shown(page, 'business-connections-welcome')).toBeVisible();
  await connect(page, LANTERN);

  await expect(shown(page, 'business-review-name')).toHaveValue('Lantern & Line');
  await press(page, 'business-finish');
  // The first import runs while this line is awaited, hence a limit of 20 seconds in place of the
  // default.
  await expect(shown(page, 'business-first-import-line')).toHaveText(
    'Checked your last 30 days of posts: 2 events on Saltmere, 1 needs a detail.',
    { timeout: 20_000 },
  );
  await press(page, 'business-first-import-see');
  await expect(shown(page, 'business-attention')).toContainText('Porch Gumbo Cook-Off');
  await expect(shown(page, 'business-upcoming')).toContainText('Sea Shanty Singalong');

  // The event is on 12 March, so that day is chosen in the Feed before the event is looked for.
  await press(page, 'tab-feed', 'day-chip-2026-03-12');
  await openFromFeed(page, ids.event(`${LANTERN} shanty`, '2026-03-12'));
  await expect(shown(page, 'event-business-link')).toContainText('Hosted by Lantern & Line');
});

test('takes a place without a business, and previews in nobody’s name', async ({
  page,
  backend,
}) => {
  await openAs(page, ROSALIND, PAGES);
  // A lookup that fails is no reason to open the business setup.
  await backend.answer({ path: '/rest/v1/rpc/business_for_connection', status: 500, times: 9 });
  await connect(page, 'brass-herons');
  // Saving with nothing chosen has to name the problem and stay on this step, since the next press
  // picks an answer on the same screen.
  await press(page, 'business-place-save');
  await expect(shown(page, 'business-place-problem')).toHaveText(
    'Choose where your events happen.',
  );
  await press(page, 'business-place-organizer', 'business-place-save');

  const cards = shown(page, 'business-first-import-events');
  await expect(cards).toContainText('Second Line Rehearsal', { timeout: 20_000 });
  const eventId = ids.event('brass-herons green', '2026-03-14');
  // Counts the requests so far, so that the slice further down holds just those sent from opening
  // the preview onwards.
  const before = (await backend.requests()).length;
  await press(page, `event-card-${eventId}`);
  await expect(shown(page, 'business-event-preview')).toContainText('Breakwater Green');
  // A trial click makes all the checks of a real click but doesn't press. It fails if something
  // else covers the banner, which a visibility check would let pass.
  await shown(page, 'business-event-preview-banner').getByText('Preview').click({ trial: true });
  // ROSALIND is signed in, yet the preview has to answer as it would to a visitor without an
  // account.
  await press(page, 'favorite-toggle');
  await expect(shown(page, 'business-event-preview')).toContainText(
    'Saving events needs an account.',
  );
  await expect(shown(page, 'event-secondary-actions')).toHaveCount(0);

  // Of the requests made during the preview, the one that loads the imported event may carry her
  // sign-in. Any other signed-in request would add a path and break the comparison.
  const asMember = (await backend.requests()).slice(before).filter(({ signedIn }) => signedIn);
  expect(asMember.map(({ path }) => path)).toEqual([`/api/facebook/imports/events/${eventId}`]);
  expect(await isListed(backend, eventId)).toBe(false);
});

test('opens the public page of an event that the service doesn’t know', async ({ page }) => {
  await openAs(page, ROSALIND, `${PAGES}/event/${SUPPER}`);
  await expect(shown(page, 'event-business-link')).toContainText('Live Oak Social');
  await press(page, 'tab-account');
  // Counts elements whether visible or not, so a preview screen left hidden beneath the Account
  // tab would fail here too.
  await expect(page.getByTestId('business-event-preview-screen')).toHaveCount(0);
});

test('lists an announcement once its details are given', async ({ page }) => {
  const item = ids.importItem(LIVE_OAK, 'soon');
  await openLiveOak(page);
  await expect(shown(page, 'business-page-hub')).toBeVisible();
  // The second press saves the untouched form, to bring up the message about unanswered questions.
  await press(page, `business-import-item-detail-${item}`, 'business-detail-save');
  await expect(shown(page, 'business-detail-problem')).toHaveText('Answer each question to save.');
  await shown(page, 'business-detail-title').fill('Firefly Evening');
  await press(
    page,
    'business-detail-date-field-toggle',
    'business-detail-date-field-day-2026-03-20',
  );
  await press(page, 'business-detail-save', 'business-detail-open-event');
  // No time was entered in the form, only a title and a date, so 7:00 PM has to be there without
  // the member typing it.
  await expect(shown(page, 'event-body')).toContainText('7:00 PM');
  await page.goBack();
  await press(page, 'business-detail-back');
  await expect(shown(page, `business-import-item-status-${item}`)).toHaveText('On Saltmere');
});

test('pauses and resumes, and says so where it can be seen', async ({ page }) => {
  await openLiveOak(page);
  await press(page, 'business-page-pause', 'dialog-choice-0');
  await expect(shown(page, 'business-page-imports-status')).toHaveText('Imports paused');
  // An element scrolled out of sight still counts as visible, so being in the viewport is checked
  // separately.
  await expect(shown(page, 'business-page-notice')).toBeInViewport();
  await press(page, 'business-page-resume');
  await expect(shown(page, 'business-page-imports-status')).toHaveText('Imports on');
  await press(page, 'business-page-check-now');
  await expect(shown(page, 'business-page-notice')).toContainText('checked just now');
  await expect(shown(page, 'business-page-notice')).toBeInViewport();
});

test('reconnects a Page from its own screen', async ({ page }) => {
  const id = connectionOf(OWEN, 'captain-elbys');
  await openAs(page, OWEN, PAGES);
  await expect(shown(page, `business-connection-status-${id}`)).toHaveText('Needs reconnecting');
  await press(page, `business-connection-open-${id}`);
  await atFacebook(page, 'business-page-reconnect', 'choose');
  await expect(shown(page, `business-connections-page-${LANTERN}`)).toBeInViewport();
  // The Page being reconnected comes already ticked, which is why the selection is sent below
  // without pressing it.
  await expect(shown(page, 'business-connections-page-captain-elbys')).toBeChecked();
  // Expects a single copy of the screen, counting hidden ones, so going there from the Page's
  // screen mustn't stack a second.
  await expect(page.getByTestId('business-connections-screen')).toHaveCount(1);
  await press(page, 'business-connections-connect-selected');
  await expect(shown(page, 'business-page-connection-status')).toHaveText('Connected');
});

// Makes one test per dialog choice, with the sentence in the title to tell them apart. Choice 1,
// for example, must end the notice with "Its events are coming down from Saltmere." and leave no
// row for the supper, while choice 0 keeps the row.
for (const [choice, says, stays] of [
  [0, 'Events already listed stay on Saltmere.', true],
  [1, 'Its events are coming down from Saltmere.', false],
] as const) {
  test(`disconnects: ${says}`, async ({ page, backend }) => {
    const id = connectionOf(OWEN, LIVE_OAK);
    await openAs(page, OWEN, PAGES);
    await press(page, `business-connection-open-${id}`, 'business-page-disconnect');
    await press(page, `dialog-choice-${choice}`);
    await expect(shown(page, 'business-page-notice')).toHaveText(
      `Disconnected Live Oak Social. ${says}`,
    );
    // Read after the notice has appeared, because this check doesn't retry: by then the events
    // must already be gone or kept.
    expect(await isListed(backend, SUPPER)).toBe(stays);
    await press(page, 'business-page-connect-again');
    await expect(shown(page, `business-connection-status-${id}`)).toHaveText('Disconnected');
  });
}

test('shows a Page as disconnected though the answer was lost', async ({ page }) => {
  await openLiveOak(page);
  // fetch() carries the request through to the backend, and the abort afterwards gives the page a
  // network failure. The disconnect has thus happened although the page never gets its answer.
  await page.route('**/disconnect', (route) => route.fetch().then(() => route.abort()));
  await press(page, 'business-page-disconnect', 'dialog-choice-0');
  await expect(shown(page, 'business-page-disconnected')).toBeVisible();
  await expect(page.getByTestId('business-page-notice')).toHaveCount(0);
});

test('is nowhere shown as connected while it is being disconnected', async ({ page, backend }) => {
  await openAs(page, OWEN, `/account/business/${ids.business(LIVE_OAK)}`);
  const path = `/api/facebook/connections/${connectionOf(OWEN, LIVE_OAK)}/disconnect`;
  // The two seconds leave time to go back and open the Page's screen again while the disconnect is
  // still unanswered.
  await backend.answer({ path, delayMs: 2000 });
  await press(page, 'business-manage-facebook', 'business-page-disconnect', 'dialog-choice-1');
  await press(page, 'account-page-back', 'business-manage-facebook');
  await expect(shown(page, 'business-page-disconnected')).toBeVisible();
  await press(page, 'account-page-back');
  await expect(shown(page, 'business-connect-facebook')).toBeVisible();
});

test('offers to try again, out of reach an hour after the last time', async ({ page, backend }) => {
  await signIn(page, OWEN);
  // Moves the browser's clock 2 × 3,600,000 ms ahead, which is two hours after NOW, when the
  // sign-in took place.
  await page.clock.setFixedTime(NOW.getTime() + 2 * 3600_000);
  // Set after signing in, so that the sign-in itself isn't cut off from the backend.
  await page.route(`${backend.url}/**`, (route) => route.abort());
  const ownPage = `${PAGES}/${connectionOf(OWEN, LIVE_OAK)}`;
  for (const [path, retry] of [
    [PAGES, 'business-connections-list-retry'],
    [ownPage, 'business-page-retry'],
    [`${ownPage}/detail/${ids.importItem(LIVE_OAK, 'soon')}`, 'business-detail-retry'],
    ['/account/business/facebook', 'business-facebook-retry'],
  ] as const) {
    await page.goto(path);
    await expect(shown(page, retry)).toBeVisible();
  }
});

/** Goes to the Feed while the answer to what was pressed is still out, and back once it is there. */
async function answeredInTheFeed(page: Page, path: string, begin: () => Promise<void>) {
  // A promise runs its executor at once, so arrive is assigned before anything can call it; the
  // "!" tells the compiler so.
  let arrive!: () => void;
  const due = new Promise<void>((resolve) => (arrive = resolve));
  // Holds the first matching request until arrive() is called. With times set to 1, later requests
  // to the same path go straight through.
  await page.route(`**${path}`, (route) => due.then(() => route.continue()), { times: 1 });
  // Listening starts before begin(), so that a request sent immediately is still caught.
  const [asked] = await Promise.all([page.waitForRequest(`**${path}`), begin()]);
  await press(page, 'tab-feed');
  arrive();
  // Waits for the whole answer to reach the browser. Without this, the checks below could pass
  // before the app had anything to react to.
  await (await asked.response())!.finished();
  // The Feed has to keep responding and stay selected once the answer is in. A screen that moved
  // the member on at that point would fail here.
  await press(page, 'day-chip-2026-03-12', 'day-chip-2026-03-13');
  await expect(page.getByTestId('tab-feed')).toHaveAttribute('aria-selected', 'true');
  await press(page, 'tab-account');
}

test.describe('a member who looks at the Feed while a Page connects', () => {
  test('goes on to its setup only when they are back', async ({ page }) => {
    await openAs(page, ROSALIND, PAGES);
    await answeredInTheFeed(page, '/pending/select', () => connect(page, LANTERN));
    await expect(shown(page, 'business-review-name')).toHaveValue('Lantern & Line');

    await page.goto(`${PAGES}/${connectionOf(ROSALIND, LANTERN)}`);
    // The bare then() changes nothing at run time; it lets the result of reload() pass as the
    // Promise<void> that begin must return.
    await answeredInTheFeed(page, '/rpc/business_for_connection', () => page.reload().then());
    await expect(shown(page, 'business-review-name')).toHaveValue('Lantern & Line');
  });

  test('goes on to its business only when they are back', async ({ page }) => {
    const { email } = OWNERS.imogen;
    const link = `business-facebook-link-${connectionOf(email, 'brass-herons')}`;
    await openAs(page, email, `/account/business/${ids.business('saltgrass-clay')}`);
    // Three answers are held in turn in this test: the list of connections, the chosen Page and
    // the link to the business. Each must wait for the member's return before it moves them on.
    await answeredInTheFeed(page, '/facebook/connections', () =>
      press(page, 'business-connect-facebook'),
    );
    await expect(shown(page, 'business-connections-welcome')).toBeVisible();
    await answeredInTheFeed(page, '/pending/select', () => connect(page, 'brass-herons'));
    await answeredInTheFeed(page, '/rpc/business_link_connection', () => press(page, link));
    await expect(shown(page, 'business-facebook-state')).toHaveText('Imports on');
  });
});

test('changes nothing when connecting is cancelled, or the choice has expired', async ({
  page,
  backend,
}) => {
  // A locator is looked up anew at each use, so this one serves for every notice below.
  const notice = shown(page, 'business-connections-notice');
  await openAs(page, ROSALIND, PAGES);
  for (const [answer, says] of [
    ['cancelled', "You didn't finish connecting."],
    ['no_pages', "Facebook didn't list any Pages"],
    ['close', "You didn't finish connecting."],
  ] as const) {
    await atFacebook(page, 'business-connections-connect', answer);
    await expect(notice).toContainText(says);
  }
  await atFacebook(page, 'business-connections-connect', 'choose');
  await press(page, `business-connections-page-${LANTERN}`);
  // Moves the backend ahead by 601 seconds, one more than ten minutes. The browser's clock stays
  // fixed, so the expiry has to come from the backend's answer.
  await backend.post('clock', { forwardSeconds: 601 });
  await press(page, 'business-connections-connect-selected');
  await expect(notice).toContainText('That list of Pages expired.');
  await expect(shown(page, 'business-connections-none')).toBeVisible();
});

test('shows posts page by page, and a Page that another member manages', async ({ page }) => {
  const id = connectionOf(ROSALIND, LANTERN);
  await openAs(page, ROSALIND, PAGES);
  await atFacebook(page, 'business-connections-connect', 'choose');
  await press(
    page,
    `business-connections-page-${LANTERN}`,
    `business-connections-page-${LIVE_OAK}`,
  );
  await press(page, 'business-connections-connect-selected', `business-connection-preview-${id}`);
  const pictures = shown(page, `post-pictures-${LANTERN}_shanty`).locator('img');
  await expect(pictures).toHaveCount(2);
  // An image that failed to load has a natural width of 0, so this shows that the picture itself
  // arrived and not just its element.
  await expect(pictures.first()).not.toHaveJSProperty('naturalWidth', 0);
  await press(page, `posts-load-more-${id}`);
  await shown(page, `post-${LANTERN}_lost`).scrollIntoViewIfNeeded();
  await expect(shown(page, `post-${LANTERN}_lost`)).toContainText('no words or pictures');

  await press(page, `business-connection-open-${connectionOf(ROSALIND, LIVE_OAK)}`);
  await expect(shown(page, 'business-page-managed-elsewhere')).toBeVisible();
  // Given a list, toHaveText checks number and order as well, so a further button such as one for
  // pausing would fail.
  await expect(shown(page, 'business-page-actions').getByRole('button')).toHaveText([
    'Reconnect',
    'Disconnect',
  ]);
});

test('ties a connected Page to a business that has none', async ({ page }) => {
  const { email } = OWNERS.imogen;
  await openAs(page, email, PAGES);
  // This Page is already connected by OWEN, so the new connection is shown as managed elsewhere.
  await connect(page, LIVE_OAK);
  await expect(shown(page, 'business-page-managed-elsewhere')).toBeVisible();

  await page.goto(`/account/business/${ids.business('saltgrass-clay')}`);
  await press(page, 'business-connect-facebook');
  await expect(
    shown(page, `business-facebook-page-${connectionOf(email, LIVE_OAK)}`),
  ).toContainText('managed by another account');

  // A Page that is connected from here is in the list on the way back.
  await press(page, 'business-facebook-another');
  await connect(page, 'brass-herons');
  await press(page, `business-facebook-link-${connectionOf(email, 'brass-herons')}`);
  await expect(shown(page, 'business-facebook-state')).toHaveText('Imports on');
});

test('ties an owner’s first Page to the business whose dashboard they came from', async ({
  page,
}) => {
  const { email } = OWNERS.imogen;
  await openAs(page, email, `/account/business/${ids.business('saltgrass-clay')}`);
  await press(page, 'business-connect-facebook');
  await expect(shown(page, 'business-connections-welcome')).toBeVisible();
  // Coming from a business that already exists, the member isn't offered the manual way, and the
  // setup mustn't be there at the end either.
  await expect(page.getByTestId('business-connections-manual')).toHaveCount(0);
  await connect(page, 'brass-herons');
  await press(page, `business-facebook-link-${connectionOf(email, 'brass-herons')}`);
  await expect(shown(page, 'business-facebook-state')).toHaveText('Imports on');
  await expect(page.getByTestId('business-setup')).toHaveCount(0);
});
