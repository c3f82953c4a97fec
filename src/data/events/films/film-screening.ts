/*
 * Judges an event in two passes over its lower-cased words. First every entry of `EVIDENCE` is
 * tried and the names of those that match are collected; with none, the answer is already no. Then
 * `BLOCKS` is searched for the first entry that applies, and some of these look back at the
 * collected names, because strong evidence outweighs them. The event is a screening if evidence
 * was found and no block applies.
 */
import { type Event } from '@/data/events/event';

/**
 * Whether an ordinary event is a film screening, told by its words: something must speak for it,
 * and it must not be one of the things that only sound like films.
 */

export interface ScreeningEvidence {
  screening: boolean;
  /** What speaks for a film. */
  rules: string[];
  /** What it is instead. */
  blocked: string | null;
}

/**
 * Title and description are lower-cased before they get here, so the patterns below carry no `i`
 * flag and must be written in lower case. Tags arrive as they are and are trimmed and lower-cased
 * by their rule.
 */
interface Words {
  title: string;
  description: string;
  /** Title and description. */
  all: string;
  tags: string[];
  category: string;
}

/**
 * Matches a whole tag: "cinema" counts, "film festival" does not.
 */
const FILM_TAG = /^(?:movies?|films?|cinema|screening)$/;

/**
 * The names are more than labels: the blocks ask for them through `has`, which takes plain
 * strings, so the type checker won't notice a rename made in only one place.
 */
const EVIDENCE: [rule: string, speaks: (words: Words) => boolean][] = [
  ['t_movie', ({ title }) => /\bmovies?\b/.test(title)],
  [
    't_film',
    ({ title }) =>
      /\bfilms? (?:screenings?|festival|fest|series|night|premiere|showing)\b|\bscreening of\b/.test(
        title,
      ),
  ],
  [
    't_other',
    ({ title }) =>
      /\b(?:cinemas?|flicks?|documentary|screening)\b|picture show|silent film|screen on the green|live (?:improvised )?score\b/.test(
        title,
      ),
  ],
  [
    'd_watch',
    ({ description }) =>
      /\b(?:watch|watching|showing|show|see|enjoy|screening|screen) (?:of )?(?:(?:an?|the|some|our) )?(?:(?:family[- ]friendly|free|classic|cult|holiday|halloween|christmas|spooky|monster|scary|horror|feature|documentary|new|different|favorite|outdoor) )*(?:movies?|films?)\b/.test(
        description,
      ),
  ],
  [
    'd_screen',
    ({ description }) =>
      /\bon (?:(?:the|a) )?big screen\b|\b(?:movie|outdoor) screen\b/.test(description),
  ],
  ['d_joinfor', ({ description }) => /join us for (?:the )?[^.!?]{1,60} movie\b/.test(description)],
  [
    'd_rating',
    ({ description }) =>
      /(?:^|\s)\((?:rated )?(?:g|pg|pg-13|r|nc-17|nr|tv-y|tv-y7|tv-g|tv-pg|tv-14|tv-ma)\)/.test(
        description,
      ),
  ],
  ['tag_film', ({ tags }) => tags.some((tag) => FILM_TAG.test(tag.trim().toLowerCase()))],
];

/**
 * These words block only when the evidence is a title without "movie" or a tag. "Free Health
 * Screening" is blocked through `t_other`, but "Watch a movie about diabetes" in a description
 * gives just `d_watch` and passes.
 */
const HEALTH =
  /\b(?:health|blood pressure|cancer|mammogra\w*|hearing|vision|glucose|diabetes|skin|prostate|covid|flu|depression|dental|developmental|autism|cholesterol|medical|lung|stroke|bone density|hiv|std)\b/;
const SPORTS =
  /\b(?:watch party|game day|kickoff|tailgate|nfl|football|super bowl|ufc|boxing|fight night)\b/;
/** Bars and stages list many nights that have a film's name and no film. */
const LISTING_CATEGORIES = ['live-music', 'nightlife', 'food-deals', 'trivia-and-games', 'sports'];
/**
 * Title wording plain enough to lift the category block. A bare "movie" is not in it, so "Movie
 * Night" under live music stays blocked unless the description speaks of a showing.
 */
const PLAIN_SCREENING =
  /\bscreening\b|silent film|live (?:improvised )?score\b|\bfilms? (?:screenings?|festival|fest)\b/;

type Has = (...rules: string[]) => boolean;

/**
 * Order decides which name is reported, not whether the event is blocked: a movie trivia night in
 * a nightlife listing is given as "game", not "category".
 */
const BLOCKS: [block: string, applies: (words: Words, has: Has) => boolean][] = [
  ['game', ({ all }) => /\b(?:trivia|quiz|bingo|karaoke|singo|feud)\b/.test(all)],
  [
    'stage',
    ({ title }) =>
      /\b(?:on ice|musical|ballet|opera|tribute|jr)\b|radio play|theatre presents|nutcracker|symphony|orchestra|stage (?:show|adaptation|production)/.test(
        title,
      ),
  ],
  ['other', ({ all }) => /\b(?:5k|10k|fun run)\b|[- ]themed\b|cosplay/.test(all)],
  [
    'not-screening',
    ({ title }) =>
      /\b(?:coffee talks?|panel|gala|reception|mixer|luncheon|awards?|club|class|classes|workshop|camp|lecture)\b|after[- ]?party/.test(
        title,
      ),
  ],
  [
    'health',
    ({ all }, has) => HEALTH.test(all) && !has('t_movie') && has('t_other', 't_film', 'tag_film'),
  ],
  ['sports', ({ all }, has) => SPORTS.test(all) && !has('t_movie', 't_film')],
  [
    'category',
    ({ title, category }, has) =>
      LISTING_CATEGORIES.includes(category) &&
      !has('d_watch', 'd_screen', 'd_joinfor') &&
      !PLAIN_SCREENING.test(title),
  ],
];

export function screeningEvidence(event: Event): ScreeningEvidence {
  const title = event.title.toLowerCase();
  // The patterns contain single spaces, so line breaks and runs of spaces must be collapsed first:
  // "free\n family friendly" would not match otherwise.
  const description = (event.description ?? '').toLowerCase().replace(/\s+/g, ' ');
  const words: Words = {
    title,
    description,
    all: `${title} ${description}`,
    tags: event.tags,
    category: event.category,
  };
  const rules = EVIDENCE.filter(([, speaks]) => speaks(words)).map(([rule]) => rule);
  // Leaves before the blocks are tried, so `blocked` is null for a plain quiz night too. Null
  // alone therefore does not mean a film.
  if (rules.length === 0) return { screening: false, rules, blocked: null };
  const has: Has = (...wanted) => wanted.some((rule) => rules.includes(rule));
  const blocked = BLOCKS.find(([, applies]) => applies(words, has))?.[0] ?? null;
  return { screening: blocked === null, rules, blocked };
}

export function isFilmScreening(event: Event): boolean {
  return screeningEvidence(event).screening;
}
