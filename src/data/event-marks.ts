import { type SupabaseConfig } from '@/data/backend-config';
import {
  type AccessTokenGetter,
  type HttpClient,
  refusalBody,
  requestFailure,
  sendToBackend,
} from '@/data/backend-request';
import { sendWithEventSelect } from '@/data/event-selects';

/**
 * What a member leaves on an event: saved, thumbs up, going. Each kind is a table of its own with
 * one row per member and event.
 */
type MarkTable = 'event_favorites' | 'event_thumbs_up' | 'event_going';

export async function requireToken(
  getAccessToken: AccessTokenGetter | undefined,
  refusal: string,
): Promise<string> {
  const token = await getAccessToken?.();
  if (!token) throw new Error(refusal);
  return token;
}

export function expectSuccess(answer: Response): Response {
  if (!answer.ok) throw requestFailure(answer);
  return answer;
}

/** The backend's code for a refusal, when the answer has this status. */
export async function refusalCode(answer: Response, status: number): Promise<unknown> {
  return answer.status === status ? (await refusalBody(answer)).code : undefined;
}

/** Gives back the answer; a mark that was there already counts as set. */
export async function setMark(
  config: SupabaseConfig,
  http: HttpClient,
  table: MarkTable,
  eventId: string,
  token: string,
): Promise<{ done: boolean; answer: Response }> {
  const answer = await sendToBackend(config, http, {
    method: 'POST',
    path: table,
    token,
    body: { event_id: eventId },
    headers: { Prefer: 'return=minimal,resolution=ignore-duplicates' },
  });
  return { done: answer.ok || (await refusalCode(answer, 409)) === '23505', answer };
}

export async function removeMark(
  config: SupabaseConfig,
  http: HttpClient,
  table: MarkTable,
  eventId: string,
  token: string,
): Promise<void> {
  expectSuccess(
    await sendToBackend(config, http, {
      method: 'DELETE',
      path: `${table}?event_id=eq.${encodeURIComponent(eventId)}`,
      token,
      headers: { Prefer: 'return=minimal' },
    }),
  );
}

/** The member's marks with the events they stand on, newest first. */
export function readMarkedEvents(
  config: SupabaseConfig,
  http: HttpClient,
  table: MarkTable,
  columns: string,
  token: string,
): Promise<Response> {
  return sendWithEventSelect(config, (selects) =>
    sendToBackend(config, http, {
      path: `${table}?select=${columns}event:events(${selects.event})&order=created_at.desc`,
      token,
    }),
  );
}
