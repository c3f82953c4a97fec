/*
 * Puts a Vaduvodu on a friend's list and serves the receiving side: the list, opening one,
 * dismissing it and marking interest in its events. Sharing adds a copy, and the recipient's calls
 * find it again through findReceived or needReceived. Joining and interest live on that copy, so
 * they vanish when it is dismissed.
 */
import { type Feature, forMembers } from '../../feature';
import { raised } from '../../refusal';
import { profileByRef, profileOf, relationOf } from '../friends/member-rows';
import {
  copies,
  copiesOf,
  findReceived,
  listedEvents,
  nameOf,
  needContributor,
  needOwn,
  needReceived,
  ONE,
  recipientView,
  statusOf,
  stillShared,
} from './vaduvodu-rows';

export const sentVaduvodus: Feature = {
  tables: [copies],
  functions: {
    // `handle` holds the friend’s ref.
    share_vaduvodu_with_friend: forMembers({ ...ONE, handle: 'text' }, (given, call) => {
      const row = needOwn(call, given.vaduvodu_id);
      const status = statusOf(call, row);
      if (status !== 'active') throw raised(409, status);
      const friend = profileByRef(call, given.handle)?.member_id;
      // An unknown ref and a member who isn't a friend get the same refusal.
      if (!friend || relationOf(call, call.member.id, friend) !== 'friend') {
        throw raised(404, 'friend-not-found');
      }
      // Sharing again adds no second copy and leaves the friend's joining and interest as they
      // were.
      if (copiesOf(call, row).some(({ member_id }) => member_id === friend))
        return 'already-shared';
      call.rows(copies).push({
        vaduvodu_id: row.id,
        member_id: friend,
        shared_at: call.now().toISOString(),
        joined_at: null,
        interest: [],
      });
      return 'shared';
    }),

    vaduvodus_shared_with_me: forMembers({}, (_given, call) =>
      call
        .rows(copies)
        .filter(({ member_id }) => member_id === call.member.id)
        .flatMap(({ vaduvodu_id }) => findReceived(call, vaduvodu_id) ?? [])
        .filter(({ row }) => !row.revoked_at)
        .reverse()
        .map(({ row, copy }) => ({
          vaduvodu_id: row.id,
          title: row.title,
          from_handle: profileOf(call, row.owner_id)?.handle ?? null,
          from_display_name: nameOf(call, row.owner_id) ?? 'A Saltmere member',
          shared_at: copy.shared_at,
          status: statusOf(call, row),
          event_count: listedEvents(call, row.event_ids).length,
        })),
    ),

    shared_vaduvodu: forMembers(ONE, ({ vaduvodu_id }, call) => {
      // With nothing received both are undefined, and recipientView answers not-found.
      const { row, copy } = findReceived(call, vaduvodu_id) ?? {};
      return recipientView(call, row, { title: row?.title, my_interest: copy?.interest });
    }),

    dismiss_shared_vaduvodu: forMembers(ONE, ({ vaduvodu_id }, call) => {
      const own = findReceived(call, vaduvodu_id)?.copy;
      // If nothing was received, `own` is undefined and matches no copy, so a repeated dismissal
      // does no harm.
      call.remove(copies, (copy) => copy === own);
      return 'dismissed';
    }),

    set_vaduvodu_interest: forMembers(
      { ...ONE, event_id: 'uuid', interested: 'boolean' },
      (given, call) => {
        const { row, copy } = needReceived(call, given.vaduvodu_id);
        const eventId = given.event_id.toLowerCase();
        // Taking the id out first keeps it from appearing twice: marking a on [a, b] gives [b, a].
        const others = copy.interest.filter((id) => id !== eventId);
        if (!copy.joined_at) throw raised(403, 'not-joined');
        // A mark can always be taken back.
        if (!given.interested) {
          copy.interest = others;
          return 'not-interested';
        }
        // The checks from here on bind new marks only, so a joined member can withdraw one after a
        // revocation or when the friendship has ended.
        stillShared(row);
        needContributor(call);
        if (relationOf(call, call.member.id, row.owner_id) !== 'friend') {
          throw raised(403, 'owner-not-a-friend');
        }
        // A cancelled or postponed event is still among event_ids but can't be marked.
        if (!listedEvents(call, row.event_ids).some(({ id }) => id === eventId)) {
          throw raised(409, 'event-unavailable');
        }
        copy.interest = [...others, eventId];
        return 'interested';
      },
    ),
  },
};
