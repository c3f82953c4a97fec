/*
 * Lays out a labelled text input with an optional fixed prefix and a line beneath it, and supplies
 * FieldNote to fill that line with a problem or a hint.
 */
import { type ReactNode, type Ref } from 'react';
import { StyleSheet, type TextInput, type TextInputProps, View } from 'react-native';

import { FieldLabel } from '@/design/form/FieldLabel';
import { TextField } from '@/design/form/TextField';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

export interface FieldProps extends TextInputProps {
  ref?: Ref<TextInput>;
  label: string;
  /** Stands before what is typed, and can’t be deleted. */
  prefix?: string;
  /** The line under the field. */
  children?: ReactNode;
}

/**
 * The prefix is a separate Text beside the input, so it is never part of the value, and it is
 * hidden from screen readers. Order matters in the spread: a caller's accessibilityLabel replaces
 * the label, while a caller's style is overridden by the one set here.
 */
export function Field({ label, prefix, children, ...input }: FieldProps) {
  return (
    <View style={styles.field}>
      <FieldLabel>{label}</FieldLabel>
      <View style={styles.line}>
        {prefix ? (
          <Text aria-hidden color="textMuted" type="heading">
            {prefix}
          </Text>
        ) : null}
        <TextField accessibilityLabel={label} {...input} style={styles.input} />
      </View>
      {children}
    </View>
  );
}

interface FieldNoteProps {
  problem: string | null;
  /** The hint, while there is no problem. */
  quiet?: string;
  testID: string;
}

/**
 * A problem takes the hint's place, and an empty string counts as no problem.
 */
export function FieldNote({ problem, quiet, testID }: FieldNoteProps) {
  if (problem) {
    return (
      <Text color="onUrgentSurface" live style={styles.problem} testID={testID} type="meta">
        {problem}
      </Text>
    );
  }
  return quiet ? (
    <Text color="textMuted" type="caption">
      {quiet}
    </Text>
  ) : null;
}

const styles = StyleSheet.create({
  field: { gap: Spacing.two - Spacing.half },
  line: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  input: { flex: 1, minWidth: 0 },
  problem: { fontWeight: '700' },
});
