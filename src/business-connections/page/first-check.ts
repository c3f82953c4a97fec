import { IMPORTS_COPY } from '@/business-connections/words/imports-words';
import { startPolling } from '@/common/poll';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';
import { type ImportsOverview } from '@/data/business/imports-records';

export interface FirstCheckPoll {
  /** From one answer to the next read. */
  intervalMs: number;
  tries: number;
}

export const FIRST_CHECK_POLL: FirstCheckPoll = { intervalMs: 4000, tries: 15 };

export interface FirstCheck {
  connectionId: string;
  repository: BusinessConnectionsRepository;
  /** The last success from before the imports were turned on. */
  previousSuccessAt: string | null;
  poll: FirstCheckPoll;
}

/** Why a check came to nothing. */
export function checkProblem({ health }: ImportsOverview): string | null {
  if (health.state === 'failing') return IMPORTS_COPY.failingLine;
  return health.state === 'needs_reconnect' ? IMPORTS_COPY.attentionReconnect : null;
}

export function firstCheckDone(
  overview: ImportsOverview,
  previousSuccessAt: string | null,
): boolean {
  const { state, lastSuccessAt } = overview.health;
  if (checkProblem(overview)) return true;
  return state !== 'checking' && lastSuccessAt !== null && lastSuccessAt !== previousSuccessAt;
}

/** Asks for a check and follows it; ends with "still" when the tries run out. Gives the way to stop. */
export function followFirstCheck(
  { connectionId, repository, previousSuccessAt, poll }: FirstCheck,
  onEnd: (end: ImportsOverview | 'still') => void,
): () => void {
  return startPolling({
    // Whatever the answer: a check that is refused may be running already.
    after: repository.checkNow(connectionId),
    everyMs: poll.intervalMs,
    limit: poll.tries,
    read: () => repository.imports(connectionId),
    hear(answer, isLast) {
      const isDone = answer.ok && firstCheckDone(answer.value, previousSuccessAt);
      if (isDone) onEnd(answer.value);
      else if (isLast) onEnd('still');
      return isDone;
    },
  });
}
