import { useState } from 'react';

/**
 * One value for each member who has been here. The next one on the phone starts from `initial`;
 * one who signs in again finds theirs. Work that ends late changes only the value of who began it.
 */
export function useMemberState<Value>(memberId: string | undefined, initial: Value) {
  const [values, setValues] = useState<ReadonlyMap<string | undefined, Value>>(new Map());
  const change = (next: (value: Value) => Value) =>
    setValues((held) => new Map(held).set(memberId, next(held.get(memberId) ?? initial)));
  return [values.get(memberId) ?? initial, change] as const;
}
