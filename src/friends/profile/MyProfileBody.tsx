/*
 * Shows the member's own profile, or an invitation to set one up. The state from useMyProfile
 * picks the page: none, not to be shown yet, or found. The liked events depend on the memberRef of
 * the found profile, and reloadToken goes to the profile, the liked events and the friend counts
 * alike. Nothing is changed here: setting up, editing, sharing and adding a photo all lead to
 * onEdit.
 */
import { StyleSheet } from 'react-native';

import { type FriendsRepository } from '@/data/members/friends-repository-type';
import { realNameBeside, shownName } from '@/data/members/member-names';
import { type ProfilePhotoRepository } from '@/data/members/profile-photo-repository';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { PillButton } from '@/design/buttons/PillButton';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { FriendsSummaryRow } from '@/friends/profile/FriendsSummaryRow';
import { LikedEventsSection } from '@/friends/profile/LikedEventsSection';
import {
  PROFILE_FINDABLE,
  PROFILE_HIDDEN,
  PROFILE_NO_PHOTO_HINT,
  PROFILE_NONE_BODY,
  PROFILE_NONE_TITLE,
} from '@/friends/profile/profile-words';
import { ProfileHero } from '@/friends/profile/ProfileHero';
import { ProfileUnread } from '@/friends/profile/ProfileUnread';
import { useLikedEvents } from '@/friends/profile/useLikedEvents';
import { useMyProfile } from '@/friends/profile/useMyProfile';

interface MyProfileBodyProps {
  repository: FriendsRepository;
  photos: ProfilePhotoRepository | null;
  reloadToken: number;
  /** Of the account that the member signed in with: they stand in until there is a profile. */
  providerName?: string;
  providerPhoto?: string;
  onEdit: () => void;
  onOpenFriends?: () => void;
  onOpenEvent: (eventId: string) => void;
}

export function MyProfileBody({
  repository,
  photos,
  reloadToken,
  providerName,
  providerPhoto,
  onEdit,
  onOpenFriends,
  onOpenEvent,
}: MyProfileBodyProps) {
  const colors = useSaltmereColors();
  const { view, photo, retry } = useMyProfile(repository, photos, reloadToken);
  // Null until a profile is found. The hook below still has to be called then, because React needs
  // the same hooks in the same order on every render, so it stands before the early returns.
  const memberRef = view.state === 'found' ? view.profile.memberRef : null;
  const liked = useLikedEvents(repository, memberRef, reloadToken);

  // Kept apart from the other states without a profile, so that a read still under way or failed
  // does not invite the member to set up a profile they may already have.
  if (view.state === 'none') {
    // The sign-in name and picture fill the hero. Without a name the title words take its place,
    // and without a picture the photo is null.
    return (
      <ProfileHero
        facts={[PROFILE_NONE_BODY]}
        name={providerName ?? PROFILE_NONE_TITLE}
        photo={providerPhoto ? { uri: providerPhoto } : null}
        testID="my-profile-hero"
      >
        <PillButton
          label="Set up your profile"
          onPress={onEdit}
          primary
          testID="my-profile-create"
        />
      </ProfileHero>
    );
  }
  // Takes every state left but 'found', which also lets TypeScript know that view has a profile
  // below.
  if (view.state !== 'found') {
    return <ProfileUnread name="my-profile" onRetry={retry} state={view.state} />;
  }

  const { profile } = view;
  // The two settings treat a missing value differently: discoverable reads as hidden only when it
  // is exactly false, while the liked events read as shared only when theirs is exactly true. The
  // photo hint goes by the profile's own photo field and not by the loaded source, so it does not
  // appear merely because a picture is still on its way.
  return (
    <>
      <ProfileHero
        about={profile.bio}
        facts={[profile.discoverable === false ? PROFILE_HIDDEN : PROFILE_FINDABLE]}
        handle={profile.handle}
        name={shownName(profile)}
        photo={photo}
        realName={realNameBeside(profile)}
        testID="my-profile-hero"
      >
        <PillButton label="Edit profile" onPress={onEdit} primary testID="my-profile-edit" />
      </ProfileHero>
      <LikedEventsSection
        events={liked}
        onChangeSharing={onEdit}
        onOpenEvent={onOpenEvent}
        own
        shared={profile.showsLikedEvents === true}
      />
      {profile.photo ? null : (
        <ButtonFrame
          accessibilityHint="Opens Edit profile"
          onPress={onEdit}
          style={[styles.addPhoto, { backgroundColor: colors.accentSurface }]}
          testID="my-profile-add-photo"
        >
          <Text color="onAccentSurface" type="body">
            {PROFILE_NO_PHOTO_HINT}
          </Text>
        </ButtonFrame>
      )}
      <FriendsSummaryRow
        onPress={onOpenFriends}
        reloadToken={reloadToken}
        repository={repository}
      />
    </>
  );
}

/**
 * The hint's background is added where it is drawn, because colours come from a hook and this
 * sheet is made once as the module loads.
 */
const styles = StyleSheet.create({
  addPhoto: { padding: Spacing.three, borderRadius: SaltmereRadius.card },
});
