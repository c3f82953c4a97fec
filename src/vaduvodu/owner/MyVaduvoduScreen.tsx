/*
 * Shows its owner one saved Vaduvodu and switches between viewing it, editing it and picking
 * events to add. The repository's answer comes in through `useMyVaduvodu`; `useOwnerActions` turns
 * it into the `vaduvodu` on show, with the state, problems and actions that go with it. That state
 * picks the body: the editor, or `OwnerPage` with the plan and the send panel handed in as ready
 * elements. What must outlive a switch to the editor, such as a half-typed comment, is held here
 * and not in the parts that come and go.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { useAuth } from '@/auth/AuthProvider';
import { useContributionCapabilities } from '@/auth/useContributionCapabilities';
import { useKeptTyping } from '@/auth/useKeptTyping';
import { useOnceTrue } from '@/common/hooks/useOnceTrue';
import { type ContributionCapabilities } from '@/data/community/contribution-capabilities';
import { type FriendsRepository } from '@/data/members/friends-repository-type';
import { type SharedVaduvodusRepository } from '@/data/vaduvodus/shared-vaduvodus-repository';
import { type VaduvoduPlanRepository } from '@/data/vaduvodus/vaduvodu-plan-repository';
import { type VaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository-type';
import { AccountPage } from '@/design/AccountPage';
import { TextLink } from '@/design/buttons/TextLink';
import { LoadingPlaceholder } from '@/design/destination/LoadingPlaceholder';
import { RowListSkeleton } from '@/design/destination/RowListSkeleton';
import { PageNote } from '@/design/notices/PageNote';
import { useFriendsRepository } from '@/friends/useFriendsRepository';
import { type Confirm } from '@/platform/dialogs/confirm-with-alert';
import { MY_VADUVODUS_LABEL } from '@/vaduvodu/draft/draft-words';
import { HeaderMark } from '@/vaduvodu/HeaderMark';
import { useOwnerInterestRows } from '@/vaduvodu/interest/OwnerInterest';
import { MY_VADUVODUS_UNAVAILABLE } from '@/vaduvodu/lists/list-words';
import { LoadProblem } from '@/vaduvodu/LoadProblem';
import {
  type EditedVaduvodu,
  MyVaduvoduEditor,
  type MyVaduvoduEditorProps,
} from '@/vaduvodu/owner/editor/MyVaduvoduEditor';
import { ownerSubtitle } from '@/vaduvodu/owner/owner-state';
import {
  OWNER_DELETED,
  OWNER_LOAD_FAILED,
  OWNER_NEEDS_ACCOUNT,
  OWNER_NOT_FOUND,
} from '@/vaduvodu/owner/owner-words';
import { OwnerPage } from '@/vaduvodu/owner/OwnerPage';
import { useMyVaduvodu } from '@/vaduvodu/owner/useMyVaduvodu';
import { type OwnerChoices, useOwnerActions } from '@/vaduvodu/owner/useOwnerActions';
import { useOwnerScroll } from '@/vaduvodu/owner/useOwnerScroll';
import { VaduvoduEventPicker } from '@/vaduvodu/picker/VaduvoduEventPicker';
import { PLAN_JUMP_HINT, planJumpLabel } from '@/vaduvodu/plan/plan-words';
import { useTypedComment } from '@/vaduvodu/plan/useTypedComment';
import { VaduvoduPlan } from '@/vaduvodu/plan/VaduvoduPlan';
import { SendToFriend } from '@/vaduvodu/sending/SendToFriend';
import { useSharedVaduvodusRepository } from '@/vaduvodu/sending/useSharedVaduvodusRepository';
import { keepDatesWhole } from '@/vaduvodu/short-dates';
import { useVaduvoduRepository } from '@/vaduvodu/useVaduvoduRepository';
import { vaduvoduName } from '@/vaduvodu/vaduvodu-words';

/**
 * `OwnerChoices` brings in the props meant for `useOwnerActions`, such as `share`, `confirm` and
 * `onDeleted`.
 */
interface MyVaduvoduScreenProps extends OwnerChoices {
  id: string;
  onBack: () => void;
  onOpenEvent: (eventId: string) => void;
  onOpenFriends: () => void;
  /** A change reads the Vaduvodu again. */
  reloadToken?: number;
  repository?: VaduvoduRepository | null;
  sharing?: SharedVaduvodusRepository | null;
  friends?: FriendsRepository | null;
  plan?: VaduvoduPlanRepository | null;
  /**
   * Goes to the plan alone; the owner's actions ask through `confirm`.
   */
  confirmPlan?: Confirm;
  /**
   * Used in place of the hook's answer when given.
   */
  capabilities?: ContributionCapabilities;
}

/** The owner's page of a saved Vaduvodu. Nothing of it passes to another one, or another member. */
export function MyVaduvoduScreen(props: MyVaduvoduScreenProps) {
  // The key joins member and Vaduvodu, so when either changes React drops the whole page with its
  // state and mounts a new one. An answer still on its way then belongs to a page that is gone.
  // `reloadToken` is no part of the key, which is why an open form survives a reload.
  const { user } = useAuth();
  return <OwnerScreen key={`${user?.id} ${props.id}`} {...props} />;
}

const Loading = () => (
  <LoadingPlaceholder accessibilityLabel="Loading this Vaduvodu" testID="my-vaduvodu-loading">
    <RowListSkeleton />
  </LoadingPlaceholder>
);

/** The form keeps to the record that it begins with, so it waits for a newer one on its way. */
function Editor({ reading, ...form }: MyVaduvoduEditorProps & { reading: boolean }) {
  // Once `reading` has been false the form stays up. A later read therefore can't swap it for the
  // placeholder and throw away what was typed.
  return useOnceTrue(!reading) ? <MyVaduvoduEditor {...form} /> : <Loading />;
}

function OwnerScreen(props: MyVaduvoduScreenProps) {
  const { id, onBack, onOpenEvent, onOpenFriends, reloadToken = 0 } = props;
  // Each of these can be null. Without the repository a note says so, and without `sharing` or
  // `friends` the send panel is left out.
  const repository = useVaduvoduRepository(props.repository);
  const sharing = useSharedVaduvodusRepository(props.sharing);
  const friends = useFriendsRepository(props.friends);
  const answered = useContributionCapabilities();

  const { answer, loading, reading, reload } = useMyVaduvodu(repository, id, reloadToken);
  // Undefined for any other outcome, which keeps the editor, the page and the picker off the
  // screen while the notes below speak.
  const found = answer?.outcome === 'found' ? answer : undefined;
  const typing = useKeptTyping<EditedVaduvodu>(`vaduvodu ${id}`, { isForm: true });
  // The record goes in as it was read, and the `vaduvodu` that comes out also has the changes made
  // on this page. Draw from that one and take just the `events` map from `found`, or a finished
  // change would seem undone until the next read.
  const { state, vaduvodu, problems, actions } = useOwnerActions(
    repository,
    found?.vaduvodu,
    reload,
    { ...props, typing },
  );
  const interestRows = useOwnerInterestRows(vaduvodu?.interest);
  const { scrollRef, planRef, onBodyLayout, jumpToPlan } = useOwnerScroll(state.editing);
  // Null until the plan reports a count, and no jump link shows before that. A count of 0 does
  // show it.
  const [commentCount, setCommentCount] = useState<number | null>(null);
  // Opening the editor unmounts `OwnerPage` and the plan inside it, so the comment being typed is
  // kept at this level.
  const typedComment = useTypedComment(id);
  // The editor and the picker both save under this one action and share `problems.edit`, so either
  // shows the progress and the failure.
  const saving = state.running === 'save';

  // An end reached on this page goes before the loaded outcome, so a Vaduvodu deleted here says so
  // even while `answer` is still the found one. The picker stands beside both bodies and appears
  // through `pickerOpen`. Its `planEvents` leave out ids without a loaded event: of gone, b, a it
  // gets two events, while `target.eventIds` keeps all three.
  return (
    <AccountPage
      backLabel={MY_VADUVODUS_LABEL}
      headerAccessory={
        vaduvodu && <HeaderMark active={vaduvodu.status === 'active'} prefix="my-vaduvodu" />
      }
      onBack={onBack}
      onBodyLayout={onBodyLayout}
      scrollProps={{ automaticallyAdjustKeyboardInsets: true }}
      scrollRef={scrollRef}
      subtitle={vaduvodu && keepDatesWhole(ownerSubtitle(vaduvodu))}
      testID="my-vaduvodu-screen"
      title={vaduvoduName(vaduvodu?.title, vaduvodu?.createdAt)}
    >
      {repository ? null : <PageNote text={MY_VADUVODUS_UNAVAILABLE} />}
      {loading ? <Loading /> : null}
      {state.ended === 'deleted' ? (
        <PageNote live testID="my-vaduvodu-deleted" text={OWNER_DELETED} />
      ) : state.ended === 'gone' || answer?.outcome === 'not-found' ? (
        <PageNote testID="my-vaduvodu-not-found" text={OWNER_NOT_FOUND} />
      ) : null}
      <LoadProblem
        failed={OWNER_LOAD_FAILED}
        name="my-vaduvodu"
        needsAccount={OWNER_NEEDS_ACCOUNT}
        onRetry={reload}
        outcome={answer?.outcome}
      />
      {found && actions && state.editing ? (
        <Editor
          draftEvents={state.draftEvents}
          events={found.events}
          onCancel={actions.closeForm}
          onSave={actions.save}
          problem={problems.edit}
          reading={reading}
          saving={saving}
          typing={typing}
          vaduvodu={vaduvodu}
        />
      ) : null}
      {found && actions && !state.editing ? (
        <OwnerPage
          actions={actions}
          events={found.events}
          hasKinds={(props.capabilities ?? answered).vaduvoduKinds}
          interestRows={interestRows}
          onOpenEvent={onOpenEvent}
          plan={
            <View collapsable={false} ref={planRef} testID="my-vaduvodu-plan-section">
              <VaduvoduPlan
                confirm={props.confirmPlan}
                onCommentsChange={setCommentCount}
                open={!vaduvodu.revoked}
                refreshKey={reloadToken}
                repository={props.plan}
                typed={typedComment}
                vaduvoduId={id}
              />
            </View>
          }
          problems={problems}
          planJump={
            commentCount === null ? null : (
              <TextLink
                accessibilityHint={PLAN_JUMP_HINT}
                label={planJumpLabel(commentCount)}
                onPress={jumpToPlan}
                testID="my-vaduvodu-plan-jump"
              />
            )
          }
          sendPanel={
            sharing && friends ? (
              <SendToFriend
                friends={friends}
                onOpenFriends={onOpenFriends}
                onOvertaken={actions.sendOvertaken}
                reloadToken={reloadToken}
                sharing={sharing}
                vaduvoduId={id}
              />
            ) : null
          }
          state={state}
          vaduvodu={vaduvodu}
        />
      ) : null}
      {found && actions ? (
        <VaduvoduEventPicker
          onClose={actions.closeForm}
          planEvents={vaduvodu.eventIds.flatMap((eventId) => found.events.get(eventId) ?? [])}
          target={{
            kind: 'saved',
            eventIds: vaduvodu.eventIds,
            busy: saving,
            problem: problems.edit,
            onConfirm: actions.addEvents,
          }}
          visible={state.pickerOpen}
        />
      ) : null}
    </AccountPage>
  );
}
