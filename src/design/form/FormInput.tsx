import { StyleSheet, type TextInputProps, View } from 'react-native';

import { FieldLabel } from '@/design/form/FieldLabel';
import { TextField } from '@/design/form/TextField';
import { Spacing } from '@/design/tokens';

/** A text field under its label. */
export function FormInput({ label, ...input }: TextInputProps & { label: string }) {
  return (
    <View style={styles.field}>
      <FieldLabel>{label}</FieldLabel>
      <TextField
        accessibilityLabel={label}
        autoCorrect={input.keyboardType === undefined}
        {...input}
        style={[input.multiline && styles.lines, input.style]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: Spacing.two },
  lines: {
    minHeight: 96,
    paddingVertical: Spacing.three - Spacing.one,
    textAlignVertical: 'top',
  },
});
