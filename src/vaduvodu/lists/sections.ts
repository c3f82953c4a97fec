/*
 * Sorts the user's own Vaduvodus into titled sections. groupMyVaduvodus walks SECTIONS in order,
 * picks the members of each with myVaduvoduSection, ranks them and drops sections that stay empty.
 */
import { parseEventTime } from '@/data/events/chronology';
import { type VaduvoduSummary } from '@/data/vaduvodus/my-vaduvodu';

type MyVaduvoduSectionKey = 'coming-up' | 'past' | 'no-longer-shared';

export interface MyVaduvoduSection {
  key: MyVaduvoduSectionKey;
  title: string;
  vaduvodus: VaduvoduSummary[];
}

/** The lowest rank comes first; those without the time that counts come last. */
const SECTIONS: readonly (Omit<MyVaduvoduSection, 'vaduvodus'> & {
  rank: (vaduvodu: VaduvoduSummary) => number;
})[] = [
  {
    key: 'coming-up',
    title: 'Coming up',
    rank: ({ firstStartsAt }) => parseEventTime(firstStartsAt) ?? Number.MAX_SAFE_INTEGER,
  },
  {
    key: 'past',
    title: 'Past',
    // Negated so that the latest end comes first: ends of 100 and 200 rank as -100 and -200. A
    // missing end becomes the highest rank and so goes last.
    rank: ({ lastEndsAt }) => -(parseEventTime(lastEndsAt) ?? Number.MIN_SAFE_INTEGER),
  },
  { key: 'no-longer-shared', title: 'No longer shared', rank: () => 0 },
];

/** An unavailable one that still has events was stopped by its owner. */
export function isNoLongerShared({ status, eventCount }: VaduvoduSummary): boolean {
  return status === 'unavailable' && eventCount > 0;
}

export function myVaduvoduSection(
  vaduvodu: VaduvoduSummary,
  now: Date | null,
): MyVaduvoduSectionKey {
  if (isNoLongerShared(vaduvodu)) return 'no-longer-shared';
  if (vaduvodu.status !== 'active') return 'past';
  const end = parseEventTime(vaduvodu.lastEndsAt);
  // An active one without a readable end, or with no time to compare, stays in 'coming-up'. An end
  // exactly equal to now already counts as past.
  return now && end !== null && end <= now.getTime() ? 'past' : 'coming-up';
}

export function groupMyVaduvodus(
  vaduvodus: readonly VaduvoduSummary[],
  now: Date | null,
): MyVaduvoduSection[] {
  // filter makes a new array, so sorting it leaves the caller's list in its own order.
  return SECTIONS.map(({ key, title, rank }) => ({
    key,
    title,
    vaduvodus: vaduvodus
      .filter((vaduvodu) => myVaduvoduSection(vaduvodu, now) === key)
      .sort((a, b) => rank(a) - rank(b)),
  })).filter((section) => section.vaduvodus.length > 0);
}
