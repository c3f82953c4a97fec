/*
 * Renders the hero with sample events and follows its art as pictures fail to load. The failures
 * are fired by hand, one after another, so each step depends on the ones before it. The last test
 * watches what the hero reports about the full-screen flyer.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { type Event } from '@/data/events/event';
import { EventHero } from '@/event-page/hero/EventHero';
import { sampleEvent, sampleVenue } from '@test/event-samples';

const PICTURES = 'https://pictures.example';
const { id } = sampleEvent();
/**
 * Some of the hero's art is hidden from screen readers, and queries must be told to include it.
 */
const hidden = { includeHiddenElements: true };
const piece = (name: string) => screen.queryByTestId(`event-hero-${name}-${id}`, hidden);
/**
 * Stands in for a picture that did not load. It throws if that picture is not on the page, so it
 * also proves which art was showing.
 */
const fail = (name: string) =>
  fireEvent(screen.getByTestId(`event-${name}-${id}`, hidden), 'error', { nativeEvent: {} });

function show(changes: Partial<Event>, onFlyerLens?: (open: boolean) => void) {
  const event = sampleEvent(changes);
  return render(
    <EventHero controls={null} event={event} onBack={() => {}} onFlyerLens={onFlyerLens} />,
  );
}

it('goes down from the flyer to its full copy, the venue’s photo, its logo and the category', () => {
  show({
    imageUrl: `${PICTURES}/flyer.png`,
    imageDetailUrl: `${PICTURES}/flyer-detail.png`,
    imageAspect: 0.75,
    venue: {
      ...sampleVenue,
      photoUrl: `${PICTURES}/venue.png`,
      logoUrl: `${PICTURES}/logo.png`,
    },
  });
  const flyer = () => screen.getByTestId(`event-image-${id}`);
  expect(flyer()).toHaveProp('source', [{ uri: `${PICTURES}/flyer-detail.png` }]);
  fail('image');
  expect(flyer()).toHaveProp('source', [{ uri: `${PICTURES}/flyer.png` }]);

  // With both copies of the flyer lost, the stage turns to the venue's photo and the atmosphere to
  // the place.
  fail('image');
  expect(
    screen.getByLabelText("A photo of Long Pier Hall, the place - not this event's flyer"),
  ).toBe(piece('place-photo'));
  expect(screen.getByText('The place · Long Pier Hall')).toBeTruthy();
  expect(piece('atmosphere-place')).toBeTruthy();

  fail('hero-venue-photo');
  expect(screen.getByLabelText('Long Pier Hall logo')).toBe(piece('plate'));

  // The logo was the last picture left, so the category's mark takes the stage.
  fail('hero-logo');
  expect(piece('mark')).toBeTruthy();
  expect(piece('atmosphere-editorial')).toBeTruthy();
});

it('shows the logo of a place that is only named', () => {
  // There is no venue here, so both the name and the logo must come from `statedPlace`.
  show({
    venueId: null,
    venue: null,
    statedPlace: {
      name: 'The Old Net Loft',
      address: null,
      city: 'Biloxi',
      state: 'MS',
      placeId: 'net-loft',
      logoUrl: `${PICTURES}/loft.png`,
    },
  });
  expect(screen.getByLabelText('The Old Net Loft logo')).toBe(piece('plate'));
});

it('says while the flyer covers the page, and when it goes with a lost picture', () => {
  const said = jest.fn();
  show({ imageUrl: `${PICTURES}/flyer.png` }, said);
  const open = () => fireEvent.press(screen.getByLabelText('Low Tide Brass flyer'));
  expect(screen.queryByTestId('flyer-lens')).toBeNull();

  open();
  fireEvent.press(screen.getByTestId('flyer-lens-close'));
  open();
  // The lens is open when its flyer fails. The flyer leaves the stage, and the closing `false`
  // must still be reported.
  fail('image');
  expect(said.mock.calls).toEqual([[true], [false], [true], [false]]);
  expect(screen.queryByTestId('flyer-lens')).toBeNull();
});
