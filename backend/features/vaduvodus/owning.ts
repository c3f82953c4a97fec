/*
 * Lets members create, list, read, edit, revoke and delete their own Vaduvodus, and lets whoever
 * holds a token open one. Calls that change a row find it through needOwn, and edits also pass
 * stillShared, so a revoked row can't be edited. Event ids and expiry come together from
 * checkedEvents and are spread into the row, which keeps the two in step.
 */
import { randomBytes, randomUUID } from 'node:crypto';

import { cleanVaduvoduTitle, vaduvoduTitleProblem } from '@/data/vaduvodus/vaduvodu-title';

import { type Feature, forEveryone, forMembers, type State } from '../../feature';
import { raised } from '../../refusal';
import { findEvent, statusNotice } from '../events';
import {
  comments,
  contentsOf,
  copies,
  copiesOf,
  expiryOf,
  findOwn,
  lastEnd,
  listedEvents,
  nameOf,
  needContributor,
  needOwn,
  ONE,
  recipientView,
  senderNameOf,
  statusOf,
  stillShared,
  type VaduvoduRow,
  vaduvodus,
} from './vaduvodu-rows';

const MOST_EVENTS = 100;

/**
 * Only what is added must be listed. Of those `held` before, the ones that were called off stay:
 * the owner’s form doesn’t have them, and a postponed one may come back.
 */
function checkedEvents(state: State, given: readonly string[], held: readonly string[] = []) {
  // Lower-casing comes before the Set, so one id given in two cases counts once. The order given
  // is kept.
  const eventIds = [...new Set(given.map((id) => id.toLowerCase()))];
  if (eventIds.length > MOST_EVENTS) throw raised(400, 'Too many events for one Vaduvodu.');
  if (eventIds.length === 0) throw raised(400, 'A Vaduvodu needs an event.');
  // Ids already held are exempt, so an edit that repeats a called-off event isn't refused.
  const added = eventIds.filter((id) => !held.includes(id));
  if (listedEvents(state, added).length < added.length) throw raised(409, 'event-unavailable');
  // An event that can't be found counts as listed here, so it falls off the list unless the owner
  // sends its id again.
  const calledOff = held.filter((id) => (findEvent(state, id)?.status ?? 'listed') !== 'listed');
  const events = listedEvents(state, eventIds);
  // Called-off ids move to the end: held [a, b, c] with b cancelled and given [a, c] becomes [a,
  // c, b]. Only an edit can end up with no listed event, and it then expires at once.
  return {
    event_ids: [...new Set([...eventIds, ...calledOff])],
    expires_at: events.length > 0 ? expiryOf(events) : state.now().toISOString(),
  };
}

function checkedKind(kind: string | null): string | null {
  // Null passes, so a Vaduvodu may have no kind.
  if (kind !== null && kind !== 'options' && kind !== 'outing') throw raised(400, 'kind-invalid');
  return kind;
}

function checkedTitle(given: string | null): string | null {
  // Null is checked and cleaned as an empty title, so both ways of sending none end alike.
  if (vaduvoduTitleProblem(given ?? '')) throw raised(400, 'title-invalid');
  return cleanVaduvoduTitle(given ?? '');
}

function change(state: State, row: VaduvoduRow, changes: Partial<VaduvoduRow>): void {
  // Alters the stored row in place, so callers can read the new values from `row` afterwards.
  Object.assign(row, changes, { updated_at: state.now().toISOString() });
}

function summaryOf(state: State, row: VaduvoduRow) {
  const events = listedEvents(state, row.event_ids);
  const starts = events.map(({ starts_at }) => Date.parse(starts_at));
  // With no events Math.min gives Infinity, on which toISOString would throw, so the count is
  // tested first.
  const time = (instant: number) => (events.length > 0 ? new Date(instant).toISOString() : null);
  return {
    id: row.id,
    title: row.title,
    kind: row.kind,
    created_at: row.created_at,
    expires_at: row.expires_at,
    status: statusOf(state, row),
    event_count: events.length,
    first_starts_at: time(Math.min(...starts)),
    last_ends_at: time(lastEnd(events)),
    preview_titles: events.slice(0, 3).map(({ title }) => title),
  };
}

function ownerView(state: State, row: VaduvoduRow) {
  const { id, title, created_at, updated_at, revoked_at, show_sender } = row;
  // The owner is told of postponed events too; recipientView names only the cancelled ones.
  const contents = contentsOf(state, row, ['cancelled', 'postponed']);
  const friends = copiesOf(state, row);
  // `contents` is spread before `notices`, so the reshaped notices replace the full event rows.
  // Events that nobody marked are left out of `interest`.
  return {
    ...{ id, title, created_at, updated_at, revoked_at, show_sender },
    ...contents,
    sender_name: senderNameOf(state, row),
    notices: contents.notices.map(statusNotice).map((notice) => ({
      event_id: notice.id,
      title: notice.title,
      kind: notice.kind,
      local_date: notice.localDate,
      venue_name: notice.venueName,
      message: notice.message,
    })),
    interest: contents.events
      .map((event) => ({
        event_id: event.id,
        members: friends
          .filter(({ interest }) => interest.includes(event.id))
          .map(({ member_id }) => ({ display_name: nameOf(state, member_id) })),
      }))
      .filter(({ members }) => members.length > 0),
  };
}

export const ownVaduvodus: Feature = {
  tables: [vaduvodus],
  functions: {
    create_vaduvodu: forMembers({ event_ids: 'uuids', kind: 'text?' }, (given, call) => {
      const now = call.now().toISOString();
      // 32 random bytes make 43 characters. Whoever has this token can open the Vaduvodu through
      // vaduvodu_view without being a member.
      const token = randomBytes(32).toString('base64url');
      // The kind and the events are checked while the row is being built, so a refusal leaves
      // nothing stored.
      call.rows(vaduvodus).push({
        id: randomUUID(),
        owner_id: call.member.id,
        token,
        title: null,
        kind: checkedKind(given.kind),
        ...checkedEvents(call, given.event_ids),
        show_sender: false,
        created_at: now,
        updated_at: now,
        revoked_at: null,
      });
      return token;
    }),

    my_vaduvodus: forMembers({}, (_given, call) =>
      call
        .rows(vaduvodus)
        .filter(({ owner_id }) => owner_id === call.member.id)
        .reverse()
        .map((row) => summaryOf(call, row)),
    ),

    my_vaduvodu: forMembers(ONE, ({ vaduvodu_id }, call) => {
      const row = findOwn(call, vaduvodu_id);
      return row ? ownerView(call, row) : { status: 'not-found' };
    }),

    vaduvodu_view: forEveryone({ token: 'text' }, ({ token }, call) => {
      const row = call.rows(vaduvodus).find((each) => each.token === token);
      // An unknown token leaves `row` undefined, and recipientView answers that with not-found.
      return recipientView(call, row, { sender_name: row && senderNameOf(call, row) });
    }),

    reshare_vaduvodu: forMembers(ONE, ({ vaduvodu_id }, call) => {
      const row = needOwn(call, vaduvodu_id);
      const status = statusOf(call, row);
      // The status itself is the refusal's word: 410 for an expired one, 409 for an unavailable
      // one.
      if (status !== 'active') throw raised(status === 'expired' ? 410 : 409, status);
      return row.token;
    }),

    revoke_my_vaduvodu: forMembers(ONE, ({ vaduvodu_id }, call) => {
      // A second call keeps the time of the first revocation.
      needOwn(call, vaduvodu_id).revoked_at ??= call.now().toISOString();
      return 'revoked';
    }),

    delete_my_vaduvodu: forMembers(ONE, ({ vaduvodu_id }, call) => {
      // Copies and comments point to the row by its id, so they go with it.
      const { id } = needOwn(call, vaduvodu_id);
      call.remove(vaduvodus, (row) => row.id === id);
      call.remove(copies, (row) => row.vaduvodu_id === id);
      call.remove(comments, (row) => row.vaduvodu_id === id);
      return 'deleted';
    }),

    edit_my_vaduvodu: forMembers({ ...ONE, title: 'text?', event_ids: 'uuids' }, (given, call) => {
      const row = stillShared(needOwn(call, given.vaduvodu_id));
      const title = checkedTitle(given.title);
      // Keeping or clearing the title is open to the owner; only a new text needs a contributor.
      if (title !== null && title !== row.title) needContributor(call);
      // checkedEvents runs before change does, so a refused event leaves the old title in place
      // too.
      change(call, row, { title, ...checkedEvents(call, given.event_ids, row.event_ids) });
      return 'edited';
    }),

    set_my_vaduvodu_sender: forMembers({ ...ONE, show: 'boolean' }, (given, call) => {
      const row = stillShared(needOwn(call, given.vaduvodu_id));
      // Hiding the name needs no contributor, only showing it does.
      if (given.show) needContributor(call);
      change(call, row, { show_sender: given.show });
      // The name can be null even with show_sender on, as when the Vaduvodu has expired.
      return { show_sender: row.show_sender, sender_name: senderNameOf(call, row) };
    }),

    set_my_vaduvodu_kind: forMembers({ ...ONE, kind: 'text' }, (given, call) => {
      const row = stillShared(needOwn(call, given.vaduvodu_id));
      change(call, row, { kind: checkedKind(given.kind) });
      return row.kind;
    }),
  },
};
