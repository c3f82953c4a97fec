/*
 * Puts a label above the shared name field for a Vaduvodu that has no link yet. It holds no state:
 * the caller owns the text and hears about edits through onChangeText.
 */
import { StyleSheet, View } from 'react-native';

import { FieldLabel } from '@/design/form/FieldLabel';
import { Spacing } from '@/design/tokens';
import {
  VADUVODU_DRAFT_NAME_LABEL,
  VADUVODU_DRAFT_NAME_PRIVATE,
} from '@/vaduvodu/naming/naming-words';
import { VaduvoduNameField } from '@/vaduvodu/naming/VaduvoduNameField';

interface VaduvoduDraftNameProps {
  value: string;
  onChangeText: (text: string) => void;
  /** The field lost focus, or the done key was pressed. */
  onDone: () => void;
  testID?: string;
}

/** Asks for a name before there is a link. */
export function VaduvoduDraftName({
  value,
  onChangeText,
  onDone,
  testID = 'vaduvodu-draft-name',
}: VaduvoduDraftNameProps) {
  // Leaving the field and pressing done both call onDone, so one edit may report twice and the
  // caller's handler has to bear that.
  return (
    <View style={styles.block} testID={testID}>
      <FieldLabel>{VADUVODU_DRAFT_NAME_LABEL}</FieldLabel>
      <VaduvoduNameField
        onBlur={onDone}
        onChangeText={onChangeText}
        onSubmitEditing={onDone}
        problemTestID={`${testID}-problem`}
        testID={`${testID}-input`}
        value={value}
        whoSees={VADUVODU_DRAFT_NAME_PRIVATE}
        whoSeesTestID={`${testID}-private`}
      />
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: Spacing.two } });
