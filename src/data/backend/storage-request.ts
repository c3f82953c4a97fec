import { type SupabaseConfig } from '@/data/backend/backend-config';
import { type HttpClient, refusalBody, sendWithRenewal } from '@/data/backend/backend-request';
import { type PhotoSource } from '@/data/backend/photo-source';

interface StorageRequest {
  /** The bucket and the object’s name, already encoded. */
  place: string;
  token: string;
}

interface Upload extends StorageRequest {
  type: string;
  bytes: BodyInit;
  timeLimitMs: number;
}

/**
 * The storage may answer 400 and name the status that it means only in the body. A token that has
 * run out is 403 there, as is a right that the member lacks: another token gives none.
 */
export async function refusesToken(answer: Response): Promise<boolean> {
  if (answer.status !== 400) return answer.status === 401;
  const { statusCode, message } = await refusalBody(answer);
  const lacksRight = /row-level security/i.test(String(message));
  return ['401', '403'].includes(String(statusCode)) && !lacksRight;
}

function storageHeaders({ anonKey }: SupabaseConfig, token: string) {
  return { apikey: anonKey, Authorization: `Bearer ${token}` };
}

const objectUrl = ({ url }: SupabaseConfig, path: string) => `${url}/storage/v1/object/${path}`;

export function publicObjectUrl(config: SupabaseConfig, place: string): string {
  return objectUrl(config, `public/${place}`);
}

export function privateObjectSource(
  config: SupabaseConfig,
  { place, token }: StorageRequest,
): PhotoSource {
  return {
    uri: objectUrl(config, `authenticated/${place}`),
    headers: storageHeaders(config, token),
  };
}

/** Never replaces an object. */
export function uploadObject(
  config: SupabaseConfig,
  http: HttpClient,
  { place, token, type, bytes, timeLimitMs }: Upload,
): Promise<Response> {
  const send = (bearer: string) =>
    http(objectUrl(config, place), {
      method: 'POST',
      headers: { ...storageHeaders(config, bearer), 'Content-Type': type, 'x-upsert': 'false' },
      body: bytes,
      signal: AbortSignal.timeout(timeLimitMs),
    });
  return sendWithRenewal(token, send, refusesToken);
}

export function removeObject(
  config: SupabaseConfig,
  http: HttpClient,
  { place, token }: StorageRequest,
): Promise<Response> {
  const send = (bearer: string) =>
    http(objectUrl(config, place), {
      method: 'DELETE',
      headers: storageHeaders(config, bearer),
    });
  return sendWithRenewal(token, send, refusesToken);
}
