import { normalizeSearchText } from '@/common/search-text';
import { type Event, EVENT_CATEGORY_LABELS } from '@/data/events/event';
import { eventCategories } from '@/data/events/event-traits';

/** Matches typed words against events that are on the phone already. */

/** From the strongest to the weakest. */
const TIERS = ['title', 'listing', 'words'] as const;
export type SearchTier = (typeof TIERS)[number];

const NO_MATCH = TIERS.length;
const WORD = /[\p{L}\p{N}]+/gu;
/** Many times quicker, and the same for text without other letters. */
const ASCII_WORD = /[a-z0-9]+/g;
const BEYOND_ASCII = /[^ -~]/;
const WITHOUT_EDGES = /[\p{L}\p{N}](?:.*[\p{L}\p{N}])?/u;

/** The typed words, with their inner punctuation: "rock-n-roll", "7:30". */
export function searchTerms(text: string): string[] {
  return normalizeSearchText(text)
    .split(' ')
    .flatMap((piece) => WITHOUT_EDGES.exec(piece)?.[0] ?? []);
}

function wordsOf(text: string): string[] {
  const normal = normalizeSearchText(text);
  return normal.match(BEYOND_ASCII.test(normal) ? WORD : ASCII_WORD) ?? [];
}

function tierTexts(event: Event): string[] {
  const { venue, statedPlace, locality } = event;
  const place = venue ? [venue.name, venue.city] : [statedPlace?.name, locality?.name];
  const categories = eventCategories(event).flatMap((key) => [EVENT_CATEGORY_LABELS[key], key]);
  return [
    event.title,
    [...place, ...categories, ...event.tags].join(' '),
    [event.description, event.dealSummary].join(' '),
  ];
}

/**
 * An event's words in one text, each between blanks, tier after tier. Where a term is first found
 * tells its strongest tier, and one native search does the work of several sets.
 */
interface WordIndex {
  event: Event;
  words: string;
  titleEnd: number;
  listingEnd: number;
}

const indexes = new WeakMap<Event, WordIndex>();

function indexOf(event: Event): WordIndex {
  let index = indexes.get(event);
  if (!index) {
    const [title = '', listing = '', rest = ''] = tierTexts(event).map((text) =>
      wordsOf(text).join(' '),
    );
    index = {
      event,
      words: ['', title, listing, rest, ''].join(' '),
      titleEnd: title.length + 1,
      listingEnd: title.length + listing.length + 2,
    };
    indexes.set(event, index);
  }
  return index;
}

/** A list is searched at every keystroke: looking up each event's index anew would take longest. */
const listIndexes = new WeakMap<readonly Event[], WordIndex[]>();

function indexesOf(events: readonly Event[]): WordIndex[] {
  const list = listIndexes.get(events) ?? events.map(indexOf);
  listIndexes.set(events, list);
  return list;
}

/** Builds the word indexes ahead of the first keystroke. */
export function prepareSearch(events: readonly Event[]): void {
  events.forEach(indexOf);
}

const isWordEnd = (words: string, at: number) =>
  words[at] === ' ' || words.startsWith('s ', at) || words.startsWith('es ', at);

/** Where the term first stands as a word or with a plural ending; as a prefix, with any ending. */
function placeOf(words: string, term: string, isPrefix: boolean): number {
  for (let at = words.indexOf(term); at >= 0; at = words.indexOf(term, at + 1)) {
    if (words[at - 1] === ' ' && (isPrefix || isWordEnd(words, at + term.length))) return at;
  }
  return -1;
}

/** Every term must be found, and an event ranks by its weakest. */
function rankOf(index: WordIndex, terms: readonly string[], lastIsPrefix: boolean): number {
  const { words, titleEnd, listingEnd } = index;
  let weakest = 0;
  for (let term = 0; term < terms.length; term += 1) {
    const place = placeOf(words, terms[term]!, lastIsPrefix && term === terms.length - 1);
    if (place < 0) return NO_MATCH;
    weakest = Math.max(weakest, place);
  }
  if (weakest < titleEnd) return 0;
  return weakest < listingEnd ? 1 : 2;
}

interface Match {
  event: Event;
  rank: number;
}

/** Beginnings of words count only when no event holds the words themselves. */
function findMatches(events: readonly Event[], query: string): Match[] {
  const terms = wordsOf(query);
  if (terms.length === 0) return [];
  const exact: Match[] = [];
  const byPrefix: Match[] = [];
  // One walk does for both: what does not match by prefix cannot match exactly.
  for (const index of indexesOf(events)) {
    if (exact.length === 0) {
      const rank = rankOf(index, terms, true);
      if (rank === NO_MATCH) continue;
      byPrefix.push({ event: index.event, rank });
    }
    const rank = rankOf(index, terms, false);
    if (rank !== NO_MATCH) exact.push({ event: index.event, rank });
  }
  return exact.length > 0 ? exact : byPrefix;
}

/** The matching events in their given order. */
export function matchingEvents(events: readonly Event[], query: string): Event[] {
  return findMatches(events, query).map(({ event }) => event);
}

/** The matching events tier by tier, each tier in the given order. */
export function searchEvents(events: readonly Event[], query: string): Event[] {
  const tiers = TIERS.map((): Event[] => []);
  for (const { event, rank } of findMatches(events, query)) tiers[rank]!.push(event);
  return ([] as Event[]).concat(...tiers);
}

/** By whole words only. */
export function searchTier(event: Event, query: string): SearchTier | null {
  const terms = wordsOf(query);
  if (terms.length === 0) return null;
  return TIERS[rankOf(indexOf(event), terms, false)] ?? null;
}

export function matchesSearch(event: Event, query: string): boolean {
  return searchTier(event, query) !== null;
}
