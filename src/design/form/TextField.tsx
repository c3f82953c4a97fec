/*
 * Draws a text input in the app's colours and passes the remaining props, ref included, on to it.
 */
import { type Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** A line to write on. */
export function TextField({ style, ...input }: TextInputProps & { ref?: Ref<TextInput> }) {
  const colors = useSaltmereColors();
  // The placeholder colour precedes the spread, so a caller can replace it. style is taken out and
  // put last in the list, so it adds to the field's look instead of wiping it out.
  return (
    <TextInput
      placeholderTextColor={colors.textMuted}
      {...input}
      style={[
        styles.field,
        {
          color: colors.text,
          backgroundColor: colors.surface,
          borderColor: colors.fieldBorder,
        },
        style,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: 52,
    paddingHorizontal: Spacing.three,
    borderWidth: 1,
    borderRadius: SaltmereRadius.tile,
    // Below 16, phone browsers zoom in on the field.
    fontSize: 17,
  },
});
