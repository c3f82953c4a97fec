/*
 * Checks the wording of a place and the choice of its source: a venue first, then a stated place,
 * then only the town. The table rows change one sample event, and each is checked for its line,
 * its id and its match with an asked place.
 */
import { type Event } from '@/data/events/event';
import {
  eventWhereLine,
  isAtPlace,
  placeIdOf,
  placeLocationText,
  placeSecondaryLine,
} from '@/data/events/event-place';
import { sampleEvent, sampleVenue } from '@test/event-samples';

const place = {
  name: 'Depot Green ',
  address: ' 12 Depot Lane ',
  city: 'Bay St. Louis',
  state: 'MS',
};

// 'DEPOT GREEN' is the trimmed name in other letters, so it is dropped as a street and the state
// moves into the secondary line. A blank state leaves no comma behind.
it.each([
  [place, '12 Depot Lane, Bay St. Louis', 'Depot Green, 12 Depot Lane, Bay St. Louis, MS'],
  [{ ...place, address: 'DEPOT GREEN' }, 'Bay St. Louis, MS', 'Depot Green, Bay St. Louis, MS'],
  [{ ...place, address: null, state: ' ' }, 'Bay St. Louis', 'Depot Green, Bay St. Louis'],
])('%j', (given, secondaryLine, locationText) => {
  expect(placeSecondaryLine(given)).toBe(secondaryLine);
  expect(placeLocationText(given)).toBe(locationText);
});

const noVenue = { venueId: null, venue: null };

it.each<[Partial<Event>, string, string | null]>([
  [{}, 'Long Pier Hall · Gulfport', sampleVenue.id],
  [
    { ...noVenue, statedPlace: { ...place, name: 'Depot Green', placeId: 'AB' } },
    'Depot Green · Bay St. Louis',
    'AB',
  ],
  [
    { ...noVenue, locality: { id: 'w', name: ' Waveland', state: 'MS' } },
    'Location not yet confirmed · Waveland, MS',
    null,
  ],
  [
    { ...noVenue, locality: { id: 'w', name: '', state: ' ' } },
    'Location not yet confirmed · ',
    null,
  ],
])('%#: says where it is', (changes, line, id) => {
  const event = sampleEvent(changes);
  expect(eventWhereLine(event)).toBe(line);
  expect(placeIdOf(event)).toBe(id);
  // Only 'AB' equals 'ab' once case is ignored; an event without a place id matches no asked
  // place.
  expect(isAtPlace(event, 'ab')).toBe(id === 'AB');
});
