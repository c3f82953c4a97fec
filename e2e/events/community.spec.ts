/*
 * Browser tests for what members can do to an event from its card: thumbs up, a photo, a report
 * that it isn't happening, and the name on their posts. Each starts from a reset backend and a
 * fixed page clock. Those about a card get it from openFeed, as a function that finds the card's
 * parts by name. Failures are made by refusing a request, losing its answer or holding it back,
 * and the tests then compare the card with the count read beforehand.
 */
import { type Locator, type Page } from '@playwright/test';

import { GULFPORT } from '../../test/route-visits';
import { signIn } from '../support/sign-in';
import { holdBack, loseAnswer, pickFile, press, shown } from '../support/steps';
import { expect, test } from '../support/test';

/** A Saturday on the coast, while somebody's yard sale is on. */
const SATURDAY = new Date('2026-05-02T13:05:00Z');
const PHOTO = 'assets/images/icon.png';

test.use({ permissions: ['geolocation'], geolocation: GULFPORT });

test.beforeEach(async ({ page, backend }) => {
  await backend.reset(SATURDAY);
  await page.clock.setFixedTime(SATURDAY);
});

/** The first card that a member posted: what stands on it, by the beginning of its name. */
async function openFeed(page: Page) {
  await page.goto('/');
  const row = page.getByTestId(/^card-community-controls-/).first();
  // What follows the prefix is the event's id, which ties all later lookups to this one card even
  // if the order of the feed changes.
  const id = (await row.getAttribute('data-testid'))!.replace('card-community-controls-', '');
  // Locators search anew at each use, so the returned function still works after the page has been
  // left and opened again.
  return (name: string) => page.getByTestId(`${name}-${id}`);
}

type Card = Awaited<ReturnType<typeof openFeed>>;

async function choosePhoto(page: Page, file: Parameters<Page['setInputFiles']>[1]) {
  await pickFile(page, 'spot-choose-photo', file);
}

async function acceptTerms(page: Page) {
  await page.getByTestId('terms-agree').click();
  await page.getByTestId('terms-accept').click();
  // Waits until the sheet is gone, so that the next press doesn't land on it.
  await expect(page.getByTestId('terms-sheet')).toBeHidden();
}

const isOn = (card: Card, name: string) =>
  expect(card(name)).toHaveAttribute('aria-pressed', 'true');
const isOff = (card: Card, name: string) =>
  expect(card(name)).toHaveAttribute('aria-pressed', 'false');

test('keeps a thumbs up that is pressed twice quickly', async ({ page, backend }) => {
  await signIn(page);
  let card = await openFeed(page);
  const before = Number(await card('thumbs-up-card-count').textContent());
  // The second click comes while the first is still being handled. It must neither take the thumb
  // back nor send again, so a count of 4 becomes 5, not 4 or 6.
  await card('thumbs-up-card').dblclick();
  await expect(card('thumbs-up-card-count')).toHaveText(`${before + 1}`);
  await isOn(card, 'thumbs-up-card');
  // The log is read once the control is no longer busy; earlier, a late second request could be
  // missed.
  await expect(card('thumbs-up-card')).toHaveAttribute('aria-busy', 'false');
  const sent = (await backend.requests()).filter(({ path }) => path === '/rest/v1/event_thumbs_up');
  expect(sent.map(({ method }) => method)).toEqual(['POST']);

  // Loading the feed afresh shows the count that the backend kept, not the one the card had worked
  // out for itself.
  card = await openFeed(page);
  await expect(card('thumbs-up-card-count')).toHaveText(`${before + 1}`);
  await isOn(card, 'thumbs-up-card');
  await card('thumbs-up-card').click();
  await expect(card('thumbs-up-card-count')).toHaveText(`${before}`);
});

test('puts a refused thumbs up back and says so, to nobody else', async ({ page, backend }) => {
  await signIn(page);
  const card = await openFeed(page);
  const before = await card('thumbs-up-card-count').textContent();
  await backend.answer({ path: '/rest/v1/event_thumbs_up', status: 500 });
  await card('thumbs-up-card').click();
  await expect(card('thumbs-up-card-note')).toContainText("That didn't go through.");
  await expect(card('thumbs-up-card-count')).toHaveText(before!);
  await isOff(card, 'thumbs-up-card');

  // The note belongs to the member who pressed. After signing out the same card keeps its old
  // count, but the note must be gone.
  await page.getByTestId('tab-account').click();
  await page.getByTestId('account-sign-out').click();
  await page.getByTestId('tab-feed').click();
  await expect(card('thumbs-up-card-count')).toHaveText(before!);
  await expect(card('thumbs-up-card-note')).toBeHidden();
});

test('tells visitors what they need an account for', async ({ page, backend }) => {
  const card = await openFeed(page);
  await card('thumbs-up-card').click();
  await card('card-spot').click();
  await expect(card('thumbs-up-card-note')).toContainText('Giving a thumbs up needs an account.');
  await expect(card('card-community-note')).toContainText('needs an account');
  await expect(page.getByTestId('dialog')).toBeHidden();
  const paths = (await backend.requests()).map(({ path }) => path);
  expect(paths).not.toContain('/rest/v1/event_thumbs_up');
});

test('spots an event with a photo, once the Terms are accepted', async ({ page, backend }) => {
  await signIn(page);
  const card = await openFeed(page);
  // The first press brings up the Terms instead of the photo dialog, and accepting them doesn't
  // carry on with the photo. That is why the button is pressed again afterwards.
  await card('card-spot').click();
  await expect(page.getByTestId('dialog')).toBeHidden();
  await acceptTerms(page);

  await card('card-spot').click();
  await page.getByTestId('dialog-cancel').click();
  await expect(card('card-community-note')).toBeHidden();

  await card('card-spot').click();
  await choosePhoto(page, { name: 'a.gif', mimeType: 'image/gif', buffer: Buffer.from('GIF89a') });
  await expect(card('card-community-note')).toHaveText(/can't take that photo/);

  // The delay keeps the upload going long enough for the sending note to be seen before the thanks
  // replace it.
  await backend.answer({ path: '/storage/v1/object/*', delayMs: 700 });
  await card('card-spot').click();
  await choosePhoto(page, PHOTO);
  await expect(card('card-community-note')).toHaveText('Sending your photo…');
  await expect(card('card-community-note')).toContainText('Thanks - Saltmere has your photo.');
  await expect(card('card-spot')).toBeDisabled();

  // The page's own clock stays at SATURDAY while the backend is told to move on a minute. The feed
  // is then opened again, and the card must know of the photo from what it reads.
  await backend.post('clock', { forwardSeconds: 60 });
  const later = await openFeed(page);
  await expect(later('card-community-note')).toHaveText('You spotted this too.');
  await expect(later('card-spotted')).toHaveText('1');
});

test('says that an event is not happening, and takes it back', async ({ page, backend }) => {
  await signIn(page);
  const card = await openFeed(page);
  // Pressed here just to bring up the Terms, so that they are out of the way before the reports
  // below.
  await card('card-spot').click();
  await acceptTerms(page);
  const before = Number(await card('card-not-happening').textContent());

  // A refused report must leave the number as it was and give a note. The next press is a fresh
  // attempt, whose success also clears that note.
  await backend.answer({ path: '/rest/v1/rpc/set_not_happening', status: 500 });
  await card('card-not-happening-toggle').click();
  await expect(card('card-community-note')).toContainText('That didn’t go through.');
  await expect(card('card-not-happening')).toHaveText(`${before}`);

  await card('card-not-happening-toggle').click();
  await expect(card('card-not-happening')).toHaveText(`${before + 1}`);
  await isOn(card, 'card-not-happening-toggle');
  await expect(card('card-community-note')).toBeHidden();

  await card('card-not-happening-toggle').click();
  await expect(card('card-not-happening')).toHaveText(`${before}`);
  await isOff(card, 'card-not-happening-toggle');

  // Losing the answer is not the same as a refusal: here the toggle has to end up on, with no note
  // about a failure.
  await loseAnswer(page, 'rpc/set_not_happening');
  await card('card-not-happening-toggle').click();
  await isOn(card, 'card-not-happening-toggle');
  await expect(card('card-community-note')).toBeHidden();
});

test('takes the member’s name off their posts, though it never heard that it is on', async ({
  page,
}) => {
  await signIn(page);
  const [toggle, save] = [
    page.getByTestId('beacon-credit-show'),
    page.getByTestId('beacon-credit-save'),
  ];
  await toggle.click();
  await page.getByTestId('beacon-credit-name').fill('Ana');
  await save.click();
  await acceptTerms(page);
  // Two things are lost: the answer to the save and one reading of the current state. The page
  // then can't tell whether the name is on, and keeps what was typed.
  await loseAnswer(page, 'rpc/set_beacon_credit');
  await page.route('**/rpc/my_beacon_credit', (route) => route.abort(), { times: 1 });
  await save.click();
  await expect(page.getByTestId('beacon-credit-message')).toContainText('That didn’t save.');
  await expect(page.getByTestId('beacon-credit-name')).toHaveValue('Ana');

  // Turning the name off has to be sent even though the page never learned that it was on;
  // otherwise it would stay on the posts.
  await toggle.click();
  await save.click();
  await expect(page.getByTestId('beacon-credit-message')).toHaveText('Your Beacons show no name.');
  await page.reload();
  // The toggle is awaited first, because a count of zero would also hold on a page that hasn't
  // rendered yet.
  await expect(toggle).toBeVisible();
  await expect(page.getByTestId('beacon-credit-name')).toHaveCount(0);
});

test('shows on the card and on the event’s page what is being sent from the other', async ({
  page,
}) => {
  const isBusy = (control: Locator, busy = true) =>
    expect(control).toHaveAttribute('aria-busy', `${busy}`);
  await signIn(page);
  const card = await openFeed(page);
  await card('card-spot').click();
  await acceptTerms(page);
  const count = Number(await card('thumbs-up-card-count').textContent());

  // The hold must be in place before the press. The returned function lets the request go, so what
  // is checked in between is the state while it is under way.
  const sendThumb = await holdBack(page, '**/event_thumbs_up');
  await card('thumbs-up-card').click();
  await card('event-card').click();
  const thumb = shown(page, 'thumbs-up-toggle');
  // The event's page already counts the thumb that was given on the card, though the request is
  // still held.
  await expect(thumb).toContainText(`${count + 1}`);
  await isBusy(thumb);
  sendThumb();
  await isBusy(thumb, false);
  await expect(thumb).toHaveAttribute('aria-pressed', 'true');

  const sendReport = await holdBack(page, '**/rpc/set_not_happening');
  await press(page, 'community-not-happening-toggle');
  // Now the other way round: the report was pressed on the event's page, and the card has to show
  // it as busy.
  await page.goBack();
  await isOn(card, 'thumbs-up-card');
  await isBusy(card('card-not-happening-toggle'));
  sendReport();
  await isOn(card, 'card-not-happening-toggle');

  const sendPhoto = await holdBack(page, '**/rpc/create_beacon_sighting');
  await card('card-spot').click();
  await choosePhoto(page, PHOTO);
  await card('event-card').click();
  await expect(shown(page, 'community-spot-sending')).toBeVisible();
  await expect(shown(page, 'community-spot')).toBeHidden();
  sendPhoto();
  await expect(shown(page, 'community-spot-note')).toContainText('Saltmere has your photo');
});
