/*
 * Holds the comment threads that stand under some of today's listings, with their authors, ages,
 * replies and votes. Each thread is a flat list, and a reply points back to an earlier note by its
 * key, so the tree has to be built from those links. Ages are relative, so the threads stay as
 * fresh as the moment they are measured from.
 */
import { type PROFILES } from './profiles';

/**
 * Taken from the profile table as a type only, so a misspelt author or voter fails to compile and
 * nothing is loaded at run time.
 */
type Who = keyof typeof PROFILES;

/**
 * Keys need to differ across all threads, not just within one, because the id is made from the key
 * alone. Hence the prefixes, such as "walk-" and "boats-".
 */
export interface PlannedNote {
  /** Its id comes from this: `ids.comment(key)`. */
  key: string;
  /**
   * Filled in even for a nameless note, so the author is still known to the data.
   */
  by: Who;
  nameless?: true;
  /**
   * Falls from note to note within a thread. The stroller question at 1320 is answered at 1290,
   * half an hour later; 12_000 is eight days and eight hours.
   */
  minutesAgo: number;
  body: string;
  /** The key of an earlier note. */
  answers?: string;
  /**
   * Voters by name, not a count. Nobody here votes on their own note or both ways on one:
   * "oysters-line" has one up and two down.
   */
  up?: readonly Who[];
  down?: readonly Who[];
}

/** By the key of a listing of today, oldest first. */
export const CONVERSATIONS: Readonly<Record<string, readonly PlannedNote[]>> = {
  'harbor-lights-walk': [
    {
      key: 'walk-parking',
      by: 'della',
      minutesAgo: 1500,
      body: 'The lot by the green fills by 5:45. Park behind the library and walk the two blocks, it’s lit all the way.',
      up: ['rosalind', 'june', 'walter'],
    },
    {
      key: 'walk-stroller',
      by: 'june',
      minutesAgo: 1320,
      answers: 'walk-parking',
      body: 'Is that way all right with a stroller, or is it gravel like the harbor side?',
    },
    {
      key: 'walk-paved',
      by: 'della',
      minutesAgo: 1290,
      answers: 'walk-stroller',
      body: 'Paved the whole way, with one curb at the bank.',
      up: ['june'],
    },
    {
      key: 'walk-library',
      by: 'walter',
      minutesAgo: 600,
      answers: 'walk-parking',
      body: 'The library locks its gate at 9:30 sharp. Ask me how I know.',
      up: ['theo', 'imani'],
    },
    {
      key: 'walk-gumbo',
      by: 'imani',
      nameless: true,
      minutesAgo: 420,
      body: 'The gumbo truck only takes cash. The taco one takes cards.',
      up: ['theo', 'rosalind'],
    },
    {
      key: 'walk-ferry',
      by: 'theo',
      minutesAgo: 300,
      answers: 'walk-library',
      body: 'I had to drive him home, is how he knows.',
      up: ['rosalind'],
    },
    {
      key: 'walk-thanks',
      by: 'june',
      minutesAgo: 180,
      answers: 'walk-paved',
      body: 'Perfect, thank you!',
    },
    {
      key: 'walk-breeze',
      by: 'rosalind',
      minutesAgo: 35,
      body: 'Bring a jacket. It’s ten degrees cooler at the far end once the sun is down.',
      up: ['theo'],
    },
  ],
  'low-tide-hour': [
    {
      key: 'oysters-bar',
      by: 'theo',
      minutesAgo: 2900,
      body: 'Sit at the bar. The shucker slips you the odd thirteenth.',
      up: ['della', 'walter', 'imani'],
    },
    {
      key: 'oysters-line',
      by: 'otis',
      nameless: true,
      minutesAgo: 240,
      body: 'Not worth the wait after five.',
      down: ['theo', 'walter'],
      up: ['imani'],
    },
    {
      key: 'oysters-early',
      by: 'rosalind',
      minutesAgo: 200,
      answers: 'oysters-line',
      body: 'Twenty minutes last week, and they let you take a drink out on the pier meanwhile.',
    },
  ],
  'night-fishing': [
    {
      key: 'pier-bait',
      by: 'walter',
      minutesAgo: 12_000,
      body: 'Live shrimp under the third light, on a falling tide. You didn’t hear it from me.',
      up: ['theo'],
    },
  ],
  'dawn-boats': [
    {
      key: 'boats-ice',
      by: 'theo',
      minutesAgo: 900,
      body: 'We have ice on board, so an empty cooler is fine. Small bills help.',
      up: ['june', 'della'],
    },
    {
      key: 'boats-slip',
      by: 'june',
      minutesAgo: 840,
      answers: 'boats-ice',
      body: 'Which slip are you in?',
    },
    {
      key: 'boats-blue',
      by: 'theo',
      minutesAgo: 800,
      answers: 'boats-slip',
      body: 'Fourteen, the blue hull.',
    },
  ],
};
