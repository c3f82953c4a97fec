/*
 * Describes the sample flyers as data: what is printed on each is worked out from the day it was
 * drawn on. A `DrawnSample`, its name and that day, is therefore enough to get the same facts
 * again. `sampleFlyerPath` puts both into the path of the picture, and `sampleFacts` reads the
 * flyer from the same pair.
 */
import { formatMonthDay, shortWeekdayName } from '@/common/date-words';
import { addZonedDays, parseZonedDateKey, type ZonedDate, zonedDateKey } from '@/common/zoned-time';
import { type EventCategory } from '@/data/events/event';

import { type SceneName } from '../pictures/scenes';

/** A flyer that the backend draws itself, and so knows without reading it. */
export interface SampleFlyer {
  category: EventCategory;
  art?: SceneName;
  /** What stands on it when it is drawn on that day. Nothing on one that is of no use. */
  facts(today: ZonedDate): FlyerFacts | null;
}

export interface FlyerFacts {
  event: string;
  place: string;
  city: string;
  time_text: string;
  price: string;
  date_text?: string;
  recurrence_text?: string;
  schedule?: { title: string; date_text: string }[];
  /**
   * Lets a flyer state more, such as `start_time`, `notes` or `check`, while the fields above keep
   * their types.
   */
  [more: string]: unknown;
}

/** `misprint` moves the printed weekday by so many days. */
function printed(today: ZonedDate, ahead: number, misprint = 0) {
  // Only the weekday in words is moved; `date` and the day of the month stay right. Drawn on
  // Wednesday 11 March 2026, 16 days ahead with a misprint of 1 is 27 March, a Friday, printed as
  // a Saturday.
  const day = addZonedDays(today, ahead);
  const weekday = shortWeekdayName(addZonedDays(day, misprint));
  return { date: zonedDateKey(day), date_text: `${weekday} ${formatMonthDay(day)}` };
}

export const SAMPLE_FLYERS = {
  'one-date': {
    category: 'food-deals',
    art: 'crab',
    facts: (today) => ({
      event: 'Harbor Crab Boil',
      ...printed(today, 1),
      place: 'Breakwater Green',
      city: 'Gulfport',
      start_time: '17:30',
      end_time: '21:00',
      time_text: '5:30 to 9 pm',
      price: '$12 a plate',
      notes: 'Bring a chair. All of it goes to the volunteer fire crew.',
    }),
  },
  weekly: {
    category: 'trivia-and-games',
    art: 'cup',
    // Needs no day: it names a weekday instead of a date, and so reads the same whenever it is
    // drawn.
    facts: () => ({
      event: 'Domino Night',
      recurrence_days: ['thursday'],
      recurrence_text: 'Every Thursday',
      place: 'Cuttlebone Coffee',
      city: 'Pass Christian',
      start_time: '18:00',
      time_text: '6 pm',
      price: 'Free',
    }),
  },
  'many-dates': {
    category: 'live-music',
    art: 'guitar',
    // One date is past on the day of drawing, three are ahead, and the last act has words in place
    // of a date and so no `date`.
    facts: (today) => ({
      event: 'Dockside Sessions',
      place: 'Pass Harbor Pavilion',
      city: 'Pass Christian',
      start_time: '19:00',
      time_text: '7 pm',
      price: 'Free',
      schedule: [
        { title: 'The Low Tide Ramblers', ...printed(today, -5) },
        { title: 'Odette & the Oarlocks', ...printed(today, 2) },
        { title: 'Brackish Brass', ...printed(today, 9) },
        { title: 'Junie Castellane', ...printed(today, 16, 1), check: 'weekday-printed' },
        { title: 'Season Finale', date_text: 'Date to come' },
      ],
    }),
  },
  unusable: { category: 'other', facts: () => null },
} satisfies Record<string, SampleFlyer>;

export type SampleFlyerName = keyof typeof SAMPLE_FLYERS;

export interface DrawnSample {
  name: SampleFlyerName;
  /** The day that it was drawn on: its dates count from there. */
  day: string;
}

export function sampleFacts({ name, day }: DrawnSample): FlyerFacts | null {
  // `day` must be a key that parses. The answer is null for the sample that is of no use.
  return SAMPLE_FLYERS[name].facts(parseZonedDateKey(day)!);
}

export function isSampleFlyer(name: string): name is SampleFlyerName {
  // Looks at own keys only: `in` would also take inherited names such as `toString`.
  return Object.hasOwn(SAMPLE_FLYERS, name);
}

export function sampleFlyerPath({ name, day }: DrawnSample): string {
  return `/flyers/${name}.png?day=${day}`;
}
