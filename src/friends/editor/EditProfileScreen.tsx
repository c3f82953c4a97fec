/*
 * Puts a member's own profile up for editing and picks which form does it. ProfilePage supplies
 * the repositories and the signed-in user, and EditBody reads the profile through useMyProfile.
 * Until that read has settled it shows ProfileUnread with a retry; afterwards the older form or
 * ProfileEditor takes over, both working from the same state object. Cancelling and saving in the
 * editor both end in onDone.
 */
import { StyleSheet, View } from 'react-native';

import { fullerProviderPicture } from '@/data/members/profile-photo-repository';
import { Spacing } from '@/design/tokens';
import { CreateHeading } from '@/friends/editor/CreateHeading';
import { ProfileEditor } from '@/friends/editor/ProfileEditor';
import { type CreateDiscoveryRepository } from '@/friends/find/useFriendDiscovery';
import { LegacyEditing } from '@/friends/older-form/LegacyEditing';
import { PROFILE_EDIT_SUBTITLE, PROFILE_EDIT_TITLE } from '@/friends/profile/profile-words';
import {
  ProfilePage,
  type ProfileRepositories,
  type ProfileScreenProps,
} from '@/friends/profile/ProfilePage';
import { ProfileUnread } from '@/friends/profile/ProfileUnread';
import { useMyProfile } from '@/friends/profile/useMyProfile';
import { type ProfilePicker, systemProfilePicker } from '@/platform/photos/profile-picker';

interface EditProfileScreenProps extends ProfileScreenProps {
  backLabel?: string;
  /** The editor has nothing left to do, whatever came of it. */
  onDone: () => void;
  picker?: ProfilePicker;
  /**
   * Reaches the older form only; ProfileEditor is never given it.
   */
  createDiscoveryRepository?: CreateDiscoveryRepository;
}

/**
 * What is left in page is spread before the fixed props, so a caller can't override the name,
 * title or subtitle.
 */
export function EditProfileScreen({
  backLabel = 'Your profile',
  onDone,
  picker = systemProfilePicker,
  createDiscoveryRepository,
  ...page
}: EditProfileScreenProps) {
  return (
    <ProfilePage
      {...page}
      backLabel={backLabel}
      name="edit-profile"
      scrollProps={{ automaticallyAdjustKeyboardInsets: true }}
      subtitle={PROFILE_EDIT_SUBTITLE}
      title={PROFILE_EDIT_TITLE}
    >
      {(repositories, user) => (
        <EditBody
          {...repositories}
          createDiscoveryRepository={createDiscoveryRepository}
          onDone={onDone}
          picker={picker}
          providerPhoto={user.avatarUrl && fullerProviderPicture(user.avatarUrl)}
          suggestedName={user.name}
        />
      )}
    </ProfilePage>
  );
}

/**
 * EditBody takes out what it uses itself; picker, suggestedName and providerPhoto travel on to
 * ProfileEditor in the rest object.
 */
interface EditBodyProps extends ProfileRepositories {
  picker: ProfilePicker;
  suggestedName?: string;
  providerPhoto?: string;
  onDone: () => void;
  createDiscoveryRepository?: CreateDiscoveryRepository;
}

/** The editor; or the older form, unless the backend says that it takes the editor’s profile. */
function EditBody({
  repository,
  photos,
  onDone,
  createDiscoveryRepository,
  ...editor
}: EditBodyProps) {
  const state = useMyProfile(repository, photos);
  const { view, status } = state;

  // The check outranks the view: with status "checking" and view.state "none" this gives
  // "loading", so no form appears before it is known which one fits.
  const standing = status === 'checking' ? 'loading' : view.state;
  if (standing !== 'found' && standing !== 'none') {
    return <ProfileUnread name="edit-profile" onRetry={state.retry} state={standing} />;
  }
  if (status !== 'open') {
    return (
      <LegacyEditing
        createDiscoveryRepository={createDiscoveryRepository}
        onDone={onDone}
        state={state}
      />
    );
  }

  // Undefined here means there is no profile yet, which brings up CreateHeading and makes the
  // editor create one instead of changing one.
  const saved = view.state === 'found' ? view.profile : undefined;
  return (
    <View style={styles.block} testID="edit-profile-live">
      {saved ? null : <CreateHeading />}
      <ProfileEditor
        {...editor}
        onCancel={onDone}
        onSave={state.save}
        onSaved={onDone}
        saved={saved}
        savedPhoto={state.photo}
        tellOnceClosed={state.tellOnceClosed}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: Spacing.three },
});
