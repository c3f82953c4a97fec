import { useState } from 'react';

/** State that returns to `initial` when `owner` changes: the member’s id or repository, as a rule. */
export function useOwnedState<Value>(
  owner: unknown,
  initial: Value,
): [Value, (value: Value) => void] {
  const [held, setHeld] = useState({ owner, value: initial });
  if (held.owner !== owner) setHeld({ owner, value: initial });
  return [
    held.owner === owner ? held.value : initial,
    // What an earlier member began may end only now.
    (value) => setHeld((now) => (now.owner === owner ? { owner, value } : now)),
  ];
}
