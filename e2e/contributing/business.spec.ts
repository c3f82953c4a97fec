/*
 * Drives the business screens in a browser: setup, the event composer, the dashboard and the
 * public page. The tests sign in a new member or a seeded owner, act by test id, and compare the
 * screen, and often the rows stored in the backend, with what is expected. Lost, slow and failing
 * answers are arranged ahead of the press they are meant for; the checks then look for one stored
 * row, kept text or a told failure. Each test starts from the same reset data, so none depends on
 * another.
 */
import { type Page } from '@playwright/test';

import { ids } from '../../backend/ids';
import { OWNERS } from '../../backend/program/businesses';
import { phonePhoto } from '../../test/photo-samples';
import { GULFPORT, NOW, TODAY } from '../../test/route-visits';
import { type BackendControl } from '../support/backend-control';
import { sampleFlyer } from '../support/flyers';
import { CODE, enterCode, enterEmail, signIn } from '../support/sign-in';
import { giveUpByTab, loseAnswer, openFromFeed, pickFile, press, shown } from '../support/steps';
import { expect, test } from '../support/test';

const TIDEWRACK = ids.business('tidewrack-brewing');
const TRIVIA = ids.event('tidewrack-trivia', '2026-03-17');
const PHOTO = { name: 'photo.jpg', mimeType: 'image/jpeg', buffer: phonePhoto() };

test.use({ geolocation: GULFPORT, permissions: ['geolocation'] });

test.beforeEach(async ({ page, backend }) => {
  await backend.reset(NOW);
  // 600,000 ms puts the page ten minutes past the backend's NOW. The page's date stands still
  // there, while its timers go on running.
  await page.clock.setFixedTime(new Date(NOW.getTime() + 600_000));
});

const rows = (backend: BackendControl, table: string, where: object) =>
  backend.post<Record<string, any>[]>('rows', { table, where });

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

async function openDashboard(page: Page) {
  await signIn(page, OWNERS.nadia.email);
  await expect(shown(page, 'account-business-state')).toHaveText(
    '1 draft · 1 cancelled · 1 postponed',
  );
  await press(page, 'account-business');
}

/**
 * Fills in just the title, today's date and 8 PM. The place is left alone, so a test that wants
 * another sets it afterwards.
 */
async function composeTonight(page: Page, title: string) {
  await shown(page, 'event-title').fill(title);
  await press(page, 'event-date-toggle', `event-date-day-${TODAY}`);
  await press(page, 'event-start-toggle', 'event-start-hour-8', 'event-start-pm');
}

test.describe('a new member', () => {
  test.use({ asksPurpose: true });

  test('is asked once, and sets up a page through a reload and a lost answer', async ({
    page,
    backend,
  }) => {
    await page.goto('/account');
    await expect(shown(page, 'account-benefits')).toContainText('Set up a business page');
    await signIn(page);
    await press(page, 'account-purpose-business', 'business-start-manual', 'business-next');
    await expect(shown(page, 'business-setup-problem')).toContainText('Add your name');
    await shown(page, 'business-name').fill('Ana’s Porch');
    await press(page, 'business-category-music-venue', 'business-next');
    await shown(page, 'business-city').fill('Gulfport');
    await press(page, 'business-next');
    // Name and type say JPEG, so only the content gives away that this is no picture. The setup
    // has to tell so and still take the real photo next.
    await pickFile(page, 'business-logo-button', { ...PHOTO, buffer: Buffer.from('no picture') });
    await expect(shown(page, 'business-setup-problem')).toContainText('couldn’t be used');
    await pickFile(page, 'business-logo-button', PHOTO);
    await expect(shown(page, 'business-logo-button')).toHaveText('Change logo');
    await pickFile(page, 'business-cover-button', await sampleFlyer(backend, 'one-date'));
    await expect(shown(page, 'business-cover-button')).toHaveText('Change cover photo');

    // Name, category, city and both pictures were entered before the reload and aren't entered
    // again; the review and, later, the public page must still have them.
    await page.reload();
    await press(page, 'business-next');
    await expect(shown(page, 'business-review-where')).toContainText('Ana’s Porch, Gulfport');
    await shown(page, 'business-review-website').fill('no address');
    await press(page, 'business-finish');
    await expect(shown(page, 'business-setup-problem')).toContainText('website address');
    // The same field refuses `no address` and takes `porch.example`, which has no scheme.
    await shown(page, 'business-review-website').fill('porch.example');
    await shown(page, 'business-review-hours').fill('Fridays');
    // One press of Finish has to get past a lost answer, and the single row below shows that it
    // made no second business.
    await loseAnswer(page, 'rpc/business_create');
    await press(page, 'business-finish');

    await expect(shown(page, 'business-first-event')).toBeVisible();
    expect(await rows(backend, 'business_profiles', { name: 'Ana’s Porch' })).toHaveLength(1);
    await press(page, 'business-view-page');
    await expect(shown(page, 'business-hours')).toHaveText('Hours: Fridays');
    for (const picture of ['business-logo', 'business-cover']) {
      // A picture that failed to load is still in the page, but with a natural width of 0.
      await expect(shown(page, picture).locator('img')).not.toHaveJSProperty('naturalWidth', 0);
    }
    await expect(shown(page, 'business-no-events-link')).toHaveText('Visit their website');
    await press(page, 'business-public-back', 'business-add-another', 'business-start-manual');
    await expect(shown(page, 'business-name')).toHaveValue('');
    await expect(page.getByTestId('account-purpose')).toHaveCount(0);
  });

  test('comes from the Diru Durevi tab through sign-in and setup to the composer', async ({
    page,
  }) => {
    await page.goto('/beacon');
    // Signed in by hand here, as the way has to go on from the sign-in that this press leads to.
    await press(page, 'beacon-business-event');
    await enterEmail(page, 'ana@coast.example');
    await enterCode(page, CODE);
    await press(page, 'account-purpose-skip', 'business-start-manual');
    await shown(page, 'business-name').fill('Lantern');
    await press(page, 'business-category-organizer', 'business-next');
    await press(page, `business-place-match-${ids.venue('lantern-and-line')}`, 'business-next');
    await press(page, 'business-skip', 'business-finish');
    await expect(shown(page, 'event-place')).toContainText('Lantern & LineYour usual place');
    await press(page, 'account-page-back');
    await expect(shown(page, 'beacon-business-event')).toBeVisible();
  });

  test('sees nothing of businesses while they are closed', async ({ page, backend }) => {
    // Both switches are turned off in the stored data before the first visit.
    await backend.post('rows', {
      table: 'business_release',
      set: { pages: false, facebook: false },
    });
    await page.goto('/account');
    // Text that is missing might merely not have loaded yet, so the page is left to settle before
    // the word is looked for.
    await page.waitForLoadState('networkidle');
    await expect(shown(page, 'account-benefits')).not.toContainText('business');
    await signIn(page);
    await expect(shown(page, 'account-my-beacons')).toBeVisible();
    await press(page, 'tab-beacon', 'beacon-enter-details');
    await expect(page.getByTestId(/^(account-(purpose|business)|beacon-business)/)).toHaveCount(0);
  });
});

test('an event from the dashboard is published once, and is in the Feed with its host', async ({
  page,
  backend,
}) => {
  await openDashboard(page);
  await press(page, 'business-create-event');
  await composeTonight(page, 'Cask Night');
  await pickFile(page, 'event-photo', await sampleFlyer(backend, 'one-date'));
  await expect(shown(page, 'event-photo-preview')).toBeVisible();
  // The first publish loses its answer, so the app can't know whether the event exists. The price
  // is then changed, saved as a draft and published again; a single row with `$5` shows that the
  // second attempt joined up with the first.
  await loseAnswer(page, 'rpc/business_event_publish');
  await press(page, 'event-review', 'event-publish');
  await expect(shown(page, 'event-problem')).toContainText("Couldn't reach Saltmere");
  await press(page, 'event-review-edit');
  await shown(page, 'event-price').fill('$5');
  await press(page, 'event-save-draft');
  await expect(shown(page, 'event-note')).toBeVisible();
  // This time storage fails, which brings up `event-photo-retry`; the string in `image_url` below
  // shows that the retry attached the photo.
  await backend.answer({ path: '/storage/*', status: 500 });
  await press(page, 'event-review', 'event-publish', 'event-photo-retry');
  await expect(heading(page, 'Cask Night')).toBeVisible();
  const published = await rows(backend, 'events', { title: 'Cask Night' });
  expect(published).toMatchObject([{ price_or_cover: '$5', image_url: expect.any(String) }]);

  await page.getByRole('button', { name: 'Back' }).click();
  await expect(shown(page, 'business-upcoming')).toContainText('Cask Night');
  // Publishing has to take the draft away as well, and leave the composer empty for the next
  // event.
  await expect(shown(page, 'business-drafts')).not.toContainText('Cask Night');
  await press(page, 'business-create-event');
  await expect(shown(page, 'event-title')).toHaveValue('');

  await press(page, 'tab-feed');
  await openFromFeed(page, published[0]!.id);
  await press(page, 'event-business-link');
  await expect(shown(page, 'business-address')).toHaveText('2611 Turnrow Avenue, Gulfport, MS');
  await expect(shown(page, `event-engagement-${published[0]!.id}`)).toContainText('0 comments');
  await press(page, 'business-tab-past');
  await expect(shown(page, 'business-public')).toContainText('Satsuma Sour Release');
  await press(page, 'business-manage');
  await expect(shown(page, 'business-upcoming')).toBeVisible();
});

test('an owner of two chooses one on the Diru Durevi tab, and publishes elsewhere', async ({
  page,
  backend,
}) => {
  await signIn(page, OWNERS.owen.email);
  await press(
    page,
    'tab-beacon',
    'beacon-business-event',
    `business-choose-${ids.business('captain-elbys')}`,
  );
  await composeTonight(page, 'Shrimp Boil');
  await press(page, 'event-place');
  await shown(page, 'event-new-place').fill('The Old Pier');
  // The reload comes with the form half filled, so the new place and the title must survive it.
  // The message then names the place that was typed.
  await page.reload();
  await press(page, 'event-review');
  await expect(shown(page, 'event-problem')).toHaveText('Add the city for The Old Pier.');
  await shown(page, 'event-new-city').fill('Gulfport');
  await press(page, 'event-review', 'event-publish');
  await expect(shown(page, 'contribution-posted-event')).toContainText('The Old Pier, Gulfport');

  await press(page, 'tab-feed');
  await openFromFeed(page, (await rows(backend, 'events', { title: 'Shrimp Boil' }))[0]!.id);
  await expect(shown(page, 'event-business-link')).toHaveText('Hosted by Captain Elby’s Landing ›');
});

test('an event is postponed, and put back with all its details', async ({ page, backend }) => {
  const [before] = await rows(backend, 'events', { id: TRIVIA });
  await openDashboard(page);
  // The first attempt fails with 500 and the message must be in view, not just on the page. The
  // second attempt then goes through.
  await backend.answer({ path: '/rest/v1/rpc/business_event_set_status', status: 500 });
  // The second tap of a double one answers no question.
  await shown(page, `business-event-postpone-${TRIVIA}`).dblclick();
  await press(page, 'dialog-confirm');
  await expect(shown(page, 'business-dashboard-problem')).toBeInViewport();
  await press(page, `business-event-postpone-${TRIVIA}`, 'dialog-confirm');
  await expect(shown(page, 'business-postponed')).toContainText('Tidewrack Trivia Night');

  await press(page, `business-event-edit-${TRIVIA}`);
  await expect(shown(page, 'event-postponed-note')).toContainText('Tuesday, March 17, 2026');
  // Moving the day from the 17th to the 18th is what puts the event back. The end moves along:
  // 2026-03-19T02:00Z is 9 PM on March 18 at UTC-5.
  await press(page, 'event-date-toggle', 'event-date-day-2026-03-18', 'event-publish');
  await expect(shown(page, 'event-heading-time')).toContainText('March 18');
  const { description, category, price_or_cover, venue_id } = before!;
  expect(await rows(backend, 'events', { id: TRIVIA })).toMatchObject([
    { description, category, price_or_cover, venue_id, ends_at: '2026-03-19T02:00:00+00:00' },
  ]);
});

test('the owner’s last word on an event stands, however slowly the earlier ones arrive', async ({
  page,
  backend,
}) => {
  await openDashboard(page);
  // The edit is held for two seconds, and the postponement is pressed while it is still under way.
  // Both must count: the event ends up postponed and under its new title.
  await backend.answer({ path: '/rest/v1/rpc/business_event_update', delayMs: 2000 });
  await press(page, `business-event-edit-${TRIVIA}`);
  await shown(page, 'event-title').fill('Trivia Finals');
  await press(page, 'event-publish', 'account-page-back');
  await press(page, `business-event-postpone-${TRIVIA}`, 'dialog-confirm');
  const event = shown(page, `business-event-${TRIVIA}`);
  await expect(event).toContainText('Postponing…');
  await expect(shown(page, 'business-postponed')).toContainText('Trivia Finals');
  await expect(event).not.toContainText('Postponing…');

  await press(page, `business-event-edit-${TRIVIA}`);
  await expect(shown(page, 'event-description')).not.toHaveValue('');
  await backend.answer({ path: '/rest/v1/rpc/business_event_update', delayMs: 2000 });
  await press(page, 'event-date-toggle', 'event-date-day-2026-03-18');
  await press(page, 'event-publish', 'account-page-back');
  // The cancellation is pressed during the slow edit. If the edit were applied last, it could put
  // the event back, as the test above shows a new date doing for a postponed one.
  await press(page, `business-event-cancel-${TRIVIA}`, 'dialog-confirm');
  await expect(shown(page, 'business-cancelled')).toContainText('Trivia Finals');
  expect(await rows(backend, 'events', { id: TRIVIA })).toMatchObject([{ status: 'cancelled' }]);
});

test('an event keeps the time that members have named through an edit', async ({
  page,
  backend,
}) => {
  // 19:00 on March 17 at UTC-5 is 00:00 UTC on the 18th, so `starts_at` and `local_start` name the
  // same moment.
  const named = { local_start: '19:00', supporters: 2, disputed: false, against: 0 };
  const starts_at = '2026-03-18T00:00:00+00:00';
  await backend.post('rows', {
    table: 'events',
    where: { id: TRIVIA },
    set: { start_time_known: false, community_start: { ...named, starts_at, status: 'confirmed' } },
  });
  await openDashboard(page);
  await press(page, `business-event-edit-${TRIVIA}`);
  await press(page, 'event-date-toggle', 'event-date-day-2026-03-18', 'event-publish');
  await expect(shown(page, 'event-heading-time')).toHaveText(
    'Wednesday, March 18 · 7:00 PM · locals confirm',
  );
});

test('an event is cancelled though the answer was lost, and a failure is told elsewhere', async ({
  page,
}) => {
  const card = page.getByTestId(`event-card-${TRIVIA}`);
  await page.goto('/');
  await press(page, 'day-chip-2026-03-17');
  // The card has to be there first, or its absence at the end would prove nothing.
  await expect(card).not.toHaveCount(0);
  await press(page, 'tab-account');
  await enterEmail(page, OWNERS.nadia.email);
  await enterCode(page, CODE);
  await press(page, 'account-business');

  const request = 'rpc/business_event_set_status';
  // Lost on the way, the request changes nothing, so the event can be cancelled again below. The
  // 1.5 seconds leave time to go back to Account, where a dialog has to tell of the failure.
  await loseAnswer(page, request, { onTheWay: true, afterMs: 1500 });
  await press(page, `business-event-cancel-${TRIVIA}`, 'dialog-confirm', 'account-page-back');
  await expect(shown(page, 'dialog')).toContainText("Couldn't reach Saltmere");
  await press(page, 'dialog-ok', 'account-business');

  await loseAnswer(page, request, { onTheWay: true, afterMs: 1500 });
  // Listened for before the press, or a failure that came early would be missed. It is awaited on
  // the Feed, so that the dashboard has to tell of it on return.
  const failure = page.waitForEvent('requestfailed');
  await press(page, `business-event-cancel-${TRIVIA}`, 'dialog-confirm', 'tab-feed');
  await failure;
  await press(page, 'tab-account');
  await expect(shown(page, 'business-dashboard-problem')).toBeVisible();

  // Without `onTheWay` the request arrives and just the answer is lost, so the event counts as
  // cancelled and no problem is shown.
  await loseAnswer(page, request);
  await press(page, `business-event-cancel-${TRIVIA}`, 'dialog-confirm');
  await expect(shown(page, 'business-cancelled')).toContainText('Tidewrack Trivia Night');
  await expect(page.getByTestId('business-dashboard-problem')).toHaveCount(0);
  await press(page, 'tab-feed');
  await expect(card).toHaveCount(0);
});

test('an edit of the page is still there after a sign-in that ran out', async ({
  page,
  backend,
}) => {
  await openDashboard(page);
  await press(page, 'business-edit');
  await shown(page, 'edit-description').fill('Six barrels and a porch');
  // The sign-in ends on the backend while the form is open, so the save is turned away. The text
  // must be in the field again before the second save, not only after it.
  await backend.endSignIns();
  await press(page, 'edit-save', 'dialog-ok', 'tab-account');
  await enterEmail(page, OWNERS.nadia.email);
  await enterCode(page, CODE);
  await press(page, 'account-business', 'business-edit');
  await expect(shown(page, 'edit-description')).toHaveValue('Six barrels and a porch');
  await press(page, 'edit-save', 'business-view-page');
  await expect(shown(page, 'business-public')).toContainText('Six barrels and a porch');
});

test('Back leads the whole way to Account from a business that was managed from its page', async ({
  page,
}) => {
  await openDashboard(page);
  await press(page, 'business-view-page', 'business-manage');
  // One entry for each step back: public page, dashboard, Account. A step too many in the history
  // would stop at the wrong address.
  for (const path of [/\/business\/tidewrack-brewing$/, /\/account\/business\//, /\/account$/]) {
    await page.goBack();
    await expect(page).toHaveURL(path);
  }
});

test('changes that were given up go out with no later Save', async ({ page }) => {
  await signIn(page, OWNERS.nadia.email);
  const event = `business-event-edit-${TRIVIA}`;
  await giveUpByTab(page, ['account-business', event], 'event-title');
  await press(page, 'tab-account');
  await giveUpByTab(page, ['account-business', 'business-edit'], 'edit-name');
});

test('an owner edits an event and the page, which nobody else can', async ({ page, otherPage }) => {
  await openDashboard(page);
  await press(page, `business-event-edit-${TRIVIA}`);
  await shown(page, 'event-title').fill('Trivia Finals');
  await press(page, 'event-publish');
  await expect(heading(page, 'Trivia Finals')).toBeVisible();
  await page.goBack();
  await press(page, 'business-edit');
  await shown(page, 'edit-name').fill('Tidewrack Taproom');
  await press(page, 'edit-save');
  await expect(heading(page, 'Tidewrack Taproom')).toBeVisible();

  await signIn(otherPage, OWNERS.owen.email);
  // Opened by address with another owner's sign-in, so the refusal has to come from the screen
  // itself rather than from a missing button.
  await otherPage.goto(`/account/business/${TIDEWRACK}/edit`);
  await expect(shown(otherPage, 'edit-problem')).toContainText('That isn’t available anymore.');
});

test('a setup goes on from the other tab, and after a lost answer makes a second business', async ({
  page,
  backend,
}) => {
  await signIn(page, OWNERS.imogen.email);
  await page.goto('/beacon/business/setup');
  await expect(shown(page, 'business-name')).toBeVisible();
  // The setup is open on both tabs at once. The name and category are given on one and the next
  // steps taken on the other, which works only if they share their answers.
  await press(page, 'tab-account', 'account-business');
  await press(page, 'business-add-another', 'business-start-manual');
  await shown(page, 'business-name').fill('First Bar');
  await press(page, 'business-category-shop', 'tab-beacon');
  await press(page, 'business-next', 'business-next', 'business-skip');
  // Two answers are lost because a single press overcomes one, as the first setup test shows; only
  // the second loss brings up the message.
  await loseAnswer(page, 'rpc/business_create');
  await loseAnswer(page, 'rpc/business_create');
  await press(page, 'business-finish');
  await expect(shown(page, 'business-setup-problem')).toContainText("Couldn't reach Saltmere");

  await press(page, 'tab-account');
  // A new name after the lost answer means another business. First Bar was stored all the same,
  // and has to stay a single row.
  await shown(page, 'business-review-name').fill('Second Shop');
  await press(page, 'business-finish');
  await expect(heading(page, 'Second Shop')).toBeVisible();
  expect(await rows(backend, 'business_profiles', { name: 'First Bar' })).toHaveLength(1);
  await press(page, 'tab-beacon');
  await expect(page.getByText('Publishing as Second Shop')).toBeVisible();
});

test('a setup that is opened again after a lost answer goes on with the same business', async ({
  page,
  backend,
}) => {
  await signIn(page, OWNERS.imogen.email);
  await page.goto('/account/business/setup');
  await shown(page, 'business-name').fill('First Bar');
  await press(page, 'business-category-shop', 'business-next', 'business-next', 'business-skip');
  await loseAnswer(page, 'rpc/business_create');
  await loseAnswer(page, 'rpc/business_create');
  await press(page, 'business-finish');
  await expect(shown(page, 'business-setup-problem')).toContainText("Couldn't reach Saltmere");

  // Here the name stays as it was and only a phone number is added, so Finish has to complete the
  // stored First Bar instead of making a second one.
  await press(page, 'account-page-back', 'account-business');
  await press(page, 'business-list-add', 'business-start-manual');
  await shown(page, 'business-review-phone').fill('228 555 0100');
  await press(page, 'business-finish');
  await expect(heading(page, 'First Bar')).toBeVisible();
  expect(await rows(backend, 'business_profiles', { name: 'First Bar' })).toMatchObject([
    { phone: '228 555 0100' },
  ]);
});

test('a setup left during Finish makes one business, which is found on each way to another', async ({
  page,
  backend,
}) => {
  await signIn(page, OWNERS.imogen.email);
  // Leaves while Finish is still at work: `leave` is pressed right after it, with the creation
  // held for one second and storage for two. The logo is needed, or there would be nothing to
  // upload and hold.
  async function finishSlowly(name: string, ...leave: string[]) {
    await shown(page, 'business-name').fill(name);
    await press(page, 'business-category-shop', 'business-next', 'business-next');
    await pickFile(page, 'business-logo-button', PHOTO);
    await expect(shown(page, 'business-logo-button')).toHaveText('Change logo');
    await press(page, 'business-skip');
    await backend.answer({ path: '/rest/v1/rpc/business_create', delayMs: 1000 });
    await backend.answer({ path: '/storage/*', delayMs: 2000 });
    await press(page, 'business-finish', ...leave);
  }
  const toSetup = ['business-add-another', 'business-start-manual'];

  await press(page, 'account-business', ...toSetup);
  await finishSlowly('Clay Annex', 'account-page-back', 'business-start-manual');
  await expect(shown(page, 'business-setup')).toContainText('Finishing Clay Annex…');
  await expect(shown(page, 'business-first-event')).toBeVisible();
  await expect(heading(page, 'Clay Annex')).toBeVisible();

  await press(page, ...toSetup);
  // This time the member ends up on the other tab, so a dialog there tells where to find the
  // business, and the chooser already lists it.
  await finishSlowly('Glaze Bar', 'tab-beacon', 'beacon-business-event');
  await expect(shown(page, 'business-choose')).toContainText('Glaze Bar');
  await expect(shown(page, 'dialog')).toContainText('Find Glaze Bar under Your business.');
  await press(page, 'dialog-ok', 'tab-account');
  await expect(heading(page, 'Glaze Bar')).toBeVisible();
  const made = await rows(backend, 'business_profiles', {});
  expect(made.filter(({ name }) => /Annex|Glaze/.test(name))).toHaveLength(2);
});

test('a draft goes on from what the other tab has saved, and outlasts a sign-in that ran out', async ({
  page,
  backend,
}) => {
  await signIn(page, OWNERS.nadia.email);
  await press(page, 'tab-beacon', 'beacon-business-event');
  await shown(page, 'event-title').fill('Cask Night');
  await press(page, 'event-save-draft');
  await expect(shown(page, 'event-note')).toContainText('Find it under Your business');
  // The title lies inside `fields`, so the rows are picked out here and not by `where`.
  const draftRows = () =>
    backend
      .post<{ id: string; fields: { title: string } }[]>('rows', { table: 'business_event_drafts' })
      .then((all) => all.filter(({ fields }) => fields.title === 'Cask Night'));
  const [draft] = await draftRows();

  await press(page, 'tab-account', 'account-business', `business-draft-${draft!.id}`);
  await shown(page, 'event-description').fill('Six barrels');
  await press(page, 'event-save-draft');
  await expect(shown(page, 'event-note')).toBeVisible();
  // The form on this tab was opened before the description was added on the other. Saving the
  // price from it must keep `Six barrels`, and the single row shows that both tabs write to one
  // draft.
  await press(page, 'tab-beacon');
  await shown(page, 'event-price').fill('$5');
  await press(page, 'event-save-draft');
  await expect(shown(page, 'event-note')).toBeVisible();
  expect(await draftRows()).toMatchObject([
    { fields: { description: 'Six barrels', price: '$5' } },
  ]);

  await shown(page, 'event-price').fill('$6');
  // The answer is lost after one second, when the composer has been left and opened anew. The
  // failure is told in a dialog, and the new composer has to be empty.
  await loseAnswer(page, 'rpc/business_event_save_draft', { afterMs: 1000 });
  await press(page, 'event-save-draft', 'account-page-back', 'beacon-business-event');
  await expect(page.getByTestId('dialog')).toContainText("Couldn't reach Saltmere");
  await press(page, 'dialog-ok');
  await expect(shown(page, 'event-title')).toHaveValue('');

  await press(page, 'tab-account');
  await shown(page, 'event-title').fill('Cask Weekend');
  // The new title isn't saved yet when the sign-in ends, so it has to live through the sign-in
  // screens. The `$6` was typed only on the other tab, so this one must have taken it over.
  await backend.endSignIns();
  await press(page, 'event-save-draft', 'dialog-ok', 'event-sign-in');
  await enterEmail(page, OWNERS.nadia.email);
  await enterCode(page, CODE);
  await expect(shown(page, 'event-title')).toHaveValue('Cask Weekend');
  await expect(shown(page, 'event-price')).toHaveValue('$6');
});
