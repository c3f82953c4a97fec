import { type PROFILES } from './profiles';

type Who = keyof typeof PROFILES;

export interface PlannedVaduvodu {
  owner: Who;
  title?: string;
  kind?: 'options' | 'outing';
  daysAgo: number;
  /** Titles of listings: the next event of each is meant. */
  events: readonly string[];
  /** Its events took place this many weeks before those. */
  weeksBefore?: number;
  showSender?: true;
  stopped?: true;
  /** Those with `interest`, even an empty one, have joined the plan. It holds places in `events`. */
  sentTo?: Partial<Record<Who, { interest?: readonly number[] }>>;
  comments?: readonly (readonly [Who, string])[];
}

/** Oldest first. `ids.vaduvodu(key)` is the id of one, `ids.token(key)` the token of its link. */
export const VADUVODUS = {
  expired: {
    owner: 'della',
    title: 'When the cousins visit',
    daysAgo: 34,
    events: ['Old Depot Farmers Market', 'Sunday Jazz Brunch'],
    weeksBefore: 4,
  },
  emptied: { owner: 'della', daysAgo: 9, events: ['Kite Day on the Sand'] },
  stopped: {
    owner: 'della',
    title: 'Date night, maybe',
    daysAgo: 6,
    events: ['Poets & Pints', 'Midnight Orchard in Concert'],
    stopped: true,
  },
  changed: {
    owner: 'della',
    kind: 'options',
    daysAgo: 4,
    events: ['Taco Truck Rally', 'Kite Day on the Sand', 'Tin Roof Stories', 'Least Tern Count'],
  },
  active: {
    owner: 'della',
    title: 'Supper and strings',
    kind: 'outing',
    daysAgo: 3,
    // The first two overlap.
    events: [
      'Opening Reception: “Low Water, High Color”',
      'Mama Odile’s Back-Kitchen Supper',
      'Symphony by the Sound: An Evening of Film Music',
    ],
    showSender: true,
    sentTo: { rosalind: { interest: [1, 2] }, theo: { interest: [1] } },
    comments: [
      ['della', 'I can drive on Saturday. Room for three, or two and a bass.'],
      ['rosalind', 'In for the supper and the symphony. I’ll bring chairs.'],
      ['theo', 'Out on the boat until four on Monday, then I’m yours.'],
    ],
  },
  received: {
    owner: 'rosalind',
    title: 'Pick one, Della',
    kind: 'options',
    daysAgo: 1,
    events: [
      'Braid a Brioche Workshop',
      'Karaoke League, Week One',
      'Kite Day on the Sand',
      'Mama Odile’s Back-Kitchen Supper',
    ],
    sentTo: { della: {} },
    comments: [['rosalind', 'Any of these would make my week. You choose.']],
  },
} satisfies Record<string, PlannedVaduvodu>;
