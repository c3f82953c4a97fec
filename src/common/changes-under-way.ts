import { withTimeout } from '@/common/time-limit';

const LONGEST_WAIT_MS = 10_000;

/** By what it alters: "profile", "friends", an event's id. Settled once all changes of it are. */
let changes = new Map<string, Promise<unknown>>();

/** Whoever reads a subject waits for the answer to this change of it. One may alter several. */
export function rememberChange<Answer>(
  subjects: string | readonly string[],
  answer: Promise<Answer>,
): Promise<Answer> {
  for (const subject of [subjects].flat()) {
    // Without its value, which would hold on to every answer before this one.
    const ended = Promise.allSettled([changes.get(subject), answer]).then(() => {});
    changes.set(subject, ended);
  }
  return answer;
}

/**
 * What opens without a change that is still on its way would undo it at its next save. Resolves to
 * "under-way" when even the longest wait was too short.
 */
export async function waitForChange(
  subject = '',
  patienceMs = LONGEST_WAIT_MS,
): Promise<'none' | 'ended' | 'under-way'> {
  const change = changes.get(subject);
  if (!change) return 'none';
  return withTimeout(change, patienceMs).then(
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

/**
 * Reads what its changes have made of the subject, also those that begin during the reading. All
 * waiting together takes no longer than that for one change.
 */
export async function readAfterChanges<Value>(
  subject: string,
  read: () => Promise<Value>,
  patienceMs = LONGEST_WAIT_MS,
): Promise<Value> {
  const begun = Date.now();
  await waitForChange(subject, patienceMs);
  const leftMs = patienceMs - (Date.now() - begun);
  const before = changes.get(subject);
  const value = await read();
  const isLatest = changes.get(subject) === before || leftMs <= 0;
  return isLatest ? value : readAfterChanges(subject, read, leftMs);
}

/** The next member has nothing to wait for. */
export function forgetChanges(): void {
  changes = new Map();
}
