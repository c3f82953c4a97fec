/*
 * Starts a performance video on the event screen, then opens the flyer, and checks that the player
 * is gone.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { EventDetailScreen } from '@/event-page/EventDetailScreen';
import { appearanceIds, performerByKey } from '@/performers/catalog/performer-catalog';
import { sampleEvent } from '@test/event-samples';
import { fakePlayer } from '@test/fake-player';
import { renderInSession } from '@test/sample-session';

jest.mock('@/performers/video/useCloseOnLeave');

test('opening the flyer takes the player down', async () => {
  fakePlayer();
  // The sample event borrows the id of a catalogued appearance, which gives the screen a
  // performance to show.
  const [id] = appearanceIds(performerByKey('zinnia-marshlight')!);
  const event = sampleEvent({ id, imageUrl: 'https://pictures.example/flyer.png' });
  await renderInSession(<EventDetailScreen eventId={id} onBack={jest.fn()} />, [event]);
  // Hidden elements count too, so a player that is merely covered would still fail the last check.
  const player = () => screen.queryByTestId('youtube-player', { includeHiddenElements: true });
  fireEvent.press(screen.getByTestId('performance-thumbnail'));
  expect(player()).not.toBeNull();
  fireEvent.press(screen.getByLabelText(/flyer/i));
  expect(player()).toBeNull();
});
