/*
 * Runs queries against four small events and spells each result as a string of ids, so a case
 * shows both what matched and in which order. The same word sits in different tiers: 'jazz' is in
 * the title of B but only in the description of A. Other cases check the unsorted order, the tier
 * of a single event and the splitting of a query into terms.
 */
import { type Event, type EventCategory } from '@/data/events/event';
import { matchingEvents, searchEvents, searchTerms, searchTier } from '@/discovery/event-search';
import { sampleEvent, sampleVenue } from '@test/event-samples';

const event = (id: string, title: string, category: EventCategory, more: Partial<Event>) =>
  sampleEvent({ id, title, category, categories: [category], ...more });
const at = (name: string, city: string) => ({ venue: { ...sampleVenue, name, city } });

/**
 * D has 'jazz' only as the beginning of 'jazzercise', so it turns up for 'jaz', which no event
 * holds as a word, but not for 'jazz'. C has no venue, so its locality supplies the place.
 */
const events = [
  event('A', 'Open Mic Night', 'live-music', {
    ...at('Harbor Hall', 'Port Avery'),
    description: 'Bring your horn; jazz standards welcome. Beaches of 東京.',
  }),
  event('B', 'Sunday Jazz Brunch', 'food-deals', at('Pier Cafe', 'Port Avery')),
  event('C', "Sailor's Market", 'markets-and-festivals', {
    venue: null,
    locality: { id: 'bayline', name: 'Bayline', state: 'MS' },
    tags: ['crafts'],
  }),
  event('D', 'Jazzercise in the Park', 'community', at('Town Green', 'Bayline')),
];
const ids = (found: Event[]) => found.map(({ id }) => id).join('');

it.each([
  ['jazz', 'BA'],
  ['jazz jazz', 'BA'],
  ['Jazz  MUSIC', 'A'],
  ['jazzer', 'D'],
  ['jaz', 'BDA'],
  ['jaz brunch', ''],
  ['sunday-bru', 'B'],
  ['sailor', 'C'],
  ['sailors’', 'C'],
  ['beach', 'A'],
  ['brunches', ''],
  ['bayline', 'CD'],
  ['café', 'B'],
  ['food & drink', 'B'],
  ['東京', 'A'],
  ['undefined', ''],
  ["--- '", ''],
  ['🎷 (jazz) [.*', 'BA'],
])('finds for "%s": %s', (query, found) => {
  expect(ids(searchEvents(events, query))).toBe(found);
});

it('takes very long texts', () => {
  for (const piece of ['a', 'zz ', '-', 'a-', '𐐨']) {
    const text = piece.repeat(10_000);
    // The added 'q' is or ends a term that no event holds, even where the piece is mere
    // punctuation.
    expect(searchEvents(events, text + 'q')).toEqual([]);
    expect(() => searchTerms(text)).not.toThrow();
  }
});

it('can leave the order as it is', () => {
  // A stays ahead of B here, although B has the stronger match.
  expect(ids(matchingEvents(events, 'jazz'))).toBe('AB');
});

// The weakest term decides: 'open' is in the title of A, but 'jazz' only in its description, so
// the pair ranks as 'words'. A plural ending is allowed in the event's text, not taken off the
// query, so 'markets' misses the title word 'market' and is found in the category.
it.each([
  [0, 'night', 'title'],
  [0, 'harbor', 'listing'],
  [0, 'bring', 'words'],
  [0, 'open jazz', 'words'],
  [2, 'market', 'title'],
  [2, 'markets', 'listing'],
  [2, 'crafts', 'listing'],
  [3, 'jazzer', null],
  [3, '', null],
])('ranks event %d for "%s" as %s', (index, query, tier) => {
  expect(searchTier(events[index]!, query)).toBe(tier);
});

it('strips punctuation from the edges of terms only', () => {
  expect(searchTerms(' (Rock-n-Roll) -- 7:30! ')).toEqual(['rock-n-roll', '7:30']);
});
