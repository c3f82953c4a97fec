/*
 * Lets a member hide another by naming one of that member's listed Beacons, and undo it the same
 * way. Both calls go through findOthersBeacon, which turns the event id into the poster's id, and
 * then work on the hidden_members rows. Those rows take effect in the events table, whose sees
 * rule leaves out events posted by someone the caller has hidden.
 */
import { type Feature, forMembers, type MemberCall } from '../../feature';
import { raised } from '../../refusal';
import { postedByName } from '../beacons/beacon-credit';
import { type EventRow, findEvent } from '../events';
import { hiddenMembers } from './hidden-members';

/** What a member posted, for the others to judge. */
export function findOthersBeacon(
  call: MemberCall,
  eventId: string,
): EventRow & { posted_by: string } {
  // findEvent does not apply the sees rule, so the Beacon of a member who is already hidden is
  // still found and can be used to show them again.
  const event = findEvent(call, eventId);
  if (event?.status !== 'listed' || !event.posted_by) {
    throw raised(404, 'There is no such Beacon');
  }
  if (event.posted_by === call.member.id) throw raised(400, 'This Beacon is your own');
  return event as EventRow & { posted_by: string };
}

export const hiding: Feature = {
  tables: [hiddenMembers],
  functions: {
    hide_beacon_member: forMembers({ event: 'uuid' }, (given, call) => {
      const event = findOthersBeacon(call, given.event);
      const rows = call.rows(hiddenMembers);
      const row = { member_id: call.member.id, hidden_id: event.posted_by };
      if (rows.some((o) => o.member_id === row.member_id && o.hidden_id === row.hidden_id)) {
        return 'already-hidden';
      }
      rows.push({ ...row, event_id: event.id, hidden_at: call.now().toISOString() });
      return 'hidden';
    }),

    show_beacon_member: forMembers({ event: 'uuid' }, (given, call) => {
      const { posted_by } = findOthersBeacon(call, given.event);
      // Matches the pair of members and not event_id, so another listed Beacon of the same member
      // undoes it too.
      const shown = call.remove(
        hiddenMembers,
        (row) => row.member_id === call.member.id && row.hidden_id === posted_by,
      );
      return shown > 0 ? 'shown' : 'not-hidden';
    }),

    my_hidden_beacon_members: forMembers({}, (_given, call) =>
      call
        .rows(hiddenMembers)
        .filter(({ member_id }) => member_id === call.member.id)
        .map(({ event_id, hidden_id, hidden_at }) => ({
          event_id,
          event_title: findEvent(call, event_id)?.title ?? null,
          posted_by: postedByName(call, hidden_id),
          hidden_at,
        })),
    ),
  },
};
