/*
 * Shows one comment with its byline, the actions open to the reader and, when asked for, the
 * reasons to report it. Everything that changes is held in the shared `actions`: which action is
 * pending, whose reasons are open and which note belongs to this row. The row only looks these up
 * by the comment's id and calls back with the comment.
 */
import { StyleSheet, View } from 'react-native';

import { REPORT_REASONS } from '@/data/community/report-repository';
import { type PlanComment } from '@/data/vaduvodus/plan-records';
import { PillButton } from '@/design/buttons/PillButton';
import { partStyles } from '@/design/parts/part-styles';
import { useRowRule } from '@/design/RowList';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { FriendsNote } from '@/friends/kit/FriendsNote';
import { useOptionalNow } from '@/shell/now';
import { CommentAction } from '@/vaduvodu/plan/CommentAction';
import {
  authorOf,
  commentByline,
  PLAN_REPORT_QUESTION,
  PLAN_REPORT_REASONS,
} from '@/vaduvodu/plan/plan-words';
import { type PlanActions } from '@/vaduvodu/plan/usePlanActions';

interface CommentRowProps {
  comment: PlanComment;
  first: boolean;
  /** The member who reads owns the plan. */
  isOwner: boolean;
  actions: PlanActions;
  /** Of the whole plan. */
  testID: string;
}

export function CommentRow({ comment, first, isOwner, actions, testID }: CommentRowProps) {
  const { id } = comment;
  const now = useOptionalNow();
  const author = authorOf(comment);
  // The key has to match the one under which the note was stored; the composer reads its own under
  // 'composer'.
  const note = actions.noteIn(`comment ${id}`);
  // Builds the props that the action buttons share. The spinner is tied to one action on one
  // comment, while `actions.busy` disables them all, so a second action can't be started from here
  // during the first. 'report' is never busy on this button, because pressing it only opens or
  // closes the reasons; the sending shows on those instead.
  const control = (kind: 'delete' | 'remove' | 'report' | 'block') => ({
    busy: kind !== 'report' && actions.isPending(kind, id),
    disabled: actions.busy,
    testID: `${testID}-${kind}-${id}`,
  });

  // Authors can only delete their own comment. On other people's comments every reader gets Report
  // and Block, and the plan's owner also Remove. `reasonsOf` holds a single id, so opening the
  // reasons on one comment closes them on another. While a report is being sent all its reasons
  // show as busy, since the pending state is kept for each comment and not for each reason.
  return (
    <View style={[styles.row, useRowRule(first)]} testID={`${testID}-comment-${id}`}>
      <Text color="textMuted" style={styles.byline} type="meta">
        {commentByline(comment, now)}
      </Text>
      <Text type="body">{comment.body}</Text>
      <View style={styles.actions}>
        {comment.isMine ? (
          <CommentAction
            {...control('delete')}
            accessibilityLabel="Delete your comment"
            label="Delete"
            onPress={() => actions.deleteComment(comment)}
          />
        ) : (
          <>
            {isOwner ? (
              <CommentAction
                {...control('remove')}
                accessibilityLabel={`Remove ${author}'s comment from your plan`}
                label="Remove"
                onPress={() => actions.removeComment(comment)}
              />
            ) : null}
            <CommentAction
              {...control('report')}
              accessibilityLabel={`Report ${author}'s comment to Saltmere`}
              label="Report"
              onPress={() => actions.toggleReasons(comment)}
            />
            <CommentAction
              {...control('block')}
              accessibilityLabel={`Block ${author}`}
              label="Block"
              onPress={() => actions.block(comment)}
            />
          </>
        )}
      </View>
      {actions.reasonsOf === id ? (
        <View style={styles.below} testID={`${testID}-reasons-${id}`}>
          <Text color="textMuted" type="caption">
            {PLAN_REPORT_QUESTION}
          </Text>
          <View style={partStyles.buttonRow}>
            {REPORT_REASONS.map((reason) => (
              <PillButton
                busy={actions.isPending('report', id)}
                disabled={actions.busy}
                key={reason}
                label={PLAN_REPORT_REASONS[reason]}
                onPress={() => actions.report(comment, reason)}
                testID={`${testID}-reason-${reason}`}
              />
            ))}
          </View>
        </View>
      ) : null}
      <View style={note ? styles.below : null}>
        <FriendsNote testID={`${testID}-note`} text={note} />
      </View>
    </View>
  );
}

/**
 * The row itself has this space only at the top. Below, the height of the action buttons is
 * enough, and `below` adds the space again when reasons or a note follow.
 */
const INSET = Spacing.three - Spacing.one;

const styles = StyleSheet.create({
  row: { paddingHorizontal: Spacing.three, paddingTop: INSET },
  byline: { marginBottom: Spacing.half },
  actions: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Spacing.three },
  below: { gap: Spacing.two, paddingBottom: INSET },
});
