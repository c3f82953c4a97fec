import { createHash } from 'node:crypto';

import { type EventRow } from './features/events';

/**
 * What all the others did, who are not here: a number for each event that is always the same, and
 * small for most. Nobody has seen an event that was only just posted.
 */
export function crowd(event: EventRow | undefined, what: string, most: number): number {
  if (!event || event.just_posted) return 0;
  const share = createHash('md5').update(`${what} ${event.id}`).digest().readUInt16BE() / 65536;
  return Math.floor(share ** 3 * (most + 1));
}
