/*
 * Holds the sample members who have a profile, and the friendships between them. Each profile
 * takes its name and address from `MEMBERS` or from `person`, and adds what that member has filled
 * in. The keys of `PROFILES` are what friendships refer to.
 */
import { type Looks } from '../pictures/portrait';
import { MEMBERS, type Person } from './people';

/**
 * Only the address and the name are certain: one profile has no handle, and two have no looks.
 * `likes` are plain strings, so the compiler won't notice when a listing gets another title.
 */
export interface PlannedProfile extends Pick<Person, 'email' | 'name'> {
  handle?: string;
  nickname?: string;
  about?: string;
  /** What their photo shows. */
  looks?: Looks;
  /** Can’t be found by those who don’t know them. */
  hidden?: true;
  /** Titles of the listings that they like, and show to others. */
  likes?: readonly string[];
}

/**
 * Meant for a first and a last name: only the first space becomes a dot, so `Theo Landry` gives
 * `theo.landry`.
 */
const person = (name: string) => ({
  name,
  email: `${name.toLowerCase().replace(' ', '.')}@saltmere.example`,
});

/** Each can sign in with their address: `june.batiste@saltmere.example`. */
export const PROFILES = {
  della: {
    ...MEMBERS.della,
    handle: 'della_f',
    about: 'Oysters, brass bands and anything on a porch',
    looks: { skin: '#B97F5B', hair: '#3A2220', shirt: '#DD6E4B', longHair: true },
  },
  rosalind: {
    ...MEMBERS.rosalind,
    handle: 'rosalind',
    nickname: 'Roz',
    about: 'Trivia captain. I will save you a seat.',
    looks: { skin: '#E2B48C', hair: '#17120F', shirt: '#2F7F79', longHair: true },
    likes: ['Tidewrack Trivia Night', 'Sunday Jazz Brunch', '12th Annual Oyster Jubilee'],
  },
  theo: {
    ...person('Theo Landry'),
    handle: 'TheoOnTheBay',
    about: 'Shrimp boat by day, upright bass by night',
    looks: { skin: '#EBC3A2', hair: '#8A5A2B', shirt: '#1F4E79', longHair: false },
  },
  june: {
    ...person('June Batiste'),
    handle: 'junebug',
    about: 'New in Ocean Springs, and up for any market',
    looks: { skin: '#6E4330', hair: '#1C1413', shirt: '#E3A72F', longHair: true },
    likes: ['Old Depot Farmers Market', 'Kite Day on the Sand'],
  },
  walter: { ...person('Walter Necaise'), handle: 'captain_walt', nickname: 'Captain Walt' },
  imani: {
    ...person('Imani Landry'),
    looks: { skin: '#8A573B', hair: '#2A1A16', shirt: '#7A4E9C', longHair: true },
    likes: ['Tin Roof Stories'],
  },
  otis: { ...person('Otis Ladner'), handle: 'otis', hidden: true },
} satisfies Record<string, PlannedProfile>;

/**
 * `satisfies` checks the profiles but keeps their exact keys. With a type annotation instead, this
 * would be any string.
 */
type Who = keyof typeof PROFILES;

/**
 * Each pair stands here once, from the side that asked.
 */
export const FRIENDSHIPS: readonly { asker: Who; asked: Who; daysAgo: number; waits?: true }[] = [
  { asker: 'della', asked: 'rosalind', daysAgo: 150 },
  { asker: 'theo', asked: 'della', daysAgo: 40 },
  { asker: 'theo', asked: 'imani', daysAgo: 90 },
  { asker: 'june', asked: 'della', daysAgo: 1, waits: true },
];
