import { withTimeout } from '@/common/time-limit';

const LONGEST_WAIT_MS = 10_000;

/** By what they alter: "profile", "friends", an event's id. Settled once all changes of it are. */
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
 * The patience of a change that reads on its way, which would wait for itself, and of whoever has
 * waited already.
 */
export const AT_ONCE = 0;

/**
 * Reads what the changes of these subjects have made of them, also those that begin meanwhile. All
 * waiting together takes no longer than that for one change.
 */
export async function readAfterChanges<Value>(
  subjects: string | readonly string[],
  read: () => Promise<Value>,
  patienceMs = LONGEST_WAIT_MS,
): Promise<Value> {
  const all = [subjects].flat();
  const begun = Date.now();
  const before = all.map((subject) => changes.get(subject));
  // Without a change it begins right now: else all that the app reads as it opens would go first.
  if (patienceMs > 0 && before.some(Boolean)) {
    await Promise.all(all.map((subject) => waitForChange(subject, patienceMs)));
  }
  const leftMs = patienceMs - (Date.now() - begun);
  const value = await read();
  const isLatest = all.every((subject, index) => changes.get(subject) === before[index]);
  return isLatest || leftMs <= 0 ? value : readAfterChanges(all, read, leftMs);
}

/** The next member has nothing to wait for. */
export function forgetChanges(): void {
  changes = new Map();
}
