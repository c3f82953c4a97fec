/*
 * Signs members in by emailed code and through Google, then checks what becomes of the session:
 * reloads, sign-out without a backend, expired tokens, and the way back to the page that asked for
 * the sign-in. The tests steer the backend directly by moving its clock, dropping its answers and
 * reading or changing its rows. The browser keeps a clock of its own, which has to be set
 * separately. Results are mostly read from the account page, which shows an identity, a signed-out
 * state or a problem.
 */
import { type Page } from '@playwright/test';

import { GULFPORT } from '../../test/route-visits';
import { askForCode, CODE, enterCode, enterEmail, signIn } from '../support/sign-in';
import { expect, test } from '../support/test';

const problem = (page: Page) => page.getByTestId('account-error');

test('signs in by code: a wrong one, an old one, a new one', async ({ page, backend }) => {
  // The spaces and capitals are deliberate: the identity at the end shows the address trimmed and
  // in lower case.
  await askForCode(page, ' Ana@Coast.example ');
  await enterCode(page, '999999');
  // A wrong code gets the same words as one that is too old.
  await expect(problem(page)).toContainText('That code has expired.');

  // Two hours, 7200 seconds, make the code that was sent too old, so the right digits are refused
  // as well.
  await backend.post('clock', { forwardSeconds: 2 * 3600 });
  await enterCode(page, CODE);
  await expect(problem(page)).toContainText('That code has expired.');

  await page.getByTestId('account-resend-code').click();
  await expect(problem(page)).toContainText('You can ask for another in');
  // The first request came too soon and was told to wait. This puts the page's own clock a minute
  // past the present, after which the second is let through.
  await page.clock.setFixedTime(Date.now() + 60_000);
  await page.getByTestId('account-resend-code').click();
  // The refused digits must be gone before the code is entered again; the same digits now count
  // because they were sent anew.
  await expect(page.getByTestId('account-code-input')).toHaveValue('');
  await enterCode(page, CODE);
  await expect(page.getByTestId('account-identity')).toContainText('ana@coast.example');
});

test('takes a code whose sending was never answered', async ({ page }) => {
  await page.route(
    '**/auth/v1/otp*',
    async (route) => {
      // The request does reach the backend, so a code is sent, but the page sees a failed
      // connection. With `times: 1`, the next attempt goes through untouched.
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await page.goto('/account');
  await page.getByTestId('account-continue-email').click();
  await page.getByTestId('account-email-input').fill('ana@coast.example');
  await page.getByTestId('account-send-code').click();
  await expect(problem(page)).toContainText("Couldn't reach Saltmere.");
  await page.getByTestId('account-send-code').click();
  // The second attempt is refused because the first one worked after all. The form must still go
  // on to ask for the code, and the code from the first attempt must sign in.
  await expect(problem(page)).toContainText('A code was just sent.');
  await enterCode(page, CODE);
  await expect(page.getByTestId('account-identity')).toContainText('ana@coast.example');
});

test('the buttons stand still when the last benefit comes late', async ({ page }) => {
  let answer!: () => void;
  // Takes the resolver out of the promise, so the test decides when the held request continues.
  // The executor runs at once, so `answer` is set before anything can call it.
  const answered = new Promise<void>((resolve) => (answer = resolve));
  await page.route(/business_release_state/, (route) => answered.then(() => route.continue()));
  await page.goto('/account');
  const benefits = page.getByTestId('account-benefits');
  const button = page.getByTestId('account-continue-email');
  await expect(benefits).not.toContainText('business');
  // A trial click waits until the button is visible and has stopped moving, without pressing it,
  // so the box below is measured at rest.
  await button.click({ trial: true });
  const before = await button.boundingBox();

  answer();
  await expect(benefits).toContainText('Set up a business page');
  // Compares position and size: a late line that pushed the button down by even one pixel would
  // fail.
  expect(await button.boundingBox()).toEqual(before);
});

test('shows the whole form above the keyboard of a small phone', async ({ page }) => {
  await page.setViewportSize({ width: 375, height: 667 });
  await askForCode(page, 'ana@coast.example');
  // Taking 260 of the 667 pixels away stands in for the keyboard. A ratio of 1 asks for the whole
  // element to be in view, so both the title and the button have to fit into the remaining 407.
  await page.setViewportSize({ width: 375, height: 407 });
  await expect(page.getByText('Enter your code')).toBeInViewport({ ratio: 1 });
  await expect(page.getByTestId('account-verify-code')).toBeInViewport({ ratio: 1 });
  await enterCode(page, CODE);
  // Back to full height, as when the keyboard closes; the top of the account page must then be in
  // view and not left scrolled away.
  await page.setViewportSize({ width: 375, height: 667 });
  await expect(page.getByText('Your Saltmere')).toBeInViewport({ ratio: 1 });
});

test('keeps the member signed in after a reload, until they sign out', async ({ page }) => {
  await signIn(page);
  await page.reload();
  await expect(page.getByTestId('account-identity')).toContainText('ana@coast.example');

  await page.getByTestId('account-sign-out').click();
  await expect(page.getByTestId('account-signed-out')).toBeVisible();
  await expect(page.getByText('Keep what you find')).toBeInViewport();
  // A second reload shows that the sign-out was stored and not just drawn.
  await page.reload();
  await expect(page.getByTestId('account-signed-out')).toBeVisible();
});

test('signs out while the backend is down, for good', async ({ page, backend }) => {
  await signIn(page);
  // Matches all paths and lasts for 1000 requests, so retries and the reload below find the
  // backend down too.
  await backend.answer({ path: '/*', drop: true, times: 1000 });
  await page.getByTestId('account-sign-out').click();
  await expect(page.getByTestId('account-signed-out')).toBeVisible();
  await page.reload();
  await expect(page.getByTestId('account-signed-out')).toBeVisible();
  // Searches everything stored at once. A token left behind could bring the member back when the
  // backend returns.
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('token');
});

test('ends the sessions at the backend, also when the token has expired', async ({
  page,
  otherPage,
  backend,
}) => {
  const sessions = () => backend.post<unknown[]>('rows', { table: 'sessions' });
  // Signing in on a second page gives the member two sessions; the sign-out below, on one page,
  // has to end both.
  await signIn(otherPage);
  await signIn(page);
  expect(await sessions()).toHaveLength(2);
  // Lets the requests that follow the sign-in finish, so none of them is under way when the clock
  // jumps.
  await page.waitForLoadState('networkidle');
  await backend.post('clock', { forwardSeconds: 7200 });
  await page.getByTestId('account-sign-out').click();
  await expect(page.getByTestId('account-signed-out')).toBeVisible();
  // Polled, because the page may show the signed-out state before the backend has removed the
  // rows.
  await expect.poll(sessions).toEqual([]);
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('token');
});

for (const [whose, back] of [
  ['its own', (page: Page) => page.getByTestId('masthead-back').filter({ visible: true }).click()],
  ['the browser’s', (page: Page) => page.goBack()],
] as const) {
  test(`a page returned to after sign-in leaves by ${whose} Back as it would have before`, async ({
    page,
    backend,
  }) => {
    const events = await backend.post<{ id: string; starts_at: string }[]>('rows', {
      table: 'events',
      where: { title: 'Symphony by the Sound: An Evening of Film Music' },
    });
    // Several events can share the title, so this takes one that has yet to start. If there were
    // none, reading `id` would fail here at once.
    const { id } = events.find(({ starts_at }) => Date.parse(starts_at) > Date.now())!;
    // The same test id can be in the document more than once, for instance on a page kept beneath
    // the current one, and a click needs a single match.
    const shown = (id: string) => page.getByTestId(id).filter({ visible: true });
    await page.goto(`/event/${id}`);
    await shown('plan-with-friends-toggle').click();
    await shown('vaduvodu-toast-open').click();
    await shown('vaduvodu-send').click();
    await shown('vaduvodu-sign-in').click();
    await enterEmail(page, 'ana@coast.example');
    await enterCode(page, CODE);
    await expect(shown('vaduvodu-send')).toBeVisible();
    // Signing in leads back to the page that asked for it. The steps of the sign-in must not stay
    // in the history, or Back would reach them before the event.
    await expect(page).toHaveURL('/vaduvodu');

    await back(page);
    await expect(page).toHaveURL(`/event/${id}`);
    await expect(shown('event-body')).toBeVisible();
  });
}

test.describe('a session', () => {
  test.use({
    permissions: ['geolocation'],
    geolocation: GULFPORT,
  });

  test('is renewed when its token ran out early, and its end leaves the feed readable', async ({
    page,
    backend,
  }) => {
    const card = page.locator('[data-testid^="event-card-"]').first();
    await signIn(page);
    // An hour passes at the backend alone, so the token runs out there while the page's own clock
    // has barely moved.
    await backend.post('clock', { forwardSeconds: 3600 });
    await page.goto('/');
    await expect(card).toBeVisible();
    await page.getByTestId('tab-account').click();
    // The cards alone prove little, since the feed can be read signed out; this shows that the
    // session was renewed.
    await expect(page.getByTestId('account-signed-in')).toBeVisible();

    // A page that is still reading would hear of the end, and be gone before it could tell.
    await page.goto('about:blank');
    // With its row gone the session can no longer be renewed. The next visit must still show the
    // feed, and say in a dialog that the sign-in has ended.
    await backend.post('rows', { table: 'sessions', remove: true });
    await page.goto('/');
    await expect(card).toBeVisible();
    await expect(page.getByTestId('dialog')).toContainText('Your sign-in has ended');
    await page.getByTestId('dialog-ok').click();
    await page.getByTestId('tab-account').click();
    await expect(page.getByTestId('account-signed-out')).toBeVisible();
  });
});

test.describe('Google', () => {
  async function openGoogle(page: Page) {
    // Left without `await` on purpose: listening has to start before the click that opens the
    // window.
    const popup = page.waitForEvent('popup');
    await page.getByTestId('account-continue-google').click();
    return popup;
  }

  test('signs in the person who is chosen', async ({ page }) => {
    await page.goto('/account');
    const google = await openGoogle(page);
    await google.getByText('Della Fontaine').click();
    await expect(page.getByTestId('account-identity')).toContainText('Della Fontaine');
    await expect(page.getByTestId('account-provider')).toHaveText('Signed in with Google');
    // Looked at once, without retrying, so the window must have closed by the time the identity
    // shows.
    expect(google.isClosed()).toBe(true);
  });

  test('leaves everything as it was when cancelled', async ({ page }) => {
    await page.goto('/account');
    const closed = await openGoogle(page);
    // The button stays disabled while the window is open, which keeps a second one from being
    // started beside it.
    await expect(page.getByTestId('account-continue-google')).toBeDisabled();
    await closed.close();
    await expect(page.getByTestId('account-continue-google')).toBeEnabled();
    // Closing the window counts as a change of mind and shows no problem, whereas Cancel inside
    // it, tried next, comes back with a message.
    await expect(problem(page)).toBeHidden();

    const google = await openGoogle(page);
    await google.getByText('Cancel').click();
    await expect(problem(page)).toContainText('Google did not grant access.');
    await expect(page.getByTestId('account-signed-out')).toBeVisible();
  });

  test('signs in where the browser opens no second window', async ({ page }) => {
    // Runs before the page's own scripts, so the app gets `null`, as from a browser that blocks
    // popups, and has to sign in within the same tab.
    await page.addInitScript(() => {
      window.open = () => null;
    });
    await page.goto('/account');
    await page.getByTestId('account-continue-google').click();
    // The choice is made in `page` itself, which has left the app for it and must end up on the
    // account page again.
    await page.getByText('Marcus Oyelaran').click();
    await expect(page.getByTestId('account-identity')).toContainText('Marcus Oyelaran');
    await expect(page).toHaveURL(/\/account$/);
  });
});

test.describe('Terms of Use', () => {
  const AFTERNOON = new Date('2026-05-02T19:00:00Z');
  test.use({
    permissions: ['geolocation'],
    geolocation: GULFPORT,
  });

  test('are asked for before a contribution, in the version that holds', async ({
    page,
    backend,
  }) => {
    await backend.reset(AFTERNOON);
    // The backend and the page get the same afternoon before anything loads, so both agree on what
    // is current.
    await page.clock.setFixedTime(AFTERNOON);
    await signIn(page);
    await page.getByTestId('tab-feed').click();
    const spot = page.locator('[data-testid^="card-spot-"]').first();
    await spot.click();
    await page.getByTestId('terms-not-now').click();
    await expect(page.getByTestId('terms-sheet')).toBeHidden();

    // Declining is not remembered as an answer: the same card asks again.
    await spot.click();
    await expect(page.getByTestId('terms-accept')).toBeDisabled();
    await page.getByTestId('terms-agree').click();
    // The newer version appears after the box was ticked, so what is about to be accepted is
    // already out of date.
    await backend.post('rows', { table: 'terms_versions', add: [{ version: 'newer' }] });
    await page.getByTestId('terms-accept').click();
    await expect(page.getByTestId('terms-problem')).toContainText('have just been updated');
    // The tick survives the update, so accepting a second time is enough, now for the newer
    // version.
    await page.getByTestId('terms-accept').click();
    await expect(page.getByTestId('terms-sheet')).toBeHidden();

    await spot.click();
    // The card now leads on to choosing a photo instead of the terms, which shows that the
    // acceptance was recorded.
    await expect(page.getByTestId('spot-choose-photo')).toBeVisible();
  });
});
