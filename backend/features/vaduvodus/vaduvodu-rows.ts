/*
 * Holds the three tables behind Vaduvodus and the lookups, refusals and views that the owning,
 * plans and sending features share. The find functions return undefined where their need
 * counterparts raise a refusal. Recipients are reached through copiesOf, so a block between them
 * and the owner hides a copy without deleting it. The status isn't stored: statusOf works it out
 * at each read from the revocation, the events still listed and the expiry.
 */
import {
  addZonedDays,
  SALTMERE_TIME_ZONE,
  startOfZonedDay,
  zonedDateOf,
} from '@/common/zoned-time';

import { type MemberCall, type State, type Table } from '../../feature';
import { raised } from '../../refusal';
import { type EventRow, findEvent } from '../events';
import { areBlocked, profileOf, shownNameOf } from '../friends/member-rows';
import { contributionRefusal } from '../terms';

export interface VaduvoduRow {
  id: string;
  owner_id: string;
  token: string;
  title: string | null;
  kind: string | null;
  /** In the owner’s order, with those that were called off or taken away since. */
  event_ids: string[];
  show_sender: boolean;
  created_at: string;
  updated_at: string;
  /**
   * Set together with event_ids by checkedEvents; reading compares it with the clock and doesn't
   * work it out again.
   */
  expires_at: string;
  revoked_at: string | null;
}

/** A Vaduvodu on a friend’s list, and their part in its plan. */
export interface Copy {
  vaduvodu_id: string;
  member_id: string;
  shared_at: string;
  /**
   * Null until the member joins, and again after leaving.
   */
  joined_at: string | null;
  /**
   * Ids of the events that the member marked, in lower case.
   */
  interest: string[];
}

export interface CommentRow {
  id: string;
  vaduvodu_id: string;
  author_id: string;
  body: string;
  created_at: string;
  reported_by: string[];
}

export const vaduvodus: Table<VaduvoduRow> = {
  name: 'vaduvodus',
  columns: { id: 'uuid', token: 'text', title: 'text', expires_at: 'time', revoked_at: 'time' },
  key: ['id'],
};

export const copies: Table<Copy> = {
  name: 'vaduvodu_copies',
  columns: { vaduvodu_id: 'uuid', member_id: 'uuid' },
  key: ['vaduvodu_id', 'member_id'],
};

export const comments: Table<CommentRow> = {
  name: 'vaduvodu_comments',
  columns: { id: 'uuid', vaduvodu_id: 'uuid', author_id: 'uuid', body: 'text' },
  key: ['id'],
};

export const ONE = { vaduvodu_id: 'uuid' } as const;

function findVaduvodu(state: State, id: string): VaduvoduRow | undefined {
  // Ids are stored in lower case, so only the given one is converted.
  return state.rows(vaduvodus).find((row) => row.id === id.toLowerCase());
}

export function findOwn(call: MemberCall, id: string): VaduvoduRow | undefined {
  const row = findVaduvodu(call, id);
  return row?.owner_id === call.member.id ? row : undefined;
}

/** Another member’s is as good as absent. */
export function needOwn(call: MemberCall, id: string): VaduvoduRow {
  const row = findOwn(call, id);
  if (!row) throw raised(404, 'vaduvodu-not-found');
  return row;
}

export function copiesOf(state: State, row: VaduvoduRow): Copy[] {
  return state
    .rows(copies)
    .filter((copy) => copy.vaduvodu_id === row.id)
    .filter((copy) => !areBlocked(state, row.owner_id, copy.member_id));
}

export function findReceived(call: MemberCall, id: string) {
  const row = findVaduvodu(call, id);
  // Searches copiesOf and not the bare table, so a blocked recipient is treated as having received
  // nothing.
  const copy = row && copiesOf(call, row).find(({ member_id }) => member_id === call.member.id);
  return copy && { row, copy };
}

export function needReceived(call: MemberCall, id: string) {
  const received = findReceived(call, id);
  if (!received) throw raised(404, 'vaduvodu-not-found');
  return received;
}

/**
 * Refuses only a revoked row; an expired one passes. It returns the row so that it can wrap a
 * lookup.
 */
export function stillShared(row: VaduvoduRow): VaduvoduRow {
  if (row.revoked_at) throw raised(409, 'vaduvodu-revoked');
  return row;
}

export function needContributor(call: MemberCall): void {
  const word = contributionRefusal(call);
  if (word) throw raised(403, word);
}

export function listedEvents(state: State, eventIds: readonly string[]): EventRow[] {
  // Keeps the order and silently drops ids that are unknown or not listed, so a shorter result
  // tells checkedEvents that something is unavailable.
  return eventIds.flatMap((id) => {
    const event = findEvent(state, id);
    return event?.status === 'listed' ? [event] : [];
  });
}

export function lastEnd(events: readonly EventRow[]): number {
  // An empty list gives -Infinity, which can't become a date, so callers test for events first.
  return Math.max(
    ...events.map(({ starts_at, ends_at }) => {
      // Without an end it lasts until its day is over.
      return ends_at ? Date.parse(ends_at) : midnightAfter(Date.parse(starts_at), 0);
    }),
  );
}

function midnightAfter(instant: number, days: number): number {
  // One is added because a day ends where the next begins: 0 gives the coming midnight, 7 the one
  // a week later.
  return startOfZonedDay(addZonedDays(zonedDateOf(instant), days + 1), SALTMERE_TIME_ZONE);
}

/** A link stays open until a week after its last event. */
export function expiryOf(events: readonly EventRow[]): string {
  // The millisecond taken off keeps an event that ends at midnight in the day before. One on 10
  // June without an end lasts until 11 June begins, so the link closes when 18 June begins.
  return new Date(midnightAfter(lastEnd(events) - 1, 7)).toISOString();
}

export function statusOf(state: State, row: VaduvoduRow) {
  // Comes before the expiry, so a Vaduvodu with no listed event is unavailable even when its time
  // has also run out.
  if (row.revoked_at || listedEvents(state, row.event_ids).length === 0) return 'unavailable';
  return Date.parse(row.expires_at) <= state.now().getTime() ? 'expired' : 'active';
}

export function nameOf(state: State, memberId: string): string | null {
  const profile = profileOf(state, memberId);
  return profile ? shownNameOf(profile) : null;
}

export function senderNameOf(state: State, row: VaduvoduRow): string | null {
  return row.show_sender && statusOf(state, row) === 'active' ? nameOf(state, row.owner_id) : null;
}

/** What every opened Vaduvodu tells. Events of the `noticed` statuses are named, the rest counted. */
export function contentsOf(state: State, row: VaduvoduRow, noticed: readonly string[]) {
  // Events that weren't found stay as undefined, so indexes and length still match event_ids.
  const held = row.event_ids.map((id) => findEvent(state, id));
  // Positions count from 1 in the full list: with the second of three cancelled, the others are 1
  // and 3.
  const events = held.flatMap((event, index) =>
    event?.status === 'listed' ? [{ position: index + 1, id: event.id }] : [],
  );
  const notices = held.flatMap((event) => (event && noticed.includes(event.status) ? [event] : []));
  const status = statusOf(state, row);
  // With one event listed, one cancelled and one postponed, a recipient's unavailable_count is 3 -
  // 1 - 1 = 1, as only the cancelled one is noticed. The owner's is 0.
  return {
    status: status === 'active' ? 'ok' : status,
    kind: row.kind,
    expires_at: row.expires_at,
    events,
    notices,
    unavailable_count: held.length - events.length - notices.length,
  };
}

/** As a friend sees it, and anybody who has the link. */
export function recipientView(state: State, row: VaduvoduRow | undefined, more: object) {
  // A revoked Vaduvodu looks just like one that never existed.
  if (!row || row.revoked_at) return { status: 'not-found' };
  const contents = contentsOf(state, row, ['cancelled']);
  const notices = contents.notices.map(({ title, local_date }) => ({ title, local_date }));
  if (contents.status === 'expired') return { status: 'expired' };
  // The notices go along, so the reader can learn which events were cancelled.
  if (contents.status === 'unavailable') return { status: 'unavailable', notices };
  // `notices` comes after `contents` to replace the full event rows with title and date.
  return { ...contents, notices, ...more };
}
