import { startTransition, useEffect } from 'react';

import { useOwnedState } from '@/common/hooks/useOwnedState';

const SCREENFUL = 8;
const MORE = 4;

/**
 * How many of the wanted rows to mount: the first screenful at once, then more in small steps,
 * between which presses and scrolling get their turn. Another `listKey` begins anew.
 */
export function useGrowingCount(
  listKey: unknown,
  wanted: number,
  first = SCREENFUL,
  more = MORE,
): number {
  const [count, setCount] = useOwnedState(listKey, first);
  const growing = count < wanted;
  useEffect(() => {
    if (!growing) return;
    const timer = setTimeout(() => startTransition(() => setCount(count + more)));
    return () => clearTimeout(timer);
  }, [count, growing, more, setCount]);
  return count;
}
