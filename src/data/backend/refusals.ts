/** A refused answer: its status, and `code` and `message` of its JSON body. */
export interface Refusal {
  status: number;
  code?: unknown;
  message?: unknown;
}

/** One row of a table of refusals. It applies when every condition that it names is met. */
export interface RefusalRule<Word> {
  status?: number;
  code?: string;
  message?: string;
  messagePrefix?: string;
  word: Word;
}

/** An older backend says so of what it lacks. */
export const MISSING_FUNCTION = 'PGRST202';

export const RATE_LIMITED = { status: 429, word: 'rate-limited' } as const;

/** The backend's refusals of a member's contribution, whichever function was called. */
export const CONTRIBUTION_REFUSALS = [
  { status: 403, message: 'terms-required', word: 'terms-required' },
  { status: 403, message: 'posting-restricted', word: 'posting-restricted' },
] as const;

export type ContributionRefusal = (typeof CONTRIBUTION_REFUSALS)[number]['word'];

/** What the tables about a member's word on an event begin with: a sighting, a time, a yes or no. */
export const SIGNAL_REFUSALS = [
  { status: 401, word: 'needs-account' },
  { status: 429, word: 'daily-limit' },
  ...CONTRIBUTION_REFUSALS,
] as const;

export type SignalRefusal = (typeof SIGNAL_REFUSALS)[number]['word'];

export function toRefusal(status: number, body: unknown): Refusal {
  const { code, message } = (body ?? {}) as Omit<Refusal, 'status'>;
  return { status, code, message };
}

/** The first row that applies. */
export function matchRefusal<Rule extends RefusalRule<unknown>>(
  rules: readonly Rule[],
  { status, code, message }: Refusal,
): Rule | undefined {
  return rules.find(
    (rule) =>
      (rule.status === undefined || rule.status === status) &&
      (rule.code === undefined || rule.code === code) &&
      (rule.message === undefined || rule.message === message) &&
      (rule.messagePrefix === undefined ||
        (typeof message === 'string' && message.startsWith(rule.messagePrefix))),
  );
}
