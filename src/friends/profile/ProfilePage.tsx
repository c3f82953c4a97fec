/*
 * Frames a profile screen as an account page around a members-only gate, with content drawn by a
 * function. Two hooks first settle which repositories apply. MembersOnly then gives back a
 * repository and the signed-in user, and both go on to children together with the photo
 * repository. The props not picked out here pass straight to AccountPage.
 */
import { type ComponentProps, type ReactNode } from 'react';

import { type AuthUser } from '@/auth/auth-user';
import { type FriendsRepository } from '@/data/members/friends-repository-type';
import { type ProfilePhotoRepository } from '@/data/members/profile-photo-repository';
import { AccountPage } from '@/design/AccountPage';
import { MembersOnly } from '@/friends/kit/MembersOnly';
import { PROFILE_SIGNED_OUT, PROFILE_UNAVAILABLE } from '@/friends/profile/profile-words';
import { useFriendsRepository } from '@/friends/useFriendsRepository';
import { useProfilePhotoRepository } from '@/friends/useProfilePhotoRepository';

/** What each screen about a profile takes. */
export interface ProfileScreenProps {
  onBack: () => void;
  onSignIn: () => void;
  /**
   * Left out, it means the signed-in member's own repository. Null is kept as null and does not
   * fall back to that one.
   */
  repository?: FriendsRepository | null;
  photoRepository?: ProfilePhotoRepository | null;
}

export interface ProfileRepositories {
  repository: FriendsRepository;
  /**
   * Can be null while the friends repository is there, so children must manage without photos.
   */
  photos: ProfilePhotoRepository | null;
}

interface ProfilePageProps
  extends
    ProfileScreenProps,
    Pick<ComponentProps<typeof AccountPage>, 'title' | 'subtitle' | 'backLabel' | 'scrollProps'> {
  /** What the page’s test ids begin with. */
  name: string;
  children: (repositories: ProfileRepositories, user: AuthUser) => ReactNode;
}

/** The frame of the screens about a profile. */
export function ProfilePage({
  name,
  onSignIn,
  repository,
  photoRepository,
  children,
  ...page
}: ProfilePageProps) {
  const friends = useFriendsRepository(repository);
  const photos = useProfilePhotoRepository(photoRepository);
  return (
    <AccountPage {...page} testID={`${name}-screen`}>
      <MembersOnly
        name={name}
        onSignIn={onSignIn}
        repository={friends}
        signedOut={{ text: PROFILE_SIGNED_OUT }}
        unavailable={PROFILE_UNAVAILABLE}
      >
        {(own, user) => children({ repository: own, photos }, user)}
      </MembersOnly>
    </AccountPage>
  );
}
