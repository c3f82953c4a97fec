import { type SupabaseConfig } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  callBackendFunction,
  type HttpClient,
} from '@/data/backend/backend-request';
import { matchRefusal, type Refusal, type RefusalRule, toRefusal } from '@/data/backend/refusals';

/** A word for screens to go by, with the data that belongs to it. Distributes over `Word`. */
export type OutcomeResult<Word extends string, Data = unknown> = Word extends string
  ? { outcome: Word } & Data
  : never;

/** The words that all operations of one repository share. */
export interface OutcomePolicy<Word extends string> {
  /** Without a token nothing is sent; null sends the request without `Authorization`. */
  noToken: Word | null;
  /** Also while the sign-in service is out of reach: then nobody knows that the member has left. */
  lostConnection: Word;
  /** Read before the operation's own rows. */
  refusals: readonly RefusalRule<Word>[];
  /** A refusal that no row names, or a success that `read` does not accept. */
  otherwise: Word;
}

/** The usual policy: spread it, and override where a repository differs. */
export const MEMBER_OUTCOMES = {
  noToken: 'needs-account',
  lostConnection: 'failed',
  refusals: [{ status: 401, word: 'needs-account' }],
  otherwise: 'failed',
} as const;

interface Operation<Result, Word> {
  /** The result of a 2xx answer, or nothing for a wrong body. One that is no JSON is undefined. */
  read: (body: unknown, status: number) => Result | null | undefined;
  refusals?: readonly RefusalRule<Word>[];
  /** For a refusal that no row names and whose result carries data, such as its message. */
  readRefusal?: (refusal: Refusal) => Result | null | undefined;
}

/** A `read` for functions that answer with a JSON text, which becomes the outcome. */
export function oneOfWords<const Word extends string>(...words: Word[]) {
  return (body: unknown) =>
    words.includes(body as Word) ? ({ outcome: body } as OutcomeResult<Word>) : undefined;
}

/** The twin of `createMemberRequests` that never rejects: every failure is an `outcome`. */
export function createOutcomeRequests<const Shared extends string>(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter | undefined,
  http: HttpClient,
  policy: OutcomePolicy<Shared>,
) {
  /** Calls a database function. */
  async function call<const Result extends { outcome: string }, const Word extends string = never>(
    name: string,
    body: Record<string, unknown>,
    { read, refusals = [], readRefusal }: Operation<Result, Word>,
  ): Promise<NoInfer<Result | OutcomeResult<Shared | Word>>> {
    const end = (outcome: Shared | Word) => ({ outcome }) as OutcomeResult<Shared | Word>;

    let token;
    try {
      token = await getAccessToken?.();
    } catch {
      return end(policy.lostConnection);
    }
    if (!token && policy.noToken !== null) return end(policy.noToken);

    const answer = await callBackendFunction(config, http, name, body, token).catch(() => null);
    if (!answer) return end(policy.lostConnection);

    const json: unknown = await answer.json().catch(() => undefined);
    try {
      if (answer.ok) return read(json, answer.status) ?? end(policy.otherwise);
      const refusal = toRefusal(answer.status, json);
      const rule = matchRefusal([...policy.refusals, ...refusals], refusal);
      return rule ? end(rule.word) : (readRefusal?.(refusal) ?? end(policy.otherwise));
    } catch {
      // A reader tripped over a malformed body.
      return end(policy.otherwise);
    }
  }

  return { call };
}
