/*
 * Checks that a result which arrives after its page has closed is still told to the member through
 * a dialog. One test body runs over three pages: the typed form, the question about a listed
 * event, and the flyer review. Each run presses a button, unmounts the page while the repository's
 * answer is held back, then lets the answer go and looks at the one dialog call.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ReactElement } from 'react';

import { TypedListedOffer } from '@/beacon/listed/TypedListedOffer';
import { BeaconReview } from '@/beacon/review/BeaconReview';
import { emptyCommunityDraft } from '@/beacon/typed/community-draft';
import { CommunityEventForm } from '@/beacon/typed/CommunityEventForm';
import { saveCommunityDraft } from '@/beacon/typed/draft-store';
import { BeaconError } from '@/data/beacons/beacon-error';
import { type TypedBeaconAnswer } from '@/data/beacons/typed-beacon';
import { notify } from '@/platform/dialogs/dialogs';
import { readFacts } from '@test/fake-beacons';
import { render } from '@test/render';
import { touchable } from '@test/touchable';
import { held, LISTING, typedRepository } from '@test/typed-beacons';

jest.mock('@/platform/dialogs/dialogs');

const JAM = { event: 'Jam', date: '2026-03-14', place: 'The Dock' };
const LOST: TypedBeaconAnswer = { ok: false, refusal: 'unavailable' };
const MATCHED = held('already-listed', { venueId: 'dock' });

type Page = (repository: ReturnType<typeof typedRepository>) => ReactElement;

const form: Page = (repository) => (
  <CommunityEventForm
    onBack={jest.fn()}
    onOpenEvent={jest.fn()}
    onPosted={jest.fn()}
    onSignIn={jest.fn()}
    onUsePhoto={jest.fn()}
    repository={repository}
  />
);
const offer: Page = (repository) => (
  <TypedListedOffer
    confirmed={{ ...JAM, startTime: null, endTime: null, venueId: 'dock' }}
    onAnswered={jest.fn()}
    repository={repository}
    submissionId="mine"
  />
);
/**
 * The review gets a callback instead of a repository answer. Awaiting readBeacon holds it back
 * until the test's `close`, and the throw then stands for a lost confirmation.
 */
const review: Page = ({ readBeacon }) => (
  <BeaconReview
    facts={readFacts(JAM)}
    onConfirm={async () => {
      await readBeacon('mine');
      throw new BeaconError('unavailable');
    }}
  />
);

// Each row gives a name, the page, the repository's answer, the button to press and the start or a
// part of the expected sentence.
it.each<[string, Page, TypedBeaconAnswer, string, RegExp]>([
  ['a lost typed event', form, LOST, 'community-post', /^That didn’t go through/],
  ['one that may be listed', form, MATCHED, 'community-post', /^Saltmere already has this at The/],
  ['a flyer’s confirmation', review, LOST, 'beacon-confirm', /^That didn’t go through/],
  ['a different event', offer, LOST, 'community-listed-different', /^That didn’t go through/],
  ['one of the same name', offer, MATCHED, 'community-listed-different', /has the same name/],
])('tells of %s once its page has closed', async (_, page, answer, button, sentence) => {
  // The mock is shared by the rows, so calls from an earlier one must not count.
  jest.mocked(notify).mockClear();
  // With `reviewing` set, the typed form opens at its preview, where the post button is.
  await saveCommunityDraft('ana', {
    ...emptyCommunityDraft(),
    ...{ title: JAM.event, date: JAM.date, place: JAM.place, reviewing: true },
  });
  // A promise's executor runs at once, so `close` is the real resolver before anything uses it.
  let close = () => {};
  const closed = new Promise<void>((resolve) => (close = resolve));
  const repository = typedRepository([LISTING]);
  repository.submitTypedBeacon.mockReturnValue(closed.then(() => answer));
  repository.readBeacon.mockReturnValue(closed.then(() => null));
  const { unmount } = render(page(repository), { member: 'ana', now: '2026-03-11T18:00:00Z' });
  // Lets work begun on mounting, such as loading the draft, finish before the button is looked up.
  await act(async () => {});
  const pressed = await touchable(screen.getByTestId(button));
  await act(async () => fireEvent.press(pressed));
  // Guards against a dialog that comes too early, while the page is still open.
  expect(notify).not.toHaveBeenCalled();
  unmount();
  await act(async () => close());
  // Comparing the whole call list also fails on a second dialog.
  expect(jest.mocked(notify).mock.calls).toEqual([[{ title: expect.stringMatching(sentence) }]]);
});
