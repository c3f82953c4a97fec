/*
 * Keeps a typed line of opening hours as a record with one fixed label, and turns any such record
 * back into a line.
 */
import { type BusinessHours } from '@/data/business/business-records';

const TYPED_LABEL = 'Hours';

export const HOURS_EXAMPLE = 'Tue–Sat, 4–11 PM';

export function hoursOfLine(line: string): BusinessHours | null {
  return line.trim() ? { [TYPED_LABEL]: line.trim() } : null;
}

/**
 * The fixed label is left out, others are kept: `{ Mon: '9–5', Tue: '9–6' }` gives "Mon 9–5, Tue
 * 9–6". Null gives an empty line.
 */
export function lineOfHours(hours: BusinessHours | null): string {
  return Object.entries(hours ?? {})
    .map(([label, text]) => (label === TYPED_LABEL ? text : `${label} ${text}`))
    .join(', ');
}
