/*
 * Draws the bio field, the discoverable switch and a Save button over state that its caller owns.
 * Typing and switching go out through edit, the new values come back in options, and Save calls
 * the save it was handed. The note at the foot is whatever that state last had to say.
 */
import { View } from 'react-native';

import { PillButton } from '@/design/buttons/PillButton';
import { FormInput } from '@/design/form/FormInput';
import { SwitchRow } from '@/design/form/SwitchRow';
import { Card } from '@/design/parts/Card';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';
import { ABOUT_FIELD } from '@/friends/editor/field-settings';
import { BIO_LABEL, DISCOVERABLE_HINT, DISCOVERABLE_LABEL } from '@/friends/find/discovery-words';
import { FriendsNote } from '@/friends/kit/FriendsNote';
import { type ProfileOptionsState } from '@/friends/older-form/useProfileOptions';

interface ProfileOptionsCardProps {
  options: ProfileOptionsState;
  /**
   * False leaves out the switch alone: the bio, the button and the note stay, and save still sends
   * a discoverable value that the state holds as edited.
   */
  showDiscoverable?: boolean;
}

/** The about line and being found, which the older form lacks. */
export function ProfileOptionsCard({ options, showDiscoverable = true }: ProfileOptionsCardProps) {
  const { isOpen, bio, discoverable, note, busy, save, edit } = options;
  // False while the options are still missing as well as when they are not open, so the card never
  // shows fields with nothing behind them.
  if (!isOpen) return null;
  return (
    <Card testID="friends-profile-options">
      <Text accessibilityRole="header" type="heading">
        More about you
      </Text>
      <FormInput
        {...ABOUT_FIELD}
        label={BIO_LABEL}
        onChangeText={(text) => edit({ bio: text })}
        testID="friends-bio-input"
        value={bio}
      />
      {showDiscoverable ? (
        <SwitchRow
          hint={DISCOVERABLE_HINT}
          label={DISCOVERABLE_LABEL}
          onChange={(value) => edit({ discoverable: value })}
          testID="friends-discoverable"
          value={discoverable}
        />
      ) : null}
      <View style={partStyles.buttonRow}>
        <PillButton busy={busy} label="Save" onPress={save} primary testID="friends-options-save" />
      </View>
      <FriendsNote testID="friends-options-note" text={note} />
    </Card>
  );
}
