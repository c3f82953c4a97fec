/*
 * Checks what becomes of a Vaduvodu after it is saved, as seen by its owner, by a visitor with the
 * link and by a friend it was sent to. The tests begin with seeded data, addressed by short keys
 * from which the ids and link tokens are made. Several run two browsers side by side and alternate
 * between them, so a change made in one has to be finished before the other looks. The owner's
 * path goes through openAsDella, and steps that ask for confirmation go through confirm.
 */
import { type Page } from '@playwright/test';

import { ids } from '../../backend/ids';
import { PROFILES } from '../../backend/program/profiles';
import { GULFPORT, NOW } from '../../test/route-visits';
import { shiftDate } from '../support/shift-date';
import { signIn } from '../support/sign-in';
import { goBack, loseAnswer, shown } from '../support/steps';
import { expect, test } from '../support/test';

const subtitle = (page: Page) => shown(page, 'account-page-subtitle');
/**
 * A link is addressed by its token, while rows on the account pages use the id from ids.vaduvodu.
 * Both take the same key, so 'changed' names one Vaduvodu in either place.
 */
const linkOf = (key: string) => `/vaduvodu/${ids.token(key)}`;

test.use({ permissions: ['geolocation'], geolocation: GULFPORT });

// Sets the backend and both browsers to the same moment. The expiry of links and the notices about
// events depend on it.
test.beforeEach(async ({ page, otherPage, backend }) => {
  await backend.reset(NOW);
  await shiftDate(page, NOW);
  await shiftDate(otherPage, NOW);
});

/**
 * Presses a button that asks before it acts, and agrees. The result still has to be awaited by the
 * caller.
 */
async function confirm(page: Page, testID: string | RegExp) {
  await shown(page, testID).click();
  await page.getByTestId('dialog-confirm').click();
}

async function openAsDella(page: Page, key: string) {
  await signIn(page, PROFILES.della.email);
  await shown(page, 'account-my-vaduvodus').click();
  await shown(page, `my-vaduvodu-row-${ids.vaduvodu(key)}`).click();
  // Waits for a part of the loaded page, so that callers can press its buttons at once.
  await expect(shown(page, 'my-vaduvodu-plan-jump')).toBeVisible();
}

test('a link that is shared again opens for a visitor, who takes an event from it', async ({
  page,
  otherPage: visitor,
}) => {
  // An init script takes effect with the next load, so it has to be added before the sign-in opens
  // the app.
  await page.addInitScript(() => {
    navigator.share = async (shared) => sessionStorage.setItem('shared', shared!.text!);
  });
  await openAsDella(page, 'changed');
  await expect(shown(page, 'my-vaduvodu-notices')).toContainText('Postponed: Tin Roof Stories');
  await shown(page, 'my-vaduvodu-sender-switch').click();
  await expect(shown(page, 'my-vaduvodu-sender-preview')).toContainText('“From Della Fontaine”');
  await shown(page, 'my-vaduvodu-share-again').click();
  // Sharing finishes some time after the click. The wait ends as soon as the stored text is there,
  // since null and an empty text both count as not yet.
  const message = await page.waitForFunction(() => sessionStorage.getItem('shared'));
  // The address is the last word of the message. The visitor opens its path alone, so the
  // browser's own base address applies.
  const link = new URL((await message.jsonValue())!.split(' ').at(-1)!);

  await visitor.goto(link.pathname);
  await expect(subtitle(visitor)).toContainText('From Della Fontaine · 2 events · Open until');
  await expect(shown(visitor, 'public-vaduvodu-notices')).toContainText(
    /Cancelled: Kite Day on the Sand · .*One other event is no longer available\./,
  );
  await shown(visitor, /^public-vaduvodu-event-/)
    .first()
    .click();
  await expect(shown(visitor, 'event-body')).toBeVisible();
  await visitor.goBack();
  await visitor.getByRole('button', { name: 'Add Taco Truck Rally to my Vaduvodu' }).click();
  await expect(shown(visitor, /^public-vaduvodu-in-draft-/)).toHaveCount(1);
  await shown(visitor, 'vaduvodu-toast-open').click();
  await expect(visitor).toHaveURL('/vaduvodu');
  await expect(shown(visitor, 'vaduvodu-send')).toBeVisible();
});

test('a link that leads nowhere says why', async ({ page }) => {
  // Pairs each address with the screen it must lead to. A link whose sharing was stopped and one
  // with a malformed key give the same answer, so the page does not reveal that the first ever
  // existed.
  for (const [path, state] of [
    [linkOf('expired'), 'expired'],
    [linkOf('emptied'), 'unavailable'],
    [linkOf('stopped'), 'not-found'],
    ['/vaduvodu/cut-short', 'not-found'],
  ]) {
    await page.goto(path!);
    await expect(shown(page, `public-vaduvodu-${state}`)).toBeVisible();
  }
  // The earlier addresses in this tab were dead links too. Going back has to lead to the start
  // page and not through them.
  await goBack(page);
  await expect(page).toHaveURL('/');
});

test('a friend is sent one, joins, marks an event and comments, and the owner sees it', async ({
  page,
  otherPage: theo,
}) => {
  test.slow();
  const id = ids.vaduvodu('changed');
  await openAsDella(page, 'changed');
  await shown(page, 'send-to-friend-open').click();
  await shown(page, 'send-to-friend-send-TheoOnTheBay').click();
  await expect(shown(page, 'send-to-friend-notice')).toHaveText('Sent to Theo Landry.');

  await signIn(theo, PROFILES.theo.email);
  await shown(theo, 'account-shared-vaduvodus').click();
  await shown(theo, `shared-vaduvodu-row-${id}`).click();
  // A locator looks up the button anew at each use. The same one thus serves for its absence
  // before joining, for the press, and for its state after the reload.
  const interested = theo.getByRole('button', { name: 'Interested in Taco Truck Rally' });
  await expect(shown(theo, 'vaduvodu-plan-invite-note')).toBeVisible();
  await expect(interested).toHaveCount(0);
  await shown(theo, 'vaduvodu-plan-join').click();
  await interested.click();
  // Holds a line break that the check below writes as one space. toContainText folds white space
  // before comparing, so it is the words that are checked.
  await shown(theo, 'vaduvodu-plan-composer').fill('Tacos,\n then the terns?');
  await shown(theo, 'vaduvodu-plan-post').click();
  await expect(shown(theo, 'vaduvodu-plan-comments')).toContainText('Tacos, then the terns?');
  await expect(shown(theo, 'vaduvodu-plan-composer')).toHaveValue('');
  // Waits until the button can be pressed again before the reload. Its mark must then come from
  // the backend, not from the state of the page.
  await expect(interested).toBeEnabled();
  await theo.reload();
  await expect(interested).toHaveAttribute('aria-pressed', 'true');

  await goBack(page);
  await expect(shown(page, `my-vaduvodu-status-${id}`)).toHaveText('Shared');
  await expect(shown(page, `my-vaduvodu-interest-${id}`)).toHaveText('Interest in 1 event');
  await shown(page, `my-vaduvodu-row-${id}`).click();
  await shown(page, /^vaduvodu-interest-count-/).click();
  await expect(shown(page, /^vaduvodu-interest-names-/)).toContainText('Theo Landry');
  await page.getByRole('button', { name: 'Plan · 1 comment' }).click();
  await expect(shown(page, 'vaduvodu-plan-comments')).toBeInViewport();
  await expect(shown(page, 'vaduvodu-plan-comments')).toContainText('Tacos, then the terns?');

  // The ids of comments begin with eight hex digits and a dash. The pattern thus passes over the
  // button that removes a person, whose id goes on with person-1.
  await confirm(page, /^vaduvodu-plan-remove-[\da-f]{8}-/);
  await expect(shown(page, 'vaduvodu-plan-no-comments')).toBeVisible();
  await confirm(page, 'vaduvodu-plan-remove-person-1');
  await expect(shown(page, 'vaduvodu-plan-person-1')).toHaveCount(0);
  // The friend's page was loaded before the removal and still shows the button. Pressing it must
  // bring the news that access has ended, not a mark.
  await interested.click();
  await expect(shown(theo, 'vaduvodu-interest-ended')).toHaveText(
    "This Vaduvodu isn't available to you anymore.",
  );
});

test('a friend comes back from an event, leaves the plan and removes the copy', async ({
  page,
}) => {
  await signIn(page, PROFILES.rosalind.email);
  await shown(page, 'account-shared-vaduvodus').click();
  await shown(page, /^shared-vaduvodu-row-/).click();
  await shown(page, /^shared-vaduvodu-event-/)
    .first()
    .click();
  await expect(shown(page, 'event-body')).toBeVisible();
  await page.goBack();

  // Leaving the plan undoes the joining and brings the invitation back, while the copy stays.
  // Removing the copy is a step of its own, after which the list is empty.
  await confirm(page, 'vaduvodu-plan-leave');
  await expect(shown(page, 'vaduvodu-plan-invite')).toBeVisible();
  await confirm(page, 'shared-vaduvodu-remove');
  await expect(shown(page, 'shared-vaduvodus-empty')).toBeVisible();
});

test('the owner edits one, stops sharing it and deletes it, and its link follows', async ({
  page,
  otherPage: visitor,
  backend,
}) => {
  test.slow();
  await openAsDella(page, 'changed');
  await shown(page, 'vaduvodu-plan-composer').fill('Half a thou');
  // The comment is lost on the way, and the failure comes a second later, when the page has
  // already been left. A dialog has to tell it, and the text must be waiting in the field on
  // return.
  await loseAnswer(page, 'rpc/add_vaduvodu_comment', { onTheWay: true, afterMs: 1000 });
  await shown(page, 'vaduvodu-plan-post').click();
  await goBack(page);
  await expect(page.getByTestId('dialog')).toContainText("That didn't go through.");
  await page.getByTestId('dialog-ok').click();
  await shown(page, `my-vaduvodu-row-${ids.vaduvodu('changed')}`).click();
  await expect(shown(page, 'vaduvodu-plan-composer')).toHaveValue('Half a thou');

  // Here the change is made and its answer is lost, so the preview has to show the sender all the
  // same.
  await loseAnswer(page, 'rpc/set_my_vaduvodu_sender');
  await shown(page, 'my-vaduvodu-sender-switch').click();
  await expect(shown(page, 'my-vaduvodu-sender-preview')).toContainText('“From Della Fontaine”');

  await shown(page, 'my-vaduvodu-arrange').click();
  await expect(shown(page, 'my-vaduvodu-title-input')).toBeInViewport();
  // The title is typed with spare spaces and expected in the heading as "Terns first".
  await shown(page, 'my-vaduvodu-title-input').fill('  Terns   first ');
  await page.getByRole('button', { name: 'Move Least Tern Count earlier' }).click();
  // Fails the first save. The form has to stay open with its changes, as the second press saves
  // them without any being entered again.
  await backend.answer({ path: '/rest/v1/rpc/edit_my_vaduvodu', status: 500 });
  await shown(page, 'my-vaduvodu-save').click();
  await expect(shown(page, 'my-vaduvodu-edit-problem')).toContainText("Couldn't save");
  await shown(page, 'my-vaduvodu-save').click();
  await expect(shown(page, 'my-vaduvodu-edit-note')).toContainText('Saved.');
  await expect(page.getByRole('heading', { name: 'Terns first' })).toBeVisible();
  // The half-written comment belongs to the same page and must outlast the edit.
  await expect(shown(page, 'vaduvodu-plan-composer')).toHaveValue('Half a thou');

  await shown(page, 'my-vaduvodu-add-events').click();
  await shown(page, 'vaduvodu-picker-scope-all').click();
  await shown(page, 'vaduvodu-picker-search').fill('Midnight Orchard');
  await shown(page, /^vaduvodu-pick-/)
    .filter({ hasText: 'Midnight Orchard in Concert' })
    .click();
  await shown(page, 'vaduvodu-picker-add').click();
  await expect(subtitle(page)).toContainText('3 events');
  await visitor.goto(linkOf('changed'));
  // A list of texts is compared in number and order. The event moved earlier comes first and the
  // one added through the picker last, so the public page follows both changes.
  await expect(shown(visitor, /^public-vaduvodu-event-/)).toContainText([
    'Least Tern Count',
    'Taco Truck Rally',
    'Midnight Orchard in Concert',
  ]);

  // Ends the link but keeps the Vaduvodu with its three events for the owner. The visitor reloads
  // the very address that worked a moment ago and has to find nothing there.
  await confirm(page, 'my-vaduvodu-stop-sharing');
  await expect(subtitle(page)).toContainText('3 events · No longer shared');
  await expect(shown(page, 'vaduvodu-plan-closed')).toBeVisible();
  await visitor.reload();
  await expect(shown(visitor, 'public-vaduvodu-not-found')).toBeVisible();

  await confirm(page, 'my-vaduvodu-delete');
  // Waits for another entry of the list before looking for the deleted one. A list that was still
  // empty would pass the second check without proving anything.
  await expect(shown(page, 'my-vaduvodus-list')).toContainText('Supper and strings');
  await expect(shown(page, 'my-vaduvodus-list')).not.toContainText('Terns first');
});
