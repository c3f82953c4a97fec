import { useState } from 'react';

/** State that belongs to one member: it begins anew when somebody else signs in, or nobody is. */
export function useOwnState<Value>(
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
