import { View } from 'react-native';

import { type JointPlan } from '@/data/vaduvodus/plan-records';
import { type VaduvoduPlanRepository } from '@/data/vaduvodus/vaduvodu-plan-repository';
import { PillButton } from '@/design/buttons/PillButton';
import { QuietButton } from '@/design/buttons/QuietButton';
import { Loading } from '@/design/Loading';
import { PageNote } from '@/design/notices/PageNote';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';
import { FriendsGroup } from '@/friends/kit/FriendsGroup';
import { FriendsNote } from '@/friends/kit/FriendsNote';
import { FriendsSection } from '@/friends/kit/FriendsSection';
import { type Confirm, confirmWithAlert } from '@/platform/dialogs/confirm-with-alert';
import { LoadProblem } from '@/vaduvodu/LoadProblem';
import { CommentRow } from '@/vaduvodu/plan/CommentRow';
import { Composer } from '@/vaduvodu/plan/Composer';
import {
  PLAN_CLOSED,
  PLAN_JOIN,
  PLAN_JOIN_BODY,
  PLAN_LEAVE,
  PLAN_LOAD_FAILED,
  PLAN_NEEDS_ACCOUNT,
  PLAN_NO_COMMENTS,
  PLAN_NO_ONE_YET,
  PLAN_PRIVACY,
  PLAN_TITLE,
} from '@/vaduvodu/plan/plan-words';
import { PlanPeople } from '@/vaduvodu/plan/PlanPeople';
import { type PlanReading, usePlan, useVaduvoduPlanRepository } from '@/vaduvodu/plan/usePlan';
import { type PlanActions, usePlanActions } from '@/vaduvodu/plan/usePlanActions';
import { type TypedComment } from '@/vaduvodu/plan/useTypedComment';

interface VaduvoduPlanProps extends PlanReading {
  /** New comments may be written. */
  open?: boolean;
  repository?: VaduvoduPlanRepository | null;
  confirm?: Confirm;
  /** A further line under the invitation. */
  inviteNote?: string | null;
  typed: TypedComment;
  testID?: string;
}

/** Who is in on a saved Vaduvodu, and what they say. Only they see it. */
export function VaduvoduPlan(props: VaduvoduPlanProps) {
  const repository = useVaduvoduPlanRepository(props.repository);
  return repository && <PlanSection key={props.vaduvoduId} {...props} repository={repository} />;
}

function PlanSection(props: VaduvoduPlanProps & { repository: VaduvoduPlanRepository }) {
  const { repository, open = true, confirm = confirmWithAlert, testID = 'vaduvodu-plan' } = props;
  const { shown, isVisible, reload } = usePlan(repository, props);
  const actions = usePlanActions(repository, props.vaduvoduId, confirm, reload);
  if (!isVisible) return null;

  return (
    <FriendsSection testID={testID} title={PLAN_TITLE}>
      {shown ? null : <Loading testID={`${testID}-loading`} />}
      <LoadProblem
        failed={PLAN_LOAD_FAILED}
        name={testID}
        needsAccount={PLAN_NEEDS_ACCOUNT}
        onRetry={reload}
        outcome={shown?.outcome}
      />
      {shown?.outcome === 'not-joined' ? (
        <View style={partStyles.stack} testID={`${testID}-invite`}>
          <Text type="body">{PLAN_JOIN_BODY}</Text>
          {props.inviteNote ? (
            <PageNote testID={`${testID}-invite-note`} text={props.inviteNote} />
          ) : null}
          <PillButton
            busy={actions.isPending('join')}
            label={PLAN_JOIN}
            onPress={actions.join}
            primary
            testID={`${testID}-join`}
          />
          <FriendsNote testID={`${testID}-note`} text={actions.noteIn('invitation')} />
        </View>
      ) : null}
      {shown?.outcome === 'found' ? (
        <Talk actions={actions} open={open} plan={shown} testID={testID} typed={props.typed} />
      ) : null}
    </FriendsSection>
  );
}

interface TalkProps {
  plan: JointPlan;
  open: boolean;
  actions: PlanActions;
  typed: TypedComment;
  testID: string;
}

function Talk({ plan: { participants, comments }, open, actions, typed, testID }: TalkProps) {
  const me = participants.find(({ isMe }) => isMe);
  return (
    <>
      <Text color="textMuted" type="caption">
        {PLAN_PRIVACY}
      </Text>
      <PlanPeople actions={actions} participants={participants} testID={testID} />
      {open && me && participants.length === 1 ? (
        <Text color="textMuted" type="caption">
          {PLAN_NO_ONE_YET}
        </Text>
      ) : null}
      <FriendsNote testID={`${testID}-note`} text={actions.noteIn('people')} />
      {comments.length === 0 ? (
        <PageNote testID={`${testID}-no-comments`} text={PLAN_NO_COMMENTS} />
      ) : (
        <FriendsGroup testID={`${testID}-comments`}>
          {comments.map((comment, place) => (
            <CommentRow
              actions={actions}
              comment={comment}
              first={place === 0}
              isOwner={me?.isOwner === true}
              key={comment.id}
              testID={testID}
            />
          ))}
        </FriendsGroup>
      )}
      {open ? (
        <Composer actions={actions} comments={comments} testID={testID} typed={typed} />
      ) : (
        <PageNote testID={`${testID}-closed`} text={PLAN_CLOSED} />
      )}
      {me && !me.isOwner ? (
        <QuietButton
          accessibilityHint="Asks first"
          busy={actions.isPending('leave')}
          disabled={actions.busy}
          label={PLAN_LEAVE}
          onPress={actions.leave}
          testID={`${testID}-leave`}
        />
      ) : null}
    </>
  );
}
