/** Rows that the tables of refusals about Vaduvodus have in common. */

export const VADUVODU_NOT_FOUND = {
  status: 404,
  message: 'vaduvodu-not-found',
  word: 'not-found',
} as const;

/**
 * Shares its 409 with EVENT_UNAVAILABLE, so the message has to tell them apart.
 */
export const VADUVODU_REVOKED = {
  status: 409,
  message: 'vaduvodu-revoked',
  word: 'revoked',
} as const;

export const EVENT_UNAVAILABLE = {
  status: 409,
  message: 'event-unavailable',
  word: 'event-unavailable',
} as const;

/**
 * The 403 alone doesn't say this: the posting refusals below have it too.
 */
export const NOT_JOINED = { status: 403, message: 'not-joined', word: 'not-joined' } as const;

/**
 * Spread into the tables of operations that others can see the result of.
 */
export const POSTING_REFUSALS = [
  { status: 403, message: 'terms-required', word: 'terms-required' },
  { status: 403, message: 'posting-restricted', word: 'restricted' },
] as const;
