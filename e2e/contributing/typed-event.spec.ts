/*
 * Drives the form for an event typed in by hand, from its first field to a posted result, and
 * through the ways a post can go astray. The tests fill the form through typeEvent, go on to the
 * preview and the post, and then check the page, the backend's rows, or both. Several of them run
 * into a trivia night already listed on the chosen day and must say whether the new event is the
 * same one. Failures are arranged before the press that is to meet them, so that order matters.
 */
import { type Page } from '@playwright/test';

import { ids } from '../../backend/ids';
import { CODE, enterCode, enterEmail, signIn } from '../support/sign-in';
import { loseAnswer, press, shown } from '../support/steps';
import { expect, test } from '../support/test';

const DELLA = 'della.fontaine@gmail.example';
/**
 * The dates below hang on this moment: 13 March 2026 is the Friday after it, and the trivia day
 * lies six days ahead.
 */
const WEDNESDAY = new Date('2026-03-11T13:00:00-05:00');
const TRIVIA_DAY = '2026-03-17';
const TRIVIA = ids.event('tidewrack-trivia', TRIVIA_DAY);

/**
 * Stops at the filled form, before the preview, so a caller can still pick a venue option or add
 * fields. The day is an ISO date because it becomes part of a test id, such as
 * community-date-day-2026-03-13.
 */
async function typeEvent(page: Page, title: string, day: string, place: string) {
  await page.goto('/beacon');
  await press(page, 'beacon-enter-details');
  await shown(page, 'community-title').fill(title);
  await press(page, 'community-date-toggle', `community-date-day-${day}`);
  await shown(page, 'beacon-field-place').fill(place);
}

test.beforeEach(async ({ page, backend }) => {
  // Backend and browser get the same moment, or they could disagree on which days are past. A
  // fixed time holds the date still while the page's timers go on running.
  await backend.reset(WEDNESDAY);
  await page.clock.setFixedTime(WEDNESDAY);
});

test('carries a visitor’s event through a reload, sign-in and the Terms', async ({ page }) => {
  // Characters that mean something in a URL. Were the title carried in an address and decoded once
  // too often, 50%25 would come out as 50%.
  const title = 'Fish Fry & Pie: 50%25 off?';
  await typeEvent(page, title, '2026-03-13', 'Seaside Hall, Gulfport');
  // The hour is chosen without AM or PM, so the preview must be refused with a message instead of
  // guessing.
  await press(page, 'community-start-toggle', 'community-start-hour-7', 'community-preview-button');
  await expect(shown(page, 'community-error-time')).toContainText('AM or PM');
  await press(page, 'community-start-pm', 'community-category-food-deals');
  await shown(page, 'community-link').fill('seaside.example/fry');

  // The error has been answered but nothing posted, so what the form shows after this reload has
  // to come from a kept draft.
  await page.reload();
  await expect(shown(page, 'community-title')).toHaveValue(title);
  await press(page, 'community-preview-button');
  await expect(shown(page, 'community-review-link')).toContainText('https://seaside.example/fry');
  await expect(shown(page, 'community-post')).toHaveText('Sign in to post');
  await press(page, 'community-post');
  await enterEmail(page, 'ana@coast.example');
  await enterCode(page, CODE);

  // The button's wording shows that the person came back signed in to the same preview, with 7 and
  // PM still joined as 7 PM.
  await expect(shown(page, 'community-post')).toHaveText('Post');
  await expect(shown(page, 'contribution-preview-time')).toHaveText('7 PM');
  await press(page, 'community-post', 'terms-agree', 'terms-accept');
  await expect(shown(page, 'contribution-posted-where')).toContainText('Friday, March 13, 2026');
  await expect(shown(page, 'contribution-posted-event')).toContainText(title);
  // The result page has to stand on its own as well, without the memory of the post that led to
  // it.
  await page.reload();
  await expect(shown(page, 'contribution-posted-event')).toContainText(title);
  await press(page, 'contribution-open-event');
  await expect(page.getByRole('heading', { name: title })).toBeVisible();

  // Once posted, the draft must be gone, or the next event would start with this one's title.
  await page.goto('/beacon/details');
  await expect(shown(page, 'community-title')).toHaveValue('');
});

test('asks whether it is one of the events listed, and posts a different one', async ({ page }) => {
  await signIn(page, DELLA);
  // Part of a name is enough to bring up the venue option pressed next. Choosing it ties the event
  // to the trivia night's own venue.
  await typeEvent(page, 'Homebrew Swap', TRIVIA_DAY, 'tidewr');
  await press(page, `beacon-venue-option-${ids.venue('tidewrack-brewing')}`);
  await press(page, 'community-preview-button', 'community-post');
  await expect(shown(page, `community-listed-${TRIVIA}`)).toContainText('7 PM – 9 PM');

  await press(page, `community-listed-open-${TRIVIA}`);
  await expect(page.getByRole('heading', { name: 'Tidewrack Trivia Night' })).toBeVisible();
  // Looking at the listed event must not lose the question: after going back, it can still be
  // answered.
  await page.goBack();
  await press(page, 'community-listed-different', 'contribution-manage');
  await expect(shown(page, 'my-beacons-history').getByRole('button').first()).toContainText(
    /Homebrew Swap.*Live on Saltmere/,
  );
});

test('leaves a post that the backend matched to a listed event', async ({ page }) => {
  await signIn(page, DELLA);
  // The title differs from the listed one in its capitals, and the place is free text with no
  // venue option chosen, so the match has to be made from what was typed.
  await typeEvent(
    page,
    'tidewrack trivia night',
    TRIVIA_DAY,
    'Tidewrack Brewing Company, out back',
  );
  await press(page, 'community-preview-button', 'community-post', 'community-listed-leave');
  await expect(shown(page, 'contribution-posted-reason')).toContainText('Nothing new was added.');
  await press(page, 'contribution-open-existing');
  await expect(page).toHaveURL(`/event/${TRIVIA}`);
});

test('lets a held event be told apart later, from My Beacons', async ({ page, backend }) => {
  await signIn(page, DELLA);
  // Same day and much the same place as the trivia night but another title, which leaves room for
  // doubt: leaving the question open holds the event.
  await typeEvent(page, 'Homebrew Swap', TRIVIA_DAY, 'Tidewrack Brewing Company, out back');
  await shown(page, 'community-description').fill('Bring two bottles.');
  await press(page, 'community-preview-button', 'community-post', 'community-listed-leave');
  await press(page, 'contribution-manage');
  await shown(page, 'my-beacons-history').getByText('Homebrew Swap').click();

  await expect(shown(page, 'typed-listed-offer')).toContainText('Tidewrack Trivia Night');
  // Opening the held entry must bring the open question, not the result page of a finished post.
  await expect(page.getByTestId('contribution-posted')).toHaveCount(0);
  await press(page, 'community-listed-different');
  await expect(shown(page, 'beacon-view-live-event')).toBeVisible();
  const where = { title: 'Homebrew Swap', origin: 'community-beacon' };
  // Without set or remove, the call is used to read rows. An array in toMatchObject must agree in
  // length too, so this also proves that there is one such event, with its description kept.
  expect(await backend.post('rows', { table: 'events', where })).toMatchObject([
    { description: 'Bring two bottles.' },
  ]);
});

test('says in plain sight why a post leads back to the form', async ({ page, backend }) => {
  await signIn(page, DELLA);
  await typeEvent(page, 'Homebrew Swap', TRIVIA_DAY, 'tidewr');
  await press(page, `beacon-venue-option-${ids.venue('tidewrack-brewing')}`);
  const body = { message: 'Choose a venue that is open' };
  // Stands in for a venue that closes after being chosen. It is set before the post, and the page
  // must turn the backend's message into its own sentence.
  await backend.answer({ path: '/rest/v1/rpc/submit_typed_beacon', status: 400, body });
  await press(page, 'community-preview-button', 'community-post', 'community-listed-different');
  await expect(shown(page, 'community-problem')).toContainText('That place can’t be chosen');
  // A ratio of 1 asks for the whole message on screen, since the person may have scrolled far down
  // the form.
  await expect(shown(page, 'community-problem')).toBeInViewport({ ratio: 1 });
});

test('keeps the details when the sign-in has run out by the time of the post', async ({
  page,
  backend,
}) => {
  await signIn(page, DELLA);
  await typeEvent(page, 'Porch Concert', '2026-03-14', 'Second Street');
  await press(page, 'community-preview-button');
  // Ended after the preview, so the page finds out from the post itself that the sign-in is gone.
  await backend.endSignIns();
  await press(page, 'community-post', 'dialog-ok');
  await expect(shown(page, 'community-problem')).toContainText('Your details are saved.');
  await press(page, 'community-sign-in-again');
  await enterEmail(page, DELLA);
  await enterCode(page, CODE);
  // Posts straight from where the sign-in leads back to; no field is filled a second time.
  await press(page, 'community-post');
  await expect(shown(page, 'contribution-posted-event')).toContainText('Porch Concert');
});

test('makes one event of a post repeated after a lost answer', async ({ page, backend }) => {
  // With the day cleared, no event listed on it can raise the question of a match, and the count
  // at the end concerns this post alone.
  await backend.post('rows', {
    table: 'events',
    where: { local_date: '2026-03-14' },
    remove: true,
  });
  await signIn(page, DELLA);
  await typeEvent(page, 'Porch Concert', '2026-03-14', 'pass harb');
  await press(page, `beacon-venue-option-${ids.venue('pass-harbor-pavilion')}`);
  await loseAnswer(page, 'rpc/submit_typed_beacon');
  await press(page, 'community-preview-button', 'community-post');
  await expect(shown(page, 'community-problem')).toContainText('Your details are saved.');
  // The first post reached the backend though its answer did not come back. The same details sent
  // again must be recognised as a repeat, leaving one row and not two.
  await press(page, 'community-post');
  await expect(shown(page, 'contribution-posted-where')).toBeVisible();
  await expect(shown(page, 'contribution-posted-repeated')).toContainText('already gone through');
  const where = { title: 'Porch Concert' };
  expect(await backend.post('rows', { table: 'events', where })).toHaveLength(1);
});

test('waits for a post that was left under way, and tells of its failure', async ({
  page,
  backend,
}) => {
  await signIn(page, DELLA);
  await typeEvent(page, 'Porch Concert', '2026-03-14', 'Second Street');
  // The two seconds leave time to go to another tab and back into the form before the failure
  // arrives.
  await loseAnswer(page, 'rpc/submit_typed_beacon', { onTheWay: true, afterMs: 2000 });
  await press(page, 'community-preview-button', 'community-post');
  await press(page, 'tab-beacon', 'beacon-enter-details');
  // While the earlier post is undecided the form asks for patience, so the same event can't be
  // sent alongside it.
  await expect(shown(page, 'community-event-form')).toContainText('One moment…');
  await expect(page.getByText(/^That didn’t go through.*Your details are saved/)).toBeVisible();
  await press(page, 'dialog-ok', 'community-post');
  await expect(shown(page, 'contribution-posted-event')).toContainText('Porch Concert');
  const where = { title: 'Porch Concert' };
  expect(await backend.post('rows', { table: 'events', where })).toHaveLength(1);
});

test('shows no result to the next member, nor for a link that says too little', async ({
  page,
}) => {
  await signIn(page, DELLA);
  await typeEvent(page, 'Porch Concert', '2026-03-14', 'Second Street');
  await press(page, 'community-preview-button', 'community-post');
  await expect(shown(page, 'contribution-posted')).toBeVisible();
  await press(page, 'tab-account', 'account-sign-out');
  await expect(shown(page, 'account-continue-email')).toBeVisible();
  // The tab could still remember the result page as its last place; after signing out it must open
  // at its start.
  await press(page, 'tab-beacon');
  await expect(page).toHaveURL('/beacon');
  await expect(page.getByTestId('contribution-posted')).toHaveCount(0);

  // Names a path and an outcome but no event, so there is no result to show and the address falls
  // back to the tab.
  await page.goto('/beacon/posted?path=community&outcome=live');
  await expect(page).toHaveURL('/beacon');
});
