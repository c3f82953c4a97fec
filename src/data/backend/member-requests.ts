import { type SupabaseConfig } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  type BackendRequest,
  type HttpClient,
  refusalBody,
  sendToBackend,
} from '@/data/backend/backend-request';
import { matchRefusal, type RefusalRule, toRefusal } from '@/data/backend/refusals';

interface ThrownRefusal<Word> extends RefusalRule<Word> {
  /** The error's message gives the status in place of the word. */
  tellsStatus?: true;
}

const UNLISTED_REFUSAL = { word: 'unavailable', tellsStatus: true } as const;

/** How any request of a member may fail, whatever the table says. */
type CommonFailure = 'needs-account' | 'unavailable';

/** How the requests of one repository fail. */
interface Failures<Word extends string> {
  /** The repository's own kind of error. */
  error: new (failure: Word | CommonFailure, message?: string) => Error;
  /** Read from the top: the order differs from one repository to the next. */
  refusals: readonly ThrownRefusal<Word | CommonFailure>[];
  /** A connection that fails is such an error too, or passes through as it is. */
  lostConnection: 'unavailable' | 'unchanged';
}

type Senders = 'members' | 'everyone';

/** Requests in a member's name: they resolve to a success, or fail as the repository's table says. */
export function createMemberRequests<Word extends string>(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter | undefined,
  http: HttpClient,
  { error: Failure, refusals, lostConnection }: Failures<Word>,
) {
  /** Fetching the token needs the network too, when it has to be refreshed. */
  function connectionLost(problem: unknown): never {
    throw lostConnection === 'unavailable' ? new Failure('unavailable', 'network') : problem;
  }

  /** The name, where there is one, stands before the status in messages. */
  async function send(
    request: BackendRequest,
    name = '',
    senders: Senders = 'members',
  ): Promise<Response> {
    const token = await getAccessToken?.().catch(connectionLost);
    if (!token && senders === 'members') throw new Failure('needs-account');
    const answer = await sendToBackend(config, http, { ...request, token }).catch(connectionLost);
    if (answer.ok) return answer;
    const refusal = toRefusal(answer.status, await refusalBody(answer));
    const { word, tellsStatus } = matchRefusal(refusals, refusal) ?? UNLISTED_REFUSAL;
    throw new Failure(word, tellsStatus ? `${name} ${answer.status}`.trim() : undefined);
  }

  /** Calls a database function. */
  function call(name: string, body: Record<string, unknown>, callers?: Senders): Promise<Response> {
    return send({ method: 'POST', path: `rpc/${name}`, body }, name, callers);
  }

  /** Calls a database function and reads what it says. */
  async function ask(name: string, body: Record<string, unknown>): Promise<unknown> {
    const answer = await call(name, body);
    return answer.json().catch(() => {
      throw new Failure('unavailable', `${name} gave no JSON`);
    });
  }

  return { send, call, ask };
}
