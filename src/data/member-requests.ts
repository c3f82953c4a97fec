import { type SupabaseConfig } from '@/data/backend-config';
import {
  type AccessTokenGetter,
  type BackendRequest,
  contributionRefusal,
  type HttpClient,
  sendToBackend,
} from '@/data/backend-request';

/** One line of a table of refusals. */
type RefusalRule<Word> =
  | {
      status: number;
      word: Word;
      /** The error's message gives the status in place of the word. */
      tellsStatus?: true;
    }
  | { contribution: true };

/** How any request of a member may fail, whatever the table says. */
type CommonFailure = 'needs-account' | 'unavailable';

/** How the requests of one repository fail. */
interface Failures<Word extends string> {
  /** The repository's own kind of error. */
  error: new (failure: Word | CommonFailure, message?: string) => Error;
  /** Read from the top: the order differs from one repository to the next. */
  refusals: readonly RefusalRule<Word | CommonFailure>[];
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
  /** The name, where there is one, stands before the status in messages. */
  async function send(
    request: BackendRequest,
    name = '',
    senders: Senders = 'members',
  ): Promise<Response> {
    const token = await getAccessToken?.();
    if (!token && senders === 'members') throw new Failure('needs-account');
    const answer = await sendToBackend(config, http, { ...request, token }).catch((problem) => {
      throw lostConnection === 'unavailable' ? new Failure('unavailable', 'network') : problem;
    });
    if (answer.ok) return answer;
    const { word, tellsStatus } = await readRefusal(answer, refusals);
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

/** The first line that the answer meets. One that meets none leaves the request unavailable. */
async function readRefusal<Word extends string>(
  answer: Response,
  rules: readonly RefusalRule<Word>[],
) {
  for (const rule of rules) {
    if ('status' in rule) {
      if (answer.status === rule.status) return rule;
    } else {
      const word = await contributionRefusal(answer);
      // Only tables whose words include these have such a line.
      if (word) return { word: word as string as Word };
    }
  }
  return { word: 'unavailable' as const, tellsStatus: true };
}
