import { startTransition, useEffect } from 'react';

import {
  type Chunk,
  chunksWithin,
  isNearWindow,
  isOverdue,
  type ListWindow,
} from '@/cards/list/list-layout';
import { useOwnedState } from '@/common/hooks/useOwnedState';

/** Indexes of chunks: from `from`, up to but without `to`. */
interface Span {
  from: number;
  to: number;
}

/**
 * Mounted rows further from the window than this, in views, are not worth growing from. The page's
 * head stands above the list, so what is seen lies somewhat before the window's offset.
 */
const LEFT_BEHIND = { above: 1, below: 2 };

function nearSpan(chunks: readonly Chunk[], window: ListWindow | undefined): Span {
  const isNear = (chunk: Chunk) => !window || isNearWindow(chunk, window);
  return { from: Math.max(0, chunks.findIndex(isNear)), to: chunks.findLastIndex(isNear) + 1 };
}

/** What is still of use of the span mounted before. */
function keptSpan(chunks: readonly Chunk[], held: Span, near: Span, window?: ListWindow) {
  const span = { from: Math.max(held.from, near.from), to: Math.min(held.to, near.to) };
  if (span.from >= span.to) return null;
  if (!window) return span;
  const { offset, height } = window;
  // Under a tall head, the list's last rows may well be in sight still.
  const above = span.to < near.to ? offset - chunks[span.to - 1]!.bottom : 0;
  const below = chunks[span.from]!.top - offset;
  return above > LEFT_BEHIND.above * height || below > LEFT_BEHIND.below * height ? null : span;
}

function firstSpan(chunks: readonly Chunk[], near: Span, rows: number, offset: number): Span {
  const seen = chunks.findIndex(({ bottom }) => bottom > offset);
  const from = seen < 0 ? Math.max(0, near.to - 1) : seen;
  return { from, to: from + chunksWithin(chunks.slice(from, near.to), rows).length };
}

/** One chunk more, on the side that is closer to the middle of the view. */
function grownSpan(chunks: readonly Chunk[], { from, to }: Span, near: Span, middle: number): Span {
  const above = from > near.from ? middle - chunks[from]!.top : Infinity;
  const below = to < near.to ? chunks[to]!.top - middle : Infinity;
  if (above < below) return { from: from - 1, to };
  return { from, to: Math.min(to + 1, near.to) };
}

/**
 * Which chunks to mount: `firstRows` at the view at once, then the others near it one by one, so
 * that presses get their turn and a fling never waits for rows it has passed. Another `listKey`
 * begins anew.
 */
export function useMountedChunks(
  chunks: readonly Chunk[],
  window: ListWindow | undefined,
  listKey: unknown,
  firstRows: number,
) {
  const [held, setHeld] = useOwnedState<Span | null>(listKey, null);
  const { offset, height } = window ?? { offset: 0, height: 0 };
  const near = nearSpan(chunks, window);
  const kept = held && keptSpan(chunks, held, near, window);
  const span = kept ?? firstSpan(chunks, near, firstRows, offset);
  const mounted = chunks.slice(span.from, span.to);

  // A list's first rows may be fewer than a chunk holds.
  const rowLimit = held ? Infinity : firstRows;
  const { from, to } = grownSpan(chunks, span, near, offset + height / 2);
  const growing =
    to - from > mounted.length || mounted.some(({ start, end }) => end - start > rowLimit);
  // Each step of the window begins a transition anew: one that missed a step would miss them all.
  const urgent = offset > 0 && to > span.to && isOverdue(chunks[span.to]!, { offset, height });
  useEffect(() => {
    if (!growing) return;
    const grow = () => setHeld({ from, to });
    const timer = setTimeout(urgent ? grow : () => startTransition(grow));
    return () => clearTimeout(timer);
  }, [growing, urgent, from, to, setHeld]);

  return { mounted: new Set(mounted), rowLimit };
}
