/*
 * Puts a member's profile inside the shared page frame, which hands the repositories to the
 * function that draws the body.
 */
import { MemberBody } from '@/friends/profile/MemberBody';
import { MEMBER_PROFILE_TITLE } from '@/friends/profile/profile-words';
import { ProfilePage, type ProfileScreenProps } from '@/friends/profile/ProfilePage';

interface MemberProfileScreenProps extends ProfileScreenProps {
  memberRef: string;
  backLabel?: string;
  onOpenEvent: (eventId: string) => void;
  reloadToken: number;
}

export function MemberProfileScreen({
  memberRef,
  backLabel = 'Friends',
  onOpenEvent,
  reloadToken,
  ...page
}: MemberProfileScreenProps) {
  // The key makes React mount a new body for another memberRef, so the note, the read count and
  // the busy state of one member do not carry over to the next.
  return (
    <ProfilePage {...page} backLabel={backLabel} name="member-profile" title={MEMBER_PROFILE_TITLE}>
      {(repositories) => (
        <MemberBody
          key={memberRef}
          {...repositories}
          memberRef={memberRef}
          onOpenEvent={onOpenEvent}
          reloadToken={reloadToken}
        />
      )}
    </ProfilePage>
  );
}
