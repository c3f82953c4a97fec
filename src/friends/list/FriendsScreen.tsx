/*
 * Frames the Friends page and puts its content behind a membership gate. Both repositories are
 * resolved first; MembersOnly gets the friends one and hands a repository on to its render
 * function, which builds FriendsBody around it. The props not unpacked here travel on in body,
 * while the photo repository and onOpenMember are bundled as the kit.
 */
import { type FriendsRepository } from '@/data/members/friends-repository-type';
import { type ProfilePhotoRepository } from '@/data/members/profile-photo-repository';
import { AccountPage } from '@/design/AccountPage';
import { type CreateDiscoveryRepository } from '@/friends/find/useFriendDiscovery';
import {
  FRIENDS_SIGNED_OUT_BODY,
  FRIENDS_SIGNED_OUT_TITLE,
  FRIENDS_UNAVAILABLE,
} from '@/friends/kit/friends-words';
import { MembersOnly } from '@/friends/kit/MembersOnly';
import { FriendsBody } from '@/friends/list/FriendsBody';
import { useFriendsRepository } from '@/friends/useFriendsRepository';
import { useProfilePhotoRepository } from '@/friends/useProfilePhotoRepository';
import { type Confirm, confirmWithAlert } from '@/platform/dialogs/confirm-with-alert';

interface FriendsScreenProps {
  onBack: () => void;
  onSignIn: () => void;
  onOpenMember: (memberRef: string) => void;
  onOpenProfileEdit: () => void;
  reloadToken: number;
  repository?: FriendsRepository | null;
  photoRepository?: ProfilePhotoRepository | null;
  confirm?: Confirm;
  createDiscoveryRepository?: CreateDiscoveryRepository;
}

/**
 * onSignIn stays in body because it serves twice: MembersOnly gets it by name, and the spread
 * passes it to FriendsBody. Unpacking it here would take it away from the second.
 */
export function FriendsScreen({
  onBack,
  onOpenMember,
  repository,
  photoRepository,
  confirm = confirmWithAlert,
  ...body
}: FriendsScreenProps) {
  const friends = useFriendsRepository(repository);
  const photos = useProfilePhotoRepository(photoRepository);
  return (
    <AccountPage
      backLabel="Account"
      onBack={onBack}
      scrollProps={{ automaticallyAdjustKeyboardInsets: true }}
      subtitle="People you know on Saltmere."
      testID="friends-screen"
      title="Friends"
    >
      <MembersOnly
        name="friends"
        onSignIn={body.onSignIn}
        repository={friends}
        signedOut={{ title: FRIENDS_SIGNED_OUT_TITLE, text: FRIENDS_SIGNED_OUT_BODY }}
        unavailable={FRIENDS_UNAVAILABLE}
      >
        {(own) => (
          <FriendsBody
            {...body}
            confirm={confirm}
            kit={{ photos, onOpenMember }}
            repository={own}
          />
        )}
      </MembersOnly>
    </AccountPage>
  );
}
