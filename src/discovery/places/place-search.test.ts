/*
 * Checks the place search from what is typed to the labels and details that come out. `find`
 * passes no list and so searches the full table of places, while the tests of order, spelling and
 * twins hand in small lists of their own, where each rule can be seen by itself.
 */
import { placeResults } from '@/discovery/places/place-results';
import { searchPlaces } from '@/discovery/places/place-search';
import { type UsPlace } from '@/discovery/places/us-places';

/**
 * Gives each place its own id. Padding to seven digits makes ids sort as text in the order they
 * were made, which settles ties between places alike in kind, name and state.
 */
let made = 0;
const place = (name: string, more: Partial<UsPlace> = {}): UsPlace => ({
  id: String((made += 1)).padStart(7, '0'),
  name,
  kind: 'city',
  state: 'TN',
  latitude: 35.5,
  longitude: -86.25,
  timeZone: 'America/Chicago',
  ...more,
});

/** In the whole country. */
const find = (query: string, limit?: number) =>
  searchPlaces(query, limit).map(({ label }) => label);

describe('what is typed', () => {
  it.each(['saint louis', 'St. Louis', 'STLOUIS', 'saintlouis', ' st  louis '])(
    '%p finds St. Louis first',
    (query) => expect(find(query).slice(0, 2)).toEqual(['St. Louis, MI', 'St. Louis, MO']),
  );

  it.each([
    ['ft worth', 'Fort Worth, TX'],
    ['mt vernon ny', 'Mount Vernon, NY'],
    ['winston/salem', 'Winston-Salem, NC'],
    ['canon city', 'Cañon City, CO'],
    ["coeur d'alene", "Coeur d'Alene, ID"],
    ['coeur dalene', "Coeur d'Alene, ID"],
    ['new orl', 'New Orleans, LA'],
    ['kansas city ks', 'Kansas City, KS'],
    ['washington district of columbia', 'Washington, DC'],
  ])('%p finds %s first', (query, label) => expect(find(query)[0]).toBe(label));

  // The last one to three words may name a state: "t n" is joined to "tn", and "tenn" is the start
  // of a name.
  it.each(['franklin tn', 'franklin t n', 'franklin tenn', 'franklin tennessee', 'Franklin, TN'])(
    '%p means the state',
    (query) => expect(find(query)[0]).toBe('Franklin, TN'),
  );

  it('takes one letter for every state that begins with it, and one word for no state', () => {
    expect(find('franklin t')).toEqual(expect.arrayContaining(['Franklin, TN', 'Franklin, TX']));
    // A state is read only from words that follow another, so a single word is always looked for
    // as a name.
    expect(find('texas')).toContain('Texas City, TX');
  });

  it.each(['', '  ', '’ -- .', 'Ω', 'zzyx'])('%p finds nothing', (query) =>
    expect(find(query)).toEqual([]),
  );
});

describe('the order', () => {
  it('is exact, prefix, word; then towns before communities; then names and states', () => {
    const list = [
      place('Lake Bay'),
      place('Bayou'),
      place('Bay', { kind: 'community' }),
      place('Bay', { state: 'AR' }),
      place('Bay'),
      place('Bay City'),
      place('Green Bay'),
      place('Norbay'),
    ];
    // The class of match outranks the kind, so the community named exactly "Bay" comes before the
    // town-like "Bay City". Norbay is missing because a match must start a word.
    expect(searchPlaces('bay', 20, list).map(({ label, detail }) => `${label} ${detail}`)).toEqual([
      'Bay, AR City',
      'Bay, TN City',
      'Bay, TN Community',
      'Bay City, TN City',
      'Bayou, TN City',
      'Green Bay, TN City',
      'Lake Bay, TN City',
    ]);
    expect(searchPlaces('bay', 4, list).at(-1)!.label).toBe('Bay City, TN');
    expect(searchPlaces('bay', 2, list)).toHaveLength(2);
  });

  it('wants all words in one spelling of the name', () => {
    const list = [place('Saint Mary of St. Paul'), place('Paul Mary Saint')];
    const names = (query: string) => searchPlaces(query, 20, list).map(({ label }) => label);
    expect(names('paul mary')).toEqual(['Paul Mary Saint, TN', 'Saint Mary of St. Paul, TN']);
    expect(names('mary mary x')).toEqual([]);
    // A name with "st" or "saint" is also kept with those words swapped. "Paul Mary Saint" has one
    // of the two in either spelling but never both together, so it drops out.
    expect(names('paul st saint')).toEqual(['Saint Mary of St. Paul, TN']);
  });
});

describe('twins', () => {
  // Only the first two share state, kind and name; the third is a town and needs no coordinates.
  const twins = [
    place('Oak Hill'),
    place('Oak Hill', { latitude: -36, longitude: 87.126 }),
    place('Oak Hill', { kind: 'town' }),
  ];

  it('are told apart by where they lie', () => {
    expect(searchPlaces('oak', 20, twins).map(({ detail }) => detail)).toEqual([
      'City · 35.50° N, 86.25° W',
      'City · 36.00° S, 87.13° E',
      'Town',
    ]);
  });

  // The mark on the place itself is enough, since the list alone could no longer show that there
  // is another.
  it('stay marked in a list without the other one', () => {
    const [first, , town] = twins as [UsPlace, UsPlace, UsPlace];
    expect(placeResults([town, { ...first, twin: true }]).map(({ detail }) => detail)).toEqual([
      'Town',
      'City · 35.50° N, 86.25° W',
    ]);
  });
});
