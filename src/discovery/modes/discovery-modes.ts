/*
 * Decides which events belong to a mode and in what order they are shown. `deckFor` drops events
 * that are over, applies the filter of the lens, scores what remains and cuts the sorted list to
 * size. High Tides has no filter by kind: it keeps strong picks, and fills up with weaker ones
 * only below its floor. The word lists and the scoring live in the two modules imported here, and
 * everything is computed from the arguments without stored state.
 */
import { type Event, type EventCategory } from '@/data/events/event';
import { eventCategories } from '@/data/events/event-traits';
import {
  HIGH_TIDES_MIN_SCORE,
  highTidesParts,
  type HighTidesParts,
} from '@/discovery/modes/high-tides';
import {
  ADULTS_WORDS,
  CHILDREN_WORDS,
  eventText,
  FAIR_WORDS,
  FAMILY_RUN_WORDS,
  FAMILY_WORDS,
  MARKET_WORDS,
  NIGHT_OUT_WORDS,
  RUN_WORDS,
  STAGE_WORDS,
} from '@/discovery/modes/mode-keywords';

/** Ways to pick events by the kind of outing they are. */
export const DISCOVERY_MODES = ['high-tides', 'going-out', 'family'] as const;
/**
 * Derived from the array, so a new mode fails to compile until every table keyed by it has an
 * entry.
 */
export type DiscoveryMode = (typeof DISCOVERY_MODES)[number];

/** A mode, or the member's own categories. */
export type DiscoveryLens = DiscoveryMode | 'categories';

export const DEFAULT_LENS: DiscoveryLens = 'high-tides';

export const DISCOVERY_MODE_LABELS: Record<DiscoveryMode, string> = {
  'high-tides': 'High Tides',
  'going-out': 'Going Out',
  family: 'Family',
};

export const DISCOVERY_MODE_HINTS: Record<DiscoveryMode, string> = {
  'high-tides': "Saltmere's standout picks across every kind of event",
  'going-out': 'Music, shows, food and drink, nights out',
  family: 'Things to do together, all ages',
};

/** The most events in a deck. */
export const DECK_SIZE = 12;

/** A High Tides deck shows at least this many when there are that many to show. */
export const HIGH_TIDES_FLOOR = 3;

export function isDiscoveryMode(lens: DiscoveryLens): lens is DiscoveryMode {
  return lens !== 'categories';
}

/** The first rule that applies decides. */
export function isGoingOut(event: Event): boolean {
  const text = eventText(event);
  const categories = eventCategories(event);
  const has = (category: EventCategory) => categories.includes(category);

  // Words about children outrank the categories: live music for toddlers is no night out.
  if (CHILDREN_WORDS.test(text)) return false;
  // These categories settle the matter either way, so the rules below never see such an event.
  if (has('live-music') || has('nightlife') || has('trivia-and-games')) {
    return !/\bfamily game night\b/.test(text);
  }
  // `has` looks through all categories, `event.category` is the main one. A deal on an event that
  // is mainly for children does not count here, though a later rule may still accept it.
  if (has('food-deals') && event.category !== 'kids-and-family') return true;
  if (has('arts-and-culture') && STAGE_WORDS.test(text)) return true;
  if (has('markets-and-festivals') && MARKET_WORDS.test(text)) return true;
  return NIGHT_OUT_WORDS.test(event.title.toLowerCase());
}

/** The first rule that applies decides. */
export function isFamily(event: Event): boolean {
  const text = eventText(event);
  const categories = eventCategories(event);

  // Comes before the category, so a children's event marked "21+" is refused.
  if (ADULTS_WORDS.test(text)) return false;
  if (categories.includes('kids-and-family')) return true;
  if (FAIR_WORDS.test(event.title.toLowerCase())) return true;
  if (categories.includes('sports') && RUN_WORDS.test(text) && FAMILY_RUN_WORDS.test(text)) {
    return true;
  }
  return FAMILY_WORDS.test(text);
}

interface Scored {
  event: Event;
  score: HighTidesParts;
}

function byScore(a: Scored, b: Scored): number {
  if (a.score.total !== b.score.total) return b.score.total - a.score.total;
  // As texts: the backend writes every start with one offset.
  if (a.event.startTime !== b.event.startTime) {
    return a.event.startTime < b.event.startTime ? -1 : 1;
  }
  return a.event.title.localeCompare(b.event.title);
}

/** What happens every week comes after everything else. */
function byRoutineThenScore(a: Scored, b: Scored): number {
  // The first difference is 1, -1 or 0, and only 0 lets the score decide. A routine event with a
  // total of 2 thus still follows a plain one with 0.
  return Number(a.score.routine < 0) - Number(b.score.routine < 0) || byScore(a, b);
}

const LENS_FILTERS: Record<DiscoveryLens, (event: Event) => boolean> = {
  'high-tides': () => true,
  'going-out': isGoingOut,
  family: isFamily,
  categories: () => true,
};

/** The picks among the events, best first. */
export function deckFor(
  lens: DiscoveryLens,
  events: readonly Event[],
  isOver: (event: Event) => boolean = () => false,
): Event[] {
  // `filter` makes a new array, so the sorting below leaves the caller's list alone. Scores are
  // worked out once here rather than at each comparison.
  const kept = events
    .filter((event) => !isOver(event) && LENS_FILTERS[lens](event))
    .map((event) => ({ event, score: highTidesParts(event) }));
  // Measured without the picture: substance 1 with a picture totals 2 but is not strong.
  const isStrong = ({ score }: Scored) => score.substance >= HIGH_TIDES_MIN_SCORE;

  const best = (lens === 'high-tides' ? kept.filter(isStrong) : kept)
    .sort(byScore)
    .slice(0, DECK_SIZE);
  // With one strong pick among four events, min(3, 4) - 1 leaves 2 to fill. With five strong picks
  // the result is negative and nothing is added.
  const missing = lens === 'high-tides' ? Math.min(HIGH_TIDES_FLOOR, kept.length) - best.length : 0;
  const others =
    missing > 0
      ? kept
          .filter((each) => !isStrong(each))
          .sort(byRoutineThenScore)
          .slice(0, missing)
      : [];
  return [...best, ...others].map(({ event }) => event);
}
