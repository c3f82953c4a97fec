/*
 * Reads what others have sent: the view of a link, a friend's copy, and the rows that list such
 * copies. The two single readers share readOpened, which settles the closed outcomes itself and
 * passes an 'ok' body on to a callback, together with the part that toReceived has read. Null from
 * a reader means that the answer made no sense, which is different from an outcome such as
 * 'expired'.
 */
import { isUuid } from '@/common/uuid';
import { type OutcomeResult } from '@/data/backend/outcome-requests';
import { isRow, nonBlank, type Row, timeText, trimmedText } from '@/data/backend/row-fields';
import { type VaduvoduStatus } from '@/data/vaduvodus/my-vaduvodu';
import {
  type CancelledNotice,
  readCancelledNotices,
  readEventIds,
  readUnavailableCount,
  type VaduvoduKind,
  vaduvoduKindOf,
} from '@/data/vaduvodus/vaduvodu-records';

/** What a friend's copy and the view of a link both hold. */
interface ReceivedVaduvodu {
  expiresAt: string | null;
  /** In the sender's order. */
  eventIds: string[];
  kind?: VaduvoduKind;
  notices?: CancelledNotice[];
  unavailableCount?: number;
}

export interface PublicVaduvodu extends ReceivedVaduvodu {
  /** Only where the sender chose to show it. */
  senderName: string | null;
  /** There are gaps between the positions of its events. */
  someGone: boolean;
}

export interface SharedVaduvodu extends ReceivedVaduvodu {
  id: string;
  title: string | null;
  /** The events that this member has marked. */
  myInterest?: string[];
}

/** A row of what friends have sent. */
export interface SharedVaduvoduSummary {
  id: string;
  title: string | null;
  from: { handle: string | null; displayName: string };
  sharedAt: string;
  status: VaduvoduStatus;
  eventCount: number;
}

export type OpenedVaduvodu<Vaduvodu> =
  | OutcomeResult<'found', { vaduvodu: Vaduvodu }>
  | OutcomeResult<'unavailable', { notices?: CancelledNotice[] }>
  | OutcomeResult<'expired' | 'not-found'>;

/**
 * Gives an object to spread, so that no notices means no key.
 */
function noticesOf(row: Row) {
  const notices = readCancelledNotices(row.notices);
  return notices.length > 0 ? { notices } : {};
}

function toReceived(row: Row): ReceivedVaduvodu | null {
  const eventIds = readEventIds(row.events);
  const expiresAt = timeText(row.expires_at);
  // timeText gives null both for no time and for an unreadable one, and comparing with the raw
  // value tells them apart. A missing expiry passes as null against null, while 'Room 5' against
  // null refuses the body.
  if (!eventIds || (row.expires_at ?? null) !== expiresAt) return null;
  const kind = vaduvoduKindOf(row.kind);
  const unavailableCount = readUnavailableCount(row.unavailable_count);
  return {
    expiresAt,
    eventIds,
    ...(kind && { kind }),
    ...noticesOf(row),
    ...(unavailableCount > 0 && { unavailableCount }),
  };
}

function readOpened<Vaduvodu>(
  body: unknown,
  readOpen: (row: Row, received: ReceivedVaduvodu) => OpenedVaduvodu<Vaduvodu> | null,
): OpenedVaduvodu<Vaduvodu> | null {
  if (!isRow(body)) return null;
  const { status } = body;
  if (status === 'expired' || status === 'not-found') return { outcome: status };
  if (status === 'unavailable') return { outcome: status, ...noticesOf(body) };
  // Any other status, the list's 'active' included, ends as null.
  const received = status === 'ok' ? toReceived(body) : null;
  return received && readOpen(body, received);
}

export function readPublicVaduvodu(body: unknown) {
  return readOpened<PublicVaduvodu>(body, (row, received) => {
    // With no events left there is nothing to open, but the notices may still tell what was
    // cancelled.
    if (received.eventIds.length === 0) return { outcome: 'unavailable', ...noticesOf(row) };
    // The cast leans on toReceived having read these events already. Since map makes a new array,
    // sorting leaves the row as it was, and the comparer is needed because a plain sort would put
    // 10 before 2. Positions start at 1, so 1 and 3 show a gap at the second place, where 2 was
    // due.
    const someGone = (row.events as { position: number }[])
      .map(({ position }) => position)
      .sort((a, b) => a - b)
      .some((position, place) => position !== place + 1);
    const senderName = trimmedText(row.sender_name);
    return { outcome: 'found', vaduvodu: { ...received, senderName, someGone } };
  });
}

export function readSharedVaduvodu(id: string, body: unknown) {
  return readOpened<SharedVaduvodu>(body, (row, received) => {
    if (received.eventIds.length === 0) return null;
    // Marks are optional: a value that is no array counts as none, and entries that aren't text
    // are skipped one by one.
    const marks: unknown[] = Array.isArray(row.my_interest) ? row.my_interest : [];
    const myInterest = marks.filter((mark) => typeof mark === 'string');
    const title = trimmedText(row.title);
    // The id is the one the caller asked for, as it isn't read from the body.
    return {
      outcome: 'found',
      vaduvodu: { id, title, ...received, ...(myInterest.length > 0 && { myInterest }) },
    };
  });
}

export function toSharedSummary(row: Row): SharedVaduvoduSummary | null {
  const { from_handle: handle, event_count: count } = row;
  const displayName = nonBlank(row.from_display_name);
  const sharedAt = timeText(row.shared_at);
  if (!isUuid(row.vaduvodu_id) || !displayName || !sharedAt) return null;
  // Null means the sender has no handle; a missing key refuses the row.
  if (handle !== null && typeof handle !== 'string') return null;
  if (typeof count !== 'number' || !Number.isInteger(count) || count < 0) return null;
  // An unknown status becomes 'unavailable' and doesn't refuse the row, so a new word from the
  // backend can't fail the list.
  const status = row.status === 'active' || row.status === 'expired' ? row.status : 'unavailable';
  const isEmptied = status === 'unavailable';
  // For an unavailable one the title and count are withheld even if the row has them, though the
  // count must still be valid to get this far.
  return {
    id: row.vaduvodu_id as string,
    title: isEmptied ? null : trimmedText(row.title),
    from: { handle: nonBlank(handle), displayName },
    sharedAt,
    status,
    eventCount: isEmptied ? 0 : count,
  };
}
