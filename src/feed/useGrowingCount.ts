import { startTransition, useEffect, useState } from 'react';

const FIRST = 8;
const MORE = 12;

/**
 * How many rows of a long list to draw. The first screenful comes at once; the rest follows in
 * small steps between which presses and scrolling get their turn.
 */
export function useGrowingCount(total: number): number {
  const [count, setCount] = useState(FIRST);
  // After an empty list another one begins.
  if (total === 0 && count !== FIRST) setCount(FIRST);
  const growing = count < total;
  useEffect(() => {
    if (!growing) return;
    const timer = setTimeout(() => startTransition(() => setCount(count + MORE)));
    return () => clearTimeout(timer);
  }, [count, growing]);
  return Math.min(count, total);
}
