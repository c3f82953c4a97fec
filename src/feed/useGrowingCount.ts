import { startTransition, useEffect, useState } from 'react';

const FIRST = 8;
const MORE = 4;

interface GrowingList {
  /** Another list begins anew. */
  list: string;
  total: number;
  runsShort: boolean;
}

/**
 * How many rows of a long list to draw: the first screenful at once, then more whenever the list
 * runs short, in small steps between which presses and scrolling get their turn.
 */
export function useGrowingCount({ list, total, runsShort }: GrowingList): number {
  const [drawn, setDrawn] = useState({ list, count: FIRST });
  if (drawn.list !== list) setDrawn({ list, count: FIRST });
  const growing = runsShort && drawn.count < total;
  useEffect(() => {
    if (!growing) return;
    const timer = setTimeout(() =>
      startTransition(() => setDrawn({ ...drawn, count: drawn.count + MORE })),
    );
    return () => clearTimeout(timer);
  }, [drawn, growing]);
  return Math.min(drawn.count, total);
}
