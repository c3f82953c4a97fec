import { FACEBOOK_SERVICE_URL } from '@/common/settings';

export interface BusinessConnectionsEnv {
  BUSINESS_CONNECTIONS_URL?: string;
}

/** Where the Facebook Page service stands. */
export interface BusinessConnectionsConfig {
  /** Without a trailing slash. */
  baseUrl: string;
}

/** No user information, query or fragment. */
const BASE_URL = /^http(s?):\/\/[^\s/?#@]+(\/[^\s?#]*)?$/i;

/** Members' tokens go there, so plain http counts only when it is asked for. */
export function readBusinessConnectionsConfig(
  env: BusinessConnectionsEnv = { BUSINESS_CONNECTIONS_URL: FACEBOOK_SERVICE_URL },
  allowHttp = false,
): BusinessConnectionsConfig | null {
  const [url, secure] = BASE_URL.exec(env.BUSINESS_CONNECTIONS_URL?.trim() ?? '') ?? [];
  return url && (secure || allowHttp) ? { baseUrl: url.replace(/\/+$/, '') } : null;
}

export function isBusinessConnectionsConfigured(
  env?: BusinessConnectionsEnv,
  allowHttp?: boolean,
): boolean {
  return readBusinessConnectionsConfig(env, allowHttp) !== null;
}
