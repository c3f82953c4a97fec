/*
 * Lists the films that the programme can show, with stocks of names for their casts. A film
 * carries its own facts and the recipe for its artwork, while actors and parts stand in separate
 * lists that belong to no film in particular. Most details are optional on purpose: the entries
 * run from fully described ones down to one with little more than a title, so that code which
 * shows them meets gaps of many kinds.
 */
import { type FilmLook } from '../pictures/film-art';

/** Invented films, and the invented people in them. */

export interface Film {
  /**
   * Runs from 9001 to 9020 without gaps or repeats. Other data can refer to a film by this number,
   * so give a new film a new one and don't renumber.
   */
  id: number;
  /**
   * Can be far longer than a poster has room for: 9018 has a whole sentence with an emoji in it.
   * Its artwork therefore has a title of its own, "Little Pelican", while the full one stays here.
   */
  title: string;
  /** Without one it has neither poster nor backdrop. */
  art?: { tagline: string; look: FilmLook; title?: string };
  /**
   * One to three where given. Film 9020 leaves the field out instead of giving an empty list.
   */
  genres?: string[];
  /**
   * The whole running time in minutes: 141 for film 9002 is 2 hours and 21 minutes.
   */
  minutes?: number;
  /**
   * The entries use G, PG, PG-13 and R, but the type is a plain string, so a misspelt rating
   * compiles. Film 9019 has a running time and a story but no rating.
   */
  rated?: string;
  /**
   * Ranges from five words, for film 9018, to a paragraph of three sentences, for film 9001, so a
   * layout gets both extremes.
   */
  story?: string;
  /**
   * Names what is absent, because a film has no field here for its trailer, cast or date. Leaving
   * this out means that none of the three is lacking. Film 9015 lacks only the trailer, 9009 the
   * trailer and the cast, and 9020 all three.
   */
  lacks?: ('trailer' | 'cast' | 'date')[];
}

/**
 * Eighteen films have artwork. The first part of each look is used once, so no two posters share a
 * subject, while the second and third parts recur: "marsh" serves 9001, 9007 and 9017. The last
 * two films have no art, and 9020 has no genres, minutes, rating or story either.
 */
export const FILMS: readonly Film[] = [
  {
    id: 9001,
    title: 'The Last Keeper',
    art: { tagline: 'Someone has to leave the light on', look: ['lighthouse', 'marsh', 'plain'] },
    genres: ['Drama', 'Mystery'],
    minutes: 124,
    rated: 'PG-13',
    story:
      'On the night before his lighthouse is switched off for good, Amos Thibault sees a ship that sank forty years ago. Nobody on the mainland believes him but the young inspector sent to collect the keys, who has a reason of her own to want that ship home. Between dusk and the morning ferry they read through four decades of logbooks, and find one page written in a hand that neither of them expected.',
  },
  {
    id: 9002,
    title: 'Far Side of Tuesday',
    art: { tagline: 'Home is 900 million miles behind her', look: ['planet', 'void', 'plain'] },
    genres: ['Science Fiction', 'Adventure'],
    minutes: 141,
    rated: 'PG-13',
    story:
      'A supply pilot wakes a day early on the long run to Saturn and finds that the rest of the crew have lived that day already, some of them many times.',
  },
  {
    id: 9003,
    title: 'Barnacle & Me',
    art: { tagline: 'Big friend. Small boat.', look: ['whale', 'seaglass', 'script'] },
    genres: ['Animation', 'Family', 'Adventure'],
    minutes: 94,
    rated: 'G',
    story:
      'A girl who is afraid of the water and a whale who is afraid of everything else cross the Gulf together.',
  },
  {
    id: 9004,
    title: 'Ninety Miles to Nowhere',
    art: { tagline: 'Two sisters. One tank of gas.', look: ['highway', 'sunset', 'plain'] },
    genres: ['Comedy', 'Drama'],
    minutes: 108,
    rated: 'R',
    story:
      'Two sisters who have not spoken in nine years inherit half a car each, and must drive it to the same lawyer by Friday.',
  },
  {
    id: 9005,
    title: 'The Widow’s Stair',
    art: { tagline: 'Count the steps. Then count again.', look: ['manor', 'ember', 'grand'] },
    genres: ['Horror', 'Mystery'],
    minutes: 101,
    rated: 'R',
    story: 'The house had thirteen steps when they bought it. Each morning there is one more.',
  },
  {
    id: 9006,
    title: 'Night Clerk',
    art: { tagline: 'Everybody checks out eventually', look: ['skyline', 'plum', 'plain'] },
    genres: ['Crime', 'Thriller'],
    minutes: 117,
    rated: 'R',
    story:
      'A hotel clerk with a perfect memory is the only one who saw all five guests arrive, and each of them would like her to forget.',
  },
  {
    id: 9007,
    title: 'Salt in the Blood',
    art: { tagline: 'One more season', look: ['shrimpBoat', 'marsh', 'grand'] },
    genres: ['Drama'],
    minutes: 132,
    rated: 'PG-13',
    story:
      'Three generations of a shrimping family, one boat, and an offer for it that is too good to turn down.',
  },
  {
    id: 9008,
    title: 'Mirrorball Summer',
    art: { tagline: '1978 never sounded so good', look: ['mirrorBall', 'plum', 'script'] },
    genres: ['Music', 'Romance', 'Comedy'],
    minutes: 112,
    rated: 'PG',
    story:
      'A roller rink has eleven weeks to live, and its shy disc jockey has one record that nobody has heard.',
  },
  {
    id: 9009,
    title: 'Heron',
    art: { tagline: 'A year of standing still', look: ['heron', 'sand', 'grand'] },
    genres: ['Documentary'],
    minutes: 83,
    rated: 'G',
    story: 'One bird, one bayou and four seasons, filmed from the same tin boat.',
    lacks: ['trailer', 'cast'],
  },
  {
    id: 9010,
    title: 'King Crab',
    art: { tagline: 'Crime pays. Sideways.', look: ['crab', 'seaglass', 'plain'] },
    genres: ['Animation', 'Comedy', 'Family'],
    minutes: 89,
    rated: 'PG',
    story:
      'The smallest crab on the jetty talks his way to the top of the tide pool, just as the tide goes out.',
  },
  {
    id: 9011,
    title: 'Windward',
    art: { tagline: 'No engine. No radio. No turning back.', look: ['sails', 'night', 'grand'] },
    genres: ['Adventure', 'Action'],
    minutes: 126,
    rated: 'PG-13',
    story:
      'A disgraced skipper and a crew of beginners enter the one race that no harbor will insure.',
  },
  {
    id: 9012,
    title: 'Six Strings South',
    art: { tagline: 'Every song is a way home', look: ['guitar', 'ember', 'plain'] },
    genres: ['Music', 'Drama'],
    minutes: 119,
    rated: 'PG-13',
    story:
      'A pawned guitar passes through six pairs of hands on its way back to the porch where it was made.',
  },
  {
    id: 9013,
    title: 'Under the Oak',
    art: { tagline: 'Same tree. Same time. Every year.', look: ['liveOak', 'sunset', 'script'] },
    genres: ['Romance', 'Drama'],
    minutes: 106,
    rated: 'PG',
    story:
      'They agreed to meet once a year and tell each other only true things. This is the twentieth year.',
  },
  {
    id: 9014,
    title: 'Thin Air',
    art: { tagline: 'The summit is only halfway', look: ['mountains', 'night', 'plain'] },
    genres: ['Action', 'Thriller'],
    minutes: 115,
    rated: 'PG-13',
    story: 'A rescue guide goes up after a party of four and finds five.',
  },
  {
    id: 9015,
    title: 'The Roux',
    art: { tagline: 'Low heat. High stakes.', look: ['pot', 'sand', 'grand'] },
    genres: ['Comedy'],
    minutes: 97,
    rated: 'PG',
    story:
      'Their grandmother left the restaurant to whoever can make her gumbo, and she never wrote it down.',
    lacks: ['trailer'],
  },
  {
    id: 9016,
    title: 'Open Mic',
    art: { tagline: 'Five minutes to change your life', look: ['microphone', 'void', 'script'] },
    genres: ['Comedy', 'Romance'],
    minutes: 99,
    rated: 'R',
    story: 'A funeral director tries stand-up on a dare and, to her horror, is good at it.',
  },
  {
    id: 9017,
    title: 'Low Tide at Midnight',
    art: { tagline: 'The sea gives everything back', look: ['pier', 'marsh', 'plain'] },
    genres: ['Mystery', 'Crime'],
    minutes: 121,
    rated: 'PG-13',
    story:
      'The lowest tide in a century uncovers a car at the end of the town pier, and everybody knows whose it is.',
  },
  {
    id: 9018,
    title:
      'The Remarkable and Almost Entirely True Account of How the Town of Little Pelican Mislaid Its Fair, and Found It Again 🎡 (Mostly)',
    art: {
      tagline: 'Based on a likely story',
      look: ['tents', 'sunset', 'grand'],
      title: 'Little Pelican',
    },
    genres: ['Comedy', 'Family'],
    minutes: 103,
    rated: 'PG',
    story: 'It was there on Thursday.',
  },
  {
    id: 9019,
    title: 'Postcards from the Causeway',
    genres: ['Documentary'],
    minutes: 45,
    story: 'Eleven toll takers remember the bridge.',
  },
  { id: 9020, title: 'Untitled Marsh Project', lacks: ['trailer', 'cast', 'date'] },
];

/**
 * Thirteen names against nine parts. The two lengths share no factor, so walking both lists in
 * step and starting each again at its end gives 117 different pairs before one repeats. An added
 * or removed name changes that. The last actor has a single name, and two have a hyphen, which
 * matters to code that splits names.
 */
export const ACTORS = [
  'Odalys Verrane',
  'Thaddeus Quillon',
  'Marguerite Oyelle',
  'Bram Castellane',
  'Junie Halloran-Oak',
  'Cassius Delacorte',
  'Wren Abernoth',
  'Ignatius Pell',
  'Solveig Marchetty',
  'Dashiell Okonta',
  'Philippa Strand-Vey',
  'Lucan Treadaway',
  'Zenobia',
];

/**
 * Not tied to any film, though "Amos" and an inspector also occur in the story of 9001. Some are
 * bare first names and others have a title, so they can't be split into first and last name.
 */
export const PARTS = [
  'Amos',
  'Inspector Vale',
  'Corinne',
  'The Ferryman',
  'Dot',
  'Young Emmett',
  'Captain Ruiz',
  'Miss Adelaide',
  'Teague',
];
