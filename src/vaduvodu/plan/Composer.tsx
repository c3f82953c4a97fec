/*
 * Lets a member write a comment and post it. The text and the posting state live in `typed`, so
 * the field is fully controlled from outside, while `actions` does the posting and supplies the
 * note shown underneath.
 */
import { StyleSheet, View } from 'react-native';

import { VADUVODU_COMMENT_MAX, vaduvoduCommentProblem } from '@/data/vaduvodus/plan-comment';
import { type PlanComment } from '@/data/vaduvodus/plan-records';
import { PillButton } from '@/design/buttons/PillButton';
import { TextField } from '@/design/form/TextField';
import { partStyles } from '@/design/parts/part-styles';
import { Spacing } from '@/design/tokens';
import { FriendsNote } from '@/friends/kit/FriendsNote';
import {
  PLAN_COMPOSER_LABEL,
  PLAN_COMPOSER_PLACEHOLDER,
  PLAN_POST,
} from '@/vaduvodu/plan/plan-words';
import { type PlanActions } from '@/vaduvodu/plan/usePlanActions';
import { type TypedComment } from '@/vaduvodu/plan/useTypedComment';

interface ComposerProps {
  typed: TypedComment;
  /** Those of the plan. */
  comments: readonly PlanComment[];
  actions: PlanActions;
  /** Of the whole plan. */
  testID: string;
}

export function Composer({ typed, comments, actions, testID }: ComposerProps) {
  // Post is disabled while any plan action runs, but spins only for its own. Of the problems a
  // text can have, only 'empty' disables it here: the field's limit is looser than the real one,
  // so a text that is too long can still reach `actions.post`.
  return (
    <View style={partStyles.stack}>
      <TextField
        accessibilityLabel={PLAN_COMPOSER_LABEL}
        // It counts UTF-16 units, of which a code point takes up to two.
        maxLength={2 * VADUVODU_COMMENT_MAX}
        multiline
        onChangeText={typed.type}
        placeholder={PLAN_COMPOSER_PLACEHOLDER}
        // The field grows instead, and only then does iOS keep the caret above the keyboard.
        scrollEnabled={false}
        style={styles.field}
        testID={`${testID}-composer`}
        value={typed.text}
      />
      <PillButton
        busy={typed.isPosting}
        disabled={actions.busy || vaduvoduCommentProblem(typed.text) === 'empty'}
        label={PLAN_POST}
        onPress={() => actions.post(typed, comments)}
        primary
        testID={`${testID}-post`}
      />
      <FriendsNote testID={`${testID}-note`} text={actions.noteIn('composer')} />
    </View>
  );
}

/**
 * The height is a minimum, which leaves the field free to grow. On Android a tall field would
 * centre its text without `textAlignVertical`.
 */
const styles = StyleSheet.create({
  field: { minHeight: 88, paddingVertical: Spacing.three - Spacing.one, textAlignVertical: 'top' },
});
