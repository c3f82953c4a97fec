/*
 * Exercises the offer through its rendered buttons and texts, against a mocked repository. The
 * cases differ in whether the venue is known at the start and in what the repository answers to a
 * post. With a known venue, the first post comes from a press; without one, it comes from loading
 * the list.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { TypedListedOffer } from '@/beacon/listed/TypedListedOffer';
import { type ConfirmedBeacon } from '@/data/beacons/beacon-reading';
import { onListingChange } from '@/data/events/listing-changes';
import { render } from '@test/render';
import { held, LISTING, PUBLISHED, typedRepository } from '@test/typed-beacons';

const CONFIRMED: ConfirmedBeacon = {
  event: 'Open Mic',
  date: '2026-03-14',
  place: 'The Pier',
  startTime: null,
  endTime: null,
};

/**
 * The spread of more comes last, so a test can override the venue: passing venueId as undefined
 * removes 'pier' and makes the component ask the backend. The empty act lets the pending load
 * settle before the test goes on.
 */
async function offer(repository = typedRepository([LISTING]), more = {}) {
  const onAnswered = jest.fn();
  const confirmed = { ...CONFIRMED, venueId: 'pier', ...more };
  render(<TypedListedOffer {...{ repository, confirmed, onAnswered }} submissionId="mine" />);
  await act(async () => {});
  return { repository, onAnswered };
}

/**
 * A function, so that the button is looked up afresh at the time of each press.
 */
const different = () => screen.getByTestId('community-listed-different');

test('posts once as a different event, and hands over a live reading', async () => {
  const announced = jest.fn();
  const stop = onListingChange(announced);
  const { repository, onAnswered } = await offer();
  expect(screen.getByText(/has this at The Pier on Saturday, March 14, 2026\./)).toBeVisible();
  // The same button is pressed twice within one act. toMatchObject compares the length of arrays
  // too, so the single expected call also proves that the second press sent nothing.
  const button = different();
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  // Unsubscribes before the remaining checks, so a failure in them can't leave the listener behind
  // for later tests.
  stop();
  expect(repository.submitTypedBeacon.mock.calls).toMatchObject([
    [{ clientKey: 'mine', venueId: 'pier', distinctFromListed: true }],
  ]);
  expect(announced).toHaveBeenCalledTimes(1);
  expect(onAnswered.mock.calls).toMatchObject([[{ status: 'live', liveEventId: 'event' }]]);
});

test('offers no post under the name of a listed event', async () => {
  // Names are compared by letters and digits, so the hyphen drops out and this counts as
  // "trivianight". The match alone hides the button, before anything is posted.
  await offer(undefined, { event: 'trivia-night' });
  expect(screen.getByTestId('typed-listed-same-name')).toBeVisible();
  expect(screen.queryByTestId('community-listed-different')).toBeNull();
});

test('lets a refused post be tried again, until the backend holds it once more', async () => {
  const { repository, onAnswered } = await offer();
  // The venue is known here, so loading has posted nothing and the two queued answers go to the
  // two presses in order. 'daily-limit' has no text of its own and shows the general one.
  repository.submitTypedBeacon
    .mockResolvedValueOnce({ ok: false, refusal: 'daily-limit' })
    .mockResolvedValueOnce(held('already-listed'));
  await act(async () => fireEvent.press(different()));
  expect(screen.getByTestId('community-problem')).toHaveTextContent(/didn’t go through/);
  await act(async () => fireEvent.press(different()));
  expect(screen.getByTestId('typed-listed-same-name')).toBeVisible();
  expect(onAnswered).not.toHaveBeenCalled();
});

test('learns the venue of a typed place from the backend', async () => {
  const repository = typedRepository([LISTING]);
  // The question sent while loading is answered with a hold that names the venue, and that venue
  // is then used to look up the list.
  repository.submitTypedBeacon.mockResolvedValue(held('already-listed', { venueId: 'matched' }));
  await offer(repository, { venueId: undefined });
  expect(repository.submitTypedBeacon.mock.calls).toMatchObject([[{ distinctFromListed: false }]]);
  expect(repository.listedAt).toHaveBeenCalledWith('matched', '2026-03-14');
});

test('does not leave an event shown as held when that question publishes it', async () => {
  const repository = typedRepository([LISTING]);
  // Here the question itself publishes the event, so the live reading is handed over without a
  // press and the list stays empty.
  repository.submitTypedBeacon.mockResolvedValue(PUBLISHED);
  const { onAnswered } = await offer(repository, { venueId: undefined });
  expect(onAnswered.mock.calls).toMatchObject([[{ status: 'live' }]]);
  expect(screen.queryByTestId('typed-listed-offer')).toBeNull();
});
