import { useState } from 'react';
import { View } from 'react-native';

import { useTerms } from '@/auth/terms/terms-context';
import { type NameProfileFields } from '@/data/members/friends-repository-type';
import { cleanAbout } from '@/data/members/member-text';
import { PillButton } from '@/design/buttons/PillButton';
import { FormInput } from '@/design/form/FormInput';
import { SwitchRow } from '@/design/form/SwitchRow';
import { Card } from '@/design/parts/Card';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';
import { ABOUT_FIELD } from '@/friends/editor/field-settings';
import { useSaveAfterTerms } from '@/friends/editor/useSaveAfterTerms';
import {
  BIO_LABEL,
  DISCOVERABLE_HINT,
  DISCOVERABLE_LABEL,
  OPTIONS_FINISH_AFTER_TERMS,
  OPTIONS_SAVE_NOTES,
} from '@/friends/find/discovery-words';
import { type FriendDiscoveryState } from '@/friends/find/useFriendDiscovery';
import { FriendsNote } from '@/friends/kit/FriendsNote';

interface ProfileOptionsCardProps {
  discovery: FriendDiscoveryState;
  showDiscoverable?: boolean;
  /** What was typed in the editor that the older form replaces. */
  unsaved?: NameProfileFields;
}

/** The about line and being found, which the older form lacks. */
export function ProfileOptionsCard({
  discovery,
  showDiscoverable = true,
  unsaved,
}: ProfileOptionsCardProps) {
  const { requireAcceptance } = useTerms();
  const [edited, setEdited] = useState<{ bio?: string; discoverable?: boolean }>({});
  const [note, setNote] = useState<string | null>(null);
  const { options } = discovery;
  const isOpen = options?.open === true;
  const bio = edited.bio ?? unsaved?.bio ?? options?.bio ?? '';
  const discoverable =
    edited.discoverable ?? unsaved?.discoverable ?? options?.discoverable ?? false;

  const { save, busy, stopWaiting } = useSaveAfterTerms({
    check: () => isOpen,
    onWaiting: () => setNote(OPTIONS_FINISH_AFTER_TERMS),
    onNotNow: () => setNote(OPTIONS_SAVE_NOTES['terms-required']),
    async send() {
      const answer = await discovery.save(cleanAbout(bio), discoverable);
      setNote(answer.note);
      if (answer.outcome === 'terms-required') requireAcceptance();
    },
  });

  function edit(change: typeof edited) {
    setEdited((before) => ({ ...before, ...change }));
    setNote(null);
    stopWaiting();
  }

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
