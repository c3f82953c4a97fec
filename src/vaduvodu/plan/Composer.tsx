import { type Dispatch, type SetStateAction } from 'react';
import { StyleSheet, View } from 'react-native';

import { VADUVODU_COMMENT_MAX, vaduvoduCommentProblem } from '@/data/vaduvodus/plan-comment';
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

/** The text that is being written, and its setter. */
export type TypedComment = readonly [string, Dispatch<SetStateAction<string>>];

interface ComposerProps {
  typed: TypedComment;
  actions: PlanActions;
  /** Of the whole plan. */
  testID: string;
}

export function Composer({ typed: [text, setText], actions, testID }: ComposerProps) {
  // What was typed on while the comment was under way stays.
  const takeOutPosted = () =>
    setText((now) => (now.startsWith(text) ? now.slice(text.length).trimStart() : now));

  return (
    <View style={partStyles.stack}>
      <TextField
        accessibilityLabel={PLAN_COMPOSER_LABEL}
        // It counts UTF-16 units, of which a code point takes up to two.
        maxLength={2 * VADUVODU_COMMENT_MAX}
        multiline
        onChangeText={setText}
        placeholder={PLAN_COMPOSER_PLACEHOLDER}
        // The field grows instead, and only then does iOS keep the caret above the keyboard.
        scrollEnabled={false}
        style={styles.field}
        testID={`${testID}-composer`}
        value={text}
      />
      <PillButton
        busy={actions.isPending('post')}
        disabled={actions.busy || vaduvoduCommentProblem(text) === 'empty'}
        label={PLAN_POST}
        onPress={() => actions.post(text, takeOutPosted)}
        primary
        testID={`${testID}-post`}
      />
      <FriendsNote testID={`${testID}-note`} text={actions.noteIn('composer')} />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { minHeight: 88, paddingVertical: Spacing.three - Spacing.one, textAlignVertical: 'top' },
});
