/*
 * Gives a place its IANA time zone from tables of states, counties and towns. createZoneFinder
 * takes the county parts and returns a function that goes from the narrowest rule to the widest:
 * named towns, the Navajo area, counties that differ from their state, then the state's usual
 * zone. A place's county is taken to be that of the nearest county part in the same state. The
 * tables of states and towns are turned round into maps once, when the module loads.
 */
import { type CountyPart, type GazetteerPlace } from './gazetteer';

const EASTERN = 'America/New_York';
const CENTRAL = 'America/Chicago';
const MOUNTAIN = 'America/Denver';
/**
 * Standard time all year, while America/Denver changes its clocks in summer.
 */
const ARIZONA = 'America/Phoenix';
const PACIFIC = 'America/Los_Angeles';
const ALASKA = 'America/Anchorage';
const ALEUTIANS = 'America/Adak';

/** What most of each state keeps. */
const STATES: Record<string, string> = {
  [EASTERN]: 'CT DC DE FL GA IN KY MA MD ME MI NC NH NJ NY OH PA RI SC VA VT WV',
  [CENTRAL]: 'AL AR IA IL KS LA MN MO MS ND NE OK SD TN TX WI',
  [MOUNTAIN]: 'CO ID MT NM UT WY',
  [ARIZONA]: 'AZ',
  [PACIFIC]: 'CA NV OR WA',
  [ALASKA]: 'AK',
  'Pacific/Honolulu': 'HI',
  'America/Puerto_Rico': 'PR',
};

/** The counties that keep the time of their neighbours over the state's border. */
const COUNTIES: Record<string, [zone: string, counties: string]> = {
  FL: [
    CENTRAL,
    'Bay, Calhoun, Escambia, Gulf, Holmes, Jackson, Okaloosa, Santa Rosa, Walton, Washington',
  ],
  ID: [
    PACIFIC,
    'Benewah, Bonner, Boundary, Clearwater, Idaho, Kootenai, Latah, Lewis, Nez Perce, Shoshone',
  ],
  IN: [
    CENTRAL,
    'Gibson, Jasper, Lake, LaPorte, Newton, Perry, Porter, Posey, Spencer, Starke, Vanderburgh, ' +
      'Warrick',
  ],
  KS: [MOUNTAIN, 'Greeley, Hamilton, Sherman, Wallace'],
  KY: [
    CENTRAL,
    'Adair, Allen, Ballard, Barren, Breckinridge, Butler, Caldwell, Calloway, Carlisle, Christian, ' +
      'Clinton, Crittenden, Cumberland, Daviess, Edmonson, Fulton, Graves, Grayson, Green, ' +
      'Hancock, Hart, Henderson, Hickman, Hopkins, Livingston, Logan, Lyon, Marshall, McCracken, ' +
      'McLean, Metcalfe, Monroe, Muhlenberg, Ohio, Russell, Simpson, Todd, Trigg, Union, Warren, ' +
      'Webster',
  ],
  MI: [CENTRAL, 'Dickinson, Gogebic, Iron, Menominee'],
  ND: [MOUNTAIN, 'Adams, Billings, Bowman, Dunn, Golden Valley, Grant, Hettinger, Slope, Stark'],
  NE: [
    MOUNTAIN,
    'Arthur, Banner, Box Butte, Chase, Cheyenne, Dawes, Deuel, Dundy, Garden, Grant, Hooker, ' +
      'Keith, Kimball, Morrill, Perkins, Scotts Bluff, Sheridan, Sioux',
  ],
  OR: [MOUNTAIN, 'Malheur'],
  SD: [
    MOUNTAIN,
    'Bennett, Butte, Corson, Custer, Dewey, Fall River, Haakon, Harding, Jackson, Lawrence, Meade, ' +
      'Oglala Lakota, Pennington, Perkins, Stanley, Ziebach',
  ],
  TN: [
    EASTERN,
    'Anderson, Blount, Bradley, Campbell, Carter, Claiborne, Cocke, Grainger, Greene, Hamblen, ' +
      'Hamilton, Hancock, Hawkins, Jefferson, Johnson, Knox, Loudon, McMinn, Meigs, Monroe, ' +
      'Morgan, Polk, Rhea, Roane, Scott, Sevier, Sullivan, Unicoi, Union, Washington',
  ],
  TX: [MOUNTAIN, 'El Paso, Hudspeth'],
};

/** Towns whose clocks differ from their county's, or that lie nearest to a part of another one. */
const TOWNS: Record<string, string> = {
  [EASTERN]:
    'Lanett AL, Phenix City AL, Smiths Station AL, Valley AL, Bristol FL, Lake Mystic FL, ' +
    'Port St. Joe FL',
  [CENTRAL]: 'Porcupine ND',
  [MOUNTAIN]:
    'Riggins ID, Merriman NE, Paxton NE, Sarben NE, Wauneta NE, Jackpot NV, Mountain City NV, ' +
    'Owyhee NV, West Wendover NV, Kenel SD, Swift Bird SD',
  [ALEUTIANS]: 'Adak AK, Atka AK, Attu Station AK, Eareckson Station AK',
};

/** The Navajo Nation turns its clocks in summer, unlike the rest of Arizona around it and in it. */
function isNavajo({ name, state, latitude, longitude }: GazetteerPlace): boolean {
  // The western limit depends on the latitude. At 36° N it is -111.7, so a place at longitude
  // -111.2 is inside; at 35.4° N it is -111.1, and the same longitude is outside.
  const isAround = latitude > 35.2 && longitude > (latitude > 35.5 ? -111.7 : -111.1);
  return state === 'AZ' && isAround && !NOT_NAVAJO.includes(name);
}
/**
 * Places named here keep Arizona's usual zone even inside those limits. The names have to match
 * the gazetteer's exactly.
 */
const NOT_NAVAJO = [
  'First Mesa',
  'Greenehaven',
  'Hotevilla-Bacavi',
  'Keams Canyon',
  'Kykotsmovi Village',
  'Moenkopi',
  'Page',
  'Second Mesa',
  'Shongopovi',
];

/**
 * Turns a table from zone to names into a map from name to zone. Should a name stand under two
 * zones, the later one holds.
 */
function invert(table: Record<string, string>, separator: string): Map<string, string> {
  return new Map(
    Object.entries(table).flatMap(([zone, names]) =>
      names.split(separator).map((name) => [name, zone] as const),
    ),
  );
}
const stateZones = invert(STATES, ' ');
/**
 * Split at comma and space, since a town's name may itself hold spaces: one key is "Port St. Joe
 * FL".
 */
const townZones = invert(TOWNS, ', ');

/** Finds the zone of a place by the law: zones follow the borders of states and counties. */
export function createZoneFinder(countyParts: readonly CountyPart[]) {
  function countyOf({ state, latitude, longitude }: GazetteerPlace): string {
    // Degrees of longitude narrow toward the poles. At 60° N the cosine is 0.5, so two degrees of
    // longitude count as much as one of latitude.
    const shrink = Math.cos((latitude * Math.PI) / 180);
    const distance = (part: CountyPart) =>
      Math.hypot(part.latitude - latitude, (part.longitude - longitude) * shrink);
    // The state needs at least one county part, since reduce without a starting value throws on an
    // empty array. At equal distances the earlier part stays.
    return countyParts
      .filter((part) => part.state === state)
      .reduce((nearest, part) => (distance(part) < distance(nearest) ? part : nearest)).county;
  }

  return function zoneOf(place: GazetteerPlace): string {
    const town = townZones.get(`${place.name} ${place.state}`);
    if (town) return town;
    if (isNavajo(place)) return MOUNTAIN;
    const [zone, counties] = COUNTIES[place.state] ?? [];
    // The search through the county parts runs only for states that have an entry in COUNTIES.
    // Splitting the list compares whole names, so a piece of a longer county name does not match.
    if (zone && counties!.split(', ').includes(countyOf(place))) return zone;
    return stateZones.get(place.state)!;
  };
}
