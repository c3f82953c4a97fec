/*
 * Draws the panel with art from the real hook and checks that a picture's frame takes its size
 * from the measured strip.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { FeedArtPanel } from '@/cards/art/FeedArtPanel';
import { useFeedArt } from '@/cards/art/useFeedArt';
import { type Event } from '@/data/events/event';
import { sampleEvent } from '@test/event-samples';

/**
 * A hook can only run inside a component, so this one joins it to the panel.
 */
function Panel({ event }: { event: Event }) {
  return <FeedArtPanel art={useFeedArt(event)} event={event} />;
}

it('shows all of a wide picture, as large as its strip', () => {
  const event = sampleEvent({ imageUrl: 'https://pictures.example/wide.png', imageAspect: 2 });
  render(<Panel event={event} />);
  const find = (name: string) =>
    screen.getByTestId(`${name}-${event.id}`, { includeHiddenElements: true });
  // With nothing measured yet, the frame fills its area and has no corners.
  expect(find('event-image-frame')).not.toHaveStyle({ borderRadius: 7 });
  // The test renderer does no layout, so the size is sent by hand: 112 wide at an aspect of 2
  // gives a height of 56.
  fireEvent(find('event-image-whole'), 'layout', {
    nativeEvent: { layout: { x: 8, y: 8, width: 112, height: 150 } },
  });
  expect(find('event-image-frame')).toHaveStyle({ width: 112, height: 56, borderRadius: 7 });
});
