/*
 * Assembles the profile form from the photo card, the fields and the save buttons.
 * useProfileEditor holds the draft, the photo change and the progress of saving; this component
 * hands them down and sends edits back to the hook. A single busy flag from it locks the card, the
 * fields and the buttons together while it is set.
 */
import { StyleSheet, View } from 'react-native';

import { type PhotoSource } from '@/data/backend/photo-source';
import { shownName } from '@/data/members/member-names';
import { cleanDisplayName } from '@/data/members/member-text';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { PREFILL_NOTE, SPLIT_NOTE } from '@/friends/editor/editor-words';
import { PhotoCard } from '@/friends/editor/PhotoCard';
import { ProfileFields } from '@/friends/editor/ProfileFields';
import { SaveButtons } from '@/friends/editor/SaveButtons';
import { type ProfileEditing, useProfileEditor } from '@/friends/editor/useProfileEditor';
import { type ProfilePicker } from '@/platform/photos/profile-picker';

interface ProfileEditorProps extends ProfileEditing {
  savedPhoto?: PhotoSource | null;
  providerName?: string;
  picker: ProfilePicker;
}

export function ProfileEditor({
  savedPhoto,
  providerName = 'Google',
  picker,
  ...editing
}: ProfileEditorProps) {
  // Without saved the form creates a profile: the button says so, and the prefill note appears if
  // suggestedName holds more than spaces. The split note needs nameConfirmed to be exactly false,
  // so a profile without that flag shows none.
  const { saved, suggestedName, providerPhoto, onCancel } = editing;
  const { draft, photoChange, problems, tries, message, busy, save, edit, editPhoto } =
    useProfileEditor(editing);
  // Feeds the avatar's initial while typing. Nickname "Bo" with first name "Robert" gives "Bo";
  // with both cleared, the saved profile's shown name steps in, or "?" when there is none.
  const typedName = cleanDisplayName(draft.nickname) || cleanDisplayName(draft.firstName);

  return (
    <View style={styles.form} testID="profile-editor">
      <PhotoCard
        change={photoChange}
        disabled={busy}
        hasStoredPhoto={Boolean(saved?.photo)}
        name={typedName || (saved ? shownName(saved) : '?')}
        onChange={editPhoto}
        picker={picker}
        providerName={providerName}
        providerPhoto={providerPhoto}
        savedPhoto={savedPhoto}
      />
      {!saved && suggestedName?.trim() ? (
        <Text testID="name-prefill-note" type="meta">
          {PREFILL_NOTE}
        </Text>
      ) : null}
      {saved?.nameConfirmed === false ? (
        <Text testID="name-split-note" type="meta">
          {SPLIT_NOTE}
        </Text>
      ) : null}
      <ProfileFields busy={busy} draft={draft} onEdit={edit} problems={problems} tries={tries} />
      <SaveButtons
        busy={busy}
        label={saved ? 'Save' : 'Create profile'}
        message={message}
        name="name-profile"
        onCancel={onCancel}
        onSave={save}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: Spacing.three },
});
