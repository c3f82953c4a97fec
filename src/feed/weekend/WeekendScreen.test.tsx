/*
 * Runs the whole weekend screen in a sample session and checks it through what a user would see or
 * press. The tests cover the clock moving past the weekend, sharing and its failure, the count of
 * events in the Vaduvodu, and how little is drawn again when one is added.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import * as feedArt from '@/cards/art/useFeedArt';
import { WeekendScreen } from '@/feed/weekend/WeekendScreen';
import { VaduvoduDraftProvider } from '@/vaduvodu/draft/VaduvoduDraftProvider';
import { sampleEvent } from '@test/event-samples';
import { at, renderInSession, settle } from '@test/sample-session';

/**
 * Used by all four tests. It ends at 22:00 on the sample's today, Friday, March 6.
 */
const band = sampleEvent({ endTime: at('22:00') });
const summary = () => screen.getByTestId('weekend-summary');
/**
 * Settles after the press so that what it set off, such as a read or a rejected share, can finish
 * before the next expectation.
 */
const press = async (testID: string) => {
  fireEvent.press(screen.getByTestId(testID));
  await settle();
};

it('follows the clock to the end of the weekend, and then offers the next', async () => {
  const sunday = sampleEvent({ id: 'sunday', startTime: at('10:00', 8), endTime: at('11:00', 8) });
  const { change, listEvents } = await renderInSession(
    <WeekendScreen onBack={jest.fn()} refocusToken={0} />,
    [band, sunday],
  );
  // The band today and the event on Sunday the 8th make two; Saturday between them has none and
  // shows its notice.
  expect(summary()).toHaveTextContent('2 to choose from');
  expect(screen.getByLabelText('Friday, March 6, today, 1 event')).toBeOnTheScreen();
  expect(screen.getByText('Nothing listed for Saturday yet')).toBeOnTheScreen();

  // This is the band's exact end time, so the test also fixes the boundary: an event has ended at
  // its end, not a moment later.
  change({ now: at('22:00') });
  expect(screen.getByText('Everything listed for today has ended')).toBeOnTheScreen();
  // Noon on Sunday is past 11:00, when the last event ends.
  change({ now: at('12:00', 8) });
  expect(summary()).toHaveTextContent('Nothing left this weekend');

  // The button leads from the weekend of March 6 to 8 to the one seven days later, and that must
  // cause a new read.
  await press('weekend-empty-switch');
  expect(listEvents.mock.lastCall![0].days).toEqual({ first: '2026-03-13', last: '2026-03-15' });
  expect(screen.getByText('Nothing on next weekend yet')).toBeOnTheScreen();
});

it('shares one event at a time, and says on its card when that fails', async () => {
  // Only the first call rejects; later ones return undefined, which counts as no failure.
  const share = jest.fn().mockRejectedValueOnce(new Error('no sheet'));
  const beacon = sampleEvent({ id: band.id.replace(/1$/, '2'), origin: 'community-beacon' });
  await renderInSession(<WeekendScreen onBack={jest.fn()} refocusToken={0} share={share} />, [
    band,
    beacon,
  ]);
  // There are two cards but one button, because a community beacon can't be shared.
  expect(screen.getAllByText('Share')).toHaveLength(1);

  // Nothing settles between this press and the next, so the second arrives while the first attempt
  // is still open and must not call share again.
  fireEvent.press(screen.getByText('Share'));
  await press(`weekend-share-${band.id}`);
  expect(share).toHaveBeenCalledTimes(1);
  expect(screen.getByTestId(`weekend-share-failed-${band.id}`)).toBeOnTheScreen();
  // A second attempt has to clear the message that the first one left.
  await press(`weekend-share-${band.id}`);
  expect(screen.queryByText("Couldn't open sharing.")).toBeNull();
});

it('counts the weekend’s events in the Vaduvodu, and leads there', async () => {
  const onOpenVaduvodu = jest.fn();
  await renderInSession(
    <VaduvoduDraftProvider>
      <WeekendScreen onBack={jest.fn()} onOpenVaduvodu={onOpenVaduvodu} refocusToken={0} />
    </VaduvoduDraftProvider>,
    [band],
  );
  expect(screen.getByTestId('weekend-plan-hint')).toBeOnTheScreen();
  await press(`weekend-vaduvodu-${band.id}`);
  expect(screen.getByText("1 of this weekend's events is in your Vaduvodu.")).toBeOnTheScreen();
  await press('weekend-plan-open');
  expect(onOpenVaduvodu).toHaveBeenCalled();
});

it('draws only the card whose event is added to the Vaduvodu', async () => {
  await renderInSession(
    <VaduvoduDraftProvider>
      <WeekendScreen onBack={jest.fn()} refocusToken={0} />
    </VaduvoduDraftProvider>,
    [band, sampleEvent({ id: 'other', endTime: at('22:00') })],
  );
  expect(screen.getByTestId('weekend-card-other')).toBeOnTheScreen();
  // The spy starts after the first render, so it records only what the press causes. A single id
  // in its calls means that the band's card was drawn once and the other not at all.
  const drawn = jest.spyOn(feedArt, 'useFeedArt');
  await press(`weekend-vaduvodu-${band.id}`);
  expect(drawn.mock.calls.map(([{ id }]) => id)).toEqual([band.id]);
});
