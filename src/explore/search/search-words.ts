/*
 * Words the search page: the summary line, the opening prompt and the message for no results. What
 * the visitor typed is trimmed and shortened before it is quoted, and the area is named only when
 * an origin is known.
 */
import { type DiscoveryOrigin, originDistancePhrase } from '@/discovery/location/discovery-origin';
import { dayCountLabel } from '@/discovery/ranges/range-words';

/** A pasted page of text is not repeated whole. */
const LONGEST_QUOTE = 120;

function quoted(text: string): string {
  // Spreading splits by code point, so the cut cannot halve an emoji. "film " followed by 10,000
  // x's keeps those 5 letters and 115 x's, then the ellipsis.
  const letters = [...text.trim()];
  const cut = letters.length > LONGEST_QUOTE ? '…' : '';
  return `“${letters.slice(0, LONGEST_QUOTE).join('')}${cut}”`;
}

/**
 * Starts with a space so that the whole phrase can be left out without a gap.
 */
const within = (origin: DiscoveryOrigin) =>
  ` within ${origin.radiusMiles} miles of ${originDistancePhrase(origin)}`;

interface SearchFacts {
  needsLocation: boolean;
  failed: boolean;
  hasTerms: boolean;
  text: string;
  /** Null while the events load. */
  found: number | null;
}

export function searchSummary({ needsLocation, failed, hasTerms, text, found }: SearchFacts) {
  // The order matters: a missing location or a failure outranks the text, and null is caught
  // before the count so that loading is not reported as "Nothing".
  if (needsLocation) return 'No location yet';
  if (failed) return "Couldn't load events";
  if (!hasTerms) return 'Search published events, today through the next three months';
  if (found === null) return 'Looking for what’s on…';
  return `${found === 0 ? 'Nothing' : dayCountLabel(found)} for ${quoted(text)}`;
}

export function promptWords(origin: DiscoveryOrigin | null) {
  return {
    title: 'What are you looking for?',
    body: `An event, a venue, a city or a kind of thing — try “trivia” or “library”. Everything published for the next three months${origin ? within(origin) : ''} is here.`,
  };
}

export function noResultsWords(text: string, origin: DiscoveryOrigin | null) {
  return {
    title: `No Saltmere events found for ${quoted(text)}`,
    body: origin
      ? `Search covers what’s published${within(origin)}. Try another word, a venue’s name, or a city.`
      : 'Try another word, a venue’s name, or a city. Only what is published is searched.',
  };
}
