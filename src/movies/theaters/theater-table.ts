/*
 * Holds the table of cinemas that the lookups and the ordering read. A row writes its own id,
 * name, operator, market, street, zip, point and venue, then spreads in two shared pieces: a town
 * constant for city, state, time zone and town centre, and a `reviewedAt` result for links,
 * evidence and review day. All of it is built once, when the module loads, and rows of the same
 * town share one `town` object.
 */
import { type MovieTheater } from '@/movies/theaters/movie-theater';

// Samples: the towns are real, and every cinema, operator, street and link is invented. Replace
// them with cinemas reviewed by hand before a release.

export const THEATERS_REVIEWED_ON = '2026-10-28';

/**
 * These constants call `town` above its declaration, which works because function declarations are
 * hoisted; as a `const` arrow further down it would throw on load. The last two arguments are
 * latitude, then longitude: both are plain numbers, so the compiler would not notice a swap.
 */
const GULFPORT = town('Gulfport', 'MS', '2829700', 30.4195, -89.069);
const LONG_BEACH = town('Long Beach', 'MS', '2841680', 30.3545, -89.1627);
const BILOXI = town('Biloxi', 'MS', '2806220', 30.4267, -88.9358);
const OCEAN_SPRINGS = town('Ocean Springs', 'MS', '2853520', 30.4027, -88.7886);
const BAY_ST_LOUIS = town('Bay St. Louis', 'MS', '2803980', 30.3234, -89.3588);
const PASCAGOULA = town('Pascagoula', 'MS', '2855360', 30.3601, -88.5563);
/**
 * Two rows spread this constant, as two spread `GULFPORT`, so a change to a town's centre moves
 * each of its cinemas that has no point of its own.
 */
const HATTIESBURG = town('Hattiesburg', 'MS', '2831020', 31.3073, -89.3174);
const SLIDELL = town('Slidell', 'LA', '2270805', 30.2904, -89.7833);
const COVINGTON = town('Covington', 'LA', '2218125', 30.4802, -90.1118);
/**
 * Census codes are strings because a leading zero, as here, would be lost in a number.
 */
const MOBILE = town('Mobile', 'AL', '0150000', 30.6684, -88.1002);
const FAIRHOPE = town('Fairhope', 'AL', '0125240', 30.5209, -87.8791);

/**
 * Returns part of a row, meant for spreading. The time zone is fixed, so a town in another zone
 * needs more than a new call. The centre sits under `town`, apart from the cinema's own `point`,
 * because the ordering treats the two differently: a centre can put a cinema inside the area but
 * never yields miles to show.
 */
function town(city: string, state: string, placeId: string, latitude: number, longitude: number) {
  return { city, state, timeZone: 'America/Chicago', town: { placeId, latitude, longitude } };
}

/**
 * Rows without a geocoded address write `point: null` instead and are placed by their town.
 * `exact` defaults to true, and Moonjelly Twin is the one row that passes false. The ordering does
 * not read the flag, so an inexact point still counts as a point and gets miles.
 */
function geocoded(latitude: number, longitude: number, exact = true): MovieTheater['point'] {
  return { latitude, longitude, source: 'census-geocoder', exact };
}

/**
 * With a single argument the showtimes link equals the official one, as for Tin Mullet Drive-In;
 * the default can refer to `officialUrl` because that parameter comes before it.
 */
function reviewedAt(officialUrl: string, showtimesUrl = officialUrl) {
  const evidence = [{ claim: 'A sample row: no source backs it.', url: officialUrl }];
  // One day is shared by all rows, so changing the constant redates the whole table.
  return { officialUrl, showtimesUrl, evidence, reviewedOn: THEATERS_REVIEWED_ON };
}

/**
 * Ids must be unique: the lookup's `Map` would keep the later of two equal ids without a word,
 * while the search by venue would return the earlier of two equal venues. The tests also pin the
 * number of rows and borrow the first one as a pattern, which therefore needs a venue id. Row
 * order does not decide what is shown, since `orderTheaters` sorts a copy.
 */
export const MOVIE_THEATERS: readonly MovieTheater[] = [
  {
    id: 'little-anchor-playhouse',
    name: 'Little Anchor Playhouse',
    operator: 'Independent',
    market: 'Mississippi Coast',
    street: '915 Cordage Lane',
    zip: '39501',
    point: geocoded(30.3812, -89.0715),
    venueId: 'af4df6e0-d74a-42d2-9783-004867234b65',
    ...GULFPORT,
    ...reviewedAt(
      'https://little-anchor-playhouse.example/',
      'https://little-anchor-playhouse.example/events',
    ),
  },
  {
    id: 'paper-pelican-12',
    name: 'Paper Pelican 12',
    operator: 'Make-Believe Theatres',
    market: 'Mississippi Coast',
    street: '4400 Matinee Parkway',
    zip: '39503',
    point: geocoded(30.4371, -89.0962),
    venueId: null,
    ...GULFPORT,
    ...reviewedAt(
      'https://make-believe-theatres.example/paper-pelican-12',
      'https://make-believe-theatres.example/paper-pelican-12/showtimes',
    ),
  },
  {
    id: 'tin-mullet-drive-in',
    name: 'Tin Mullet Drive-In',
    operator: 'Independent',
    market: 'Mississippi Coast',
    street: '77 Projector Road',
    zip: null,
    point: null,
    venueId: null,
    ...LONG_BEACH,
    ...reviewedAt('https://tin-mullet-drive-in.example/'),
  },
  {
    id: 'glass-oyster-cinema-10',
    name: 'Glass Oyster Cinema 10',
    operator: 'Tall Tale Cinemas',
    market: 'Mississippi Coast',
    street: '260 Marquee Boulevard',
    zip: '39531',
    point: geocoded(30.4032, -88.9571),
    venueId: null,
    ...BILOXI,
    ...reviewedAt(
      'https://tall-tale-cinemas.example/glass-oyster-cinema-10',
      'https://tall-tale-cinemas.example/glass-oyster-cinema-10/showtimes',
    ),
  },
  {
    id: 'sleepy-egret-picture-house',
    name: 'Sleepy Egret Picture House',
    operator: 'Independent',
    market: 'Mississippi Coast',
    street: '18 Usher Street',
    zip: '39564',
    point: null,
    venueId: null,
    ...OCEAN_SPRINGS,
    ...reviewedAt('https://sleepy-egret-picture-house.example/'),
  },
  {
    id: 'moonjelly-twin',
    name: 'Moonjelly Twin',
    operator: 'Tall Tale Cinemas',
    market: 'Mississippi Coast',
    street: '502 Intermission Avenue',
    zip: '39520',
    point: geocoded(30.3171, -89.3512, false),
    venueId: null,
    ...BAY_ST_LOUIS,
    ...reviewedAt(
      'https://tall-tale-cinemas.example/moonjelly-twin',
      'https://tall-tale-cinemas.example/moonjelly-twin/showtimes',
    ),
  },
  {
    id: 'paper-pelican-8',
    name: 'Paper Pelican 8',
    operator: 'Make-Believe Theatres',
    market: 'Mississippi Coast',
    street: '3100 Second Reel Road',
    zip: '39581',
    point: geocoded(30.3752, -88.5284),
    venueId: null,
    ...PASCAGOULA,
    ...reviewedAt(
      'https://make-believe-theatres.example/paper-pelican-8',
      'https://make-believe-theatres.example/paper-pelican-8/showtimes',
    ),
  },
  {
    id: 'pinecone-palace-14',
    name: 'Pinecone Palace 14',
    operator: 'Make-Believe Theatres',
    market: 'Pine Belt',
    street: '90 Popcorn Plaza',
    zip: '39402',
    point: geocoded(31.3214, -89.3731),
    venueId: null,
    ...HATTIESBURG,
    ...reviewedAt(
      'https://make-believe-theatres.example/pinecone-palace-14',
      'https://make-believe-theatres.example/pinecone-palace-14/showtimes',
    ),
  },
  {
    id: 'whistling-loblolly-theater',
    name: 'Whistling Loblolly Theater',
    operator: 'Independent',
    market: 'Pine Belt',
    street: '211 Balcony Street',
    zip: '39401',
    point: null,
    venueId: null,
    ...HATTIESBURG,
    ...reviewedAt('https://whistling-loblolly-theater.example/'),
  },
  {
    id: 'brass-crawfish-cinema-9',
    name: 'Brass Crawfish Cinema 9',
    operator: 'Tall Tale Cinemas',
    market: 'Northshore',
    street: '1850 Ticket Stub Drive',
    zip: '70458',
    point: geocoded(30.2853, -89.7541),
    venueId: null,
    ...SLIDELL,
    ...reviewedAt(
      'https://tall-tale-cinemas.example/brass-crawfish-cinema-9',
      'https://tall-tale-cinemas.example/brass-crawfish-cinema-9/showtimes',
    ),
  },
  {
    id: 'dozing-gator-movie-hall',
    name: 'Dozing Gator Movie Hall',
    operator: 'Independent',
    market: 'Northshore',
    street: '36 Flicker Lane',
    zip: '70433',
    point: null,
    venueId: null,
    ...COVINGTON,
    ...reviewedAt('https://dozing-gator-movie-hall.example/'),
  },
  {
    id: 'paper-pelican-16',
    name: 'Paper Pelican 16',
    operator: 'Make-Believe Theatres',
    market: 'Mobile',
    street: '7200 Double Feature Way',
    zip: '36608',
    point: geocoded(30.6811, -88.1693),
    venueId: null,
    ...MOBILE,
    ...reviewedAt(
      'https://make-believe-theatres.example/paper-pelican-16',
      'https://make-believe-theatres.example/paper-pelican-16/showtimes',
    ),
  },
  {
    id: 'flounders-folly-picture-show',
    name: "Flounder's Folly Picture Show",
    operator: 'Independent',
    market: 'Eastern Shore',
    street: '5 Closing Credits Court',
    zip: '36532',
    point: null,
    venueId: null,
    ...FAIRHOPE,
    ...reviewedAt('https://flounders-folly-picture-show.example/'),
  },
];
