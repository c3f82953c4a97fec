/*
 * Stacks a label, a text field with an optional prefix, and whatever the caller puts below. Other
 * props pass on to TextField.
 */
import { type ReactNode, type Ref } from 'react';
import { StyleSheet, type TextInput, type TextInputProps, View } from 'react-native';

import { FieldLabel } from '@/design/form/FieldLabel';
import { TextField } from '@/design/form/TextField';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

export interface FormInputProps extends TextInputProps {
  ref?: Ref<TextInput>;
  label: string;
  /** Stands before what is typed, and can’t be deleted. */
  prefix?: string;
  /** The line under the field. */
  children?: ReactNode;
}

/** A text field under its label. */
export function FormInput({ label, prefix, children, ...input }: FormInputProps) {
  // Autocorrection is on only while no keyboardType is given, so an email keyboard turns it off.
  // The spread follows, so a caller's own autoCorrect or accessibilityLabel wins. The prefix is
  // drawn beside the field and isn't part of its value, so onChangeText reports only what was
  // typed.
  return (
    <View style={styles.field}>
      <FieldLabel>{label}</FieldLabel>
      <View style={styles.row}>
        {prefix ? (
          <Text aria-hidden color="textMuted" type="heading">
            {prefix}
          </Text>
        ) : null}
        <TextField
          accessibilityLabel={label}
          autoCorrect={input.keyboardType === undefined}
          {...input}
          style={[styles.input, input.multiline && styles.lines, input.style]}
        />
      </View>
      {children}
    </View>
  );
}

/**
 * minWidth 0 lets the input shrink beside a long prefix in a browser.
 */
const styles = StyleSheet.create({
  field: { gap: Spacing.two },
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  input: { flex: 1, minWidth: 0 },
  lines: {
    minHeight: 96,
    paddingVertical: Spacing.three - Spacing.one,
    textAlignVertical: 'top',
  },
});
