/*
 * Shows friend requests in both directions with the buttons that answer or withdraw them. Each
 * request becomes a ProfileRow whose buttons call the shared FriendsState; nothing is kept here,
 * so a row goes only when the requests passed in no longer hold it. The state's single pending key
 * drives the buttons, and its notice for this area stands below the rows.
 */
import { shownName } from '@/data/members/member-names';
import { type FriendRequest } from '@/data/members/member-records';
import { PillButton } from '@/design/buttons/PillButton';
import { SecondTapGuard } from '@/design/buttons/SecondTapGuard';
import { FriendsGroup } from '@/friends/kit/FriendsGroup';
import { FriendsNote } from '@/friends/kit/FriendsNote';
import { FriendsSection } from '@/friends/kit/FriendsSection';
import { memberKey } from '@/friends/kit/member-key';
import { type PhotoKit, ProfileRow } from '@/friends/kit/ProfileRow';
import { type FriendAction, pendingKey } from '@/friends/list/friend-actions';
import { type FriendsState, noticeIn } from '@/friends/list/useFriends';

interface RequestsSectionProps {
  requests: FriendRequest[];
  state: FriendsState;
  kit: PhotoKit;
}

export function RequestsSection({ requests, state, kit }: RequestsSectionProps) {
  // Made before the check for an empty list, so that words about the last request still show after
  // it has left.
  const note = <FriendsNote testID="friends-requests-note" text={noticeIn(state, 'requests')} />;
  if (requests.length === 0) return note;
  // since is one string of refs, equal from render to render while the same requests stand in the
  // same order: m1 and m2 give 'm1,m2', and once m1 is gone it is 'm2'.
  return (
    <FriendsSection testID="friends-requests" title="Requests">
      <SecondTapGuard fromStart={false} since={requests.map(({ memberRef }) => memberRef).join()}>
        <FriendsGroup>
          {requests.map((request, index) => {
            const isIncoming = request.direction === 'incoming';
            return (
              <ProfileRow
                key={request.memberRef}
                actions={<RequestButtons request={request} state={state} />}
                detail={isIncoming ? 'Wants to be your friend' : 'Waiting for them to accept'}
                first={index === 0}
                kit={kit}
                member={request}
                stackActions={isIncoming}
                testID={`friends-request-${memberKey(request)}`}
              />
            );
          })}
        </FriendsGroup>
      </SecondTapGuard>
      {note}
    </FriendsSection>
  );
}

function RequestButtons({ request, state }: { request: FriendRequest; state: FriendsState }) {
  const { memberRef } = request;
  const name = shownName(request);
  // Only the button whose own key is pending is busy, but any pending action disables them all,
  // even one begun in another section. With 'accept:m1' pending, Accept for m1 is busy, while
  // Cancel for m2 is merely disabled.
  const buttonFor = (action: FriendAction) => ({
    busy: state.pending === pendingKey(action, memberRef),
    disabled: state.pending !== null,
    testID: `friends-request-${action}-${memberKey(request)}`,
  });

  if (request.direction === 'outgoing') {
    return (
      <PillButton
        {...buttonFor('cancel')}
        accessibilityLabel={`Cancel your request to ${name}`}
        label="Cancel"
        onPress={() => void state.cancel(memberRef)}
      />
    );
  }
  return (
    <>
      <PillButton
        {...buttonFor('accept')}
        accessibilityLabel={`Accept ${name}`}
        label="Accept"
        onPress={() => void state.respond(memberRef, true, 'requests')}
        primary
      />
      <PillButton
        {...buttonFor('decline')}
        accessibilityLabel={`Decline ${name}`}
        label="Decline"
        onPress={() => void state.respond(memberRef, false, 'requests')}
      />
    </>
  );
}
