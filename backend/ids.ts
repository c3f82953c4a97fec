import { createHash } from 'node:crypto';

/** The same words always give the same id, so a test can name a row that it will find. */
function idFrom(words: string): string {
  const hex = createHash('md5').update(words).digest('hex');
  const variant = '89ab'[Number.parseInt(hex[16]!, 16) % 4];
  return [
    hex.slice(0, 8),
    hex.slice(8, 12),
    `4${hex.slice(13, 16)}`,
    `${variant}${hex.slice(17, 20)}`,
    hex.slice(20),
  ].join('-');
}

export const ids = {
  locality: (slug: string) => idFrom(`locality ${slug}`),
  venue: (slug: string) => idFrom(`venue ${slug}`),
  business: (slug: string) => idFrom(`business ${slug}`),
  /** Of a listing that comes back, each day has its own. */
  event: (key: string, day: string) => idFrom(`event ${key} ${day}`),
  member: (email: string) => idFrom(`member ${email}`),
};
