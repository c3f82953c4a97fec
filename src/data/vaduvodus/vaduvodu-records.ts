import { everyRow, readableRows, type Row, trimmedText } from '@/data/backend/row-fields';

/** What the answers about a Vaduvodu have in common, whoever asks. */

/** The share token. Only the backend makes them. */
export const VADUVODU_TOKEN = /^[A-Za-z0-9_-]{43}$/;

/** Ideas to choose from, or a plan for one outing. */
export type VaduvoduKind = 'options' | 'outing';

/** A cancelled event, as a recipient sees it. */
export interface CancelledNotice {
  title: string;
  localDate: string | null;
}

/** A cancelled or postponed event, as the owner sees it. */
export interface VaduvoduNotice extends CancelledNotice {
  eventId: string;
  kind: 'cancelled' | 'postponed';
  venueName: string | null;
  message: string | null;
}

/** The friends who are interested in one event: at least one. */
export interface VaduvoduInterest {
  eventId: string;
  members: { displayName: string | null }[];
}

export function vaduvoduKindOf(value: unknown): VaduvoduKind | null {
  return value === 'options' || value === 'outing' ? value : null;
}

export function readUnavailableCount(value: unknown): number {
  return typeof value === 'number' && Number.isInteger(value) && value > 0 ? value : 0;
}

/** The ids of `{ position, id }` rows by position; null when one of them can't be read. */
export function readEventIds(value: unknown): string[] | null {
  const entries = everyRow(value, ({ position, id }) =>
    typeof position === 'number' && typeof id === 'string' ? { position, id } : null,
  );
  return entries && entries.sort((a, b) => a.position - b.position).map(({ id }) => id);
}

function toCancelledNotice(row: Row): CancelledNotice | null {
  const title = trimmedText(row.title);
  return title === null ? null : { title, localDate: trimmedText(row.local_date) };
}

export function readCancelledNotices(value: unknown): CancelledNotice[] {
  return readableRows(value, toCancelledNotice);
}

export function readMyVaduvoduNotices(value: unknown): VaduvoduNotice[] {
  return readableRows<VaduvoduNotice>(value, (row) => {
    const { event_id: eventId, kind } = row;
    const notice = toCancelledNotice(row);
    if (!notice || typeof eventId !== 'string') return null;
    if (kind !== 'cancelled' && kind !== 'postponed') return null;
    return {
      ...notice,
      eventId,
      kind,
      venueName: trimmedText(row.venue_name),
      message: trimmedText(row.message),
    };
  });
}

export function readMyVaduvoduInterest(value: unknown): VaduvoduInterest[] {
  return readableRows(value, (row) => {
    const members = readableRows(row.members, (member) => ({
      displayName: trimmedText(member.display_name),
    }));
    return typeof row.event_id === 'string' && members.length > 0
      ? { eventId: row.event_id, members }
      : null;
  });
}
