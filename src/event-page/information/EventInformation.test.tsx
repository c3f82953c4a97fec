/*
 * Opens the information sheet through its button, as a reader would, and checks what it says and
 * how it closes. The events differ from the sample only in the fields a case names. Facts are
 * looked up by the test ids that the sheet builds from their names.
 */
import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { Modal } from 'react-native';

import { type Event } from '@/data/events/event';
import { EventInformation } from '@/event-page/information/EventInformation';
import { sampleEvent } from '@test/event-samples';

/**
 * Lets a query find the scrim, which is hidden from screen readers.
 */
const HIDDEN = { includeHiddenElements: true };

function open(changes: Partial<Event> = {}) {
  render(<EventInformation event={sampleEvent(changes)} />);
  fireEvent.press(screen.getByRole('button', { name: 'Event information' }));
}

it('says what is uncertain, and where the details come from', () => {
  // An unknown start time and a town without a venue make two uncertain facts, each with its own
  // item.
  open({
    startTimeKnown: false,
    venueId: null,
    venue: null,
    locality: { id: 'b', name: 'Biloxi', state: 'MS' },
    sourcePostUrl: 'https://WWW.Pier-Hall.example/tonight',
  });
  const time = within(screen.getByTestId('event-information-start-time'));
  expect(time.getByText('Time not listed')).toBeOnTheScreen();
  const place = within(screen.getByTestId('event-information-location'));
  expect(place.getByText('Biloxi, MS')).toBeOnTheScreen();
  expect(screen.getByText('pier-hall.example')).toBeOnTheScreen();
  expect(screen.queryByRole('link')).toBeNull();
});

// The third case sets both the community origin and `awaitingConfirmation`, and the origin decides
// the wording. The fourth shows that typed evidence changes it again.
it.each<[Partial<Event>, string]>([
  [{}, 'Saltmere uses current public event information to keep these details up to date.'],
  [
    { awaitingConfirmation: true },
    'We found this event in a public listing and are still confirming it.',
  ],
  [
    { origin: 'community-beacon', awaitingConfirmation: true },
    'A Saltmere community member spotted and shared this event.',
  ],
  [
    { origin: 'community-beacon', communityEvidence: 'typed' },
    'A Saltmere member added the details for this event.',
  ],
])('%j: %s', (changes, intro) => {
  open(changes);
  expect(screen.getByText(intro)).toBeOnTheScreen();
  // Nothing is uncertain in these cases and no source is shown, so the intro stands without items.
  expect(screen.queryByTestId(/^event-information-(start-time|location|source)$/)).toBeNull();
});

it.each([
  ['its button', () => fireEvent.press(screen.getByRole('button', { name: 'Close' }))],
  [
    'a tap beside it',
    () =>
      fireEvent(screen.getByTestId('event-information-scrim', HIDDEN), 'responderRelease', {
        // The event is made by hand, so it brings a `preventDefault` for the handler to call.
        preventDefault() {},
      }),
  ],
  ['the system’s back', () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose')],
])('closes by %s', (_, close) => {
  open();
  close();
  expect(screen.queryByTestId('event-information-sheet')).toBeNull();
});
