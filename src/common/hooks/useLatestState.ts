import { useRef, useState } from 'react';

/** State whose newest value can be read after an await, or before it is drawn. */
export function useLatestState<Value>(first: Value) {
  const [value, setValue] = useState(first);
  const latest = useRef(first);
  function set(next: Value) {
    latest.current = next;
    setValue(next);
  }
  return [value, set, () => latest.current] as const;
}
