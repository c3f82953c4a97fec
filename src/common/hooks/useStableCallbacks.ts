import { useEffect, useState } from 'react';

type Actions = Record<string, (...args: never[]) => unknown>;

/**
 * One object for as long as the component lives, whose functions do what the given ones would do
 * now. Rows that take it are not drawn again when their list is.
 */
export function useStableCallbacks<Given extends Actions>(actions: Given): Given {
  const [held] = useState(() => hold(actions));
  useEffect(() => held.follow(actions));
  return held.stable;
}

function hold<Given extends Actions>(current: Given) {
  const forwarded = Object.keys(current).map((name) => [
    name,
    (...args: never[]) => current[name]!(...args),
  ]);
  return {
    stable: Object.fromEntries(forwarded) as Given,
    follow(next: Given) {
      current = next;
    },
  };
}
