/*
 * Drives the venue question as a member would: accepting the suggestion, choosing a venue nearby,
 * searching by name, or typing a place. The finder is a fake whose nearby result is fixed for each
 * test, while its searches stay open until the test answers them. Fake timers stand in for the
 * pause between keystrokes.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { BeaconVenueQuestion } from '@/beacon/venue/BeaconVenueQuestion';
import { type VenueAnswer } from '@/beacon/venue/venue-answer';
import { type VenueChoice } from '@/data/venues/venue-finder-repository';
import { type NearbyVenuesResult, type VenueFinder } from '@/discovery/venue-finder/venue-finder';
import { render } from '@test/render';

/**
 * Has no distance of its own: a nearby result adds one and is labelled by it, while a search
 * result is labelled by its city.
 */
const PIER = { id: 'pier', name: 'The Pier', address: null, city: 'Biloxi' };

/**
 * Plays the parent that holds the answer. The question is given its value and reports changes, so
 * without this state a choice would not show.
 */
function Question({ finder, place = '' }: { finder: VenueFinder | null; place?: string }) {
  const [value, setValue] = useState<VenueAnswer>({ place, venueId: null });
  return (
    <BeaconVenueQuestion finder={finder} onChange={setValue} suggestion="Cola" value={value} />
  );
}

/**
 * Renders the question and returns the searches made so far. The array fills as the member types,
 * and each entry carries the function that answers it, so a test can answer late or out of order.
 */
function ask(nearby: NearbyVenuesResult, place?: string) {
  const searches: { text: string; answer: (venues: VenueChoice[]) => void }[] = [];
  const finder: VenueFinder = {
    findNearby: async () => nearby,
    search: (text) => new Promise((answer) => searches.push({ text, answer })),
    openSettings: async () => {},
  };
  render(<Question finder={finder} place={place} />);
  return searches;
}

/**
 * The asynchronous act lets promises started by the press, such as the nearby lookup, settle
 * before the next line.
 */
const press = (id: string) => act(async () => fireEvent.press(screen.getByTestId(id)));
/**
 * The pause is the time until the next keystroke, so each call decides whether its text is
 * searched.
 */
const type = (text: string, pauseMs: number) => {
  fireEvent.changeText(screen.getByTestId('beacon-field-place'), text);
  act(() => jest.advanceTimersByTime(pauseMs));
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('takes a venue nearby, and asks again when it is changed', async () => {
  ask({ kind: 'found', venues: [{ ...PIER, distance: '0.2 mi away' }] });
  await press('beacon-venue-yes');
  expect(screen.queryByTestId('beacon-venue-suggestion')).toBeNull();
  fireEvent.press(screen.getByLabelText('The Pier, 0.2 mi away'));
  expect(screen.getByTestId('beacon-venue-chosen-name')).toHaveTextContent('The Pier');
  // Changing the venue goes back to the first question, with the suggestion, and not to the list
  // of venues.
  await press('beacon-venue-change');
  expect(screen.getByTestId('beacon-venue-suggestion')).toHaveTextContent(/“Cola”/);
});

test('without a location, searches after a pause in the typing and drops older answers', async () => {
  const searches = ask({ kind: 'blocked' });
  await press('beacon-venue-yes');
  expect(screen.getByTestId('beacon-venue-no-location')).toHaveTextContent(/in Settings/);
  // ' p ' waits long enough but is a single letter once trimmed, so it is not searched. 'pi' gets
  // 249 ms, one short of the pause, and 'pie' replaces it. Two searches remain.
  type(' p ', 250);
  type('pi', 249);
  type('pie', 250);
  type('pier', 250);
  expect(searches.map(({ text }) => text)).toEqual(['pie', 'pier']);
  // The newer search is answered first and the older one after it with no venues. If the late
  // answer counted, The Pier would vanish.
  await act(async () => {
    searches[1]!.answer([PIER]);
    searches[0]!.answer([]);
  });
  expect(screen.getByLabelText('The Pier, Biloxi')).toBeVisible();
});

// With no finder there is nothing to look up, so the button for venues nearby must not be offered
// either.
test('without a finder there is only the typed place', () => {
  render(<Question finder={null} />);
  expect(screen.getByTestId('beacon-field-place')).toBeVisible();
  expect(screen.queryByTestId('beacon-venue-here')).toBeNull();
});

// A place given at the start opens the text field at once instead of the suggestion, and it stays
// in view beside the venues nearby. After a venue has been chosen and changed, the suggestion
// comes back.
test('has a place that was typed before in sight', async () => {
  ask({ kind: 'found', venues: [{ ...PIER, distance: '0.2 mi away' }] }, 'The Pi');
  expect(screen.getByTestId('beacon-field-place')).toHaveDisplayValue('The Pi');
  await press('beacon-venue-here');
  expect(screen.getByText('The Pi')).toBeVisible();
  fireEvent.press(screen.getByLabelText('The Pier, 0.2 mi away'));
  await press('beacon-venue-change');
  expect(screen.getByTestId('beacon-venue-suggestion')).toBeVisible();
});
