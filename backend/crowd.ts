import { createHash } from 'node:crypto';

/**
 * What all the others did, who are not here: a number for each event that is always the same, and
 * small for most.
 */
export function crowd(eventId: string, what: string, most: number): number {
  const share = createHash('md5').update(`${what} ${eventId}`).digest().readUInt16BE() / 65536;
  return Math.floor(share ** 3 * (most + 1));
}
