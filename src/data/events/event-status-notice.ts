import { asText, readableRows, type Row, trimmedText } from '@/data/backend/row-fields';

/** What the backend says of an event that is no longer listed. */
export interface EventStatusNotice {
  id: string;
  title: string;
  localDate: string | null;
  venueName: string | null;
  kind: 'cancelled' | 'postponed';
  message: string | null;
}

function readNotice(row: Row): EventStatusNotice | null {
  const { id, title, localDate, venueName, kind, message } = row;
  const name = trimmedText(title);
  if (typeof id !== 'string' || !name || (kind !== 'cancelled' && kind !== 'postponed'))
    return null;
  return {
    id,
    title: name,
    localDate: asText(localDate),
    venueName: trimmedText(venueName),
    kind,
    message: trimmedText(message),
  };
}

/** Leaves out whatever is no notice. */
export function readEventStatusNotices(value: unknown): EventStatusNotice[] {
  return readableRows(value, readNotice);
}
