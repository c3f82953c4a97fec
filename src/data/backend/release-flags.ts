import { readSupabaseConfig, type SupabaseConfig } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  callBackendFunction,
  type HttpClient,
  platformHttp,
} from '@/data/backend/backend-request';

export interface FlagRequest {
  http?: HttpClient;
  config?: SupabaseConfig;
  /** Without it, the flags are those of a visitor. */
  getAccessToken?: AccessTokenGetter;
}

/**
 * Asks a database function which features are open. One is open only when the backend says exactly
 * `true` of it, so every failure answers `closed`.
 */
export async function fetchReleaseFlags<Flag extends string>(
  name: string,
  closed: Readonly<Record<Flag, boolean>>,
  { http = platformHttp, config = readSupabaseConfig(), getAccessToken }: FlagRequest = {},
): Promise<Record<Flag, boolean>> {
  if (!config) return closed;
  try {
    const answer = await callBackendFunction(config, http, name, {}, await getAccessToken?.());
    if (!answer.ok) return closed;
    const said = await answer.json();
    const flags = Object.keys(closed).map((flag) => [flag, said?.[flag] === true]);
    return Object.fromEntries(flags);
  } catch {
    return closed;
  }
}
