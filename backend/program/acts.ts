/*
 * Supplies the line-ups that recurring listings can draw their performers from. Three of the lists
 * pair a name with a blurb, the shape that the acts field of a weekly listing takes, where the
 * name becomes the title of the event. The fourth holds bare names and does not fit that field.
 * Nothing is computed here, and since acts play in turn, the order of the entries is part of the
 * data.
 */
import { type Act } from './listing';

/** Invented, like everything here. */

export const HALL_ACTS: readonly Act[] = [
  [
    'Delphine Roux & the Low Tide',
    'Slow-burning swamp soul with two horns and a Hammond that has survived three storms.',
  ],
  ['Brackish', 'Four cousins from Bayou Caddy, one drum kit, and guitars tuned for bad weather.'],
  [
    'The Shell Road Ramblers',
    'Fiddle, accordion and a washboard solo that never ends when you think it will.',
  ],
  [
    'Neon Estuary',
    'Synths, slide guitar and songs about driving home over the bay bridge at two in the morning.',
  ],
  [
    'Ida Mae Thibault',
    'One voice, one resonator guitar, and stories between the songs that are worth the ticket alone.',
  ],
  [
    'Honeydew Revival',
    'Gospel harmonies on Saturday-night terms. Expect to sing the last chorus yourself.',
  ],
  ['Pelican Static', 'Garage rock from Gulfport, loud, short and over before your ears notice.'],
  ['Cumbia del Golfo', 'Nine players, one dance floor, no chairs.'],
];

/**
 * Four acts, half as many as the hall has. Taken in turn once a week, the first would come back in
 * the fifth week, and an entry put in the middle would move the later ones to other weeks.
 */
export const JAZZ_ACTS: readonly Act[] = [
  [
    'The Odette Marchand Trio',
    'Piano, upright bass and brushes: standards first, requests after ten.',
  ],
  [
    'Night Heron House Quartet',
    'The players who know every creak of this room, with a guest horn each week.',
  ],
  [
    'Cyril Beaumont’s Late Set',
    'Tenor saxophone, low lights, and a second set that starts when the kitchen closes.',
  ],
  ['Marisol Vance Sings Ballads', 'Torch songs in three languages.'],
];

/**
 * An entry needs both strings: the tuple type rejects a name without its blurb. Readonly covers
 * the pair as well as the list, so sorting needs a copy.
 */
export const DECK_ACTS: readonly Act[] = [
  ['Sandbar Sam & the Regulars', 'Yacht rock with the yacht in view.'],
  ['Two Dollar Crab Trap', 'Country covers, a pedal steel, and a tip jar shaped like its name.'],
  ['Josie & the Jetty Cats', 'Sixties girl-group songs on the deck as the sun goes down.'],
  ['Uncle Remy’s Porch Band', 'Zydeco at a volume that lets you hear your order called.'],
];

/**
 * Names only, 48 of them, so an entry can't stand where an Act is expected. No name occurs twice;
 * a repeated one would read as the same act playing again.
 */
export const PORCH_ACTS: readonly string[] = [
  'The Crepe Myrtles',
  'Little Bayou Ukulele Club',
  'Grady & the Gators',
  'Saint Clementine',
  'The Oyster Tongs Brass Band',
  'Wren Calloway',
  'Three Chord Monty',
  'The Sweetbay Sisters',
  'Mudlark',
  'Papa Lionel’s Washboard Five',
  'Cedar & Salt',
  'The Kitchen Table Choir',
  'June Bug Orchestra',
  'Hattie Lane',
  'The Slow Ferry',
  'Cypress Knees',
  'Moss Point Mandolins',
  'Blue Crab Boogie',
  'The Screen Door Slammers',
  'Low Country Loretta',
  'Rosin & Rye',
  'The Marsh Hens',
  'Tupelo Jane',
  'Dock Street Doo-Wop',
  'Fig Preserve',
  'The Humidity',
  'Bertrand Plays Bach',
  'The Spanish Moss',
  'Old Crow Ferry',
  'Sugar & the Sandspurs',
  'Nine Mile Harmony',
  'The Backwater Strings',
  'Clarinet Claude',
  'The Wisteria Thieves',
  'Lagniappe Lane',
  'Magnolia Drive High Jazz Combo',
  'The Front Yard Philharmonic',
  'Pearl Diver',
  'Gumbo Ya-Yes',
  'The Last Streetcar',
  'Auntie Vi & the Cousins',
  'The Barefoot Brass',
  'Lemon Verbena',
  'Captain Toad’s Jug Band',
  'The Rain Barrels',
  'Dovie Sparrow',
  'Two Left Flip-Flops',
  'The Porch Swing Set',
];
