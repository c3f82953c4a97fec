import { parseEventTime } from '@/data/events/chronology';

/** Reads what the backend sent without trusting its shape. */

export type Row = Record<string, unknown>;

export function isRow(value: unknown): value is Row {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

export const asRow = (value: unknown): Row | null => (isRow(value) ? value : null);

/** Empty for what is no list. */
export const asList = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

export const asText = (value: unknown): string | null => (typeof value === 'string' ? value : null);

/** Null for what is no text of this pattern. */
export function matching(value: unknown, pattern: RegExp): string | null {
  return typeof value === 'string' && pattern.test(value) ? value : null;
}

/** In the form of a day key, whether or not a calendar has that day. */
export const asDay = (value: unknown) => matching(value, /^\d{4}-\d{2}-\d{2}$/);

/** As it was sent, untrimmed; null for blanks and for what is no text. */
export function nonBlank(value: unknown): string | null {
  return typeof value === 'string' && value.trim() !== '' ? value : null;
}

/** As it was sent; null for what is no ISO 8601 timestamp. */
export function timeText(value: unknown): string | null {
  return parseEventTime(value) === null ? null : (value as string);
}

/** All rows or none: null when the body is no list, or one of its rows can't be read. */
export function everyRow<Item>(body: unknown, toItem: (row: Row) => Item | null): Item[] | null {
  if (!Array.isArray(body)) return null;
  const items = readableRows(body, toItem);
  return items.length === body.length ? items : null;
}

/** Leaves out the rows that can't be read; empty for what is no list. */
export function readableRows<Item>(rows: unknown, toItem: (row: Row) => Item | null): Item[] {
  return asList(rows).flatMap((row) => {
    const item = isRow(row) ? toItem(row) : null;
    return item === null ? [] : [item];
  });
}

/** Without white space at its ends; null for blanks and for what is no text. */
export function trimmedText(value: unknown): string | null {
  return nonBlank(value)?.trim() ?? null;
}

/** Null for anything but one of these words. */
export function oneOf<Word extends string>(words: readonly Word[], value: unknown): Word | null {
  return words.find((word) => word === value) ?? null;
}
