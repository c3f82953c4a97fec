/*
 * Checks that what one member typed, opened or set going on a device is neither shown to the next
 * member nor sent in their name. The long test leaves drafts and unanswered requests in each tab,
 * signs out, signs the next member in and only then lets the old answers arrive; at the end the
 * first member returns and finds her own things. The shorter tests, made from a table, leave one
 * page open in a second window while the first signs out. Both rest on SECRET as a marker and on
 * expectNoTrace, which searches everything a page holds.
 */
import { type Page } from '@playwright/test';

import { ids } from '../backend/ids';
import { OWNERS } from '../backend/program/businesses';
import { PROFILES } from '../backend/program/profiles';
import { GULFPORT, NOW, TODAY } from '../test/route-visits';
import { type BackendControl } from './support/backend-control';
import { sampleFlyer } from './support/flyers';
import { shiftDate } from './support/shift-date';
import { CODE, enterCode, enterEmail, signIn } from './support/sign-in';
import { openPalette, pickFile, press, shown } from './support/steps';
import { expect, test } from './support/test';

/** In all that the first member types, and nowhere else. */
const SECRET = 'Zanzibar';
const DELLA = PROFILES.della.email;
const THEO = PROFILES.theo.email;
const OWEN = OWNERS.owen.email;
const NEXT = PROFILES.otis.email;
/**
 * Matches the first member's address or handle, which must not linger even where nothing was
 * typed.
 */
const DELLAS_OWN = /della\.fontaine|della_f/i;
const EVENT = ids.event('harbor-chorus', TODAY);

test.use({ geolocation: GULFPORT, permissions: ['geolocation'], actionTimeout: 20_000 });

test.beforeEach(async ({ page, backend }) => {
  await backend.reset(NOW);
  // Has to come before the page loads anything. The second windows opened further down get the
  // same treatment.
  await shiftDate(page, NOW);
});

/** Of the pages beneath the top one and in other tabs too, with their labels and fields. */
const allOf = (page: Page) =>
  page.evaluate(() => {
    // The text of the body leaves out what stands in fields and labels, so both are gathered
    // separately and joined to it.
    const fields = document.querySelectorAll<HTMLInputElement>('input, textarea');
    const labelled = document.querySelectorAll('[aria-label]');
    return [
      document.body.textContent,
      ...Array.from(fields, ({ value }) => value),
      ...Array.from(labelled, ({ ariaLabel }) => ariaLabel),
    ].join('\n');
  });

async function expectNoTrace(page: Page, ...traces: RegExp[]) {
  const trace = new RegExp([SECRET, ...traces.map(({ source }) => source)].join('|'), 'i');
  // Polls for the matched text instead of a yes or no, so that a failure names what was left
  // behind.
  await expect.poll(async () => trace.exec(await allOf(page))?.[0]).toBeUndefined();
}

/** The backend does the work at once, and its answers wait until they are let through. */
function slowAnswers(page: Page) {
  // One entry for each answer held so far, shared by all calls of hold until letThrough releases
  // them together.
  const waiting: (() => Promise<void>)[] = [];
  return {
    async hold(path: RegExp, action: () => Promise<unknown>) {
      // Remembered so that the wait at the end looks for a new entry and isn't satisfied by
      // earlier ones.
      const before = waiting.length;
      let taken = false;
      await page.route(path, async (route) => {
        // Each call holds just one POST. Later ones, and other methods, pass on to whatever else
        // handles the route, as the handler stays in place for the rest of the test.
        if (taken || route.request().method() !== 'POST') return route.fallback();
        // Set before the request is awaited, or a second POST arriving meanwhile would be held as
        // well.
        taken = true;
        // Sends the request on, so the backend has already made the change by the time its answer
        // is kept here.
        const response = await route.fetch();
        // The app may have given the request up by then.
        waiting.push(() => route.fulfill({ response }).catch(() => {}));
      });
      await action();
      // The step ends once the answer is in hand. Otherwise the test could sign out before the
      // request had even been made.
      await expect.poll(() => waiting.length, `${path} is asked`).toBeGreaterThan(before);
    },
    letThrough: () => Promise.all(waiting.map((answer) => answer())),
  };
}

/** Without loading the page anew, which would forget all that is only in memory. */
async function signInHere(page: Page, email: string) {
  // Fills in the form on the page that is open, and takes the address shown in the account as the
  // sign that it worked.
  await enterEmail(page, email);
  await enterCode(page, CODE);
  await expect(shown(page, 'account-identity')).toContainText(email);
}

const reminders = (page: Page) => page.evaluate(() => localStorage.getItem('page-notifications'));

/** A press on the tab that was chosen a moment ago. Sooner, it would be the second tap of a double one. */
async function pressAgain(page: Page, tab: string) {
  // Half a second sets the two presses apart.
  await page.waitForTimeout(500);
  await press(page, tab);
}

/**
 * The log is cut at an earlier count, so just the later requests remain. As one JSON text they can
 * be searched whole, whatever field a word is in.
 */
const sentSince = async (backend: BackendControl, count: number) =>
  JSON.stringify((await backend.requests()).slice(count));

test('a member leaves something half done everywhere, and the next sees none of it', async ({
  page,
  backend,
}) => {
  // Far more steps than in a usual test, so the limit is three minutes.
  test.setTimeout(180_000);
  const answers = slowAnswers(page);
  await signIn(page, DELLA);

  await test.step('a reminder', async () => {
    await press(page, 'account-going');
    // The reminder is set on an event in her list. It is one of the things that must vanish at
    // sign-out and come back with her.
    await shown(page, /^going-row-/)
      .getByText('Symphony by the Sound')
      .click();
    await press(page, 'reminder-offer');
    await expect.poll(() => reminders(page)).toContain('Symphony');
    await press(page, 'event-back', 'account-page-back');
  });

  await test.step('Diru Durevi: a typed event, a business and a flyer', async () => {
    await press(page, 'tab-beacon', 'beacon-enter-details');
    await shown(page, 'community-title').fill(`${SECRET} Supper`);
    await press(page, 'account-page-back', 'beacon-business-event', 'business-start-manual');
    await shown(page, 'business-name').fill(`${SECRET} Café`);
    // Pressing the open tab again leads back to its first page, where the photo is chosen. The
    // business form is left half filled.
    await pressAgain(page, 'tab-beacon');
    await pickFile(page, 'beacon-choose-photo', await sampleFlyer(backend, 'one-date'));
    // The flyer is already with the backend when this step ends, but the app hasn't been told.
    await answers.hold(/beacon-inbox/, () => press(page, 'beacon-use-photo'));
  });

  await test.step('Feed: an event’s marks, a note, a Vaduvodu’s link and categories', async () => {
    await press(page, 'tab-feed', 'search-button');
    await shown(page, 'search-input').fill('harbor chorus');
    await press(page, `event-card-${EVENT}`, 'plan-with-friends-toggle', 'vaduvodu-toast-open');
    await answers.hold(/create_vaduvodu/, () => press(page, 'vaduvodu-send'));
    await press(page, 'tab-feed');
    await openPalette(page);
    await answers.hold(/set_category_preference/, () => press(page, 'category-palette-sports'));
    await press(page, 'category-palette-close');

    // Searched for and opened a second time, so that the tab is left with both a search text and
    // an event page in it.
    await press(page, 'search-button');
    await shown(page, 'search-input').fill('harbor chorus');
    await press(page, `event-card-${EVENT}`);
    await answers.hold(/event_favorites/, () => press(page, 'favorite-toggle'));
    await answers.hold(/v1\/event_thumbs_up/, () => press(page, 'thumbs-up-toggle'));
    await answers.hold(/v1\/event_going/, () => press(page, 'going-toggle'));
    await answers.hold(/event_confirmation/, () => press(page, 'event-confirmation-on'));
    await shown(page, 'community-composer-input').fill(`${SECRET} has parking`);
    // The held answer is a failure this time. Its message would belong to the first member's note,
    // and the next member must not see it.
    await backend.answer({ path: '/rest/v1/rpc/add_event_comment', status: 503 });
    await answers.hold(/add_event_comment/, () => press(page, 'community-post'));
  });

  await test.step('Account: the profile, a search for people, a plan and the credit', async () => {
    await press(page, 'tab-account', 'account-identity', 'my-profile-edit');
    await shown(page, 'name-nickname-input').fill(SECRET);
    await answers.hold(/save_my_profile/, () => press(page, 'name-profile-save'));
    await pressAgain(page, 'tab-account');
    await press(page, 'account-friends');
    await shown(page, 'friends-search-input').fill(SECRET);
    await answers.hold(/search_members/, () => press(page, 'friends-search'));
    await press(page, 'tab-account', 'account-my-vaduvodus');
    await press(page, `my-vaduvodu-row-${ids.vaduvodu('active')}`);
    await shown(page, 'vaduvodu-plan-composer').fill(`${SECRET} first?`);
    await answers.hold(/add_vaduvodu_comment/, () => press(page, 'vaduvodu-plan-post'));
    // Opening the tab asks for her notifications. If this answer were taken in later, her count
    // would show for the next member.
    await answers.hold(/my_notifications/, () => press(page, 'tab-account'));
    await shown(page, 'beacon-credit-name').fill(SECRET);
    await answers.hold(/set_beacon_credit/, () => press(page, 'beacon-credit-save'));
  });

  await press(page, 'account-sign-out');
  await expect(shown(page, 'account-signed-out')).toBeVisible();
  // Checked first while nobody is signed in, before the next member's own data can cover anything
  // up.
  await expectNoTrace(page, DELLAS_OWN);
  // Marks the place in the log from which all requests count as the next member's.
  const asked = (await backend.requests()).length;
  await signInHere(page, NEXT);
  // The order matters: the answers asked for by the first member arrive once the second is signed
  // in, when they could do harm.
  await answers.letThrough();

  await test.step('the next member', async () => {
    // Brings back the event page the first member left open, now read for someone else.
    await press(page, 'tab-feed');
    for (const mark of ['favorite-toggle', 'thumbs-up-toggle', 'going-toggle']) {
      // While a mark is busy its state isn't settled, so that has to end before the state is
      // checked.
      await expect(shown(page, mark)).toHaveAttribute('aria-busy', 'false');
      await expect(shown(page, mark)).toHaveAttribute('aria-pressed', 'false');
    }
    await expect(shown(page, 'event-confirmation-on')).toHaveText('I know it’s on');
    await expect(shown(page, 'community-composer-input')).toBeEditable();
    await expect(page.getByTestId(/^(community-problem|reminder-control)$/)).toHaveCount(0);
    await expect(page.getByTestId('search-input')).toHaveValue('');
    await expectNoTrace(page, DELLAS_OWN);
    await pressAgain(page, 'tab-feed');
    await openPalette(page);
    // The first member's press on this category must not carry over: for the next member it is
    // still on.
    await expect(shown(page, 'category-palette-sports')).toHaveAttribute('aria-pressed', 'true');
    await press(page, 'category-palette-close');

    await press(page, 'tab-beacon');
    await expect(shown(page, 'beacon-intro')).toBeVisible();
    await press(page, 'beacon-enter-details');
    await expect(shown(page, 'community-title')).toHaveValue('');
    await press(page, 'account-page-back', 'beacon-business-event', 'business-start-manual');
    await expect(shown(page, 'business-name')).toHaveValue('');

    await press(page, 'tab-account');
    // The next member's own count, not the one in the answer that was held.
    await expect(shown(page, 'account-notifications')).toContainText('· 2 new');
    await expect(page.getByTestId('account-my-beacons-state')).toHaveCount(0);
    // What is collected belongs to the phone; its link, to whoever made it.
    await expect(shown(page, 'account-vaduvodu-draft')).toContainText('1 event · Only on this');
    await press(page, 'account-my-vaduvodus');
    await expect(shown(page, 'my-vaduvodus-empty')).toBeVisible();
    await expectNoTrace(page, DELLAS_OWN);
    // Seeing nothing on the page isn't enough. No draft may have been sent off under the next
    // member's name either.
    expect(await sentSince(backend, asked)).not.toContain(SECRET);
    // An empty object, not a missing entry: the app has cleared the reminders it had stored.
    expect(await reminders(page)).toBe('{}');
  });

  await test.step('the first member finds her drafts and her reminder again', async () => {
    await pressAgain(page, 'tab-account');
    await press(page, 'account-sign-out');
    await backend.post('clock', { forwardSeconds: 60 });
    await signInHere(page, DELLA);
    // Her reminder and her drafts were put away at sign-out rather than lost, and return with her.
    await expect.poll(() => reminders(page)).toContain('Symphony');
    await press(page, 'tab-beacon');
    await expect(shown(page, 'business-name')).toHaveValue(`${SECRET} Café`);
    // Loads the app anew, so this draft must have been stored and not merely held in memory.
    await page.goto('/beacon/details');
    await expect(shown(page, 'community-title')).toHaveValue(`${SECRET} Supper`);
  });
});

/**
 * One case of the table below. Each gives a field, a text of the member's own or both, as a case
 * with neither would have nothing of its own to look for.
 */
interface OpenPage {
  as: string;
  path: string;
  /** Pressed first. */
  open?: string[];
  /** Gets the secret. */
  field?: string;
  /** What the page shows of the member. */
  own?: RegExp;
}

const LIVE_OAK = `/account/business/${ids.business('live-oak-social')}`;
/**
 * The id of a connection is made from the member and the business together, so it is specific to
 * this owner.
 */
const IMPORTS = `/account/business-connections/${ids.connection(ids.member(OWEN), 'live-oak-social')}`;

// prettier-ignore
const OPEN_PAGES: Record<string, OpenPage> = {
  'the profile editor': { as: DELLA, path: '/account/profile-edit', field: 'name-nickname-input', own: /Fontaine/ },
  'friends': { as: DELLA, path: '/account/friends', field: 'friends-search-input', own: /@rosalind/ },
  'a question before blocking': { as: DELLA, path: '/account/friends', open: ['friend-menu-TheoOnTheBay', 'friend-block-TheoOnTheBay'], own: /Theo/ },
  'notifications': { as: DELLA, path: '/account/notifications', own: /3 locals upvoted/ },
  'a plan': { as: DELLA, path: `/account/vaduvodu/${ids.vaduvodu('active')}`, field: 'vaduvodu-plan-composer', own: /Roz/ },
  'a Vaduvodu’s editor': { as: DELLA, path: `/account/vaduvodu/${ids.vaduvodu('changed')}`, open: ['my-vaduvodu-arrange'], field: 'my-vaduvodu-title-input', own: /Least Tern/ },
  'a friend’s Vaduvodu': { as: DELLA, path: `/account/shared-vaduvodu/${ids.vaduvodu('received')}`, own: /Roz/ },
  'a Vaduvodu being sent': { as: DELLA, path: `/account/vaduvodu/${ids.vaduvodu('active')}`, open: ['send-to-friend-open'], own: /Send to Theo/ },
  'a Vedude being corrected': { as: DELLA, path: '/account/my-beacons', open: [`my-beacon-${ids.submission('ready')}`, 'beacon-edit'], field: 'beacon-field-event' },
  'a start time': { as: DELLA, path: `/event/${ids.event('gumbo-on-the-porch', TODAY)}`, open: ['time-report-prompt'], own: /Choose a start time/ },
  'a report': { as: THEO, path: `/event/${ids.event('whole-block-yard-sale', TODAY)}`, open: ['community-report', 'report-target-content', 'report-reason-other', 'report-send'], own: /will review your report/ },
  'the typed event': { as: DELLA, path: '/beacon/details', field: 'community-title' },
  'a business’s dashboard': { as: OWEN, path: LIVE_OAK, own: /Live Oak/ },
  'a business’s editor': { as: OWEN, path: `${LIVE_OAK}/edit`, field: 'edit-name' },
  'a business’s new event': { as: OWEN, path: `${LIVE_OAK}/event`, field: 'event-title', own: /Live Oak/ },
  'the Facebook Pages': { as: OWEN, path: '/account/business-connections', own: /Captain Elby/ },
  'a Page’s imports': { as: OWEN, path: IMPORTS, own: /Live Oak/ },
  'an import’s details': { as: OWEN, path: `${IMPORTS}/detail/${ids.importItem('live-oak-social', 'soon')}`, field: 'business-detail-title', own: /Live Oak/ },
};

// Sign out stands beneath these pages, but a session also ends from elsewhere.
for (const [name, { as, path, open = [], field, own }] of Object.entries(OPEN_PAGES)) {
  test(`${name} keeps nothing of a member who signs out in another window`, async ({
    page,
    context,
  }) => {
    // Triples the time limit, since each case signs in twice and works two windows.
    test.slow();
    await signIn(page, as);
    // A page of the same context shares its storage, so signing out in the first window also ends
    // the session in this one.
    const left = await context.newPage();
    await shiftDate(left, NOW);
    await left.goto(path);
    await press(left, ...open);
    // The member's text must be seen before sign-out. If it had never appeared, its absence later
    // would prove nothing.
    if (own) await expect.poll(() => allOf(left)).toMatch(own);
    if (field) await shown(left, field).fill(SECRET);
    const traces = own ? [own] : [];

    await press(page, 'account-sign-out');
    // Nobody touches the second window: it has to clear itself when the session ends elsewhere.
    await expectNoTrace(left, ...traces);
    // Every change of member has the events read anew.
    const asksAsNext = left.waitForResponse(/v1\/events/);
    await signInHere(page, NEXT);
    await asksAsNext;
    // A page still loading would hold no trace merely because it holds nothing yet, so all visible
    // progress bars must be gone first.
    await expect(left.getByRole('progressbar').filter({ visible: true })).toHaveCount(0);
    // Checked a second time, because what was cleared at sign-out could return when the page is
    // read for the next member.
    await expectNoTrace(left, ...traces);
  });
}
