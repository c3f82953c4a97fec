/** In code points. */
export const QUOTE_MAX = 40;

const JOINER = '\u200d';
const CONTINUES =
  /[\u0300-\u036f\u1ab0-\u1aff\u1dc0-\u1dff\u20d0-\u20ff\ufe00-\ufe0f\ufe20-\ufe2f\u{1f3fb}-\u{1f3ff}\u{e0020}-\u{e007f}\u200d]/u;
const HALF_A_FLAG = /[\u{1f1e6}-\u{1f1ff}]/u;
const LOOSE_END = /[\s,;:.\-–—…]+$/;

/** The beginning of a text, cut at a word where there is one. */
export function quoteOf(text: string, limit = QUOTE_MAX): string | null {
  const whole = text.replace(/\s+/g, ' ').trim();
  const points = [...whole];
  if (points.length <= limit) return whole || null;
  const space = points.lastIndexOf(' ', limit);
  const kept = points.slice(0, space > 0 ? space : clusterEnd(points, limit)).join('');
  return `${kept.replace(LOOSE_END, '') || kept}…`;
}

/** Where a word can be cut without parting an accent from its letter, or an emoji from itself. */
function clusterEnd(points: readonly string[], limit: number): number {
  let end = limit;
  while (end > 1 && (CONTINUES.test(points[end]!) || points[end - 1] === JOINER)) end--;
  let halves = 0;
  while (halves < end && HALF_A_FLAG.test(points[end - 1 - halves]!)) halves++;
  if (halves % 2 === 1 && HALF_A_FLAG.test(points[end]!)) end--;
  return Math.max(1, end);
}
