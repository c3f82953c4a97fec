import { isRow, nonBlank, type Row } from '@/data/backend/row-fields';
import { type BusinessPlaceMatch } from '@/data/business/business-records';

/** Reads the fields of a stored form. A bad one falls back, and never spoils the rest. */

export function storedTexts<const Key extends string>(stored: Row, keys: readonly Key[]) {
  const texts = keys.map((key) => [key, typeof stored[key] === 'string' ? stored[key] : '']);
  return Object.fromEntries(texts) as Record<Key, string>;
}

export const storedRows = (stored: unknown): Row[] =>
  Array.isArray(stored) ? stored.filter(isRow) : [];

export function storedPlaceMatch(stored: unknown): BusinessPlaceMatch | null {
  if (!isRow(stored) || !nonBlank(stored.venue_id)) return null;
  return {
    ...storedTexts(stored, ['venue_id', 'name']),
    address: nonBlank(stored.address),
    city: nonBlank(stored.city),
    state: nonBlank(stored.state),
  };
}
