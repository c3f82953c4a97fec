/*
 * Renders a primary save button, an optional Cancel and the message line below them; while busy,
 * the save button shows it and Cancel is disabled.
 */
import { View } from 'react-native';

import { PillButton } from '@/design/buttons/PillButton';
import { partStyles } from '@/design/parts/part-styles';
import { FriendsNote } from '@/friends/kit/FriendsNote';

interface SaveButtonsProps {
  /** The test ids are this with "-save", "-cancel" and "-message". */
  name: string;
  label: string;
  busy: boolean;
  /**
   * Null leaves the note without text, though FriendsNote stays mounted.
   */
  message: string | null;
  onSave: () => void;
  /**
   * Left out, no Cancel button is drawn.
   */
  onCancel?: () => void;
}

/** The foot of either profile form. */
export function SaveButtons({ name, label, busy, message, onSave, onCancel }: SaveButtonsProps) {
  return (
    <>
      <View style={partStyles.buttonRow}>
        <PillButton busy={busy} label={label} onPress={onSave} primary testID={`${name}-save`} />
        {onCancel ? (
          <PillButton disabled={busy} label="Cancel" onPress={onCancel} testID={`${name}-cancel`} />
        ) : null}
      </View>
      <FriendsNote testID={`${name}-message`} text={message} />
    </>
  );
}
