import { normalizeSearchText } from '@/common/search-text';
import { isIncorporated } from '@/discovery/places/discovery-place';
import { placeResult, type PlaceResult, twinFinder } from '@/discovery/places/place-results';
import { allUsPlaces, type UsPlace } from '@/discovery/places/us-places';
import { US_STATE_NAMES } from '@/discovery/places/us-states';

export const PLACE_RESULT_LIMIT = 20;

/** Most names need nothing more than this to be told. */
const PLAIN_NAME = /^[A-Za-z]+(?: [A-Za-z]+)*$/;

/** Words of a to z and 0 to 9 with single blanks between them. */
function normalize(text: string): string {
  if (PLAIN_NAME.test(text)) return text.toLowerCase();
  return normalizeSearchText(text)
    .replace(/[-/]/g, ' ')
    .replace(/[^a-z0-9 ]/g, '')
    .replace(/ +/g, ' ')
    .trim();
}

const SWAPS: Record<string, string> = {
  st: 'saint',
  saint: 'st',
  ste: 'sainte',
  sainte: 'ste',
  mt: 'mount',
  mount: 'mt',
  ft: 'fort',
  fort: 'ft',
};
const SWAPPED_WORD = /\b(?:st|saint|ste|sainte|mt|mount|ft|fort)\b/g;

/**
 * The places that have a word with one initial, in the order of the results. Each has a line per
 * spelling in `text`, "stlouis st louis", so that the phone's own text search does the work.
 */
interface Bucket {
  places: UsPlace[];
  /** Where the lines of each place begin in `text`. */
  starts: number[];
  text: string;
  hasTwin: (place: UsPlace) => boolean;
}

interface Index {
  places: UsPlace[];
  lines: string[];
  buckets: Map<string, Bucket>;
}

const toLine = (name: string) => `\n${name.replaceAll(' ', '')} ${name}`;

function buildIndex(places: readonly UsPlace[]): Index {
  // Plain texts are sorted without a call for every two of them, which phones feel.
  const keys = places.map((place, position) =>
    [
      isIncorporated(place.kind) ? 0 : 1,
      normalize(place.name),
      place.name,
      place.state,
      place.id,
      position,
    ].join('\0'),
  );
  const index: Index = { places: [], lines: [], buckets: new Map() };
  for (const key of keys.sort()) {
    const [, name, , , , position] = key.split('\0');
    const swapped = name!.replace(SWAPPED_WORD, (word) => SWAPS[word]!);
    index.places.push(places[Number(position)]!);
    index.lines.push(swapped === name ? toLine(name) : toLine(name!) + toLine(swapped));
  }
  return index;
}

const indexes = new WeakMap<readonly UsPlace[], Index>();

function findBucket(list: readonly UsPlace[], initial: string): Bucket {
  let index = indexes.get(list);
  if (!index) {
    index = buildIndex(list);
    indexes.set(list, index);
  }
  let bucket = index.buckets.get(initial);
  if (!bucket) {
    const places: UsPlace[] = [];
    const starts: number[] = [];
    let text = '';
    index.lines.forEach((line, position) => {
      if (!line.includes(` ${initial}`)) return;
      places.push(index.places[position]!);
      starts.push(text.length);
      text += line;
    });
    bucket = { places, starts, text: `${text}\n`, hasTwin: twinFinder(places) };
    index.buckets.set(initial, bucket);
  }
  return bucket;
}

const STATES = Object.entries(US_STATE_NAMES).map(([code, name]) => ({
  code,
  key: code.toLowerCase(),
  name: normalize(name),
}));

/** The states that the last words of a query may mean: "tn", "t n", "tenn", "new y". */
function statesNamed(suffix: string): string[] {
  const compact = /^[a-z0-9](?: [a-z0-9])+$/.test(suffix) ? suffix.replaceAll(' ', '') : suffix;
  const isShort = compact.length < 3;
  return STATES.filter(
    ({ key, name }) =>
      key === compact ||
      name === suffix ||
      (isShort ? key.startsWith(compact) || name.startsWith(compact) : name.startsWith(suffix)),
  ).map(({ code }) => code);
}

/** One way to read a query: the words of the name, and the states it may lie in. */
interface Form {
  words: readonly string[];
  states: readonly string[] | null;
}

function readForms(words: readonly string[]): Form[] {
  const forms: Form[] = [{ words, states: null }];
  for (let count = 1; count <= 3 && count < words.length; count += 1) {
    const states = statesNamed(words.slice(-count).join(' '));
    if (states.length > 0) forms.push({ words: words.slice(0, -count), states });
  }
  return forms;
}

/** From the best class of matches to the worst, what to look for in a bucket's text. */
const CLASSES: readonly ((words: readonly string[]) => string[])[] = [
  (words) => [`\n${words.join('')} `],
  (words) => [`\n${words.join('')}`],
  (words) => words.map((word) => ` ${word}`),
];

/** The first positions in the bucket whose places have all the needles in one spelling. */
function findMatches(
  { text, starts }: Bucket,
  [first, ...others]: string[],
  accepts: (position: number) => boolean,
  limit: number,
): Set<number> {
  const matches = new Set<number>();
  let position = 0;
  let at = text.indexOf(first!);
  while (at !== -1 && matches.size < limit) {
    while (starts[position + 1]! <= at) position += 1;
    if (accepts(position)) {
      const spelling =
        others.length > 0 && text.slice(text.lastIndexOf('\n', at), text.indexOf('\n', at));
      if (!spelling || others.every((needle) => spelling.includes(needle))) matches.add(position);
    }
    at = text.indexOf(first!, at + 1);
  }
  return matches;
}

/** The best matches for a name as typed, with or without a state after it. */
export function searchPlaces(
  query: string,
  limit = PLACE_RESULT_LIMIT,
  list?: readonly UsPlace[],
): PlaceResult[] {
  const words = normalize(query).split(' ').filter(Boolean);
  if (words.length === 0) return [];

  const forms = readForms(words);
  const bucket = findBucket(list ?? allUsPlaces(), words[0]!.charAt(0));
  const found = new Set<number>();
  for (const needlesOf of CLASSES) {
    const matches = forms.flatMap(({ words: name, states }) => [
      ...findMatches(
        bucket,
        needlesOf(name),
        (position) =>
          !found.has(position) && (!states || states.includes(bucket.places[position]!.state)),
        limit - found.size,
      ),
    ]);
    for (const position of matches.sort((a, b) => a - b)) {
      if (found.size < limit) found.add(position);
    }
  }
  return [...found].map((position) => {
    const place = bucket.places[position]!;
    return placeResult(place, bucket.hasTwin(place));
  });
}
