import { type SupabaseConfig } from '@/data/backend/backend-config';

/** What every repository shares in speaking to the hosted backend. */

export type HttpClient = (url: string, init?: RequestInit) => Promise<Response>;

/** Gives nothing for whoever has left, and rejects while the sign-in service is out of reach. */
export type AccessTokenGetter = () => Promise<string | null | undefined>;

/** From the request to the end of the answer. Phones would wait for a lost one for ever. */
const TIME_LIMIT_MS = 30_000;

// eslint-disable-next-line no-restricted-globals -- the one place that sets the limit
const withoutLimit: HttpClient = (url, init) => fetch(url, init);

export const platformHttp: HttpClient = async (url, init) => {
  const signal = init?.signal ?? AbortSignal.timeout(TIME_LIMIT_MS);
  try {
    const answer = await withoutLimit(url, { ...init, signal });
    // Expo's fetch on Android takes a file URL's path undecoded, and Expo Go's folders need escapes.
    const mayBeMisread = answer.status === 404 && /^file:.*%/.test(url);
    return mayBeMisread ? await withoutLimit(decodeURIComponent(url), { ...init, signal }) : answer;
  } catch (failure) {
    throw signal.aborted ? new Error('The connection is too slow.') : failure;
  }
};

export interface BackendRequest {
  method?: 'GET' | 'POST' | 'DELETE' | 'PATCH';
  /** After `/rest/v1/`, already encoded. */
  path: string;
  token?: string | null;
  body?: unknown;
  /** The operation's own headers. */
  headers?: Record<string, string>;
}

/** Another token for one that the backend takes no more, or nothing once the session is over. */
type TokenRenewal = (refused: string) => Promise<string | null>;

let renewToken: TokenRenewal = async () => null;

/** Any request may be the first to learn that the member's session has ended elsewhere. */
export function renewTokensWith(renewal: TokenRenewal): void {
  renewToken = renewal;
}

/** Sends once more, with another token, where the first is refused. Out of reach, it rejects. */
export async function sendWithRenewal(
  token: string,
  sendWith: (token: string) => Promise<Response>,
  refusesToken = async (answer: Response) => answer.status === 401,
): Promise<Response> {
  const answer = await sendWith(token);
  if (answer.ok || !(await refusesToken(answer))) return answer;
  const renewed = await renewToken(token);
  return renewed ? sendWith(renewed) : answer;
}

export async function sendToBackend(
  config: SupabaseConfig,
  http: HttpClient,
  request: BackendRequest,
): Promise<Response> {
  return request.token
    ? sendWithRenewal(request.token, (token) => send(config, http, { ...request, token }))
    : send(config, http, request);
}

function send(
  config: SupabaseConfig,
  http: HttpClient,
  { method = 'GET', path, token, body, headers }: BackendRequest,
): Promise<Response> {
  return http(`${config.url}/rest/v1/${path}`, {
    method,
    headers: {
      apikey: config.anonKey,
      ...(token ? { Authorization: `Bearer ${token}` } : {}),
      Accept: 'application/json',
      ...(body === undefined ? {} : { 'Content-Type': 'application/json' }),
      ...headers,
    },
    ...(body === undefined ? {} : { body: JSON.stringify(body) }),
  });
}

/** Calls a database function: POST with a JSON body. */
export function callBackendFunction(
  config: SupabaseConfig,
  http: HttpClient,
  name: string,
  body: Record<string, unknown>,
  token?: string | null,
): Promise<Response> {
  return sendToBackend(config, http, { method: 'POST', path: `rpc/${name}`, token, body });
}

/** The member's token; without one, an error that says so in these words. */
export async function requireToken(
  getAccessToken: AccessTokenGetter | undefined,
  needsAccount: string,
): Promise<string> {
  const token = await getAccessToken?.();
  if (!token) throw new Error(needsAccount);
  return token;
}

/** Calls of database functions that need a member, and whose refusals nobody tells apart. */
export function createPlainCalls(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient,
  needsAccount: string,
) {
  return async (name: string, body: Record<string, unknown>): Promise<Response> => {
    const token = await requireToken(getAccessToken, needsAccount);
    const answer = await callBackendFunction(config, http, name, body, token);
    if (!answer.ok) throw new Error(`${name} ${answer.status}`);
    return answer;
  };
}

export function requestFailure(answer: Response): Error {
  return new Error(
    `Supabase request failed: ${answer.status} ${answer.statusText ?? ''}`.trimEnd(),
  );
}

export function expectSuccess(answer: Response): Response {
  if (!answer.ok) throw requestFailure(answer);
  return answer;
}

/** What a refused answer says of itself, read from a copy so that the body stays readable. */
export async function refusalBody(
  answer: Response,
): Promise<{ code?: unknown; message?: unknown; statusCode?: unknown; error?: unknown }> {
  try {
    const body: unknown = await answer.clone().json();
    return body !== null && typeof body === 'object' ? body : {};
  } catch {
    return {};
  }
}

/** The backend's code for a refusal, when the answer has this status. */
export async function refusalCode(answer: Response, status: number): Promise<unknown> {
  return answer.status === status ? (await refusalBody(answer)).code : undefined;
}
