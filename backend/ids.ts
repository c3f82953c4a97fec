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
  /** A member’s connection to a Facebook Page, and what was read from one of its posts. */
  connection: (memberId: string, page: string) => idFrom(`connection ${memberId} ${page}`),
  importItem: (page: string, post: string) => idFrom(`import item ${page} ${post}`),
  submission: (key: string) => idFrom(`submission ${key}`),
  vaduvodu: (key: string) => idFrom(`vaduvodu ${key}`),
  /** Of a Vaduvodu’s link. */
  token: (key: string) => createHash('sha256').update(key).digest('base64url'),
  comment: (key: string) => idFrom(`comment ${key}`),
  member: (email: string) => idFrom(`member ${email}`),
  /** 32 hexadecimal digits, as members, blocks and photos are known to the app. */
  ref: (words: string) => idFrom(`ref ${words}`).replaceAll('-', ''),
};
