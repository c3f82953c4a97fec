import { MyProfileBody } from '@/friends/profile/MyProfileBody';
import { MY_PROFILE_SUBTITLE, MY_PROFILE_TITLE } from '@/friends/profile/profile-words';
import { ProfilePage, type ProfileScreenProps } from '@/friends/profile/ProfilePage';

interface MyProfileScreenProps extends ProfileScreenProps {
  onEdit: () => void;
  onOpenFriends?: () => void;
  onOpenEvent: (eventId: string) => void;
  /**
   * A new value asks for the profile, the liked events and the friend counts again.
   */
  reloadToken: number;
}

export function MyProfileScreen({
  onEdit,
  onOpenFriends,
  onOpenEvent,
  reloadToken,
  ...page
}: MyProfileScreenProps) {
  return (
    <ProfilePage
      {...page}
      backLabel="Account"
      name="my-profile"
      subtitle={MY_PROFILE_SUBTITLE}
      title={MY_PROFILE_TITLE}
    >
      {(repositories, user) => (
        <MyProfileBody
          {...repositories}
          onEdit={onEdit}
          onOpenEvent={onOpenEvent}
          onOpenFriends={onOpenFriends}
          providerName={user.name}
          providerPhoto={user.avatarUrl}
          reloadToken={reloadToken}
        />
      )}
    </ProfilePage>
  );
}
