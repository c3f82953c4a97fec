/** What holds for every name, title and line that a person types. */

/** Runs of white space become one space, and the ends lose theirs. */
export function cleanText(text: string): string {
  return text.replace(/\s+/g, ' ').trim();
}

/** As the backend counts: an emoji is one, though it takes two UTF-16 units. */
export function countCodePoints(text: string): number {
  return [...text].length;
}

const REFUSED = /[\u0000-\u001f\u007f-\u009f\u200b\u2028-\u202e\u2060-\u2069\ufeff]/;

/** Control characters, invisible ones and those that turn the direction of text, by the first one. */
export function isRefusedTitleCharacter(character: string): boolean {
  return REFUSED.test(character[0] ?? '\0');
}

export function hasRefusedCharacter(text: string): boolean {
  return REFUSED.test(text);
}

/** A text that comes back, above what has been typed since. A line that both hold stays once. */
export function joinTexts(back: string, typed: string): string {
  if (back === '' || typed === '') return back + typed;
  const lines = typed.split('\n');
  const missing = back.split('\n').filter((line) => !lines.includes(line));
  return [...missing, typed].join('\n');
}

/** Without halves of surrogate pairs, which a cut may leave and which no address can hold. */
export function withoutLoneSurrogates(text: string): string {
  return text.replace(/([\ud800-\udbff][\udc00-\udfff])|[\ud800-\udfff]/g, '$1');
}
