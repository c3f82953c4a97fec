/*
 * Puts the older profile form and its options card on one page, for a first profile as well as a
 * later edit. saved decides between them: without it the heading and intro appear, and the form
 * gets no onCancel. One options state is shared by both parts, so that the form's save can send
 * what belongs to the card.
 */
import { StyleSheet, View } from 'react-native';

import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { CreateHeading } from '@/friends/editor/CreateHeading';
import {
  type CreateDiscoveryRepository,
  useFriendDiscovery,
  useFriendDiscoveryRepository,
} from '@/friends/find/useFriendDiscovery';
import { ProfileForm } from '@/friends/older-form/ProfileForm';
import { ProfileOptionsCard } from '@/friends/older-form/ProfileOptionsCard';
import { useProfileOptions } from '@/friends/older-form/useProfileOptions';
import { type MyProfileState } from '@/friends/profile/useMyProfile';

const INTRO =
  'Your name is what people see. Your username is unique to you - people use it to find and connect with you.';

interface LegacyEditingProps {
  state: MyProfileState;
  onDone: () => void;
  createDiscoveryRepository?: CreateDiscoveryRepository;
}

export function LegacyEditing({ state, onDone, createDiscoveryRepository }: LegacyEditingProps) {
  const saved = state.view.state === 'found' ? state.view.profile : undefined;
  const repository = useFriendDiscoveryRepository(createDiscoveryRepository);
  // Hooks must run on every render, with or without a profile, so its absence is told with null:
  // discovery gets the repository only while a profile is found.
  const options = useProfileOptions(useFriendDiscovery(saved ? repository : null), state);

  return (
    <View style={styles.block} testID="edit-profile-legacy">
      {saved ? null : (
        <View style={partStyles.stack}>
          <CreateHeading />
          <Text color="textMuted" type="body">
            {INTRO}
          </Text>
        </View>
      )}
      <ProfileForm
        onCancel={saved && onDone}
        onSave={state.saveLegacy}
        onSaved={onDone}
        options={options}
        saved={saved}
        tellOnceClosed={state.tellOnceClosed}
        unsaved={state.unsaved}
      />
      <ProfileOptionsCard options={options} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: Spacing.three },
});
