/*
 * Opens a Vaduvodu for anyone who holds its link token. A text that doesn't have a token's form is
 * answered with 'not-found' and no request. Otherwise the backend's answer goes through
 * readPublicVaduvodu, and whatever can't be used ends as 'failed'.
 */
import {
  readSupabaseConfig,
  type SupabaseConfig,
  type SupabaseEnv,
} from '@/data/backend/backend-config';
import { type HttpClient, platformHttp } from '@/data/backend/backend-request';
import { createOutcomeRequests, type OutcomeResult } from '@/data/backend/outcome-requests';
import {
  type OpenedVaduvodu,
  type PublicVaduvodu,
  readPublicVaduvodu,
} from '@/data/vaduvodus/received-vaduvodu';
import { VADUVODU_TOKEN } from '@/data/vaduvodus/vaduvodu-records';

/** Reads the Vaduvodu behind a link, without telling the backend who asks. Never rejects. */
export interface PublicVaduvoduRepository {
  getPublicVaduvodu(
    token: string,
  ): Promise<OpenedVaduvodu<PublicVaduvodu> | OutcomeResult<'failed'>>;
}

export function createDefaultPublicVaduvoduRepository(
  env?: SupabaseEnv,
): PublicVaduvoduRepository | null {
  const config = readSupabaseConfig(env);
  return config ? createSupabasePublicVaduvoduRepository(config) : null;
}

export function createSupabasePublicVaduvoduRepository(
  config: SupabaseConfig,
  http: HttpClient = platformHttp,
): PublicVaduvoduRepository {
  // No token getter is passed, so the request has no Authorization header even when a member is
  // signed in. As no refusals are listed, a refused answer, 401 included, becomes 'failed'.
  const { call } = createOutcomeRequests(config, undefined, http, {
    noToken: null,
    lostConnection: 'failed',
    refusals: [],
    otherwise: 'failed',
  });

  return {
    getPublicVaduvodu: async (token) =>
      VADUVODU_TOKEN.test(token)
        ? call('vaduvodu_view', { token }, { read: readPublicVaduvodu })
        : { outcome: 'not-found' },
  };
}
