/*
 * Turns the appearances in the performer catalog into dated listings. The catalog is flattened
 * into one row per appearance, and the position of a row picks its stage and its day, each list
 * starting again at its end. The id comes from the catalog, but the key comes from the position,
 * so reordering the catalog changes keys, stages and days.
 */
import { PERFORMER_MEDIA_CATALOG } from '@/performers/catalog/performer-table';

import { type SingleListing } from './listing';

/**
 * Just the fields that vary with the stage; the rest is added per appearance.
 */
type Stage = Pick<SingleListing, 'place' | 'at' | 'price' | 'text' | 'art'>;

/**
 * Row 7 gets 7 % 5 = 2, the Night Heron, on day 4.
 */
const STAGES: readonly Stage[] = [
  {
    place: 'lantern-and-line',
    at: '20:00',
    price: '$18',
    text: 'Two sets in the big room. Doors open an hour before.',
    art: 'guitar',
  },
  {
    place: 'pass-harbor-pavilion',
    at: '18:30',
    price: 'Free',
    text: 'Under the roof by the shrimp boats, rain or shine. Bring a chair.',
    art: 'shrimpBoat',
  },
  {
    place: 'night-heron',
    at: '21:00',
    price: '$12',
    text: 'Sixty seats, low lights and no talking during the quiet ones.',
    art: 'heron',
  },
  {
    place: 'sound-side-amphitheater',
    at: '19:30',
    price: '$25',
    text: 'An evening on the lawn, with the Sound behind the stage.',
    art: 'microphone',
  },
  {
    place: 'old-depot-green',
    at: '18:00',
    price: 'Free',
    text: 'The band stops for the freight train and starts again after it.',
    art: 'liveOak',
  },
];

/** Days from now, in the order of the catalog's appearances. One is over. */
const DAYS = [1, 9, 23, 2, -1, 12, 3, 4, 5, 6, 8, 10, 13, 15, 18, 20, 26, 30, 34, 41, 48, 55];

/** The events that the app's catalog of performers names, under the ids that it knows. */
export const PERFORMANCES: readonly SingleListing[] = PERFORMER_MEDIA_CATALOG.flatMap(
  ({ performer, appearances }) => appearances.map(({ eventId }) => ({ performer, eventId })),
).map(({ performer, eventId }, turn) => ({
  ...STAGES[turn % STAGES.length]!,
  id: eventId,
  key: `performance-${turn}`,
  on: DAYS[turn % DAYS.length]!,
  title: performer,
  category: 'live-music',
  hours: 2,
  flyer: 0.75,
}));
