/*
 * A text field for a Vaduvodu's name, shared by the draft and the saved editor. It checks the text
 * it is given on each render and shows either what is wrong with it or who will see the name.
 */
import { StyleSheet, type TextInputProps, View } from 'react-native';

import { VADUVODU_TITLE_MAX, vaduvoduTitleProblem } from '@/data/vaduvodus/vaduvodu-title';
import { FieldHint } from '@/design/form/FieldHint';
import { TextField } from '@/design/form/TextField';
import { FailureNote } from '@/design/notices/FailureNote';
import { Spacing } from '@/design/tokens';
import {
  EDIT_TITLE_CHARACTERS,
  EDIT_TITLE_PLACEHOLDER,
  EDIT_TITLE_TOO_LONG,
} from '@/vaduvodu/naming/naming-words';

/** Leaves room to show a name that is too long, rather than cutting it silently. */
const MOST_TYPED = 2 * VADUVODU_TITLE_MAX + 20;

/**
 * The keys are the problems that vaduvoduTitleProblem can give, so a new kind of problem needs its
 * text here.
 */
const PROBLEM_TEXT = { 'too-long': EDIT_TITLE_TOO_LONG, characters: EDIT_TITLE_CHARACTERS };

interface VaduvoduNameFieldProps extends TextInputProps {
  value: string;
  /** Stands under the field while the name has no problem. */
  whoSees: string;
  whoSeesTestID?: string;
  problemTestID: string;
}

export function VaduvoduNameField({
  whoSees,
  whoSeesTestID,
  problemTestID,
  ...input
}: VaduvoduNameFieldProps) {
  // Worked out from the value prop, not kept as state, so the note follows the typing as long as
  // the parent passes each change back in.
  const problem = vaduvoduTitleProblem(input.value);
  // The caller's props are spread last on the field, so they win over the defaults set before
  // them, such as maxLength and returnKeyType.
  return (
    <View style={styles.field}>
      <TextField
        accessibilityHint={`Optional. Up to ${VADUVODU_TITLE_MAX} characters. ${whoSees}`}
        accessibilityLabel="Vaduvodu name"
        autoCapitalize="sentences"
        autoComplete="off"
        maxLength={MOST_TYPED}
        placeholder={EDIT_TITLE_PLACEHOLDER}
        returnKeyType="done"
        {...input}
      />
      {problem ? (
        <FailureNote testID={problemTestID} text={PROBLEM_TEXT[problem]} />
      ) : (
        <FieldHint testID={whoSeesTestID}>{whoSees}</FieldHint>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ field: { gap: Spacing.two } });
