/*
 * Tests the typed event form from the member's side: filling in, previewing, posting, going back,
 * and what becomes of the draft along the way. Most tests save a draft for 'ana', mount the form
 * through `open`, press buttons by test id, then look at the page shown, the callbacks and the
 * stored draft. The clock starts at 11 March 2026, so the sample event on the 14th lies ahead.
 * Answers are held back with promises where a test needs the form in the middle of posting.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { type CommunityDraft, emptyCommunityDraft } from '@/beacon/typed/community-draft';
import { CommunityEventForm } from '@/beacon/typed/CommunityEventForm';
import { loadCommunityDraft, saveCommunityDraft } from '@/beacon/typed/draft-store';
import { forgetChanges } from '@/common/changes-under-way';
import { type TypedBeaconAnswer } from '@/data/beacons/typed-beacon';
import { render } from '@test/render';
import { touchable } from '@test/touchable';
import { held, LISTING, PUBLISHED, typedRepository } from '@test/typed-beacons';

/**
 * Complete enough to post. `reviewing` makes the form open at its preview; tests that need the
 * fields first set it to false.
 */
const WHOLE = { title: 'Open Mic', date: '2026-03-14', place: 'The Pier', reviewing: true };

const LOST: TypedBeaconAnswer = { ok: false, refusal: 'unavailable' };

/**
 * An empty async act lets pending promises, such as the load of a draft, finish and render.
 */
const settle = () => act(async () => {});

/**
 * Waits until the button can be touched, then lets the work that the press starts settle.
 */
async function press(id: string) {
  const button = await touchable(screen.getByTestId(id));
  await act(async () => fireEvent.press(button));
}

/**
 * Null leaves the stored draft as it is, to mount the form a second time; an empty object stores a
 * blank one. The draft is saved before rendering because the form loads it on mounting. Each call
 * makes its own repository and callbacks.
 */
async function open(fields: Partial<CommunityDraft> | null, available = true) {
  if (fields) await saveCommunityDraft('ana', { ...emptyCommunityDraft(), ...fields });
  const props = {
    repository: typedRepository([LISTING]),
    onBack: jest.fn(),
    onPosted: jest.fn(),
    onSignIn: jest.fn(),
    onOpenEvent: jest.fn(),
    onUsePhoto: jest.fn(),
  };
  const view = render(<CommunityEventForm {...props} available={available} />, {
    member: 'ana',
    now: '2026-03-11T18:00:00Z',
  });
  await settle();
  return { ...props, ...view };
}

test('offers a photo when typed events are switched off', async () => {
  const { onUsePhoto } = await open({}, false);
  await press('community-unavailable-use-photo');
  expect(onUsePhoto).toHaveBeenCalled();
});

test('marks problems from the first Preview on, until they are mended or it starts over', async () => {
  await open({});
  expect(screen.queryByTestId('community-start-over')).toBeNull();
  await press('community-preview-button');
  // A blank draft has three problems. Filling in the place clears that one at once, with no second
  // Preview.
  expect(screen.getAllByTestId(/^community-error-/)).toHaveLength(3);
  fireEvent.changeText(screen.getByTestId('beacon-field-place'), 'The Pier');
  expect(screen.queryByTestId('community-error-place')).toBeNull();

  await press('community-start-over');
  expect(screen.queryByTestId('community-errors')).toBeNull();
  expect(screen.getByTestId('beacon-field-place')).toHaveDisplayValue('');
  // Starting over removes the stored draft too, not just the letters on screen.
  expect(await loadCommunityDraft('ana')).toBeNull();
});

test('shows each member their own draft, as they left it', async () => {
  const { change } = await open({});
  fireEvent.changeText(screen.getByTestId('community-title'), 'Surprise party');
  // Null is a guest. Neither the guest nor 'ben' may see the title, and it must be back when 'ana'
  // returns to the same mounted form.
  for (const [member, title] of [
    [null, ''],
    ['ben', ''],
    ['ana', 'Surprise party'],
  ] as const) {
    change({ member });
    await settle();
    expect(screen.getByTestId('community-title')).toHaveDisplayValue(title);
  }
});

test('keeps a draft from a guest’s letters while its member’s sign-in has run out', async () => {
  const { change, onSignIn } = await open(WHOLE);
  // Signed out, but still naming the member whose sign-in ran out, which sets this apart from a
  // plain guest.
  const expired = { status: 'signed-out', expiredMember: 'ana' } as const;
  change({ member: expired });
  await settle();
  expect(screen.getByTestId('community-problem')).toHaveTextContent(/Your details are saved\.$/);
  // With no title field on screen, nothing a guest types can reach the saved details.
  expect(screen.queryByTestId('community-title')).toBeNull();
  await press('community-sign-in-again');
  expect(onSignIn).toHaveBeenCalled();

  change({ member: 'ana' });
  await settle();
  expect(screen.getByTestId('community-review')).toHaveTextContent(/Open Mic/);
  await press('community-edit');
  await press('community-start-over');
  // After starting over there are no details left to keep, so the same expired sign-in now shows
  // an empty form.
  change({ member: expired });
  await settle();
  expect(screen.getByTestId('community-title')).toHaveDisplayValue('');
});

test('a double tap on Preview neither posts the event nor closes its preview', async () => {
  const { repository } = await open({ ...WHOLE, reviewing: false });
  await press('community-preview-button');
  // These presses skip the wait in `press`, so they land right after the preview appears, as the
  // second half of a double tap would. The later press does wait, and posts once.
  for (const id of ['community-post', 'community-edit'])
    await act(async () => fireEvent.press(screen.getByTestId(id)));
  expect(repository.submitTypedBeacon).not.toHaveBeenCalled();
  await press('community-post');
  expect(repository.submitTypedBeacon).toHaveBeenCalledTimes(1);
});

test('returns to the form when the day has passed since the preview', async () => {
  const { change, repository } = await open(WHOLE);
  // Moves the clock to 15 March, one day past the event, while its preview is open. Posting must
  // check the day again.
  change({ now: '2026-03-15T18:00:00Z' });
  await press('community-post');
  expect(screen.getByTestId('community-error-date')).toHaveTextContent(/That day has passed/);
  expect(repository.submitTypedBeacon).not.toHaveBeenCalled();
});

test('goes back a page at a time', async () => {
  const { onBack } = await open({ ...WHOLE, venueId: emptyCommunityDraft().clientKey });
  await press('community-post');
  // Each Back uncovers the page before: the listed question, the preview, the form. Only the third
  // leaves, so onBack is still uncalled at the start of each round.
  for (const page of ['community-listed', 'community-review', 'community-event-form']) {
    expect(screen.getByTestId(page)).toBeVisible();
    expect(onBack).not.toHaveBeenCalled();
    await press('account-page-back');
  }
  expect(onBack).toHaveBeenCalledTimes(1);
});

test('sends one post at a time, stays meanwhile, and ends a held one on Back', async () => {
  const { repository, onPosted } = await open(WHOLE);
  let answer = () => {};
  repository.submitTypedBeacon.mockReturnValue(
    new Promise((resolve) => (answer = () => resolve(held('already-listed', { venueId: 'pier' })))),
  );
  const button = await touchable(screen.getByTestId('community-post'));
  // Both presses share one act, so the second arrives before the form has rendered its posting
  // state.
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  // Back does nothing while the post is on its way: the button still reads 'Posting…' afterwards.
  await press('account-page-back');
  expect(screen.getByTestId('community-post')).toHaveTextContent('Posting…');
  await act(async () => answer());
  expect(repository.submitTypedBeacon).toHaveBeenCalledTimes(1);
  // The answer is in but the question about the listed event is still open, so the draft stays,
  // marked as submitted. Back then reports the outcome and clears it.
  expect(await loadCommunityDraft('ana')).toMatchObject({ submitted: true });

  await press('account-page-back');
  expect(onPosted.mock.calls).toMatchObject([[{ outcome: 'already-listed', eventId: 'trivia' }]]);
  expect(await loadCommunityDraft('ana')).toBeNull();
});

describe('left while it posts', () => {
  // The wait for an earlier post runs on timers, which a test can then move forward without real
  // delay.
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  // Closes the form with its post unanswered and returns the function that answers it, so each
  // test decides when the first post ends.
  async function leavePosting() {
    const { repository, unmount } = await open(WHOLE);
    let end = (_: TypedBeaconAnswer) => {};
    repository.submitTypedBeacon.mockReturnValue(new Promise((resolve) => (end = resolve)));
    await press('community-post');
    unmount();
    return (answer: TypedBeaconAnswer) => act(async () => end(answer));
  }

  test.each([
    ['empty after a success', PUBLISHED, 'community-event-form'],
    ['with the details after a failure', LOST, 'community-review'],
  ])('opens again once that has ended, %s', async (_, answer, page) => {
    const end = await leavePosting();
    // The draft is marked as sent before any answer, which is how a form opened later knows of the
    // post.
    expect(await loadCommunityDraft('ana')).toMatchObject({ title: 'Open Mic', sent: true });
    // This second form has a repository of its own, so it can learn of the end only from the first
    // form's work.
    await open(null);
    expect(screen.getByText('One moment…')).toBeVisible();
    await end(answer);
    expect(screen.getByTestId(page)).toBeVisible();
    // After a failure the same details can be posted again; after a success the form is blank.
    if (page === 'community-review') expect(screen.getByTestId('community-post')).toBeEnabled();
    else expect(screen.getByTestId('community-title')).toHaveDisplayValue('');
  });

  test('shows it as it is being posted after ten seconds, and gives way to the next', async () => {
    const end = await leavePosting();
    const { onBack } = await open(null);
    // Well past the ten seconds, the waiting note has given way to the details. They can't be
    // edited while the post may still succeed.
    await act(() => jest.advanceTimersByTimeAsync(25_000));
    expect(screen.getByTestId('community-review')).toHaveTextContent(/Open Mic.*Posting…/);
    expect(screen.getByTestId('community-edit')).toBeDisabled();
    await press('account-page-back');
    expect(onBack).toHaveBeenCalledTimes(1);
    // The first post ends only now, and the form still on screen becomes blank for the next event.
    await end(PUBLISHED);
    expect(screen.getByTestId('community-title')).toHaveDisplayValue('');
  });

  test('leaves the next event’s draft alone when it ends late', async () => {
    const end = await leavePosting();
    // The member has signed out and in again: nobody waits any more.
    forgetChanges();
    await open(null);
    await press('community-edit');
    await press('community-start-over');
    fireEvent.changeText(screen.getByTestId('community-title'), 'Fish Fry');
    // The late success belongs to 'Open Mic'. It must not clear the draft that has since become
    // 'Fish Fry', nor mark it as sent.
    await end(PUBLISHED);
    expect(await loadCommunityDraft('ana')).toMatchObject({ title: 'Fish Fry', sent: false });
  });
});

// The member's answer that this is a different event holds for one place. A new title keeps the
// flag, while a new place resets it, so the question can come up again.
test('forgets "a different event" for another place, not for another title', async () => {
  await open({ distinctFromListed: true });
  fireEvent.changeText(screen.getByTestId('community-title'), 'Open Mic');
  expect(await loadCommunityDraft('ana')).toMatchObject({ distinctFromListed: true });
  fireEvent.changeText(screen.getByTestId('beacon-field-place'), 'Wharf');
  expect(await loadCommunityDraft('ana')).toMatchObject({ distinctFromListed: false });
});
