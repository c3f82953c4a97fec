import { useCallback, useEffect, useEffectEvent, useState } from 'react';

interface Request<T> {
  /** The member’s repository, as a rule. A change clears the value. */
  owner?: unknown;
  /** Identifies the request; null disables the read. */
  key: string | null;
  /** Any value of the caller's: a change asks again. */
  refresh?: unknown;
  read: () => Promise<T>;
}

interface Choices {
  /** Under a new key, show the old answer until the new one arrives (default), or clear it. */
  newKey?: 'keep' | 'clear';
  /**
   * When a read fails, keep the answer read before (default), clear it, or keep it only if the read
   * was a mere `refresh`.
   */
  failure?: 'keep' | 'clear' | 'keep-on-refresh';
}

export interface KeyedLoad<T> {
  /** The newest answer that may be shown. */
  value: T | undefined;
  /** The key that `value` answers: under `newKey: 'keep'` it may be an earlier one. */
  valueKey: string | null;
  /** A read for the current key is in flight. */
  loading: boolean;
  /** That read was asked for by `reload`. */
  reloading: boolean;
  /** The last finished read of this key failed; stays true while it is tried again. */
  failed: boolean;
  /** Always the same function. */
  reload: () => void;
}

interface Settled<T> {
  owner: unknown;
  key: string;
  attempt: number;
  refresh: unknown;
  failed: boolean;
  answer?: { key: string; value: T };
}

/**
 * Reads one thing by key. Only the newest request counts: answers that come late, for another key
 * or for another owner are dropped.
 */
export function useKeyedLoad<T>(
  { owner, key, refresh, read }: Request<T>,
  { newKey = 'keep', failure = 'keep' }: Choices = {},
): KeyedLoad<T> {
  const [attempt, setAttempt] = useState(0);
  const [settled, setSettled] = useState<Settled<T>>();
  const start = useEffectEvent(read);

  useEffect(() => {
    if (key === null) return;
    let current = true;
    const settle = (next: (before: Settled<T> | undefined) => Settled<T>) => {
      if (current) setSettled(next);
    };
    const keeps = (before: Settled<T>) =>
      failure === 'keep-on-refresh'
        ? before.key === key && before.attempt === attempt
        : failure === 'keep';
    // A read that throws before it returns a promise counts as a failed one.
    new Promise<T>((resolve) => resolve(start())).then(
      (value) =>
        settle(() => ({ owner, key, attempt, refresh, failed: false, answer: { key, value } })),
      () =>
        settle((before) => ({
          owner,
          key,
          attempt,
          refresh,
          failed: true,
          answer: before && before.owner === owner && keeps(before) ? before.answer : undefined,
        })),
    );
    return () => {
      current = false;
    };
  }, [owner, key, attempt, refresh, failure]);

  const own = key !== null && settled?.owner === owner ? settled : undefined;
  const answer = newKey === 'keep' || own?.answer?.key === key ? own?.answer : undefined;
  const sameKey = own?.key === key;
  return {
    value: answer?.value,
    valueKey: answer?.key ?? null,
    loading: key !== null && !(sameKey && own?.attempt === attempt && own.refresh === refresh),
    reloading: sameKey && own?.attempt !== attempt,
    failed: sameKey && own?.failed === true,
    reload: useCallback(() => setAttempt((count) => count + 1), []),
  };
}
