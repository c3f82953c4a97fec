/*
 * Seeds the vaduvodus of the program, with the copies sent to members and the comments on them.
 * For each, add first settles which events it holds, since the row's event ids, its expiry and the
 * members' interests all come from that list. Events and della's picks have to be in place before,
 * because the events are looked up and not made here, except for copies moved to earlier weeks.
 * All times are counted back from the present time of the state.
 */
import { addZonedDays, HOUR, parseZonedDateKey, zonedDateKey } from '@/common/zoned-time';

import { type Feature, type State } from '../../feature';
import { ids } from '../../ids';
import { PROFILES } from '../../program/profiles';
import { type PlannedVaduvodu, VADUVODUS } from '../../program/vaduvodus';
import { type EventRow, events, findEvent } from '../events';
import { dellasPicks } from '../marks/favorites';
import { comments, copies, expiryOf, vaduvodus } from './vaduvodu-rows';

/**
 * The name has to be a key of PROFILES; the cast only quiets the type check, and any other name
 * throws here.
 */
const memberId = (who: string) => ids.member(PROFILES[who as keyof typeof PROFILES].email);

/** The programme begins yesterday, so what lies further back is added. */
function addEarlier(state: State, event: EventRow, weeks: number): EventRow {
  // A week is 168 hours, so two weeks take 336 hours off the start and the end.
  const earlier = (time: string) => new Date(Date.parse(time) - weeks * 168 * HOUR).toISOString();
  const day = zonedDateKey(addZonedDays(parseZonedDateKey(event.local_date)!, -7 * weeks));
  // Everything but the id and the times is copied. The id is made from the title and the earlier
  // day, so it differs from that of the event it was copied from.
  const row = {
    ...event,
    id: ids.event(event.title, day),
    local_date: day,
    starts_at: earlier(event.starts_at),
    ends_at: event.ends_at && earlier(event.ends_at),
  };
  state.rows(events).push(row);
  return row;
}

function add(state: State, key: string, planned: PlannedVaduvodu): void {
  const id = ids.vaduvodu(key);
  // Counts hours from the making of the vaduvodu. With daysAgo at 3, after(0) is 72 hours ago and
  // after(24) is 48 hours ago.
  const after = (hours: number) =>
    new Date(state.now().getTime() + (hours - planned.daysAgo * 24) * HOUR).toISOString();
  // The order matters, as the interests below name events by their place in this list. With
  // weeksBefore set, it holds the earlier copies and not the events that were picked.
  const held = dellasPicks(state, planned.events)
    .map((eventId) => findEvent(state, eventId)!)
    .map((event) => (planned.weeksBefore ? addEarlier(state, event, planned.weeksBefore) : event));

  state.rows(vaduvodus).push({
    id,
    owner_id: memberId(planned.owner),
    token: ids.token(key),
    title: planned.title ?? null,
    kind: planned.kind ?? null,
    event_ids: held.map((event) => event.id),
    show_sender: planned.showSender ?? false,
    created_at: after(0),
    updated_at: after(0),
    expires_at: expiryOf(held),
    revoked_at: planned.stopped ? after(24) : null,
  });
  for (const [who, { interest }] of Object.entries(planned.sentTo ?? {})) {
    // A member without `interest` got the copy but never joined. An empty list means one who
    // joined an hour later and chose nothing. Each number is a place in `held`, so [0, 2] stands
    // for its first and third events.
    state.rows(copies).push({
      vaduvodu_id: id,
      member_id: memberId(who),
      shared_at: after(0),
      joined_at: interest ? after(1) : null,
      interest: interest?.map((place) => held[place]!.id) ?? [],
    });
  }
  // Comments follow each other by 1.4 hours, the first one hour after the start: 1, 2.4 and 3.8
  // hours. The turn is part of the id, so that comments on one vaduvodu don't share it.
  planned.comments?.forEach(([who, body], turn) => {
    state.rows(comments).push({
      id: ids.comment(`${key} ${turn}`),
      vaduvodu_id: id,
      author_id: memberId(who),
      body,
      created_at: after(turn * 1.4 + 1),
      reported_by: [],
    });
  });
}

export const firstVaduvodus: Feature = {
  seed(state) {
    for (const [key, planned] of Object.entries(VADUVODUS)) add(state, key, planned);
  },
};
