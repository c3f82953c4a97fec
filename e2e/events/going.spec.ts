/*
 * Drives the going toggle, the Account lists and the reminders in a real browser, against a
 * backend whose rows the tests also change directly. findEvent supplies the listing whose id the
 * addresses, test ids and row filters are built from. Changes made through backend.post happen
 * behind the app's back, so most steps reload or move to another page before they look for the
 * effect. Scheduled reminders are read from localStorage, where the page keeps its notifications.
 * Tests that rely on marks or saves already being there sign in as DELLA; the others mostly take
 * the member signIn falls back on.
 */
import { randomUUID } from 'node:crypto';

import { type Page } from '@playwright/test';

import { HOUR } from '../../src/common/zoned-time';
import { type BackendControl } from '../support/backend-control';
import { signIn } from '../support/sign-in';
import { loseAnswer } from '../support/steps';
import { expect, test } from '../support/test';

const DELLA = 'della.fontaine@gmail.example';

interface Listing {
  id: string;
  starts_at: string;
}

/** The next date of a listing that is far enough ahead for every reminder. */
async function findEvent(backend: BackendControl, title: string): Promise<Listing> {
  const listings = await backend.post<Listing[]>('rows', { table: 'events', where: { title } });
  // The margin leaves a reminder time still ahead: at noon on Monday, only dates starting after 2
  // PM on Tuesday qualify. The exclamation mark just satisfies the compiler. With no such date the
  // result is undefined, and the caller fails as soon as it reads the id.
  return listings.find(({ starts_at }) => Date.parse(starts_at) > Date.now() + 26 * HOUR)!;
}

/**
 * A locator is looked up anew at each use, so this keeps working across reloads and page changes.
 */
const toggle = (page: Page) => page.getByTestId('going-toggle');

test('counts a member in and out, and asks a visitor to sign in', async ({ page, backend }) => {
  const { id } = await findEvent(backend, 'Sunday Jazz Brunch');
  await page.goto(`/event/${id}`);
  await toggle(page).click();
  await expect(page.getByTestId('going-sign-in-prompt')).toHaveText("Sign in to say you're going.");

  await signIn(page);
  await page.goto(`/event/${id}`);
  await toggle(page).click();
  // Waiting for the page to react to the press keeps the reload below from cutting it short.
  await expect(page.getByTestId('reminder-control')).toBeVisible();
  await page.reload();
  await expect(page.getByTestId('going-label')).toHaveText('Going');
  await toggle(page).click();
  await expect(page.getByTestId('going-label')).toHaveText("I'm going");
  await page.reload();
  // A toggle that is still loading could also read as not pressed, so the check of aria-pressed
  // counts only once the toggle is no longer busy.
  await expect(toggle(page)).toHaveAttribute('aria-busy', 'false');
  await expect(toggle(page)).toHaveAttribute('aria-pressed', 'false');
});

test('takes nobody for an event that is withdrawn or over', async ({ page, backend }) => {
  const { id } = await findEvent(backend, 'Sunday Jazz Brunch');
  await signIn(page);
  await page.goto(`/event/${id}`);
  // The page has to finish loading while the event is still listed. Then it is the press, not the
  // load, that meets the cancelled event.
  await expect(toggle(page)).toHaveAttribute('aria-busy', 'false');
  // Updates just the named columns of this one event. The open page isn't told.
  const change = (set: object) => backend.post('rows', { table: 'events', where: { id }, set });
  await change({ status: 'cancelled' });
  await toggle(page).click();
  await expect(page.getByTestId('going-error')).toHaveText(
    'This event has ended or is no longer listed.',
  );
  // The refused press must leave no mark behind, so the label reads as it did before.
  await expect(page.getByTestId('going-label')).toHaveText("I'm going");

  const ago = (hours: number) => new Date(Date.now() - hours * HOUR).toISOString();
  // The status goes back to listed, so that the times alone make the event over: it began 50 hours
  // ago and ended 48 hours ago.
  await change({ status: 'listed', starts_at: ago(50), ends_at: ago(48), local_date: null });
  await page.reload();
  // A count of zero is also true of a page that has drawn nothing yet, so the body has to be there
  // first.
  await expect(page.getByTestId('event-body')).toBeVisible();
  await expect(toggle(page)).toHaveCount(0);
});

test('comes back to the saved events, after the feed was visited too', async ({ page }) => {
  await signIn(page, DELLA);
  await page.getByTestId('tab-feed').click();
  await expect(page.getByTestId('feed-canvas')).toBeVisible();
  await page.getByTestId('tab-account').click();
  await page.getByTestId('account-saved').click();
  const saved = page.getByTestId('saved-events-screen');
  await expect(saved.getByTestId('saved-notices')).toContainText('Cancelled: Kite Day on the Sand');

  // The second card in the list. The locator is resolved again for the second click, which
  // therefore relies on the list keeping its order.
  const card = saved.getByTestId(/^event-card-/).nth(1);
  await card.click();
  await expect(page.getByTestId('event-body')).toBeVisible();
  // The event is left once by its own back button and once by the browser's. Both must lead to the
  // saved events, not to the feed visited earlier.
  await page.getByTestId('event-back').click();
  await expect(saved).toBeVisible();
  await card.click();
  await expect(page.getByTestId('event-body')).toBeVisible();
  await page.goBack();
  await expect(saved).toBeVisible();
  await saved.getByTestId('account-page-back').click();
  await expect(page.getByTestId('account-signed-in')).toBeVisible();
});

test('lists where a member goes, and lets go of it', async ({ page, backend }) => {
  const { id } = await findEvent(backend, 'Symphony by the Sound: An Evening of Film Music');
  await signIn(page, DELLA);
  await page.getByTestId('account-going').click();
  const rows = page.getByTestId(/^going-row-/);
  await expect(page.getByTestId(`going-row-${id}`)).toBeVisible();
  // count() reads the page at once without waiting, so the row above has to be visible first.
  const before = await rows.count();
  // The first removal fails and has to say so. The failure must be used up by that one request,
  // since the next press is expected to succeed.
  await backend.answer({ path: '/rest/v1/event_going', status: 500 });
  await page.getByTestId(`going-remove-${id}`).click();
  await expect(page.getByTestId('going-list-remove-failed')).toBeVisible();
  // This time the answer to the DELETE is lost. The row must go all the same, and the message from
  // the failed try with it.
  await loseAnswer(page, 'event_going', { method: 'DELETE' });
  await page.getByTestId(`going-remove-${id}`).click();
  await expect(rows).toHaveCount(before - 1);
  await expect(page.getByTestId('going-list-remove-failed')).toHaveCount(0);

  const left = await rows.first().getAttribute('data-testid');
  // The event's id is what follows the prefix: going-row-abc gives abc. The row is read after the
  // removal, so it belongs to an event that is still marked.
  const where = { id: left!.replace('going-row-', '') };
  await backend.post('rows', { table: 'events', where, set: { status: 'cancelled' } });
  await page.reload();
  // A cancelled event loses its row and is counted in the summary instead.
  await expect(page.getByTestId('going-list-rest')).toContainText('One event you said');
  await page.getByTestId('going-list-remove-rest').click();
  await expect(page.getByTestId('going-list-rest')).toHaveCount(0);
  // One event was removed and one cancelled, so three rows at the start would leave one. Clearing
  // the summary must not take any other row along.
  await expect(rows).toHaveCount(before - 2);
});

test('shows on a page left open what was changed in Account meanwhile', async ({
  page,
  backend,
}) => {
  const { id } = await findEvent(backend, 'Symphony by the Sound: An Evening of Film Music');
  await signIn(page);
  await page.goto(`/event/${id}`);
  await toggle(page).click();
  await expect(page.getByTestId('reminder-control')).toBeVisible();
  const save = page.getByTestId('favorite-toggle');
  await save.click();
  await expect(save).toHaveAccessibleName('Saved');

  // From here on the test moves by tabs and buttons. Another page.goto would load the app anew,
  // and the event page left open in the Feed would no longer be the one under test.
  await page.getByTestId('tab-account').click();
  await page.getByTestId('account-going').click();
  await page.getByTestId(`going-remove-${id}`).click();
  await expect(page.getByTestId(`going-row-${id}`)).toHaveCount(0);
  await page.getByTestId('account-page-back').click();
  await page.getByTestId('account-saved').click();
  // Looked up inside the saved screen, because other screens may hold a card for the same event.
  const saveOnCard = page.getByTestId('saved-events-screen').getByTestId(`save-card-${id}`);
  await saveOnCard.click();
  // Waits until the change is done before the Feed is looked at.
  await expect(saveOnCard).toHaveAttribute('aria-busy', 'false');

  // The tab brings back the event page as it was left, and it must show both changes without a
  // reload.
  await page.getByTestId('tab-feed').click();
  await expect(page.getByTestId('going-label')).toHaveText("I'm going");
  await expect(page.getByTestId('reminder-control')).toHaveCount(0);
  await expect(save).toHaveAccessibleName('Save this event');
});

test.describe('a reminder', () => {
  /** When and what the phone would say. */
  const reminders = (page: Page) =>
    page.evaluate(() => {
      // With nothing stored yet this falls back to an empty object, so the result is an empty list
      // rather than an error.
      const held = JSON.parse(localStorage.getItem('page-notifications') ?? '{}');
      return Object.values<{ at: number; title: string }>(held).map(({ at, title }) => [at, title]);
    });
  const TITLE = 'Symphony by the Sound: An Evening of Film Music';

  test('follows its event, and its member through sign-out', async ({ page, backend }) => {
    const { id, starts_at } = await findEvent(backend, TITLE);
    const start = Date.parse(starts_at);
    await signIn(page, DELLA);
    await page.goto(`/event/${id}`);
    await page.getByTestId('reminder-other-times').click();
    await page.getByTestId('reminder-choice-120').click();
    await expect(page.getByTestId('reminder-set')).toHaveText('Reminder 2 hours before it starts');
    // The choice of 120 is in minutes. For an event at 8 PM the stored moment is 6 PM, in
    // milliseconds like Date.parse.
    expect(await reminders(page)).toEqual([[start - 2 * HOUR, TITLE]]);

    const change = (set: object) => backend.post('rows', { table: 'events', where: { id }, set });
    await change({ status: 'postponed' });
    await page.goto('/account/going');
    // The app updates its notifications in its own time after the page opens, so the list is
    // polled; a single read could come too early.
    await expect.poll(() => reminders(page)).toEqual([]);

    // Half an hour later: an event moved from 8 PM to 8:30 PM has its reminder moved from 6 PM to
    // 6:30 PM. The two hours are what is kept, not the moment first computed.
    const later = start + HOUR / 2;
    await change({ status: 'listed', starts_at: new Date(later).toISOString() });
    await page.reload();
    await expect.poll(() => reminders(page)).toEqual([[later - 2 * HOUR, TITLE]]);

    await page.getByTestId('account-page-back').click();
    await page.getByTestId('account-sign-out').click();
    await expect.poll(() => reminders(page)).toEqual([]);
    await signIn(page);
    await page.goto(`/event/${id}`);
    await toggle(page).click();
    await expect(page.getByTestId('reminder-offer')).toBeVisible();
    // The second member marks the same event on the same device and gets an offer, not the first
    // member's reminder.
    expect(await reminders(page)).toEqual([]);

    await page.goto('/account');
    await page.getByTestId('account-sign-out').click();
    await signIn(page, DELLA);
    // Signing in again restores the reminder, reckoned from the later start.
    await expect.poll(() => reminders(page)).toEqual([[later - 2 * HOUR, TITLE]]);
    await page.goto(`/event/${id}`);
    // This press takes the mark back, and the reminder has to go with it.
    await toggle(page).click();
    await expect.poll(() => reminders(page)).toEqual([]);
  });

  test('outlives marks that fill more than one page', async ({ page, backend }) => {
    const listing = await findEvent(backend, TITLE);
    await signIn(page);
    await page.goto(`/event/${listing.id}`);
    await toggle(page).click();
    await page.getByTestId('reminder-other-times').click();
    await page.getByTestId('reminder-choice-120').click();
    await expect(page.getByTestId('reminder-set')).toBeVisible();
    const before = await reminders(page);

    // Newer marks come first, so these push the one with the reminder onto the second page.
    const where = { email: 'ana@coast.example' };
    // This has to be the member signIn uses when given no address, or the marks below would land
    // in someone else's list.
    const [member] = await backend.post<{ id: string }[]>('rows', { table: 'members', where });
    // Each copy has the listing's own values, start time included, and differs just in its id.
    const copies = Array.from({ length: 60 }, () => ({ ...listing, id: randomUUID() }));
    const marks = copies.map(({ id }) => ({
      event_id: id,
      user_id: member!.id,
      created_at: new Date(Date.now() + HOUR).toISOString(),
    }));
    // The events go in before the marks that refer to them.
    await backend.post('rows', { table: 'events', add: copies, where: { id: null } });
    await backend.post('rows', { table: 'event_going', add: marks });

    await page.goto('/account/going');
    // The 60 copies and the original. Reaching 61 shows that the list was read past its first
    // page.
    await expect(page.getByTestId(/^going-row-/)).toHaveCount(61);
    await page.goto(`/event/${listing.id}`);
    await expect(page.getByTestId('reminder-set')).toBeVisible();
    // The mark on the second page must not be taken for one that is gone, which would drop its
    // reminder.
    expect(await reminders(page)).toEqual(before);
  });

  test('opens its event, also when its tap starts the app', async ({ page, backend }) => {
    const { id } = await findEvent(backend, TITLE);
    await signIn(page, DELLA);
    await page.goto(`/event/${id}`);
    await page.getByTestId('reminder-offer').click();
    await expect(page.getByTestId('reminder-set')).toBeVisible();

    const notification = `saltmere-event-reminder:${id}`;
    // The tap is stored before the app loads, so that the app finds it waiting when it starts at
    // the root address.
    await page.evaluate((tapped) => {
      localStorage.setItem('page-notification-tap', tapped);
    }, notification);
    await page.goto('/');
    await expect(page.getByTestId('event-body')).toBeVisible();
    await expect(page).toHaveURL(new RegExp(id));
    // The app was opened by the tap, so no feed was visited before the event, yet Back must still
    // lead there.
    await page.getByTestId('event-back').click();
    await expect(page.getByTestId('feed-canvas')).toBeVisible();
  });
});
