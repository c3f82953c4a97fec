/*
 * Reads and saves the member's switched-off categories through two backend functions that share
 * one caller. Failures are thrown to whoever asked, not returned as outcomes.
 */
import { type SupabaseConfig, whenConfigured } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  createPlainCalls,
  type HttpClient,
  platformHttp,
} from '@/data/backend/backend-request';

/** Which event categories the member has switched off, on whatever phone. */
export interface CategoryPreferenceRepository {
  /** Null when the member has saved none yet. */
  readMine(): Promise<string[] | null>;
  saveMine(exclusions: readonly string[]): Promise<void>;
}

export const createDefaultCategoryPreferenceRepository = whenConfigured(
  createSupabaseCategoryPreferenceRepository,
);

export function createSupabaseCategoryPreferenceRepository(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient = platformHttp,
): CategoryPreferenceRepository {
  const call = createPlainCalls(config, getAccessToken, http, 'needs-account');

  return {
    async readMine() {
      const answer = await call('my_category_preference', {});
      const rows: unknown = await answer.json();
      // No row and an empty list differ: no row gives null, while a row holding [] gives [], a
      // saved choice that switches nothing off.
      if (Array.isArray(rows) && rows.length === 0) return null;
      // Only the first row counts. A body that isn't a list leaves undefined here, so it throws
      // below and is not mistaken for null.
      const exclusions: unknown = Array.isArray(rows) ? rows[0]?.excluded_categories : undefined;
      if (!isTextList(exclusions)) throw new Error('unreadable category preference');
      return exclusions;
    },

    async saveMine(exclusions) {
      await call('set_category_preference', { switched_off: exclusions });
    },
  };
}

function isTextList(value: unknown): value is string[] {
  return Array.isArray(value) && value.every((each) => typeof each === 'string');
}
