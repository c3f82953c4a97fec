/*
 * Reads a member's own Vaduvodus from backend rows, as short rows for the list and as the full
 * record its owner opens. Both readers first test what they can't do without and return null for a
 * row that fails. After that, optional extras such as kind are left out of the result when there
 * is nothing to tell. Both get their status from statusOf, each with its own word for an active
 * one.
 */
import { isUuid } from '@/common/uuid';
import { isRow, type Row, timeText, trimmedText } from '@/data/backend/row-fields';
import {
  readEventIds,
  readMyVaduvoduInterest,
  readMyVaduvoduNotices,
  readUnavailableCount,
  type VaduvoduInterest,
  type VaduvoduKind,
  vaduvoduKindOf,
  type VaduvoduNotice,
} from '@/data/vaduvodus/vaduvodu-records';

export type VaduvoduStatus = 'active' | 'expired' | 'unavailable';

/** A row of the member's list. */
export interface VaduvoduSummary {
  id: string;
  title: string | null;
  createdAt: string;
  eventCount: number;
  firstStartsAt: string | null;
  lastEndsAt: string | null;
  expiresAt: string | null;
  status: VaduvoduStatus;
  previewTitles: string[];
  kind?: VaduvoduKind;
}

/** A Vaduvodu as its owner opens it. */
export interface MyVaduvodu {
  id: string;
  title: string | null;
  createdAt: string;
  updatedAt: string | null;
  /** A backend that knows no titles can't edit either. */
  editable: boolean;
  /** Null where the backend has no such switch. */
  showSender: boolean | null;
  senderName: string | null;
  expiresAt: string | null;
  status: VaduvoduStatus;
  revokedAt: string | null;
  eventIds: string[];
  kind?: VaduvoduKind;
  notices?: VaduvoduNotice[];
  unavailableCount?: number;
  interest?: VaduvoduInterest[];
}

/**
 * timeText gives null for unreadable text as well, so a real null has to be let through first.
 * Undefined fails, which is why toMyVaduvodu gives its times a default.
 */
const isTimeOrNull = (value: unknown) => value === null || timeText(value) !== null;

/** The list and the single answer each have their own word for an active one. */
function statusOf(value: unknown, activeWord: string): VaduvoduStatus | null {
  // The other answer's word isn't accepted: 'ok' in a list row gives null, and the row is refused.
  if (value === activeWord) return 'active';
  return value === 'expired' || value === 'unavailable' ? value : null;
}

export function toSummary(row: Row): VaduvoduSummary | null {
  const { event_count: eventCount, preview_titles: previewTitles } = row;
  const createdAt = timeText(row.created_at);
  const status = statusOf(row.status, 'active');
  const kind = vaduvoduKindOf(row.kind);
  if (!isUuid(row.id) || !createdAt || !status || typeof eventCount !== 'number') return null;
  // Each of these may be null, but a missing key or a text that is no time refuses the row.
  if (![row.first_starts_at, row.last_ends_at, row.expires_at].every(isTimeOrNull)) return null;
  // One entry that isn't text refuses the row, while an empty array passes.
  if (!Array.isArray(previewTitles) || previewTitles.some((title) => typeof title !== 'string'))
    return null;
  return {
    id: row.id as string,
    title: trimmedText(row.title),
    createdAt,
    eventCount,
    firstStartsAt: timeText(row.first_starts_at),
    lastEndsAt: timeText(row.last_ends_at),
    expiresAt: timeText(row.expires_at),
    status,
    previewTitles,
    ...(kind && { kind }),
  };
}

export function toMyVaduvodu(row: unknown): MyVaduvodu | null {
  if (!isRow(row)) return null;
  // Defaults replace only undefined, so a column that the backend leaves out reads the same as one
  // that is null.
  const { id, show_sender: showSender = null, expires_at = null, revoked_at = null } = row;
  const createdAt = timeText(row.created_at);
  const status = statusOf(row.status, 'ok');
  const eventIds = readEventIds(row.events);
  // An empty array of events is truthy and passes, so a Vaduvodu without events still opens for
  // its owner.
  if (typeof id !== 'string' || !createdAt || !status || !eventIds) return null;
  if (showSender !== null && typeof showSender !== 'boolean') return null;
  if (!isTimeOrNull(expires_at) || !isTimeOrNull(revoked_at)) return null;

  // Nothing from here on refuses the row.
  const kind = vaduvoduKindOf(row.kind);
  const notices = readMyVaduvoduNotices(row.notices);
  const unavailableCount = readUnavailableCount(row.unavailable_count);
  const interest = readMyVaduvoduInterest(row.interest);
  // Editable depends on the title key being there, not on its value, so a null title can still be
  // edited. A sender name is dropped where there is no switch for it. Spreading false or undefined
  // adds no key, which keeps empty extras out.
  return {
    id,
    title: trimmedText(row.title),
    createdAt,
    updatedAt: timeText(row.updated_at),
    editable: 'title' in row,
    showSender,
    senderName: showSender === null ? null : trimmedText(row.sender_name),
    expiresAt: timeText(expires_at),
    status,
    revokedAt: timeText(revoked_at),
    eventIds,
    ...(kind && { kind }),
    ...(notices.length > 0 && { notices }),
    ...(unavailableCount > 0 && { unavailableCount }),
    ...(interest.length > 0 && { interest }),
  };
}
