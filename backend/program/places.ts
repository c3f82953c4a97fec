/*
 * Describes the towns and venues of the programme in two tables, joined by the town key that each
 * venue carries. State and time zone stand only with the town, so a venue's local time has to be
 * worked out through it. Listings, businesses and Facebook Pages refer to venues by slug, and a
 * listing may name a town instead when nothing more is known. No key occurs in both tables, so
 * such a name means one thing only.
 */
import { type SceneName } from '../pictures/scenes';
import { type Setting } from '../pictures/venue-photo';

/** Invented places in real towns. */

type Point = readonly [latitude: number, longitude: number];

/**
 * All four fields are required, so a venue that has no point of its own can still be placed by its
 * town.
 */
interface Town {
  name: string;
  state: string;
  /**
   * Latitude first. Both parts are plain numbers, so a swapped pair would compile and land
   * elsewhere; west is negative, as in -89.0928 for Gulfport.
   */
  at: Point;
  /**
   * A zone name and not an offset, because offsets change with the season. In January, Gulfport is
   * one hour ahead of Flagstaff; in July it is two, since Arizona's zone here keeps no daylight
   * saving time.
   */
  timeZone: string;
}

/**
 * Shared by the six Gulf towns and spread first, so a field written after it in a row would win.
 * Flagstaff shares neither value and is written out in full.
 */
const COAST = { state: 'MS', timeZone: 'America/Chicago' };

/**
 * Its keys are what the town field of a venue holds. The type allows any string as a key, so a
 * misspelt town shows up only at run time.
 */
export const LOCALITIES: Record<string, Town> = {
  gulfport: { ...COAST, name: 'Gulfport', at: [30.3674, -89.0928] },
  biloxi: { ...COAST, name: 'Biloxi', at: [30.396, -88.8853] },
  'ocean-springs': { ...COAST, name: 'Ocean Springs', at: [30.4113, -88.8278] },
  'bay-st-louis': { ...COAST, name: 'Bay St. Louis', at: [30.3088, -89.33] },
  'pass-christian': { ...COAST, name: 'Pass Christian', at: [30.3157, -89.2475] },
  'long-beach': { ...COAST, name: 'Long Beach', at: [30.3505, -89.1528] },
  flagstaff: {
    name: 'Flagstaff',
    state: 'AZ',
    at: [35.1983, -111.6513],
    timeZone: 'America/Phoenix',
  },
};

/**
 * Only the name and the town are required. Mama Odile's Kitchen has just those, and the Back Porch
 * on Ruella has a street without a number and no point.
 */
export interface Place {
  name: string;
  /**
   * A key of the towns above, such as "bay-st-louis", not the name to show.
   */
  town: string;
  address?: string;
  /** Without one, the place is only stated. */
  at?: Point;
  /**
   * Left out for ordinary venues. "address" marks the five porches, whose name is their street
   * address, and "area" the beach, which has a point but no address.
   */
  kind?: 'address' | 'area';
  /** How its photo and its logo are drawn. */
  photo?: Setting;
  /**
   * Drawn from the same scenes as the art of a listing, and not unique: two venues use "pints".
   * Photo and logo are independent, so a venue may have either, both or neither.
   */
  logo?: SceneName;
  /** Its row names a logo that answers 404. */
  lostLogo?: true;
  /**
   * Only says that there is a site; its address is not stored here.
   */
  website?: true;
  /**
   * Can be false or absent, never true, so an ordinary row leaves it out. Old Cannery Loft is the
   * one that sets it.
   */
  published?: false;
}

/**
 * The slugs are the names by which other tables point here, as "lantern-and-line" does from the
 * stages and from a Facebook Page. Those references are plain strings, so renaming a slug means
 * changing them by hand; the compiler won't report one that was left behind. The three venues in
 * Flagstaff give the table a second time zone.
 */
export const VENUES: Record<string, Place> = {
  'lantern-and-line': {
    name: 'Lantern & Line',
    town: 'gulfport',
    address: '1412 Ropewalk Street',
    at: [30.3689, -89.0941],
    photo: 'street',
    logo: 'lighthouse',
    website: true,
  },
  'sound-side-amphitheater': {
    name: 'Sound Side Amphitheater',
    town: 'gulfport',
    address: '200 Breakwater Drive',
    at: [30.3602, -89.0877],
    photo: 'water',
    logo: 'sails',
    website: true,
  },
  'tidewrack-brewing': {
    name: 'Tidewrack Brewing Company',
    town: 'gulfport',
    address: '2611 Turnrow Avenue',
    at: [30.3741, -89.0879],
    logo: 'pints',
    website: true,
  },
  'little-anchor-playhouse': {
    name: 'Little Anchor Playhouse',
    town: 'gulfport',
    address: '915 Cordage Lane',
    at: [30.3812, -89.0715],
    photo: 'street',
    website: true,
  },
  'breakwater-green': {
    name: 'Breakwater Green',
    town: 'gulfport',
    address: '100 Breakwater Drive',
    at: [30.3611, -89.0903],
    photo: 'park',
  },
  'pier-nine-oyster-room': {
    name: 'Pier Nine Oyster Room',
    town: 'biloxi',
    address: '9 Schooner Pier Road',
    at: [30.3921, -88.8842],
    photo: 'water',
    logo: 'oysters',
    website: true,
  },
  'seabright-arena': {
    name: 'Seabright Arena',
    town: 'biloxi',
    address: '2400 Sandhill Boulevard',
    at: [30.3958, -88.9551],
    logo: 'ball',
    website: true,
  },
  'schooner-house-museum': {
    name: 'Schooner House Museum',
    town: 'biloxi',
    address: '118 Netmaker Street',
    at: [30.3952, -88.8801],
    photo: 'street',
    website: true,
  },
  'velvet-marlin': {
    name: 'The Velvet Marlin',
    town: 'biloxi',
    address: '640 Lamplight Street',
    at: [30.3971, -88.8888],
    logo: 'mirrorBall',
  },
  'copper-crab': {
    name: 'The Copper Crab',
    town: 'ocean-springs',
    address: '707 Cedar Dune Avenue',
    at: [30.4119, -88.8291],
    logo: 'crab',
    website: true,
  },
  'magnolia-and-main': {
    name: 'Magnolia & Main Books',
    town: 'ocean-springs',
    address: '1022 Heronwood Avenue',
    at: [30.4127, -88.8267],
    photo: 'street',
    website: true,
  },
  'saltgrass-clay-studio': {
    name: 'Saltgrass Clay Studio',
    town: 'ocean-springs',
    address: '1311 Kilnmark Lane',
    at: [30.4144, -88.8231],
  },
  'live-oak-social': {
    name: 'Live Oak Social',
    town: 'ocean-springs',
    address: '820 Heronwood Avenue',
    at: [30.4122, -88.8302],
    photo: 'park',
    logo: 'liveOak',
    website: true,
  },
  'old-depot-green': {
    name: 'Old Depot Green',
    town: 'bay-st-louis',
    address: '1900 Depot Bend',
    at: [30.3091, -89.3336],
    photo: 'park',
  },
  'night-heron': {
    name: 'The Night Heron',
    town: 'bay-st-louis',
    address: '126 Beachcomber Row',
    at: [30.3079, -89.3262],
    photo: 'street',
    logo: 'heron',
    website: true,
  },
  'bayside-courts': {
    name: 'Bayside Courts',
    town: 'bay-st-louis',
    address: '450 Egret Street',
    at: [30.3122, -89.3369],
    lostLogo: true,
  },
  'pass-harbor-pavilion': {
    name: 'Pass Harbor Pavilion',
    town: 'pass-christian',
    address: '10 Oysterman’s Walk',
    at: [30.3138, -89.2456],
    photo: 'water',
  },
  'cuttlebone-coffee': {
    name: 'Cuttlebone Coffee',
    town: 'pass-christian',
    address: '231 Scenic Oaks Drive',
    at: [30.3162, -89.2439],
    logo: 'cup',
  },
  'captain-elbys-landing': {
    name: 'Captain Elby’s Landing',
    town: 'long-beach',
    address: '75 Sandfence Road',
    at: [30.3449, -89.1487],
    photo: 'water',
    logo: 'shrimpBoat',
    website: true,
  },
  'sandpiper-library': {
    name: 'Sandpiper Branch Library',
    town: 'long-beach',
    address: '209 Pecan Row',
    at: [30.3521, -89.1539],
    website: true,
  },
  'front-beach': {
    name: 'Front Beach, west of the fishing pier',
    town: 'ocean-springs',
    at: [30.4046, -88.8351],
    kind: 'area',
  },
  'porch-cypress': {
    name: '14 Cypress Court',
    town: 'ocean-springs',
    address: '14 Cypress Court',
    at: [30.4098, -88.8263],
    kind: 'address',
  },
  'porch-heronwood': {
    name: '1106 Heronwood Avenue',
    town: 'ocean-springs',
    address: '1106 Heronwood Avenue',
    at: [30.4131, -88.8251],
    kind: 'address',
  },
  'porch-sweetbay': {
    name: '32 Sweetbay Lane',
    town: 'ocean-springs',
    address: '32 Sweetbay Lane',
    at: [30.4087, -88.8284],
    kind: 'address',
  },
  'porch-kilnmark': {
    name: '1290 Kilnmark Lane',
    town: 'ocean-springs',
    address: '1290 Kilnmark Lane',
    at: [30.414, -88.8238],
    kind: 'address',
  },
  'porch-bayou': {
    name: '5 Little Bayou Road',
    town: 'ocean-springs',
    address: '5 Little Bayou Road',
    at: [30.4108, -88.8312],
    kind: 'address',
  },
  'back-porch-on-ruella': {
    name: 'The Back Porch on Ruella',
    town: 'pass-christian',
    address: 'Ruella Street',
    logo: 'pot',
  },
  'mama-odiles-kitchen': { name: 'Mama Odile’s Kitchen', town: 'biloxi' },
  'old-cannery-loft': {
    name: 'Old Cannery Loft',
    town: 'biloxi',
    at: [30.3933, -88.8766],
    published: false,
  },
  'ponderosa-hall': {
    name: 'Ponderosa Hall',
    town: 'flagstaff',
    address: '21 North Cinder Street',
    at: [35.1991, -111.6482],
    photo: 'street',
    logo: 'mountains',
    website: true,
  },
  'cinder-and-pine': {
    name: 'Cinder & Pine Taproom',
    town: 'flagstaff',
    address: '310 South Switchback Avenue',
    at: [35.1954, -111.6519],
    logo: 'pints',
  },
  'lava-street-courtyard': {
    name: 'Lava Street Courtyard',
    town: 'flagstaff',
    address: '8 East Lava Street',
    at: [35.1976, -111.6501],
  },
};
