/*
 * Draws the row of controls under a comment and keeps what is open there: the menu, the reasons
 * for a report, and the notice of how the report went. Votes, replies, deletion and blocking go
 * straight to the actions passed in. A report takes a longer way: the menu item opens the reasons,
 * a reason sends the report, and its result becomes the notice.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { COMMUNITY_ICONS } from '@/community/community-icons';
import {
  COMMUNITY_BLOCK,
  COMMUNITY_DELETE,
  COMMUNITY_REPLY,
  COMMUNITY_REPORT,
  COMMUNITY_REPORT_ASK,
  COMMUNITY_REPORT_FAILED,
  COMMUNITY_REPORTED,
  moreActionsLabel,
  replyActionLabel,
  REPORT_REASON_LABELS,
} from '@/community/conversation/conversation-words';
import { type NoteActions } from '@/community/conversation/useNoteActions';
import { VoteControl } from '@/community/conversation/VoteControl';
import { canBlockAuthor, takesReplies, whoWrote, whoWroteInline } from '@/community/notes/threads';
import { type EventComment } from '@/data/community/event-comment';
import { REPORT_REASONS, type ReportReason } from '@/data/community/report-repository';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { PillButton } from '@/design/buttons/PillButton';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface CommentControlsProps {
  comment: EventComment;
  signedIn: boolean;
  /**
   * A vote on this comment is under way; it is handed to the vote control as busy.
   */
  voting: boolean;
  actions: NoteActions;
}

/** Under a note: votes, Reply, and the menu with what comes of it. */
export function CommentControls({ comment, signedIn, voting, actions }: CommentControlsProps) {
  const { textMuted } = useSaltmereColors();
  const [menuOpen, setMenuOpen] = useState(false);
  // Apart from the menu's own state, since the reasons appear after the menu has closed.
  const [asksWhy, setAsksWhy] = useState(false);
  // Undefined until a report has ended. Its text also steers the menu: the words for an accepted
  // report take the Report item away.
  const [reportNotice, setReportNotice] = useState<string>();
  const { id, isMine } = comment;

  // Built anew on each render. The author gets Delete, and a signed-in reader gets Report and,
  // where the author can be blocked, Block. A visitor's list is empty, which hides the menu button
  // too. The filter drops exactly false, so the conditions must be booleans: an undefined would
  // stay and break the drawing of the items.
  const menu = [
    isMine && { name: 'delete', label: COMMUNITY_DELETE, run: () => actions.remove(comment) },
    signedIn &&
      !isMine &&
      !asksWhy &&
      reportNotice !== COMMUNITY_REPORTED && {
        name: 'report',
        label: COMMUNITY_REPORT,
        run: askWhy,
      },
    signedIn &&
      canBlockAuthor(comment) && {
        name: 'block',
        label: COMMUNITY_BLOCK,
        run: () => actions.block(comment),
      },
  ].filter((item) => item !== false);

  // A notice from a failed try goes when the reasons open again, so old words don't stand beside
  // the new question.
  function askWhy() {
    setReportNotice(undefined);
    setAsksWhy(true);
  }

  // Takes the reasons away before it waits, so they don't stay up while the report is being sent.
  async function report(reason: ReportReason) {
    setAsksWhy(false);
    const isTaken = await actions.report(comment, reason);
    // After a failure the Report item is in the menu again, for another try; after success it
    // stays away while this control is mounted.
    setReportNotice(isTaken ? COMMUNITY_REPORTED : COMMUNITY_REPORT_FAILED);
  }

  return (
    <>
      <View style={styles.bar}>
        <VoteControl
          busy={voting}
          comment={comment}
          onVote={(vote) => actions.vote(comment, vote)}
        />
        {takesReplies(comment) && (
          <ButtonFrame
            accessibilityLabel={replyActionLabel(whoWroteInline(comment))}
            onPress={() => actions.toggleReply(comment)}
            style={styles.button}
            testID={`community-reply-${id}`}
          >
            <SymbolIcon color={textMuted} names={COMMUNITY_ICONS.reply} size={15} />
            <Text color="textMuted" type="label">
              {COMMUNITY_REPLY}
            </Text>
          </ButtonFrame>
        )}
        {menu.length > 0 && (
          <ButtonFrame
            accessibilityLabel={moreActionsLabel(isMine ? null : whoWrote(comment))}
            aria-expanded={menuOpen}
            onPress={() => setMenuOpen(!menuOpen)}
            style={[styles.button, styles.more]}
            testID={`community-more-${id}`}
          >
            <SymbolIcon color={textMuted} names={COMMUNITY_ICONS.more} size={18} />
          </ButtonFrame>
        )}
      </View>
      {menuOpen && (
        <View style={styles.pills} testID={`community-menu-${id}`}>
          {menu.map(({ name, label, run }) => (
            <PillButton
              key={name}
              label={label}
              onPress={() => {
                // Closes the menu first, so the reasons take its place when the item is Report.
                setMenuOpen(false);
                run();
              }}
              testID={`community-${name}-${id}`}
            />
          ))}
        </View>
      )}
      {asksWhy && (
        <View style={styles.reasons} testID={`community-reasons-${id}`}>
          <Text type="label">{COMMUNITY_REPORT_ASK}</Text>
          <View style={styles.pills}>
            {REPORT_REASONS.map((reason) => (
              <PillButton
                key={reason}
                label={REPORT_REASON_LABELS[reason]}
                onPress={() => void report(reason)}
                testID={`community-reason-${reason}`}
              />
            ))}
          </View>
        </View>
      )}
      {reportNotice !== undefined && (
        <Text color="textMuted" live testID={`community-reported-${id}`} type="meta">
          {reportNotice}
        </Text>
      )}
    </>
  );
}

/**
 * The buttons keep 44 by 44 to press although their symbols are 15 and 18, and the bar wraps when
 * large text leaves too little width.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Spacing.one },
  // Reaches into the row's padding, to stay on the line under a reply on a narrow phone.
  more: { marginRight: -Spacing.two },
  button: {
    minWidth: 44,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.one,
  },
  reasons: { gap: Spacing.two },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two, paddingBottom: Spacing.two },
});
