/*
 * Pins down which events each mode accepts, how an event is scored and how a deck is put together.
 * The tables for the two filters pair near misses, so that a changed word boundary or rule order
 * shows up as a failing row. The scoring table checks the separate parts, and the deck tests then
 * rely on those numbers for their order. Every event comes from one small builder, so a row states
 * only what matters to it.
 */
import { type Event, type EventVenue } from '@/data/events/event';
import { deckFor, isFamily, isGoingOut } from '@/discovery/modes/discovery-modes';
import { highTidesParts } from '@/discovery/modes/high-tides';

/**
 * The changes are spread last and so override the defaults. Events built without a start time
 * share one, which leaves the title to settle equal scores.
 */
function event(title: string, changes: Partial<Event> = {}): Event {
  return {
    id: title,
    title,
    category: 'other',
    startTime: '2026-05-01T19:00:00+00:00',
    tags: [],
    venueId: null,
    venue: null,
    ...changes,
  };
}

describe('Going Out', () => {
  // "Family game nights" passes because the exclusion needs a word end right after "night".
  // "Disband" passes because "band" is bound only at its end, and "Bandana" fails for the same
  // reason. The brewery counts in a title but not in a description, as the last rule reads the
  // title alone.
  it.each<[string, Partial<Event>, boolean]>([
    ['Jazz on the pier', { category: 'live-music' }, true],
    ['Jazz for toddlers', { category: 'live-music' }, false],
    ['Family Game Night', { category: 'nightlife' }, false],
    ['Trivia', { category: 'trivia-and-games', description: 'A family game night' }, false],
    ['Family game nights', { category: 'nightlife' }, true],
    ['Half-price oysters', { category: 'food-deals' }, true],
    ['Kids eat free', { category: 'kids-and-family', categories: ['food-deals'] }, false],
    ['Hamlet', { category: 'arts-and-culture', description: 'A play in the park' }, true],
    ['Watercolors', { category: 'arts-and-culture', description: 'Player’s choice' }, false],
    ['Sunday market', { category: 'markets-and-festivals', dealSummary: 'Free gumbo' }, true],
    ['Harbor Brewery tour', {}, true],
    ['Harbor tour', { description: 'Ends at the brewery' }, false],
    ['A disband meeting', {}, true],
    ['Bandana sale', {}, false],
  ])('%s %j: %s', (title, changes, expected) => {
    expect(isGoingOut(event(title, changes))).toBe(expected);
  });
});

describe('Family', () => {
  // "Kidney" must not count as "kid". A run needs both a running word and a family hint, hence the
  // two Turkey Trots.
  it.each<[string, Partial<Event>, boolean]>([
    ['Story hour', { category: 'kids-and-family' }, true],
    ['Story hour', { category: 'kids-and-family', description: 'For 21+ only' }, false],
    ['Harrison County Fair', {}, true],
    ['Turkey Trot 5K', { category: 'sports' }, false],
    ['Turkey Trot 5K', { category: 'sports', description: 'Strollers welcome' }, true],
    ['Trunk-or-treat', {}, true],
    ['Kidney health talk', {}, false],
  ])('%s %j: %s', (title, changes, expected) => {
    expect(isFamily(event(title, changes))).toBe(expected);
  });
});

describe('High Tides', () => {
  // The cast is enough because scoring reads nothing of a venue but its name.
  const arena = { name: 'Seabright Arena' } as EventVenue;
  const ticketUrl = 'https://tickets.example/1';

  // Trivia loses 4 for its title, 2 for "weekly" and 1 for its category. The festival gains 3 for
  // its title, 1 for "annual", 3 for a landmark with tickets, 2 for the ticket and 1 for a second
  // category. "Galactic" shows that "gala" counts only as a whole word.
  it.each<[string, Partial<Event>, object]>([
    [
      'Weekly Trivia Night',
      { category: 'trivia-and-games' },
      { significance: 0, routine: -7, substance: -7, total: -7 },
    ],
    [
      '5th Annual Crawfish Festival',
      {
        category: 'markets-and-festivals',
        categories: ['markets-and-festivals', 'food-deals'],
        venue: arena,
        ticketUrl,
        imageUrl: 'https://pictures.example/1.png',
      },
      { significance: 10, routine: 0, art: 1, substance: 10, total: 11 },
    ],
    ['Author signing', { priceOrCover: '$5' }, { significance: 2, routine: 0 }],
    ['Gulls vs. Pelicans', { venue: arena }, { significance: 5 }],
    ['Galactic', { category: 'kids-and-family' }, { significance: 0, routine: -1 }],
  ])('scores %s', (title, changes, parts) => {
    expect(highTidesParts(event(title, changes))).toMatchObject(parts);
  });

  const titles = (events: Event[]) => events.map(({ title }) => title);
  // A ticket link alone is worth 2, just enough for a strong pick.
  const strong = (title: string, changes?: Partial<Event>) =>
    event(title, { ticketUrl, ...changes });

  it('shows only strong picks when there are enough, best first', () => {
    // The festival has 5 points and the other three ticketed events 2 each, so start and then
    // title order those. The walk has 0 and stays out, as four strong picks already exceed the
    // floor.
    const events = [
      strong('B, as early'),
      strong('Later', { startTime: '2026-05-01T20:00:00+00:00' }),
      strong('A, as early'),
      strong('Oyster festival'),
      event('A walk'),
    ];
    expect(titles(deckFor('high-tides', events))).toEqual([
      'Oyster festival',
      'A, as early',
      'B, as early',
      'Later',
    ]);
    const over = (each: Event) => each.title === 'Oyster festival';
    expect(titles(deckFor('high-tides', events, over))).not.toContain('Oyster festival');
  });

  it('fills up to three, with what happens every week last', () => {
    const picture = { imageUrl: 'https://pictures.example/1.png', priceOrCover: '$5' };
    // Only the gala is strong, so two places are left to fill. The lecture gains 2 but loses 4 for
    // yoga, and its picture brings it to -1: behind the walk at 0, ahead of bingo at -4.
    const events = [
      event('Yoga lecture', picture),
      event('A walk'),
      strong('Gala'),
      event('Bingo'),
    ];
    expect(titles(deckFor('high-tides', events))).toEqual(['Gala', 'A walk', 'Yoga lecture']);
    // With two events and no strong pick, the floor drops to the two there are.
    expect(titles(deckFor('high-tides', events.slice(0, 2)))).toEqual(['A walk', 'Yoga lecture']);
    expect(deckFor('high-tides', [])).toEqual([]);
  });

  it('holds at most twelve', () => {
    const many = Array.from({ length: 20 }, (_, index) => strong(`Concert ${index}`));
    expect(deckFor('high-tides', many)).toHaveLength(12);
    expect(deckFor('going-out', many)).toHaveLength(12);
  });
});
