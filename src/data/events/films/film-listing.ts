/** Listings that announce a film by name: "Movie Night: The Long Pier". */

const LONGEST_NAME = 100;

/**
 * Tested only on the text before the colon, so "Live Music: The Long Pier" names no film.
 */
const SCREENING_WORDS =
  /\b(?:movies?|films?|cinemas?|flicks?|screenings?|matinee|drive-in|documentary|picture show|screen on the green)\b/i;
const FESTIVAL = /\bfest(?:ival)?\b/i;
const OUTER_QUOTES = /^["'“”‘’]+|["'“”‘’]+$/g;

const WEEKDAY =
  '(?:mon|monday|tue|tues|tuesday|wed|wednesday|thu|thur|thurs|thursday|fri|friday|sat|saturday|sun|sunday)';
const MONTH =
  '(?:jan|january|feb|february|mar|march|apr|april|may|jun|june|jul|july|aug|august|sep|sept|september|oct|october|nov|november|dec|december)';
const CLOCK = '\\d{1,2}(?::\\d\\d)?\\s*[ap]\\.?m\\.?';

/** What stands after the colon when it is no name. */
const NO_NAME = new RegExp(
  `^(?:${[
    `(?:${WEEKDAY}\\.?,?\\s+)?${MONTH}\\.?\\s+\\d{1,2}(?:st|nd|rd|th)?(?:,?\\s+\\d{4})?`,
    `${CLOCK}(?:\\s*[-–]\\s*${CLOCK})?`,
    '\\d{1,2}[/.-]\\d{1,2}(?:[/.-]\\d{2,4})?',
    '(?:(?:film|movie|title)\\s+)?(?:tba|tbd|to be announced|to be determined)\\.?',
  ].join('|')})$`,
  'i',
);

export function filmNamedInListing(title: string): string | null {
  // Without a colon the index is -1, which would cut off just the last character. Raised to 0, it
  // leaves an empty listing, and that fails the test for screening words.
  const colon = title.indexOf(':');
  const listing = title.slice(0, Math.max(colon, 0));
  if (!SCREENING_WORDS.test(listing) || FESTIVAL.test(listing)) return null;
  // The second trim clears what stood inside the quotes: `" "` becomes a space, then nothing, and
  // the result is null.
  const name = title
    .slice(colon + 1)
    .trim()
    .replace(OUTER_QUOTES, '')
    .trim();
  // `NO_NAME` must match the whole name, so "May Day" and "1941" pass as films while "Mar. 7th,
  // 2026" does not.
  return name && name.length <= LONGEST_NAME && !NO_NAME.test(name) ? name : null;
}
