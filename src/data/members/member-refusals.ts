/** Rows that the tables of refusals about profiles and friends have in common. */

export const PROFILE_REQUIRED = {
  status: 409,
  message: 'profile-required',
  word: 'profile-required',
} as const;

export const DAILY_LIMIT = { status: 429, word: 'limit' } as const;

export const NAME_PROFILE_NOT_OPEN = {
  status: 403,
  message: 'friends-c2-not-open',
  word: 'not-open',
} as const;
