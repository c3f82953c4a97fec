import { type ReactNode } from 'react';

/** Where the rows of a long list stand, from measured heights and an estimate for the rest. */

/** Rows that are mounted and measured together. */
const CHUNK_ROWS = 4;
/** How much lies mounted above and below what is seen, in heights of the view. */
const VIEWS_READY = 3;
const ESTIMATED_HEADER_HEIGHT = 32;

/** The part of a list that is seen. `offset` is rounded down to whole views. */
export interface ListWindow {
  offset: number;
  height: number;
}

export interface ListSection<Item> {
  key: string;
  items: readonly Item[];
  /** Stands above the first row. */
  header?: ReactNode;
  testID?: string;
}

export interface Chunk {
  /** Names its measured height. */
  key: string;
  /** Its rows within the section: from `start`, up to but without `end`. */
  start: number;
  end: number;
  top: number;
  bottom: number;
}

interface Spacing {
  estimatedRowHeight: number;
  gap: number;
  sectionGap: number;
}

/** The chunks of each section; one without rows has a chunk for its header. */
export function layOutChunks(
  sections: readonly ListSection<unknown>[],
  heights: Readonly<Record<string, number>>,
  { estimatedRowHeight, gap, sectionGap }: Spacing,
): Chunk[][] {
  let top = 0;
  return sections.map(({ key: section, items, header }) => {
    const chunks: Chunk[] = [];
    for (let start = 0; start === 0 || start < items.length; start += CHUNK_ROWS) {
      const end = Math.min(start + CHUNK_ROWS, items.length);
      const key = `${section} ${start}-${end}`;
      const headerRoom = start === 0 && header ? ESTIMATED_HEADER_HEIGHT + gap : 0;
      const estimate = headerRoom + (end - start) * (estimatedRowHeight + gap) - gap;
      const bottom = top + (heights[key] ?? Math.max(0, estimate));
      chunks.push({ key, start, end, top, bottom });
      top = bottom + gap;
    }
    top += sectionGap - gap;
    return chunks;
  });
}

/** Was near already before the window's last step. */
export function isOverdue({ top }: Chunk, { offset, height }: ListWindow): boolean {
  return top <= offset + (1 + VIEWS_READY) * height;
}

export function isNearWindow({ top, bottom }: Chunk, { offset, height }: ListWindow): boolean {
  return bottom >= offset - VIEWS_READY * height && top <= offset + (2 + VIEWS_READY) * height;
}

/** The leading chunks that begin within so many rows. */
export function chunksWithin(chunks: readonly Chunk[], rows: number): Chunk[] {
  let before = 0;
  return chunks.filter(({ start, end }) => {
    const begins = before < rows;
    before += end - start;
    return begins;
  });
}
