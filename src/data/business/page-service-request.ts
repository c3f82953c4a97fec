/*
 * Sends one request to the Page service with the member's token and sorts every outcome into a
 * value or a named failure. `askPageService` gets the token, sends through `sendWithRenewal`, and
 * leaves a refused answer to `failureOf`, which looks its status up in REFUSALS. What is thrown on
 * the way becomes a failure as well, so callers only have to check `ok`.
 */
import {
  type AccessTokenGetter,
  type HttpClient,
  refusalBody,
  sendWithRenewal,
} from '@/data/backend/backend-request';
import { type BusinessConnectionsConfig } from '@/data/business/connections-config';

export type ConnectionsFailure =
  | 'signed_out'
  | 'network'
  | 'bad_request'
  | 'forbidden'
  | 'not_found'
  | 'conflict'
  | 'needs_reconnect'
  | 'rate_limited'
  | 'provider_unavailable'
  | 'not_configured'
  | 'unexpected';

export type BusinessConnectionsResult<Value> =
  { ok: true; value: Value } | { ok: false; failure: ConnectionsFailure };

export interface PageServiceRequest {
  method: 'GET' | 'POST';
  /** After `/api/facebook`, already encoded. */
  path: string;
  body?: object;
}

/** The first match wins. */
const REFUSALS: { status: number; error?: string; failure: ConnectionsFailure }[] = [
  { status: 400, failure: 'bad_request' },
  { status: 401, failure: 'signed_out' },
  { status: 403, failure: 'forbidden' },
  { status: 404, failure: 'not_found' },
  { status: 409, error: 'conflict', failure: 'conflict' },
  { status: 409, failure: 'needs_reconnect' },
  { status: 429, failure: 'rate_limited' },
  { status: 502, failure: 'provider_unavailable' },
  { status: 503, error: 'not_configured', failure: 'not_configured' },
];

async function failureOf(answer: Response): Promise<ConnectionsFailure> {
  const rows = REFUSALS.filter(({ status }) => status === answer.status);
  // The body is read only for a status whose rows name an error, here 409 and 503.
  const { error } = rows.some((row) => row.error) ? await refusalBody(answer) : { error: null };
  // A 409 with the error 'conflict' is a conflict, and any other 409 falls to the next row,
  // 'needs_reconnect'. A 503 with another error has no such open row and ends as 'unexpected', as
  // does an unlisted status like 500.
  return rows.find((row) => !row.error || row.error === error)?.failure ?? 'unexpected';
}

/** One request as the member, answered with its JSON. Never rejects. */
export async function askPageService(
  { baseUrl }: BusinessConnectionsConfig,
  getAccessToken: AccessTokenGetter | null | undefined,
  http: HttpClient,
  { method, path, body }: PageServiceRequest,
): Promise<BusinessConnectionsResult<unknown>> {
  // The `catch` below returns this, so it has to name what would go wrong at each stage.
  let failure: ConnectionsFailure = 'network';
  try {
    const token = await getAccessToken?.();
    // Without a token nothing is sent.
    if (!token) return { ok: false, failure: 'signed_out' };

    // The request is built inside the callback so that each sending carries the bearer it is
    // given.
    const answer = await sendWithRenewal(token, (bearer) =>
      http(`${baseUrl}/api/facebook${path}`, {
        method,
        headers: {
          Accept: 'application/json',
          Authorization: `Bearer ${bearer}`,
          ...(body && { 'Content-Type': 'application/json' }),
        },
        ...(body && { body: JSON.stringify(body) }),
      }),
    );
    if (!answer.ok) return { ok: false, failure: await failureOf(answer) };

    // From here on the service has answered, so an error can only come from reading its JSON.
    failure = 'unexpected';
    // A 204 has no body, and parsing it would throw.
    return { ok: true, value: answer.status === 204 ? null : await answer.json() };
  } catch {
    return { ok: false, failure };
  }
}
