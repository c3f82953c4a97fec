/*
 * Draws one note: avatar, byline, the note it answers, body, controls and any failure. The row is
 * memoized and takes plain values besides its comment, photos and the shared actions, so a change
 * elsewhere in the conversation need not redraw it. When laid out, it hands its native view up
 * through the actions, and that is how the page can later scroll to a note. The time is read in a
 * small part below the memo boundary, so a tick leaves the rest of the row alone.
 */
import { memo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { CommentAvatar } from '@/community/conversation/CommentAvatar';
import { CommentControls } from '@/community/conversation/CommentControls';
import { openProfileLabel } from '@/community/conversation/conversation-words';
import { ReplyContextLine } from '@/community/conversation/ReplyContextLine';
import { type NoteActions } from '@/community/conversation/useNoteActions';
import { commentWhen } from '@/community/notes/note-time';
import { whoWrote } from '@/community/notes/threads';
import { type EventComment } from '@/data/community/event-comment';
import { type ProfilePhotoRepository } from '@/data/members/profile-photo-repository';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { FailureNote } from '@/design/notices/FailureNote';
import { Text } from '@/design/Text';
import { SaltmereColors, SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useNow } from '@/shell/now';

interface CommentRowProps {
  comment: EventComment;
  /** Of a reply to a reply: whom it answers, and the beginning of what they wrote. */
  answers?: string;
  /**
   * Null or empty text leaves just the line with the name, and nothing to press that would lead to
   * the parent.
   */
  quote?: string | null;
  highlighted: boolean;
  signedIn: boolean;
  /**
   * Must be true only for a note with an author reference, because the receiver of openAuthor
   * takes that reference for granted.
   */
  opensAuthor: boolean;
  photos: ProfilePhotoRepository | null;
  voting: boolean;
  /**
   * Already worded for the reader, and null when the standing problem belongs to another note.
   */
  problem: string | null;
  /** The same object for all rows and for good, so that one note’s change draws no other. */
  actions: NoteActions & {
    laidOut: (id: string, row: View) => void;
    /**
     * Called from the context line alone, so the reply has a parent that was found among the
     * notes.
     */
    showParent: (reply: EventComment) => void;
    openAuthor: (comment: EventComment) => void;
  };
}

/**
 * The comparison is shallow: a row redraws when its comment is a new object, even with equal
 * contents. Code that changes one note should therefore copy that note and pass the others on as
 * they are, as voting does.
 */
export const CommentRow = memo(function CommentRow(props: CommentRowProps) {
  const { comment, answers, quote, highlighted, opensAuthor, photos, actions } = props;
  const { id, parentId } = comment;
  const colors = useSaltmereColors();
  const row = useRef<View>(null);
  // Undefined, not an empty function, because Author takes the absence of a handler as the sign to
  // draw plain text.
  const openAuthor = opensAuthor ? () => actions.openAuthor(comment) : undefined;
  // The dark palette is recognized by identity, so a copy with equal colors would get the light
  // tint.
  const tint = colors === SaltmereColors.dark ? colors.beaconContainer : colors.communitySurface;

  // The border keeps its width when the note is not highlighted and merely turns transparent, so a
  // highlight does not shift the words. The avatar is hidden from screen readers and from the tab
  // order because the name beside it leads to the same profile.
  return (
    <View
      onLayout={() => row.current && actions.laidOut(id, row.current)}
      ref={row}
      style={[
        styles.row,
        highlighted && { borderColor: colors.beaconAction, backgroundColor: tint },
      ]}
      testID={`community-comment-${id}`}
    >
      <ButtonFrame aria-hidden onPress={openAuthor} tabIndex={-1}>
        <CommentAvatar comment={comment} photos={photos} size={parentId ? 28 : 36} />
      </ButtonFrame>
      <View style={styles.words}>
        <View style={styles.byline}>
          <Author comment={comment} onPress={openAuthor} />
          <Age createdAt={comment.createdAt} />
        </View>
        {answers !== undefined && (
          <ReplyContextLine
            id={id}
            onShowParent={() => actions.showParent(comment)}
            quote={quote}
            who={answers}
          />
        )}
        <Text style={[styles.body, parentId ? styles.replyBody : null]} type="body">
          {comment.body}
        </Text>
        <CommentControls
          actions={actions}
          comment={comment}
          signedIn={props.signedIn}
          voting={props.voting}
        />
        <FailureNote testID={`community-problem-${id}`} text={props.problem} />
      </View>
    </View>
  );
});

/**
 * The test id moves from the text to the button when there is one, so it is found once in either
 * form and sits on what can be pressed. The name is muted only when the note is another's and
 * carries no author name.
 */
function Author({ comment, onPress }: { comment: EventComment; onPress?: () => void }) {
  const who = whoWrote(comment);
  const testID = `community-author-${comment.id}`;
  const name = (
    <Text
      color={comment.isMine || comment.authorName !== null ? 'text' : 'textMuted'}
      lines={1}
      style={styles.author}
      testID={onPress ? undefined : testID}
    >
      {who}
    </Text>
  );
  if (!onPress) return name;
  return (
    <ButtonFrame
      accessibilityLabel={openProfileLabel(who)}
      hitSlop={Spacing.two}
      onPress={onPress}
      style={styles.authorButton}
      testID={testID}
    >
      {name}
    </ButtonFrame>
  );
}

/** Only this part hears the minute clock. */
function Age({ createdAt }: { createdAt: string }) {
  // The dot belongs to the same text as the age, so when there is no age to tell, no lone
  // separator is left behind.
  const when = commentWhen(createdAt, useNow());
  return when ? <Text color="textMuted" type="meta">{`· ${when}`}</Text> : null;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 10,
    // The highlight’s border stands outside the column.
    marginHorizontal: -Spacing.two,
    paddingHorizontal: 6,
    paddingTop: 6,
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: SaltmereRadius.tile,
  },
  words: { flex: 1, minWidth: 0, gap: Spacing.half },
  byline: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Spacing.one },
  authorButton: { flexShrink: 1 },
  author: { flexShrink: 1, fontSize: 14, lineHeight: 20, fontWeight: '700' },
  // Stacked accents would reach into the notes above and below.
  body: { overflow: 'hidden' },
  replyBody: { fontSize: 14, lineHeight: 20 },
});
