/*
 * Draws the form for writing a note or a reply. The presence of a note to reply to switches it
 * between the two: it changes the labels, the test IDs and the focus, and adds a cancel row. Text,
 * sending, name choice and failures live in the useComposer hook, and this component passes the
 * member's input to it and draws what it returns.
 */
import { type Ref } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { COMMUNITY_ICONS } from '@/community/community-icons';
import {
  COMMUNITY_CANCEL,
  COMMUNITY_COMPOSER_LABEL,
  COMMUNITY_POST,
  COMMUNITY_THANKS,
  POSTING_AS_MEMBER,
  replyingToLabel,
  showNameLabel,
} from '@/community/notes/notes-words';
import { whoWroteInline } from '@/community/notes/threads';
import { type ComposerSubject, useComposer } from '@/community/notes/useComposer';
import { EVENT_COMMENT_MAX } from '@/data/community/event-comment';
import { PillButton } from '@/design/buttons/PillButton';
import { QuietButton } from '@/design/buttons/QuietButton';
import { TextField } from '@/design/form/TextField';
import { ToggleSwitch } from '@/design/form/ToggleSwitch';
import { FailureNote } from '@/design/notices/FailureNote';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useVeryLargeText } from '@/design/useLargeText';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export interface ComposerProps extends ComposerSubject {
  input?: Ref<TextInput>;
  placeholder: string;
  /**
   * Reached through the cancel button, which is drawn for replies alone, so a top-level composer
   * can leave it out.
   */
  onCancel?: () => void;
}

/**
 * Whatever is not named here stays in subject and goes to the hook whole, so a new field of
 * ComposerSubject needs no change in this signature.
 */
export function Composer({ input, placeholder, onCancel, ...subject }: ComposerProps) {
  const colors = useSaltmereColors();
  const note = useComposer(subject);
  // Stays undefined when replyTo is undefined, and the autofocus test below relies on exactly that
  // value.
  const replying = subject.replyTo && replyingToLabel(whoWroteInline(subject.replyTo));
  const prefix = replying ? 'community-reply' : 'community';
  const stacks = useVeryLargeText();
  // Without a display name there is no label, so the switch is hidden and the line says that the
  // note is posted as a member, whatever showName holds.
  const nameLabel = note.displayName && showNameLabel(note.displayName);
  // Built once because it has two possible places: at the end of the name row, or below it when
  // very large text would squeeze the row.
  const post = (
    <PillButton
      busy={note.busy}
      disabled={note.isEmpty}
      label={COMMUNITY_POST}
      onPress={note.post}
      primary
      testID={`${prefix}-post`}
    />
  );

  // The field accepts twice the permitted length so that an overlong note can be typed and then
  // refused with a reason, not silently cut. With a limit of 500, 501 letters still fit, and a
  // returned draft of 1,200 raises the cap to 1,200.
  return (
    <View style={styles.composer} testID={`${prefix}-composer`}>
      {replying ? (
        <View style={styles.row}>
          <SymbolIcon color={colors.textMuted} names={COMMUNITY_ICONS.reply} size={14} />
          <Text
            color="textMuted"
            lines={1}
            style={styles.rest}
            testID="community-reply-context"
            type="meta"
          >
            {replying}
          </Text>
          <QuietButton
            accessibilityLabel="Cancel reply"
            label={COMMUNITY_CANCEL}
            onPress={onCancel}
            testID="community-reply-cancel"
          />
        </View>
      ) : null}
      <TextField
        accessibilityLabel={replying ?? COMMUNITY_COMPOSER_LABEL}
        autoFocus={replying !== undefined}
        // A draft that came back above another may be longer, and a phone would cut it.
        maxLength={Math.max(2 * EVENT_COMMENT_MAX, note.text.length)}
        multiline
        onChangeText={note.type}
        placeholder={placeholder}
        ref={input}
        // The field grows instead, and only then does iOS keep the caret above the keyboard.
        scrollEnabled={false}
        style={styles.field}
        testID={`${prefix}-composer-input`}
        value={note.text}
      />
      <View style={styles.row}>
        {nameLabel ? (
          <ToggleSwitch
            accessibilityLabel={nameLabel}
            onValueChange={note.setShowName}
            testID={`${prefix}-show-name`}
            value={note.showName}
          />
        ) : null}
        <Text color="textMuted" style={styles.rest} testID={`${prefix}-posting-as`} type="caption">
          {note.showName && nameLabel ? nameLabel : POSTING_AS_MEMBER}
        </Text>
        {stacks ? null : post}
      </View>
      {stacks ? post : null}
      <FailureNote testID={`${prefix}-problem`} text={note.problem} />
      {note.thanks && (
        <Text color="onAccentSurface" live testID="community-thanks" type="meta">
          {COMMUNITY_THANKS}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  composer: { gap: Spacing.two },
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  rest: { flex: 1 },
  field: {
    minHeight: 72,
    paddingHorizontal: 12,
    paddingVertical: 12,
    fontSize: 16,
    textAlignVertical: 'top',
  },
});
