/*
 * Runs the same checks on the two rows built on `CompactEventRow`, one for a performer's list and
 * one for a venue's. They differ in their test ids, in whether the place is named, and in whether
 * the venue's photo is shown.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { PerformerAppearanceRow } from '@/performers/PerformerAppearanceRow';
import { VenueEventRow } from '@/performers/VenueEventRow';
import { sampleEvent, sampleVenue } from '@test/event-samples';
import { render } from '@test/render';

/**
 * The venue has a photo, so its absence from the venue row is the row's own choice and not a lack
 * of data.
 */
const event = sampleEvent({ venue: { ...sampleVenue, photoUrl: 'https://pier.example/hall.jpg' } });
const now = '2026-03-02T12:00:00-06:00';

describe.each([
  ['performer-appearance', PerformerAppearanceRow, ', Long Pier Hall · Gulfport', true],
  ['venue-event', VenueEventRow, '', false],
])('the %s row', (name, Row, where, showsPhoto) => {
  // `where` brings its own comma, so the venue row's label ends after the time.
  const label = `Low Tide Brass, Fri, Mar 6, 7:00 PM${where}`;

  it('opens its event, and marks the one that the person came from', () => {
    const onOpenEvent = jest.fn();
    render(<Row cameFrom event={event} first onOpenEvent={onOpenEvent} />, { now });
    fireEvent.press(screen.getByLabelText(`${label}, you came from this event`));
    expect(onOpenEvent).toHaveBeenCalledWith(event.id);
    expect(screen.getByTestId(`${name}-when-${event.id}`)).toHaveTextContent(
      'Fri, Mar 6 · 7:00 PM',
    );
    expect(screen.getByTestId(`${name}-came-from-${event.id}`)).toBeVisible();
    const photo = screen.queryByTestId(`venue-photo-${event.id}`, { includeHiddenElements: true });
    expect(photo !== null).toBe(showsPhoto);
  });

  it('is disabled without a way to open the event', () => {
    render(<Row cameFrom={false} event={event} first />, { now });
    // The same label without the closing words, as `cameFrom` is false.
    expect(screen.getByLabelText(label)).toBeDisabled();
    expect(screen.queryByText('You came from this event')).toBeNull();
  });
});
