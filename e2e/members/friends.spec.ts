/*
 * Drives the app in a real browser through the life of a member profile and its friendships, with
 * the backend steered from the tests. The small helpers at the top hold the repeated steps:
 * opening the editor, choosing a photo, proving that it is drawn, searching for a member. A test
 * signs in first, then sets up a fault or a second browser, then acts and reads the outcome from
 * the screen. Faults have to be arranged before the press that meets them, and waits for network
 * traffic have to start before the click that causes it.
 */
import { type Page } from '@playwright/test';
import { gps } from 'exifr';
import { decode } from 'jpeg-js';

import { PROFILES } from '../../backend/program/profiles';
import { phonePhoto } from '../../test/photo-samples';
import { CODE, enterCode, enterEmail, signIn } from '../support/sign-in';
import { goBack, loseAnswer, pickFile, press, shown } from '../support/steps';
import { expect, test } from '../support/test';

/**
 * Puts the bytes in memory straight into the file chooser, so no fixture file is needed. The name
 * carries no extension, which leaves mimeType to tell what kind of file it is; it can disagree
 * with the bytes, as the default does for the text that is no picture.
 */
async function choosePhoto(page: Page, buffer: Buffer, mimeType = 'image/jpeg') {
  await pickFile(page, 'profile-photo-choose', { name: 'photo', mimeType, buffer });
}

/**
 * An img element exists before its file has loaded, and one whose file is broken exists too. In
 * both cases naturalWidth is 0, so a width above 0 proves that the picture was fetched and
 * decoded. Visibility alone would not show that.
 */
async function expectPhoto(page: Page, avatar: string) {
  // A function and not a value, because expect.poll calls it again until the width is above 0 or
  // time runs out.
  const width = () =>
    shown(page, avatar)
      .locator('img')
      .evaluate((image: HTMLImageElement) => image.naturalWidth);
  await expect.poll(width).toBeGreaterThan(0);
}

/**
 * Expects a signed-in member on the account page who already has a profile. A newcomer finds a
 * create button in place of the edit button, so the first test walks that way itself.
 */
async function openEditor(page: Page) {
  await shown(page, 'account-identity').click();
  await shown(page, 'my-profile-edit').click();
}

async function openFriends(page: Page, email: string) {
  await signIn(page, email);
  await shown(page, 'account-friends').click();
  // Waits until the search field carries its prompt, so that a search that follows does not type
  // into a screen still being built.
  await expect(shown(page, 'friends-search-input')).toHaveAttribute('placeholder', /A name/);
}

/**
 * fill replaces what stood in the field, so a test can repeat a search on the same screen to get
 * the present state of a member.
 */
async function search(page: Page, text: string) {
  await shown(page, 'friends-search-input').fill(text);
  await shown(page, 'friends-search').click();
}

test('a newcomer makes a profile, whose photo arrives upright and without its position', async ({
  page,
}) => {
  await signIn(page);
  await expect(shown(page, 'account-profile-link')).toHaveText('Set up your profile');
  await shown(page, 'account-identity').click();
  await shown(page, 'my-profile-create').click();

  // Orientation 6 in a photo's EXIF data means that the stored pixels need a quarter turn
  // clockwise to stand upright. The checks on the stored file below depend on this turn.
  await choosePhoto(page, phonePhoto({ orientation: 6 }));
  await expectPhoto(page, 'profile-photo-avatar');
  await shown(page, 'name-first-input').fill('Ana');
  await shown(page, 'name-last-input').fill('Reyes');
  // Another member holds this name in small letters. It is typed here with a leading @ and
  // capitals, and still has to be refused as taken.
  await shown(page, 'name-handle-input').fill('@JuneBug');
  await shown(page, 'name-profile-save').click();
  // The terms come up with this first save. The second save further down has no such step, so the
  // consent outlasts the refused username.
  await page.getByTestId('terms-agree').click();
  await page.getByTestId('terms-accept').click();
  await expect(shown(page, 'name-handle-problem')).toHaveText(
    'That username is taken. Try another.',
  );
  // toHaveText passes for an element scrolled out of sight. This line asks in addition that the
  // form brings the problem into view.
  await expect(shown(page, 'name-handle-problem')).toBeInViewport();

  await shown(page, 'name-handle-input').fill('Ana_R');
  // Starts listening before the save. The request for the stored photo can go out as soon as the
  // profile appears, and a wait begun after the click could miss it. The promise is awaited
  // further down.
  const stored = page.waitForRequest(/authenticated\/member-photos/);
  await shown(page, 'name-profile-save').click();
  await expect(shown(page, 'my-profile-hero')).toContainText(/Ana Reyes.*@Ana_R/);
  await expectPhoto(page, 'my-profile-hero-avatar');

  // Repeats the page's own request for the photo and takes the body of the answer. The checks thus
  // run on the file that the backend hands out, not on the one that was chosen.
  const photo = await (await page.request.fetch(await stored)).body();
  // gps gives undefined when a file holds no position.
  expect(await gps(photo)).toBeUndefined();
  const { width, height, data } = decode(photo);
  // The decoder gives four bytes for each pixel, row by row, with red first. In a picture 100
  // wide, the pixel at x 96, y 4 starts at (4 * 100 + 96) * 4 = 1984. JPEG blurs colours, so red
  // counts from the middle of the range instead of at 255.
  const isRed = (x: number, y: number) => data[(y * width + x) * 4]! > 128;
  // One comparison holds three facts: the picture is square, its top right corner is red and its
  // bottom left corner is not. Reading 4 pixels in from the edges keeps clear of the border. A
  // picture left unturned would have its red elsewhere.
  expect([width, isRed(width - 4, 4), isRed(4, height - 4)]).toEqual([height, true, false]);

  await goBack(page);
  await expect(shown(page, 'account-handle')).toHaveText('@Ana_R');
  await expectPhoto(page, 'account-avatar');
});

test('a photo that can’t be used is said so, and the form keeps what was typed', async ({
  page,
}) => {
  await signIn(page, PROFILES.walter.email);
  await openEditor(page);
  // An emoji and right-to-left letters make the text sensitive to any careless handling. The last
  // line of the test expects it back unchanged after all the refused photos.
  await shown(page, 'name-nickname-input').fill('🦀 ليلى');

  const whole = phonePhoto();
  // The first is no image at all, the second a JPEG that lacks its last 60 bytes, so its beginning
  // looks right. After each, a whole photo has to clear the note, and removing it gives the next
  // round the same start.
  for (const broken of [Buffer.from('no picture'), whole.subarray(0, whole.length - 60)]) {
    await choosePhoto(page, broken);
    await expect(shown(page, 'profile-photo-note')).toContainText('couldn’t be opened');
    await choosePhoto(page, whole);
    await expect(shown(page, 'profile-photo-note')).toHaveCount(0);
    await shown(page, 'profile-photo-remove').click();
  }

  // These two are taken by the chooser and refused at Save, unlike the broken ones above.
  // Buffer.concat with a total length fills the rest with zeros, which makes a file of 5,242,881
  // bytes, one more than 5 MB, that still begins as a JPEG.
  for (const [buffer, type, sentence] of [
    [Buffer.concat([whole], 5 * 1024 * 1024 + 1), 'image/jpeg', 'That photo is over 5 MB.'],
    [Buffer.from('GIF89a'), 'image/gif', 'Choose a JPEG or PNG photo.'],
  ] as const) {
    await choosePhoto(page, buffer, type);
    await expect(shown(page, 'profile-photo-remove')).toBeVisible();
    await shown(page, 'name-profile-save').click();
    await expect(shown(page, 'name-profile-message')).toContainText(sentence);
  }
  await expect(shown(page, 'name-nickname-input')).toHaveValue('🦀 ليلى');
});

test('the picture of the sign-in replaces the stored photo, whose file goes', async ({ page }) => {
  await signIn(page, PROFILES.della.email);
  await openEditor(page);
  await shown(page, 'profile-photo-provider').click();
  // Has to listen before the save, since the deletion of the old file follows from it. Checking
  // the answer matters because the new picture would appear on the profile even if the old file
  // stayed behind.
  const deleted = page.waitForResponse((answer) => answer.request().method() === 'DELETE');
  await shown(page, 'name-profile-save').click();
  expect((await deleted).ok()).toBe(true);
  await expectPhoto(page, 'my-profile-hero-avatar');
});

test('an older backend gets the older form, and the editor asks to check its name', async ({
  page,
  backend,
}) => {
  await signIn(page, PROFILES.walter.email);
  // Takes one function away from the backend after signing in and before the editor opens. The
  // editor then shows the form with a single name field, whose inputs have ids beginning with
  // friends-.
  await backend.post('lacks', { names: ['friends_c2_status'] });
  await openEditor(page);
  await shown(page, 'friends-bio-input').fill('Back by sundown');
  await shown(page, 'friends-options-save').click();
  await expect(shown(page, 'friends-options-note')).toHaveText('Saved.');
  await shown(page, 'friends-name-input').fill('Walter J Necaise');
  await shown(page, 'friends-bio-input').fill('Back by sunrise');
  await shown(page, 'friends-profile-save').click();
  await expect(shown(page, 'my-profile-hero')).toContainText(/Walter J Necaise.*Back by sunrise/);

  // From here the backend answers that function again, and the same member gets the form with
  // separate name fields. The single name was saved in three words, and the form proposes
  // everything after the first as the last name, with a note asking to check it.
  await backend.answer({
    path: '/rest/v1/rpc/friends_c2_status',
    method: 'POST',
    status: 200,
    body: true,
  });
  await shown(page, 'my-profile-edit').click();
  await expect(shown(page, 'name-split-note')).toBeVisible();
  await expect(shown(page, 'name-last-input')).toHaveValue('J Necaise');
});

test('a profile that is still being saved is not undone by the next save', async ({
  page,
  backend,
}) => {
  await signIn(page, PROFILES.della.email);
  await openEditor(page);
  await shown(page, 'name-nickname-input').fill('Dell');
  // Holds the first save back for three seconds, long enough to leave the editor, open it again
  // and save a second time while the first is still under way.
  await backend.answer({ path: '/rest/v1/rpc/save_my_profile', method: 'POST', delayMs: 3000 });
  await press(page, 'name-profile-save');
  await goBack(page);
  await press(page, 'my-profile-edit');
  await shown(page, 'name-bio-input').fill('Back by sundown');
  await press(page, 'name-profile-save');
  // Both changes have to be there. If the second save started from the profile as it was before
  // the first, the nickname would be lost.
  await expect(shown(page, 'my-profile-hero')).toContainText(/Dell.*Back by sundown/);
});

test('a profile whose answer is lost counts as saved, and a photo whose upload breaks off goes with the next Save', async ({
  page,
}) => {
  await signIn(page, PROFILES.walter.email);
  await openEditor(page);
  await shown(page, 'name-bio-input').fill('Back by sundown');
  await choosePhoto(page, phonePhoto());
  // The save reaches the backend but its answer does not come back. The message expected below
  // says that the profile was saved, so the app must find that out instead of reporting a failure.
  await loseAnswer(page, 'rpc/save_my_profile');
  // With times set to 1 the route aborts the first upload and then steps aside. The second Save
  // therefore gets the photo through without its being chosen again.
  await page.route('**/object/member-photos/**', (route) => route.abort(), { times: 1 });
  await press(page, 'name-profile-save');
  await expect(shown(page, 'name-profile-message')).toContainText('saved, but the photo didn’t');

  await press(page, 'name-profile-save');
  await expect(shown(page, 'my-profile-hero')).toContainText('Back by sundown');
  await expectPhoto(page, 'my-profile-hero-avatar');
});

test('what was typed in a profile is there after signing in again', async ({ page, backend }) => {
  await signIn(page, PROFILES.della.email);
  await openEditor(page);
  await shown(page, 'name-bio-input').fill('Back by sundown');
  await choosePhoto(page, phonePhoto());
  // Ends the sign-in while the form is filled but unsaved. The next save meets a dialog, and both
  // the text and the chosen photo have to outlast the new sign-in.
  await backend.endSignIns();
  await press(page, 'name-profile-save');
  await page.getByTestId('dialog-ok').click();
  await press(page, 'tab-account');
  await enterEmail(page, PROFILES.della.email);
  await enterCode(page, CODE);
  await openEditor(page);
  await expect(shown(page, 'name-bio-input')).toHaveValue('Back by sundown');
  await expectPhoto(page, 'profile-photo-avatar');
  await press(page, 'name-profile-save');
  await expect(shown(page, 'my-profile-hero')).toContainText('Back by sundown');
});

test('out of reach an hour later, a member is not taken for signed out', async ({
  page,
  backend,
}) => {
  await signIn(page, PROFILES.della.email);
  // Lets the requests of the start finish before the clock jumps. One still open could otherwise
  // be caught by the change of time or by the cut connection, and the test would check something
  // else.
  await page.waitForLoadState('networkidle');
  // Moves the page's clock on by 3,600,000 ms, one hour, and holds it there. Together with the
  // dropped requests below, the app can neither rely on a fresh sign-in nor renew it, and should
  // offer a retry instead of a sign-in form.
  await page.clock.setFixedTime(Date.now() + 3_600_000);
  await backend.answer({ path: '/*', drop: true, times: 1000 });
  await press(page, 'account-friends');
  await expect(shown(page, 'friends-retry')).toBeVisible();
  await goBack(page);
  await press(page, 'account-identity');
  await expect(shown(page, 'my-profile-retry')).toBeVisible();
});

test('one member finds and asks another, who accepts and sees what they like', async ({
  page,
  otherPage,
}) => {
  await openFriends(page, PROFILES.june.email);
  await search(page, 'necaise');
  // The search was by last name while the member is listed by username, so the result has to show
  // the name that matched.
  await expect(shown(page, 'friends-result-why-captain_walt')).toHaveText('Walter Necaise');
  await shown(page, 'friends-result-add-captain_walt').click();
  await expect(shown(page, 'friends-result-state-captain_walt')).toHaveText('Requested');
  await expect(shown(page, 'friends-request-captain_walt')).toContainText('Waiting for them');

  await openFriends(otherPage, PROFILES.walter.email);
  await shown(otherPage, 'friends-request-accept-junebug').click();
  await shown(otherPage, 'friend-junebug-open').click();
  await expect(shown(otherPage, 'member-profile-hero')).toContainText('Friends since');
  await expect(shown(otherPage, 'member-profile-hero-about')).toContainText(PROFILES.june.about);
  await expectPhoto(otherPage, 'member-profile-hero-avatar');
  await otherPage.getByRole('button', { name: /^Old Depot Farmers Market/ }).click();
  await expect(shown(otherPage, 'event-body')).toBeVisible();
  await otherPage.goBack();
  await expect(shown(otherPage, 'liked-events')).toBeVisible();

  // The first browser had its result as Requested. Searching again must bring the new state, and
  // the friend has to appear in the list without a reload.
  await search(page, 'necaise');
  await expect(shown(page, 'friends-result-state-captain_walt')).toHaveText('Friends');
  await expect(shown(page, 'friend-captain_walt')).toBeVisible();
});

test('a refused request is said so in sight of its button', async ({ page, backend }) => {
  // On a screen this small a note far from its button would lie out of sight, which the last line
  // of the test rules out.
  await page.setViewportSize({ width: 320, height: 640 });
  await openFriends(page, PROFILES.walter.email);
  await search(page, 'june');
  await shown(page, 'friends-result-open-junebug').click();
  await expect(shown(page, 'liked-events')).toBeVisible();
  await backend.answer({ path: '/rest/v1/rpc/send_friend_request', method: 'POST', status: 429 });
  await shown(page, 'member-profile-add').click();
  await expect(shown(page, 'member-profile-note')).toContainText('Try again tomorrow.');
  await expect(shown(page, 'member-profile-note')).toBeInViewport();
});

test('a friend request whose answer is lost counts as sent, and a lost one is told after Back', async ({
  page,
}) => {
  await openFriends(page, PROFILES.walter.email);
  await search(page, 'june');
  await press(page, 'friends-result-open-junebug');
  // The request arrives and its answer is lost, so the screen has to show it as sent and without a
  // note. The cancellation further down is the opposite case: it is lost on the way and counts as
  // failed.
  await loseAnswer(page, 'rpc/send_friend_request');
  await press(page, 'member-profile-add');
  await expect(shown(page, 'member-profile-state')).toHaveText('Request sent');
  await expect(shown(page, 'member-profile-note')).toHaveCount(0);

  await goBack(page);
  // The 1.5 seconds leave time to go back before the failure is known. With the list gone there is
  // no place for a note on it, so a dialog has to tell it.
  await loseAnswer(page, 'rpc/cancel_friend_request', { onTheWay: true, afterMs: 1500 });
  await press(page, 'friends-request-cancel-junebug');
  await goBack(page);
  await expect(page.getByTestId('dialog')).toContainText("That didn't go through.");
});

test('a blocked member can’t find who blocked them, until they are unblocked', async ({
  page,
  otherPage,
  backend,
}) => {
  await openFriends(page, PROFILES.della.email);
  const screen = page.viewportSize()!;
  // Shrinks the screen so that the note about the failed block has to be brought into view. The
  // former size is kept above and put back afterwards, as the rest of the test needs the room.
  await page.setViewportSize({ width: 320, height: 300 });
  // The prepared failure is used up by the first block. The one further down, of another member,
  // goes through.
  await backend.answer({ path: '/rest/v1/rpc/block_member', method: 'POST', status: 500 });
  await press(page, 'friend-menu-rosalind', 'friend-block-rosalind', 'dialog-confirm');
  await expect(shown(page, 'friends-list-note')).toBeInViewport();
  await page.setViewportSize(screen);

  await shown(page, 'friend-menu-TheoOnTheBay').click();
  await shown(page, 'friend-block-TheoOnTheBay').click();
  await page.getByTestId('dialog-confirm').click();
  await expect(shown(page, 'blocked-TheoOnTheBay')).toBeVisible();
  await expect(shown(page, 'friend-TheoOnTheBay')).toHaveCount(0);

  await openFriends(otherPage, PROFILES.theo.email);
  await search(otherPage, '@della_f');
  await expect(shown(otherPage, 'friends-search-note')).toContainText('No one found');
  await expect(shown(otherPage, 'friend-della_f')).toHaveCount(0);

  await shown(page, 'blocked-unblock-TheoOnTheBay').click();
  await expect(shown(page, 'friends-blocked')).toHaveCount(0);
  await search(otherPage, '@della_f');
  // The add button shows that unblocking makes the member findable again but does not bring the
  // friendship back.
  await expect(shown(otherPage, 'friends-result-add-della_f')).toBeVisible();
});

test('a phone that is handed on shows nothing of the first member', async ({ page, backend }) => {
  await openFriends(page, PROFILES.della.email);
  await expect(shown(page, 'friend-rosalind')).toBeVisible();
  await goBack(page);
  await expect(shown(page, 'account-handle')).toHaveText('@della_f');
  await shown(page, 'account-sign-out').click();

  // With the newcomer’s profile unread, whatever was kept of Della’s would stay in sight.
  await backend.answer({ path: '/rest/v1/rpc/my_profile', method: 'POST', status: 500 });
  await shown(page, 'account-continue-email').click();
  await shown(page, 'account-email-input').fill('ana@coast.example');
  await shown(page, 'account-email-input').press('Enter');
  await enterCode(page, CODE);
  // The initial comes from the email address, as the profile could not be read. Waiting for it
  // also makes sure that the new member's page is up before the next line looks for leftovers.
  await expect(shown(page, 'account-initial')).toHaveText('A');
  await expect(page.locator('body')).not.toContainText(/della/i);

  await shown(page, 'account-friends').click();
  await expect(shown(page, 'friends-needs-profile')).toBeVisible();
  await expect(page.locator('body')).not.toContainText(/della|rosalind/i);
});
