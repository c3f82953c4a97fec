/** Scraped descriptions hold markup, written-out line breaks and "read more" links. */

const NAMED_CHARACTERS: ReadonlyMap<string, string> = new Map([
  ['amp', '&'],
  ['lt', '<'],
  ['gt', '>'],
  ['quot', '"'],
  ['apos', "'"],
  ['nbsp', ' '],
  ['rsquo', '\u2019'],
  ['lsquo', '\u2018'],
  ['rdquo', '\u201d'],
  ['ldquo', '\u201c'],
  ['ndash', '\u2013'],
  ['mdash', '\u2014'],
  ['hellip', '\u2026'],
  ['bull', '\u2022'],
  ['middot', '\u00b7'],
  ['copy', '\u00a9'],
  ['reg', '\u00ae'],
  ['trade', '\u2122'],
  ['eacute', '\u00e9'],
]);

function decodeReference(written: string, name: string): string {
  if (!name.startsWith('#')) return NAMED_CHARACTERS.get(name.toLowerCase()) ?? written;
  const code = Number(/^#x/i.test(name) ? `0x${name.slice(2)}` : name.slice(1));
  return code >= 1 && code <= 0x10ffff ? String.fromCodePoint(code) : written;
}

function decodeReferences(text: string): string {
  return (
    text
      .replace(/&(#\d+|#x[\da-f]+|[a-z]+);/gi, decodeReference)
      // Two halves of a character written in turn make a whole one; a single half can't be encoded.
      .replace(/[\ud800-\udbff][\udc00-\udfff]|[\ud800-\udfff]/g, (character) =>
        character.length === 2 ? character : '\ufffd',
      )
  );
}

const READ_MORE_LINK =
  /<a(?:\s[^<>]*)?>\s*(?:read more|continue reading|learn more|more info)\s*<\/a\s*>/gi;
const LINE_BREAKING_TAG = /<\s*(?:br\s*(?:\/\s*)?|\/\s*(?:p|div|li|h[1-6])\s*)>/gi;
/** People put addresses between the same brackets: the first word tells `<sam@…>` from a tag. */
const TAG_START = /<\/?(?![^\s<>=/]*(?:[@.]\w|:\/\/))[a-z]/i;
const TAG = new RegExp(`${TAG_START.source}[^<>]*>`, 'gi');

function withoutUnfinishedTag(text: string): string {
  const rest = text.lastIndexOf('>') + 1;
  const start = text.slice(rest).search(TAG_START);
  return start < 0 ? text : text.slice(0, rest + start);
}

/**
 * The text in plain lines, or nothing when none is left. Every step reads the text once, however
 * long or broken it is: no pattern here may try the same stretch again from each place in it.
 */
export function plainText(text: string): string | null {
  let plain = text.includes('&') ? decodeReferences(text) : text;
  plain = plain.replace(/\\r\\n|\\n/g, '\n').replace(/\r\n?/g, '\n');
  if (plain.includes('<')) {
    plain = plain.replace(READ_MORE_LINK, '').replace(LINE_BREAKING_TAG, '\n').replace(TAG, '');
    plain = withoutUnfinishedTag(plain);
  }
  if (/[ \t]\n/.test(plain)) {
    plain = plain.replace(/[ \t]+(\n?)/g, (blanks, lineFeed: string) => lineFeed || blanks);
  }
  return plain.replace(/\n{3,}/g, '\n\n').trim() || null;
}
