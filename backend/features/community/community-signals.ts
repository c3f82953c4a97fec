/*
 * Collects what people report about a community Beacon: photos from the spot, and word that it is
 * not happening. Reports are stored as plain rows, and signalsOf turns them into counts and the
 * caller's own standing at the time of asking. A sighting starts as a row without a photo; its
 * state comes from the inbox photo under the same id and from the time passed, so no later step
 * has to update it.
 */
import { randomUUID } from 'node:crypto';

import { crowd } from '../../crowd';
import {
  type Call,
  type Feature,
  forContributors,
  forEveryone,
  type State,
  type Table,
} from '../../feature';
import { raised } from '../../refusal';
import { postedByName } from '../beacons/beacon-credit';
import { inboxPhoto } from '../beacons/beacon-submissions';
import { type EventRow, events, findEvent } from '../events';

interface Sighting {
  id: string;
  event_id: string;
  member_id: string;
  sent_at: number;
}

export const sightings: Table<Sighting> = { name: 'beacon_sightings', columns: {}, key: ['id'] };

interface NotHappening {
  event_id: string;
  member_id: string;
}

const notHappening: Table<NotHappening> = {
  name: 'not_happening_reports',
  columns: {},
  key: ['event_id', 'member_id'],
};

/** Somebody looks at each photo before it counts. */
const LOOKING_MS = 20_000;

/**
 * An unknown id, an event that is not a Beacon and one the caller may not see all get the same
 * 404, so the answer does not tell them apart.
 */
function findBeacon(call: Call, eventId: string): EventRow {
  const event = findEvent(call, eventId);
  if (event?.origin === 'community-beacon' && events.sees!(event, call)) return event;
  throw raised(404, 'There is no such Beacon');
}

function sightingState(state: State, event: EventRow, sighting: Sighting) {
  if (!inboxPhoto(state, sighting.id)) return 'none';
  // The wait runs from the creation of the sighting, not from the arrival of its photo. After
  // 19,999 ms it is still pending; at 20,000 ms it is decided.
  if (state.now().getTime() - sighting.sent_at < LOOKING_MS) return 'pending';
  // The poster's own photo does not add to the count of people who spotted the Beacon.
  return sighting.member_id === event.posted_by ? 'not-counted' : 'counted';
}

function signalsOf(call: Call, event: EventRow) {
  const ofEvent = ({ event_id }: { event_id: string }) => event_id === event.id;
  const seen = call.rows(sightings).filter(ofEvent);
  const states = seen.map((sighting) => sightingState(call, event, sighting));
  const reports = call.rows(notHappening).filter(ofEvent);
  // Takes the caller's latest sighting, as new rows go to the end. Without one the index is -1,
  // which finds no state and falls back to "none" below.
  const mine = seen.findLastIndex(({ member_id }) => member_id === call.member?.id);
  return {
    event_id: event.id,
    posted_by: postedByName(call, event.posted_by),
    spotted: crowd(event, 'spotted', 9) + states.filter((state) => state === 'counted').length,
    not_happening: crowd(event, 'not happening', 2) + reports.length,
    i_posted: call.member !== undefined && call.member.id === event.posted_by,
    my_sighting: states[mine] ?? 'none',
    i_reported_not_happening: reports.some(({ member_id }) => member_id === call.member?.id),
  };
}

export const communitySignals: Feature = {
  tables: [sightings, notHappening],
  functions: {
    community_beacon_signals: forEveryone({ event_ids: 'uuids' }, ({ event_ids }, call) =>
      event_ids
        .map((id) => findEvent(call, id))
        .filter((event) => event?.origin === 'community-beacon' && events.sees!(event, call))
        .map((event) => signalsOf(call, event!)),
    ),

    set_not_happening: forContributors({ event: 'uuid', active: 'boolean' }, (given, call) => {
      const { id } = findBeacon(call, given.event);
      const member_id = call.member.id;
      // Removing first makes a repeated report harmless: there is at most one row per member and
      // event, and an inactive request just leaves it out.
      call.remove(notHappening, (row) => row.event_id === id && row.member_id === member_id);
      if (given.active) call.rows(notHappening).push({ event_id: id, member_id });
      return given.active;
    }),

    create_beacon_sighting: forContributors(
      { event: 'uuid', capture_mode: 'text' },
      (given, call) => {
        const event = findBeacon(call, given.event);
        if (given.capture_mode !== 'camera' && given.capture_mode !== 'library') {
          throw raised(400, 'A photo is taken or chosen');
        }
        // The id is returned because the photo is looked up by it. Until a photo exists under this
        // id, the sighting stays at "none" and is not counted.
        const id = randomUUID();
        call.rows(sightings).push({
          id,
          event_id: event.id,
          member_id: call.member.id,
          sent_at: call.now().getTime(),
        });
        return id;
      },
    ),
  },
};
