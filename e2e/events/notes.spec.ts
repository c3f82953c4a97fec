/*
 * Takes one or two members through what locals leave on an event's page: notes, replies, votes,
 * reports, blocks, confirmations and corrected times. Each test starts from a backend reset to NOW
 * and a browser clock fixed at the same instant, so that ids made from a day, and the ages of
 * notes, come out alike on each run. openAs brings a member to a page once the Terms have been
 * looked up, and the other helpers find a note or work its menu. Many tests delay, fail or lose an
 * answer, then check that typed text survives and that work done by the backend is shown.
 */
import { type Locator, type Page } from '@playwright/test';

import { ids } from '../../backend/ids';
import { PROFILES } from '../../backend/program/profiles';
import { GULFPORT } from '../../test/route-visits';
import { CODE, enterCode, enterEmail, signIn } from '../support/sign-in';
import {
  goBack,
  holdBack,
  loseAnswer,
  openFromFeed,
  pickFile,
  press,
  shown,
} from '../support/steps';
import { expect, test } from '../support/test';

/**
 * The one instant that backend and browser go by. Its date is also the default day in eventPath
 * and the day in the event ids below, so they have to change together.
 */
const NOW = new Date('2026-03-11T18:00:00Z');
const eventPath = (key: string, day = '2026-03-11') => `/event/${ids.event(key, day)}`;
const WALK = eventPath('harbor-lights-walk');

test.use({ permissions: ['geolocation'], geolocation: GULFPORT });

test.beforeEach(async ({ page, backend }) => {
  // The reset comes before any page is opened, so no page can hold ids or rows from an earlier
  // test.
  await backend.reset(NOW);
  await page.clock.setFixedTime(NOW);
});

/**
 * Finds the whole note around a text, so that callers can reach its buttons and author. Playwright
 * folds runs of white space even for an exact match, so a note typed with a double space or a line
 * break is found by its single-spaced wording.
 */
const noteSaying = (page: Page, text: string) =>
  shown(page, /^community-comment-/).filter({ has: page.getByText(text, { exact: true }) });

/** Opens a page as a member whose standing with the Terms has been read. */
async function openAs(page: Page, email: string, path: string) {
  // Repeated here because beforeEach sets the clock of the first page and not that of otherPage.
  await page.clock.setFixedTime(NOW);
  await signIn(page, email);
  // The wait begins before the page is opened. Begun afterwards, it could miss an answer that came
  // during the load and then hang.
  const standing = page.waitForResponse(/terms/);
  await page.goto(path);
  await standing;
}

/** Or as near to it as the page’s end lets it come. */
async function expectAtTop(element: Locator) {
  const wayLeft = () =>
    element.evaluate((each) => {
      // Climbs from the element itself, so the scroller measured is its own even if another event
      // page is kept beneath.
      const page = each.closest('[data-testid="event-detail-scroll"]')!;
      // The pixels the page can still scroll down.
      const room = page.scrollHeight - page.clientHeight - page.scrollTop;
      // The target is 16 pixels below the top of the window. An element at 300 with plenty of room
      // gives 284 and fails, but with no room left it gives 0 and passes, since the page can't
      // bring it higher. One at 10 gives 6 and fails, having gone too far.
      return Math.abs(Math.min(each.getBoundingClientRect().top - 16, room));
    });
  // Polling lets a smooth scroll finish, and the margin of 2 allows for fractions of a pixel.
  await expect.poll(wayLeft).toBeLessThan(2);
}

async function fromMenu(note: Locator, label: string) {
  // The button's name goes on after these words, so just its beginning is matched. The entry is
  // then matched exactly, and within this note.
  await note.getByRole('button', { name: /^More for/ }).click();
  await note.getByRole('button', { name: label, exact: true }).click();
}

/**
 * Confirms a question. The search stays inside the dialog, as the menu entry that opened it can
 * have the same name.
 */
const goAhead = (page: Page, name: string) =>
  page.getByTestId('dialog').getByRole('button', { name }).click();

test('a note is answered and voted up, and its author is led back to it', async ({
  page,
  otherPage,
  backend,
}) => {
  await openAs(page, PROFILES.imani.email, WALK);
  await page.getByTestId('community-composer-input').fill('Restrooms  are by\nthe fountain.');
  // With this pressed the author's name is shown to others. The reply below is posted without it
  // and appears under a general name.
  await page.getByTestId('community-show-name').click();
  await page.getByTestId('community-post').click();
  await expect(page.getByTestId('community-thanks')).toBeVisible();

  await openAs(otherPage, PROFILES.theo.email, WALK);
  const seen = noteSaying(otherPage, 'Restrooms are by the fountain.');
  await expect(seen).toContainText('Imani Landry');
  await seen.getByRole('button', { name: 'Vote up' }).click();
  await expect(seen.getByTestId(/^community-score-/)).toHaveText('1');
  await seen.getByRole('button', { name: 'Reply to Imani Landry' }).click();
  await otherPage.getByTestId('community-reply-composer-input').fill('Open till ten.');
  await otherPage.getByTestId('community-reply-post').click();
  await expect(otherPage.getByTestId('community-reply-thanks')).toBeVisible();

  await page.goto('/account');
  await expect(page.getByTestId('account-notifications')).toContainText('Notifications · 3 new');
  await page.getByTestId('account-notifications').click();
  await page.getByRole('button', { name: /^New. A local replied to your note/ }).click();
  await expectAtTop(noteSaying(page, 'Restrooms are by the fountain.'));
  await expect(noteSaying(page, 'Open till ten.')).toContainText('A Saltmere member');

  await page.goBack();
  // The name of an unread notification begins with "New." and that of a read one doesn't. The
  // anchor makes this match only once the opened notification counts as read.
  await expect(page.getByRole('button', { name: /^A local replied/ })).toBeVisible();
  // The held answer gives the member time to go back before it arrives. The account page must not
  // show the old count in either case.
  await backend.answer({ path: '/rest/v1/rpc/mark_notifications_read', delayMs: 800 });
  await page.getByTestId('notifications-mark-all').click();
  await expect(page.getByTestId(/^notification-unread-/)).toHaveCount(0);
  await goBack(page);
  await expect(shown(page, 'account-notifications')).not.toContainText('new');
});

test('an event left open in the Feed stays as it was when a notification opens it', async ({
  page,
}) => {
  await signIn(page, PROFILES.imani.email);
  await press(page, 'tab-feed');
  await openFromFeed(page, ids.event('harbor-lights-walk', '2026-03-11'));
  const field = shown(page, 'community-composer-input');
  await field.fill('Is the pier');
  // Reads the scroll position of whichever event page is shown, so it serves for the Feed's copy
  // both before and after the detour.
  const scrolled = () => shown(page, 'event-detail-scroll').evaluate(({ scrollTop }) => scrollTop);
  const place = await scrolled();

  await press(page, 'tab-account', 'account-notifications');
  const upvoted = page.getByRole('button', { name: /upvoted your note/ });
  // The page opened by a notification is left once by the tab and once by its back button, as each
  // could disturb the Feed's page in its own way.
  for (const leave of ['tab-account', 'event-back']) {
    await upvoted.click();
    await page.waitForURL(/comment=/);
    // The address names the note that was upvoted, so the test needs no fixed id for it.
    const note = new URL(page.url()).searchParams.get('comment');
    await expectAtTop(shown(page, `community-comment-${note}`));
    // The wheel acts on what lies under the pointer, so the pointer goes over the page first.
    await page.mouse.move(195, 400);
    // Scrolls this page to its top. If it shared its position with the Feed's copy, the last check
    // of the test would fail.
    await page.mouse.wheel(0, -5000);
    await press(page, leave);
  }

  await press(page, 'tab-feed');
  await expect(field).toHaveValue('Is the pier');
  expect(await scrolled()).toBe(place);
});

test('a card, the bubble, a link and a quote each lead to their place', async ({
  page,
  backend,
}) => {
  await page.goto('/');
  const button = page.getByTestId(`comments-card-${ids.event('dawn-boats', '2026-03-11')}`);
  await expect(button).toHaveAccessibleName('Community: 3 notes');
  // The notes arrive late, so the page can't rely on their height when it first scrolls, and must
  // still end up at the community section.
  await backend.answer({ path: '/rest/v1/rpc/event_comments_of', delayMs: 400 });
  await button.click();
  await expectAtTop(page.getByTestId('event-community'));

  await page.goto(WALK);
  // Accepts an age from 30 to 39 minutes.
  await expect(page.getByTestId('community-jump')).toContainText(/8 local notes · latest 3\dm/);
  await page.getByTestId('community-jump').click();
  await expectAtTop(page.getByTestId('event-community'));
  // The note is out of sight on a plain visit. This makes the next step mean something: a link
  // that names the note has to reveal it.
  await expect(noteSaying(page, 'Perfect, thank you!')).toBeHidden();

  await page.goto(`${WALK}?focus=community&comment=${ids.comment('walk-thanks')}`);
  await expect(noteSaying(page, 'Perfect, thank you!')).toBeInViewport();
  // The quote stands in a reply and leads up to the note that it answers.
  await page.getByTestId(`community-reply-quote-${ids.comment('walk-paved')}`).click();
  await expectAtTop(page.getByTestId(`community-comment-${ids.comment('walk-stroller')}`));
});

test('notes are reported, their author blocked, and one’s own deleted', async ({ page }) => {
  await openAs(page, PROFILES.della.email, WALK);
  const note = (key: string) => page.getByTestId(`community-comment-${ids.comment(key)}`);
  // The report reaches its thanks even though the answer to it is lost.
  await loseAnswer(page, 'rpc/report_event_comment');
  await fromMenu(note('walk-gumbo'), 'Report');
  await page.getByTestId('community-reason-misleading').click();
  await expect(note('walk-gumbo')).toContainText('Thanks — Saltmere will take a look.');

  await fromMenu(note('walk-breeze'), 'Block');
  await goAhead(page, 'Block');
  await expect(page.getByTestId('community-notice')).toBeVisible();
  await expect(note('walk-breeze')).toBeHidden();

  await note('walk-library')
    .getByRole('button', { name: /open their profile/ })
    .click();
  // The address holds 32 hexadecimal digits and nothing readable about the member.
  await expect(page).toHaveURL(/\/member\/[0-9a-f]{32}$/);
  await page.goBack();

  await fromMenu(note('walk-parking'), 'Delete');
  await goAhead(page, 'Delete');
  // One note is left after the block and the deletion. The reload then shows that the backend has
  // the same count, and not just the open page.
  await expect(page.getByTestId(/^community-comment-/)).toHaveCount(1);
  await page.reload();
  await expect(page.getByTestId('community-jump')).toContainText('1 local note ·');
});

test('a first note meets the Terms, outlasts a failure and stays plain text', async ({
  page,
  backend,
}) => {
  // The tags take 3 and 4 characters, so with the 493 letters the note is exactly 500 long. It is
  // one unbroken word, which also puts the wrapping to the test.
  const text = `<b>${'w'.repeat(493)}</b>`;
  await openAs(page, 'new@coast.example', eventPath('salt-cypress-light'));
  await page.getByTestId('community-composer-input').fill(text);
  await page.getByTestId('community-post').click();
  await page.getByTestId('terms-agree').click();
  await page.getByTestId('terms-accept').click();
  // Agreeing doesn't post the note by itself: the text waits in the field, and the button is
  // pressed again below.
  await expect(page.getByTestId('terms-sheet')).toBeHidden();

  // Fails one request. The text has to stay in the field, because the next press sends it without
  // typing it again.
  await backend.answer({ path: '/rest/v1/rpc/add_event_comment', status: 503 });
  await page.getByTestId('community-post').click();
  await expect(page.getByTestId('community-problem')).toHaveText('Couldn’t post that. Try again.');
  await page.getByTestId('community-post').click();
  // Finding the tags as visible text shows that they were not turned into an element.
  const body = noteSaying(page, text).getByText(text);
  await expect(body).toBeVisible();
  // A long word that spilled over the side would make the content wider than its box.
  expect(await body.evaluate((each) => each.scrollWidth <= each.clientWidth)).toBe(true);
});

test('a note lost after Back is told and kept, and what arrived all the same is shown', async ({
  page,
}) => {
  const text = 'Bring a lamp for the last stretch.';
  const field = shown(page, 'community-composer-input');
  await openAs(page, PROFILES.della.email, '/');
  // Opened from the Feed, so that Back leads there without loading the app anew.
  await openFromFeed(page, ids.event('harbor-lights-walk', '2026-03-11'));
  await field.fill(text);
  // The request is lost on its way, and the failure shows after a second. That leaves time to
  // press Back first, so the message has to appear on another page.
  await loseAnswer(page, 'rpc/add_event_comment', { onTheWay: true, afterMs: 1000 });
  await press(page, 'community-post', 'event-back');
  await expect(page.getByTestId('dialog')).toContainText('Couldn’t post that. Try again.');
  await press(page, 'dialog-ok');
  await openFromFeed(page, ids.event('harbor-lights-walk', '2026-03-11'));
  await expect(field).toHaveValue(text);

  // Now the request arrives and just the answer is lost. The app must find out that the note is
  // there: one copy, thanks shown, and the field emptied.
  await loseAnswer(page, 'rpc/add_event_comment');
  await press(page, 'community-post');
  await expect(shown(page, 'community-thanks')).toBeVisible();
  await expect(noteSaying(page, text)).toHaveCount(1);
  await expect(field).toHaveValue('');

  const note = shown(page, `community-comment-${ids.comment('walk-breeze')}`);
  // The same loss for a block: the author's note must go although no answer comes.
  await loseAnswer(page, 'rpc/block_event_comment_author');
  await fromMenu(note, 'Block');
  await goAhead(page, 'Block');
  await expect(note).toHaveCount(0);
});

test('a note and replies that were begun outlast a sign-in that has run out', async ({
  page,
  backend,
}) => {
  // The same field serves whichever reply is open, so each note's draft has to be kept apart from
  // the others.
  const reply = shown(page, 'community-reply-composer-input');
  const answer = (key: string) => press(page, `community-reply-${ids.comment(key)}`);
  await openAs(page, PROFILES.della.email, WALK);
  await shown(page, 'community-composer-input').fill('Bring a lamp.');
  await answer('walk-gumbo');
  await reply.fill('With okra?');
  await answer('walk-breeze');
  await reply.fill('It has turned.');
  // The page still takes the member for signed in. The reply sent next is what finds out
  // otherwise.
  await backend.endSignIns();
  await press(page, 'community-reply-post', 'dialog-ok', 'tab-account');
  // The form on the account page is filled in directly, in the app as it stands, with the event
  // still open in the Feed.
  await enterEmail(page, PROFILES.della.email);
  await enterCode(page, CODE);
  await expect(page.getByTestId('account-signed-in')).toBeVisible();

  await press(page, 'tab-feed');
  await expect(shown(page, 'community-composer-input')).toHaveValue('Bring a lamp.');
  // Opening each reply in turn shows that both drafts were kept under their own notes, including
  // the one whose sending failed.
  await answer('walk-gumbo');
  await expect(reply).toHaveValue('With okra?');
  await answer('walk-breeze');
  await expect(reply).toHaveValue('It has turned.');
});

test('what is still being sent about an event stands there once it is opened again', async ({
  page,
  backend,
}) => {
  const walk = ids.event('harbor-lights-walk', '2026-03-11');
  const chorus = ids.event('harbor-chorus', '2026-03-11');
  const note = (key: string) => shown(page, `community-comment-${ids.comment(key)}`);
  // Gives set_event_comment_vote and set_event_confirmation. Two seconds leave time to close the
  // event and open it again while the change is still being sent.
  for (const change of ['comment_vote', 'confirmation']) {
    await backend.answer({ path: `/rest/v1/rpc/set_event_${change}`, delayMs: 2000 });
  }
  await backend.answer({ path: '/rest/v1/rpc/delete_my_event_comment', delayMs: 2000 });
  await openAs(page, PROFILES.della.email, '/');
  await openFromFeed(page, walk);
  await note('walk-gumbo').getByRole('button', { name: 'Vote up' }).click();
  await fromMenu(note('walk-parking'), 'Delete');
  await goAhead(page, 'Delete');
  await press(page, 'event-back');
  await openFromFeed(page, walk);
  // The score has to include the member's own vote, and the deleted note must not return from a
  // fresh reading of the notes.
  await expect(note('walk-gumbo').getByTestId(/^community-score-/)).toHaveText('3');
  await expect(note('walk-parking')).toHaveCount(0);

  await press(page, 'event-back');
  await openFromFeed(page, chorus);
  await press(page, 'event-confirmation-on', 'event-back');
  await openFromFeed(page, chorus);
  await expect(shown(page, 'event-confirmation-on')).toHaveText('You said it’s on · Undo');
});

test('a confirmation is given, kept and taken back', async ({ page }) => {
  await openAs(page, PROFILES.della.email, eventPath('harbor-chorus'));
  const on = page.getByTestId('event-confirmation-on');
  await expect(page.getByTestId('event-confirmation-note')).toBeVisible();
  await on.click();
  await expect(page.getByTestId('event-confirmation-thanks')).toBeVisible();
  await page.reload();
  await expect(on).toHaveText('You said it’s on · Undo');
  // The same button gives the confirmation and takes it back. The reload in between shows that it
  // was stored.
  await on.click();
  await expect(on).toHaveText('I know it’s on');
});

test('a time is reported, shown once another says so, and confirmed', async ({
  page,
  otherPage,
}) => {
  const gumbo = eventPath('gumbo-on-the-porch');
  // Suggests 7 PM as the start. Two members use it, since a time needs a second voice before it is
  // shown to all.
  async function report(on: Page) {
    await on.getByTestId('time-report-prompt').click();
    await on.getByTestId('time-report-start-toggle').click();
    await on.getByTestId('time-report-start-hour-7').click();
    // Matched exactly and inside the sheet, so that a time such as 7 PM elsewhere isn't pressed
    // instead.
    await on.getByTestId('time-report-sheet').getByText('PM', { exact: true }).click();
    await on.getByTestId('time-report-send').click();
  }
  await openAs(page, PROFILES.otis.email, gumbo);
  await report(page);
  // A single suggestion is shown to its own author as theirs.
  await expect(page.getByTestId('time-report-mine')).toContainText('You suggested 7 PM');

  await openAs(otherPage, PROFILES.theo.email, gumbo);
  await report(otherPage);
  // The second matching suggestion turns it into the community's time, which the heading takes
  // over.
  await expect(otherPage.getByTestId('community-time-label')).toHaveText('Confirmed by 2 locals');
  // Allows 7 PM and 7:00 PM. The pattern \s also matches the narrow no-break space that some
  // browsers put before PM.
  await expect(otherPage.getByTestId('event-heading-time')).toContainText(/7(:00)?\sPM/);
  // The member first disputes the time and then confirms it. The later answer has to replace the
  // earlier one.
  await otherPage.getByTestId('community-time-dispute').click();
  await expect(otherPage.getByTestId('community-time-mine-no')).toBeVisible();
  await otherPage.getByTestId('community-time-confirm').click();
  await expect(otherPage.getByTestId('time-report-thanks')).toHaveText('Thanks for confirming.');

  await page.goto('/account/notifications');
  await page.getByRole('button', { name: /A local confirmed your 7 PM, Gumbo/ }).click();
  await expect(page.getByTestId('community-time-mine')).toHaveText('You said 7 PM');
});

test('new Terms are asked for above the time sheet, which keeps its time', async ({
  page,
  backend,
}) => {
  await openAs(page, PROFILES.otis.email, eventPath('gumbo-on-the-porch'));
  await page.getByTestId('time-report-prompt').click();
  await page.getByTestId('time-report-start-toggle').click();
  await page.getByTestId('time-report-start-hour-7').click();
  await page.getByTestId('time-report-sheet').getByText('PM', { exact: true }).click();
  // The new version appears while the sheet is open, after the page has read the member's
  // standing. Sending is therefore the first step to meet it.
  await backend.post('rows', { table: 'terms_versions', add: [{ version: '2026-03-11' }] });
  await page.getByTestId('time-report-send').click();
  await page.getByTestId('terms-agree').click();
  await page.getByTestId('terms-accept').click();
  // No time is chosen again: the sheet must still hold 7 PM after the Terms have closed.
  await page.getByTestId('time-report-send').click();
  await expect(page.getByTestId('time-report-mine')).toContainText('You suggested 7 PM');
});

test('a poster is named, reported, hidden and shown again', async ({ page, otherPage }) => {
  await openAs(otherPage, PROFILES.della.email, '/account');
  // The spaces at both ends must go. The closing quotation mark expected right after the name
  // would not match if one were left.
  await otherPage.getByTestId('beacon-credit-name').fill(' Miss Della ');
  await otherPage.getByTestId('beacon-credit-save').click();
  await expect(otherPage.getByTestId('beacon-credit-message')).toContainText(
    '“Posted by Miss Della”',
  );

  await openAs(page, PROFILES.theo.email, '/');
  const card = page.getByTestId(`event-card-${ids.event('whole-block-yard-sale', '2026-03-11')}`);
  await card.click();
  await expect(page.getByTestId('community-posted-by')).toHaveText('Posted by Miss Della');
  await page.getByTestId('community-spot').click();
  await pickFile(page, 'community-spot-library', 'assets/images/icon.png');
  await expect(page.getByTestId('community-spot-note')).toContainText('Saltmere has your photo');

  await page.getByTestId('community-report').click();
  await page.getByTestId('report-target-content').click();
  // Choosing what to report isn't enough. The button stays disabled until a reason is given too.
  await expect(page.getByTestId('report-send')).toBeDisabled();
  await page.getByTestId('report-reason-other').click();
  // The answer to the report is lost, and the sheet must still reach its last step.
  await loseAnswer(page, 'rpc/report_community_beacon');
  await page.getByTestId('report-send').click();
  await page.getByTestId('report-finish').click();

  await page.getByTestId('community-hide-member').click();
  await page.getByTestId('hide-member-confirm-button').click();
  await page.getByTestId('hide-member-finish').click();
  // The event page belongs to the member just hidden, so finishing leads away from it, to a Feed
  // without the card.
  await expect(page).toHaveURL('/');
  await expect(card).toHaveCount(0);

  await page.getByRole('tab', { name: 'Account' }).click();
  await expect(page.getByTestId('hidden-beacon-member')).toContainText('Miss Della · hidden from');
  await page.getByTestId('hidden-beacon-member-show').click();
  await expect(page.getByTestId('hidden-beacon-members')).toBeHidden();
  await page.getByRole('tab', { name: 'Feed' }).click();
  await expect(card).toHaveCount(1);
});

test('what is typed on an event stays while its poster is hidden and shown again', async ({
  page,
}) => {
  await openAs(page, PROFILES.theo.email, '/');
  const card = page.getByTestId(`event-card-${ids.event('whole-block-yard-sale', '2026-03-11')}`);
  await card.click();
  // Holds the request that hides the poster until letGo is called, so that the sheet can be closed
  // and the note typed while it is still open.
  const letGo = await holdBack(page, '**/rpc/hide_beacon_member');
  await press(page, 'community-hide-member', 'hide-member-confirm-button', 'hide-member-close');
  const note = page.getByTestId('community-composer-input');
  await note.fill('Is the piano sold?');
  // Set up before the request is let go, as the answer could otherwise pass unseen.
  const hidden = page.waitForResponse('**/rpc/hide_beacon_member');
  letGo();
  await hidden;

  // The second round goes through to the undo. Neither the late answer nor the undo may close the
  // event or empty the field.
  await press(page, 'community-hide-member', 'hide-member-confirm-button', 'hide-member-undo');
  await expect(page.getByTestId('hide-member-undone')).toBeVisible();
  await press(page, 'hide-member-finish');
  await expect(note).toHaveValue('Is the piano sold?');
  await page.goBack();
  await expect(card).toBeVisible();
});

test('a poster’s page is gone though another page opened over the sheet that hid them', async ({
  page,
}) => {
  await openAs(page, PROFILES.theo.email, '/');
  await page.getByTestId(`event-card-${ids.event('whole-block-yard-sale', '2026-03-11')}`).click();
  await press(page, 'tab-account');
  // Going to Account and back leaves an entry ahead in the history, which goForward uses below
  // while the sheet is still open.
  await page.goBack();
  await press(page, 'community-hide-member', 'hide-member-confirm-button');
  await expect(page.getByTestId('hide-member-done')).toBeVisible();
  await page.goForward();
  await expect(page).toHaveURL('/account');
  // The sheet was never finished, yet the tab must lead to the Feed itself and not back to the
  // hidden poster's event.
  await press(page, 'tab-feed');
  await expect(page).toHaveURL('/');
});
