/** No answer of the hosted backend holds more rows. It leaves the others out without a word. */
const MOST_ROWS = 1000;

/** Rows about these ids, one each at most: asked for in parts whose answers can hold them all. */
export async function readInParts<Row>(
  ids: readonly string[],
  readPart: (ids: readonly string[]) => Promise<Row[]>,
): Promise<Row[]> {
  const parts: (readonly string[])[] = [];
  for (let at = 0; at < ids.length; at += MOST_ROWS) parts.push(ids.slice(at, at + MOST_ROWS));
  return (await Promise.all(parts.map(readPart))).flat();
}
