/*
 * Follows a venue to the links offered for it: its destination text, the directions URL and the
 * rides. A table covers which venues get what, and the later cases take the finished links apart,
 * push them past their limits and let the event end.
 */
import { type EventVenue } from '@/data/events/event';
import {
  directionsDestinationOf,
  directionsUrlOf,
  formatCoordinate,
  MAX_DIRECTIONS_URL_LENGTH,
} from '@/event-page/get-there/directions';
import { getThereOffer } from '@/event-page/get-there/get-there';
import { sampleEvent, sampleVenue } from '@test/event-samples';

/**
 * Starts from an exact venue. The changes are spread last, so a case can also clear a field by
 * giving undefined.
 */
const at = (changes: Partial<EventVenue>) =>
  sampleEvent({ venue: { ...sampleVenue, locationPrecision: 'exact', ...changes } });

// Six decimals are written first, then zeros at the end are dropped with a bare point: 10 goes
// through '10.000000' back to '10', keeping its own zero. The tiny negative number would end as
// '-0' and is written '0'.
it.each([
  [30.4, '30.4'],
  [10, '10'],
  [-100, '-100'],
  [30.1234567, '30.123457'],
  [-0.0000001, '0'],
])('writes the coordinate %d as %s', (value, text) => expect(formatCoordinate(value)).toBe(text));

const ADDRESS = 'Long Pier Hall, 14 Pier Road, Gulfport, MS';
const POINT = '30.3661,-89.0934';
/**
 * Within the range of real coordinates, so directions still accept it, though its case below
 * expects no rides.
 */
const NOWHERE = { latitude: 0, longitude: 0 };

describe('directions and rides', () => {
  // After the changes come the destination, whether the map service has to search, and the number
  // of rides. An exact venue needs usable coordinates even when its address would do as text,
  // which is why latitude 91 gives null. One of unset precision goes by its address alone and gets
  // no rides.
  it.each<[string, Partial<EventVenue>, string | null, boolean, number]>([
    ['an exact venue', {}, ADDRESS, false, 2],
    ['one without an address', { address: ' ' }, POINT, false, 2],
    ['one without a name', { name: ' ' }, '14 Pier Road, Gulfport, MS', false, 0],
    ['one off the earth', { latitude: 91 }, null, false, 0],
    ['one without coordinates', { longitude: NaN }, null, false, 0],
    ['an unreviewed venue', { locationPrecision: undefined }, ADDRESS, true, 0],
    [
      'an unreviewed one, no address',
      { locationPrecision: 'rough', address: null },
      null,
      false,
      0,
    ],
    ['an address', { kind: 'address', locationPrecision: undefined }, POINT, false, 2],
    ['an address at nothing', { kind: 'address', ...NOWHERE }, '0,0', false, 0],
    ['an area', { kind: 'area' }, null, false, 0],
    ['an approximate spot', { locationPrecision: 'approximate' }, null, false, 0],
    ['another kind of place', { kind: 'pier' }, null, false, 0],
  ])('%s', (_, changes, destination, searched, rides) => {
    const event = at(changes);
    const offer = getThereOffer(event);
    expect(directionsDestinationOf(event)).toBe(destination);
    expect(offer?.searched ?? false).toBe(searched);
    expect(offer?.rides ?? []).toHaveLength(rides);
    // An offer is null exactly when it would hold neither a destination nor a ride.
    expect(offer === null).toBe(destination === null && rides === 0);
  });

  it('carry the place in their links', () => {
    const { directions, rides } = getThereOffer(at({ name: 'Joe’s & Co' }))!;
    const [uber, lyft] = rides.map(
      ({ links }) => [new URL(links.app), new URL(links.web)] as const,
    );
    // The curly apostrophe, the spaces and the '&' have to survive encoding; a bare '&' would end
    // the destination after 'Joe’s'.
    const address = 'Joe’s & Co, 14 Pier Road, Gulfport, MS';
    const fields = (url: URL) => Object.fromEntries(url.searchParams);

    expect(fields(new URL(directions!))).toEqual({ api: '1', destination: address });
    expect(uber![0].protocol).toBe('uber:');
    expect(fields(uber![0])).toEqual({
      action: 'setPickup',
      pickup: 'my_location',
      'dropoff[latitude]': '30.3661',
      'dropoff[longitude]': '-89.0934',
      'dropoff[nickname]': 'Joe’s & Co',
      'dropoff[formatted_address]': address,
    });
    // The web link carries its drop-off as JSON, with numbers for the coordinates where the app
    // link has text.
    expect(JSON.parse(uber![1].searchParams.get('drop[0]')!)).toEqual({
      latitude: 30.3661,
      longitude: -89.0934,
      addressLine1: 'Joe’s & Co',
      addressLine2: address,
    });
    // Both links hold the same fields, with neither name nor address among them.
    expect(lyft!.map(fields)).toEqual(
      Array(2).fill({
        id: 'lyft',
        'destination[latitude]': '30.3661',
        'destination[longitude]': '-89.0934',
      }),
    );
  });

  it('are left out where a link would be too long or can’t be written', () => {
    // The one 'a' is already counted in the measured length, so `room + 1` letters make exactly
    // 2048 characters and `room + 2` one too many.
    const room = MAX_DIRECTIONS_URL_LENGTH - directionsUrlOf(at({ address: 'a' }))!.length;
    expect(directionsUrlOf(at({ address: 'a'.repeat(room + 1) }))).toHaveLength(2048);
    const offers = ['a'.repeat(room + 2), '\ud800'].map((address) =>
      getThereOffer(at({ address })),
    );
    for (const offer of offers) {
      expect(offer?.directions).toBeNull();
      expect(offer?.rides.map(({ provider }) => provider)).toEqual(['Lyft']);
    }
  });

  it('end with the event where a time is given', () => {
    // The sample event has to be over by this time. Without a time its end isn't looked at, and
    // the offer stays.
    const over = new Date('2026-03-08T12:00:00Z');
    expect(getThereOffer(at({}), over)).toBeNull();
    expect(getThereOffer(at({}))).not.toBeNull();
  });
});
