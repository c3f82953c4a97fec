/*
 * Follows a flyer photo from the library through upload, reading, correction and publishing, and
 * covers what happens when a step fails or the member goes elsewhere. The tests begin as one
 * signed-in member on the photo tab, and most of them send a named sample flyer whose content
 * decides the outcome. Backend rows and answers are changed in the midst of a test, so each change
 * has to stand before the press that depends on it. The remaining tests deal with refused files, a
 * held submission, an empty Feed and a change of member.
 */
import { type Page } from '@playwright/test';

import { ids } from '../../backend/ids';
import { MEMBERS } from '../../backend/program/people';
import { type SampleFlyerName } from '../../backend/program/sample-flyers';
import { BEACON_MAX_BYTES } from '../../src/common/beacon-photo';
import { GULFPORT } from '../../test/route-visits';
import { type BackendControl } from '../support/backend-control';
import { beginAsDella, sampleFlyer, untilShown } from '../support/flyers';
import { CODE, enterCode } from '../support/sign-in';
import { pickFile, press, shown } from '../support/steps';
import { expect, test } from '../support/test';

/**
 * The leading and trailing wildcards leave the host and the object's name open, so the pattern
 * fits whichever submission is being uploaded.
 */
const UPLOADS = '**/storage/v1/object/beacon-inbox/**';

test.use({ permissions: ['geolocation'], geolocation: GULFPORT });
test.beforeEach(({ page, backend }) => beginAsDella(page, backend));

/**
 * Chooses the flyer and sends it at once. Tests that need the preview to stay unsent call pickFile
 * themselves.
 */
async function send(page: Page, backend: BackendControl, name: SampleFlyerName) {
  await pickFile(page, 'beacon-choose-photo', await sampleFlyer(backend, name));
  await page.getByTestId('beacon-use-photo').click();
}

test('takes a flyer from the library to its event in the Feed', async ({ page, backend }) => {
  await page.goto('/');
  await shown(page, 'day-chip-2026-05-02').click();
  await expect(page.getByTestId('feed-everything-heading')).toBeVisible();
  // Moves by the tab bar and not by a page load, which would throw away the day the Feed has just
  // loaded.
  await page.getByTestId('tab-bar').getByText('Diru Durevi').click();
  await send(page, backend, 'one-date');
  await expect(page.getByTestId('beacon-progress-title')).toHaveText('Photo received');

  await untilShown(page, backend, 'beacon-review');
  await expect(page.getByTestId('beacon-found-date')).toHaveText('Saturday, May 2, 2026');
  await expect(page.getByTestId('beacon-evidence-local')).toBeHidden();
  await page.getByTestId('beacon-edit').click();
  // Replaces the title that was read from the flyer; the Feed is searched for this one at the end.
  await page.getByTestId('beacon-field-event').fill('Firehouse Crab Boil');

  // The first confirmation fails after 300 ms. The second press gets through, so a failed one must
  // leave the corrected details in place.
  await backend.answer({ path: '/rest/v1/rpc/confirm_beacon', status: 503, delayMs: 300 });
  await page.getByTestId('beacon-confirm').click();
  await expect(page.getByTestId('beacon-confirm-problem')).toBeInViewport();
  await page.getByTestId('beacon-confirm').click();
  await untilShown(page, backend, 'beacon-landed');
  await expect(page.getByTestId('beacon-landed-title')).toBeInViewport();

  await page.getByTestId('beacon-view-live-event').click();
  await expect(page).toHaveURL(/\/event\//);
  await expect(page.getByText('Bring a chair.').filter({ visible: true })).toBeVisible();
  // Going back from the event must return to the landed flyer, not to the form that was confirmed.
  await page.goBack();
  await expect(page.getByTestId('beacon-landed')).toBeVisible();

  // The Feed had this day loaded already.
  await page.getByTestId('tab-bar').getByText('Feed').click();
  const card = page.getByTestId(/^event-card-[0-9a-f]/).filter({ hasText: 'Firehouse Crab Boil' });
  // The list doesn't keep cards far from view in the page, so the card has to be looked for while
  // scrolling. Each pass moves 1200 pixels and gives the card 200 ms to appear; passes follow
  // without a pause for up to 30 seconds.
  await expect(async () => {
    await page.getByTestId('feed-scroll').evaluate((feed) => feed.scrollBy(0, 1200));
    await expect(card).toHaveCount(1, { timeout: 200 });
  }).toPass({ intervals: [0], timeout: 30_000 });
});

test('lists the ticked dates of a flyer with many', async ({ page, backend }) => {
  await send(page, backend, 'many-dates');
  await untilShown(page, backend, 'beacon-review');
  // Of five dates three are still to come, and two of those start out ticked.
  await expect(page.getByTestId('beacon-schedule-summary')).toContainText(
    '5 dates. 2 of 3 upcoming',
  );
  await expect(page.getByTestId('beacon-schedule-check-3')).toContainText('different weekday');
  // One upcoming date is taken out and another put in, so the number ticked stays at two while the
  // choice changes.
  await page.getByRole('checkbox', { name: 'Leave out Odette & the Oarlocks' }).click();
  await page.getByRole('checkbox', { name: 'Include Junie Castellane' }).click();
  await page.getByTestId('beacon-schedule-act-2').fill('Brass Night');
  // Turns a listed trivia night into the very event the flyer names for 17 May: same title, date
  // and venue. It must be done before confirming, so that publishing finds it there and adds no
  // second one.
  await backend.post('rows', {
    table: 'events',
    where: { id: ids.event('tidewrack-trivia', '2026-05-05') },
    set: {
      title: 'Dockside Sessions: Junie Castellane',
      local_date: '2026-05-17',
      venue_id: ids.venue('pass-harbor-pavilion'),
    },
  });
  await page.getByTestId('beacon-confirm').click();

  await untilShown(page, backend, 'beacon-landed');
  // A list given to toHaveText must match in number and order, so the three rows also prove that
  // the date left out is missing. Taking direct children keeps nested elements from being counted
  // as rows.
  await expect(page.getByTestId('beacon-schedule-confirmed').locator('> *')).toHaveText([
    'Sun, Apr 26 · Dockside Sessions: The Low Tide Ramblers · Passed',
    'Sun, May 10 · Dockside Sessions: Brass Night · On Saltmere',
    'Sun, May 17 · Dockside Sessions: Junie Castellane · Already on Saltmere',
  ]);
});

test('follows a flyer to its event after the member has left it for My Beacons', async ({
  page,
  backend,
}) => {
  await send(page, backend, 'one-date');
  await untilShown(page, backend, 'beacon-review');
  const pause = (paused: boolean) =>
    backend.post('rows', { table: 'beacon_submissions', set: { paused } });
  // Paused before the confirmation, or publishing could be over before the member has reached My
  // Beacons.
  await pause(true);
  await page.getByTestId('beacon-confirm').click();
  await page.getByTestId('beacon-publishing-details').waitFor();
  await page.getByTestId('beacon-back').click();
  await page.getByTestId('beacon-view-my-beacons').click();
  await shown(page, 'my-beacons-history').getByRole('button').first().click();
  await expect(shown(page, 'beacon-confirmed-summary')).toContainText('Publishing your Vedude…');
  // Released while the entry is open, so the open page has to notice by itself that the event went
  // live.
  await pause(false);
  await untilShown(page, backend, 'beacon-view-live-event');
});

test('keeps the photo of a failed upload, and sends it to the same submission', async ({
  page,
  backend,
}) => {
  // The upload is cut off in the browser, after the submission was created but before the photo is
  // stored.
  await page.route(UPLOADS, (route) => route.abort('connectionreset'));
  await send(page, backend, 'unusable');
  await expect(page.getByTestId('beacon-failure')).toContainText("Your photo didn't send.");
  await expect(page.getByTestId('beacon-failure')).toBeInViewport();

  // The connection must be whole again before the retry, which sends the kept photo without
  // another choice of file.
  await page.unroute(UPLOADS);
  await page.getByTestId('beacon-retry').click();
  await untilShown(page, backend, 'beacon-unusable');
  const created = (await backend.requests()).filter(({ path }) =>
    path.endsWith('create_beacon_submission'),
  );
  // Two attempts at the upload, one submission: the retry must go on with the first and not create
  // another.
  expect(created).toHaveLength(1);
});

test('says in plain sight why a file is not taken', async ({ page, backend }) => {
  const notice = page.getByTestId('beacon-notice');
  const gif = Buffer.from('R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==', 'base64');
  await pickFile(page, 'beacon-choose-photo', {
    name: 'a.gif',
    mimeType: 'image/gif',
    buffer: gif,
  });
  await expect(notice).toContainText("can't take that kind of image");
  await expect(notice).toBeInViewport({ ratio: 1 });

  // A good photo comes first, so there is something to lose when the next file is refused.
  const flyer = await sampleFlyer(backend, 'weekly');
  await pickFile(page, 'beacon-choose-photo', flyer);
  // Joining to a greater length than the data fills the rest with zeros. The file is thus one byte
  // over the limit and still begins as a real image.
  await pickFile(page, 'beacon-retake', {
    ...flyer,
    buffer: Buffer.concat([flyer.buffer], BEACON_MAX_BYTES + 1),
  });
  await expect(notice).toContainText('larger than Saltmere can take');
  await expect(notice).toBeInViewport({ ratio: 1 });
  // The refused file must not push out the photo chosen before it.
  await expect(page.getByTestId('beacon-preview-image')).toBeVisible();
});

test('reopens a held Vedude from My Beacons, as it stands by then', async ({ page, backend }) => {
  const id = ids.submission('held');
  await page.getByTestId('beacon-view-my-beacons').click();
  await shown(page, `my-beacon-${id}`).click();
  await expect(page.getByTestId('beacon-hold-reason')).toHaveText(
    'We couldn’t confidently match this event location yet.',
  );
  // A picture that failed to load has a natural width of 0, so this proves that the stored photo
  // arrived and not merely that its element is there.
  await expect(page.getByRole('img', { name: 'The photo you sent' })).toHaveJSProperty(
    'naturalWidth',
    960,
  );

  await page.reload();
  await page.getByRole('button', { name: 'Back to My Beacons' }).click();
  // Changed while the list is on screen. Opening the entry must fetch its present state and not
  // show the reason seen earlier.
  await backend.post('rows', {
    table: 'beacon_submissions',
    where: { id },
    set: { closer_look: true },
  });
  await shown(page, `my-beacon-${id}`).click();
  await expect(page.getByTestId('beacon-heading')).toHaveText('Needs a Closer Look');

  await page.getByTestId('tab-account').click();
  await press(page, 'my-beacons-back', 'account-sign-out', 'tab-beacon');
  // The end of the pattern matters: the tab must open at its start, with no trace of the
  // submission the signed-out member had open.
  await expect(page).toHaveURL(/\/beacon$/);
});

test('leads from an empty Feed to the tab', async ({ page, backend }) => {
  // Without a condition the removal takes in the whole table, which leaves the Feed with nothing
  // in the area.
  await backend.post('rows', { table: 'events', remove: true });
  await page.goto('/');
  await page.getByTestId('area-empty-spot-event').click();
  await expect(page.getByTestId('beacon-take-photo')).toBeVisible();
});

test('brings a visitor back from signing in, and shows them nothing of the member before', async ({
  page,
  backend,
}) => {
  // Chosen but not sent, so the photo exists only in the page when its member signs out.
  await pickFile(page, 'beacon-choose-photo', await sampleFlyer(backend, 'weekly'));
  await expect(page.getByTestId('beacon-preview')).toBeVisible();
  await page.getByTestId('tab-bar').getByText('Account').click();
  await page.getByTestId('account-sign-out').click();
  await page.getByTestId('tab-bar').getByText('Diru Durevi').click();
  // For a visitor this button leads to signing in, not to the choice of a file.
  await page.getByTestId('beacon-choose-photo').click();

  await page.getByTestId('account-continue-email').click();
  await page.getByTestId('account-email-input').fill(MEMBERS.rosalind.email);
  await page.getByTestId('account-email-input').press('Enter');
  await enterCode(page, CODE);
  await expect(page.getByTestId('beacon-intro')).toBeVisible();
  // Another member has signed in, so the photo left by the first must be gone.
  await expect(page.getByTestId('beacon-preview')).toHaveCount(0);
});
