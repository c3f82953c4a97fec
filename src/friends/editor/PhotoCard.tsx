/*
 * Shows the profile photo as it would stand after saving and turns button presses into a
 * PhotoChange. The change itself belongs to the parent: it arrives as a prop and goes back through
 * onChange, so nothing is stored or uploaded here. Only the note about a failed pick is local
 * state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type PhotoSource } from '@/data/backend/photo-source';
import { PillButton } from '@/design/buttons/PillButton';
import { Card } from '@/design/parts/Card';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import {
  PHOTO_CHOOSE,
  PHOTO_HINT,
  PHOTO_LABEL,
  PHOTO_PICK_FAILED,
  PHOTO_PROVIDER_NOTE,
  PHOTO_REMOVE,
  PHOTO_REPLACE,
  PHOTO_USE_PROVIDER,
} from '@/friends/editor/editor-words';
import { FriendsNote } from '@/friends/kit/FriendsNote';
import { MemberAvatar } from '@/friends/kit/MemberAvatar';
import { type PhotoChange } from '@/friends/profile/photo-change';
import { type ProfilePicker } from '@/platform/photos/profile-picker';

interface PhotoCardProps {
  /** Its initial stands in for a missing photo. */
  name: string;
  change: PhotoChange;
  onChange: (change: PhotoChange) => void;
  /**
   * Decides what Remove means: "remove" when a photo is stored, or "keep" when there is none,
   * which merely drops the fresh choice.
   */
  hasStoredPhoto: boolean;
  savedPhoto?: PhotoSource | null;
  providerPhoto?: string | null;
  providerName: string;
  picker: ProfilePicker;
  disabled: boolean;
}

export function PhotoCard({
  name,
  change,
  onChange,
  hasStoredPhoto,
  savedPhoto,
  providerPhoto,
  providerName,
  picker,
  disabled,
}: PhotoCardProps) {
  // Cleared in take, so the note stays until a photo is taken or removed; a pick that yields
  // neither a photo nor a failure leaves it standing.
  const [pickFailed, setPickFailed] = useState(false);
  const chosenUri = change.kind === 'new' ? change.file.uri : null;
  // A new file wins, "keep" falls back to savedPhoto, and "remove" shows none, leaving the avatar
  // with the initial. This value also settles the first button's label and whether Remove is
  // offered.
  const shown = chosenUri ? { uri: chosenUri } : change.kind === 'keep' ? savedPhoto : null;
  // Without the null test, having no choice and a null providerPhoto would compare as equal, and
  // the provider's note would show for a photo that isn't there.
  const showsProviderPhoto = chosenUri !== null && chosenUri === providerPhoto;

  function take(next: PhotoChange) {
    setPickFailed(false);
    onChange(next);
  }

  // A failed pick leaves the current change untouched, so an earlier choice survives it.
  async function choose() {
    const pick = await picker.choose();
    if (pick.kind === 'photo') take({ kind: 'new', file: pick.file });
    if (pick.kind === 'failed') setPickFailed(true);
  }

  return (
    <Card>
      <View style={styles.row}>
        <MemberAvatar name={name} size={88} source={shown} testID="profile-photo-avatar" />
        <View style={styles.words}>
          <Text style={partStyles.strong}>{PHOTO_LABEL}</Text>
          <Text color="textMuted" type="caption">
            {showsProviderPhoto ? PHOTO_PROVIDER_NOTE(providerName) : PHOTO_HINT}
          </Text>
        </View>
      </View>
      <FriendsNote testID="profile-photo-note" text={pickFailed ? PHOTO_PICK_FAILED : null} />
      <View style={partStyles.buttonRow}>
        <PillButton
          disabled={disabled}
          label={shown ? PHOTO_REPLACE : PHOTO_CHOOSE}
          onPress={() => void choose()}
          testID="profile-photo-choose"
        />
        {providerPhoto && !showsProviderPhoto ? (
          <PillButton
            disabled={disabled}
            label={PHOTO_USE_PROVIDER(providerName)}
            onPress={() => take({ kind: 'new', file: { uri: providerPhoto } })}
            testID="profile-photo-provider"
          />
        ) : null}
        {shown ? (
          <PillButton
            disabled={disabled}
            label={PHOTO_REMOVE}
            onPress={() => take({ kind: hasStoredPhoto ? 'remove' : 'keep' })}
            testID="profile-photo-remove"
          />
        ) : null}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three },
  words: { flex: 1, gap: Spacing.one },
});
