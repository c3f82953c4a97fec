import { withTimeout } from '@/common/time-limit';

const LONGEST_WAIT_MS = 10_000;

/** By what it alters: "profile", "friends", an event's id. Settled once all changes of it are. */
let changes = new Map<string, Promise<unknown>>();

/** Whoever reads the subject waits for the answer to this change of it. */
export function rememberChange<Answer>(subject: string, answer: Promise<Answer>): Promise<Answer> {
  changes.set(subject, Promise.allSettled([changes.get(subject), answer]));
  return answer;
}

/**
 * What opens without a change that is still on its way would undo it at its next save. Resolves to
 * "under-way" when even the longest wait was too short.
 */
export async function waitForChange(subject = ''): Promise<'none' | 'ended' | 'under-way'> {
  const change = changes.get(subject);
  if (!change) return 'none';
  return withTimeout(change, LONGEST_WAIT_MS).then(
    () => 'ended',
    () => 'under-way',
  );
}

/** For a change that builds on what the subject is by then: it begins once the earlier ones have ended. */
export function changeInTurn<Answer>(
  subject: string,
  change: () => Promise<Answer>,
): Promise<Answer> {
  return rememberChange(subject, Promise.resolve(changes.get(subject)).then(change));
}

/** Reads what its changes have made of the subject, also those that begin during the reading. */
export async function readAfterChanges<Value>(
  subject: string,
  read: () => Promise<Value>,
): Promise<Value> {
  await waitForChange(subject);
  const before = changes.get(subject);
  const value = await read();
  return changes.get(subject) === before ? value : readAfterChanges(subject, read);
}

/** The next member has nothing to wait for. */
export function forgetChanges(): void {
  changes = new Map();
}
