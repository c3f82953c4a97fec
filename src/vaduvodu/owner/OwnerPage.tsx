/*
 * Lays out a saved Vaduvodu with the controls that its present state allows. It holds no state of
 * its own: records, problems and actions come in as props, and a press goes out through `actions`,
 * whose result returns as new props. Two questions decide most of what shows, whether the links
 * were revoked and whether the status is still active. The small components below each draw one
 * group of controls from those same props.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Event } from '@/data/events/event';
import { Button } from '@/design/buttons/Button';
import { QuietButton } from '@/design/buttons/QuietButton';
import { TextLink } from '@/design/buttons/TextLink';
import { FailureNote } from '@/design/notices/FailureNote';
import { PageNote } from '@/design/notices/PageNote';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { VaduvoduItineraryList } from '@/vaduvodu/itinerary/VaduvoduItineraryList';
import { VaduvoduKindChoice } from '@/vaduvodu/naming/VaduvoduKindChoice';
import { MyVaduvoduSender } from '@/vaduvodu/owner/MyVaduvoduSender';
import {
  type OwnerProblems,
  type OwnerState,
  type ShownVaduvodu,
} from '@/vaduvodu/owner/owner-state';
import {
  EDIT_NOTE_TEXT,
  OWNER_EXPIRED_NOTE,
  OWNER_REVOKED_NOTE,
  SHARE_PROBLEM_TEXT,
} from '@/vaduvodu/owner/owner-words';
import { type OwnerActions } from '@/vaduvodu/owner/useOwnerActions';
import {
  MY_VADUVODU_ADD_EVENTS,
  MY_VADUVODU_ADD_EVENTS_HINT,
  MY_VADUVODU_ARRANGE,
  MY_VADUVODU_ARRANGE_HINT,
  MY_VADUVODU_ORDER_NOTE,
  MY_VADUVODU_SORT_HINT,
  OWNER_PLAN_EDITABLE_LINE,
  OWNER_PLAN_LINE,
} from '@/vaduvodu/saved-plan-words';
import { PLUS_ICON, SHARE_ICON } from '@/vaduvodu/vaduvodu-icons';

/**
 * What the groups of controls have in common. `state` tells what is running and `problems` what
 * went wrong, so a button and its failure note can stand together.
 */
interface Owning {
  vaduvodu: ShownVaduvodu;
  state: OwnerState;
  problems: OwnerProblems;
  actions: OwnerActions;
}

interface OwnerPageProps extends Owning {
  events: ReadonlyMap<string, Event>;
  /** The backend knows kinds. */
  hasKinds: boolean;
  onOpenEvent: (eventId: string) => void;
  interestRows?: (event: Event) => ReactNode;
  /**
   * Placed under Share again, so it shows just while the Vaduvodu is active and not revoked.
   */
  sendPanel: ReactNode;
  /**
   * Null until the comments are counted. It has a place in the revoked view too, since the plan
   * stays on the page there.
   */
  planJump: ReactNode;
  plan: ReactNode;
}

/** A saved Vaduvodu among the things its owner can do with it. */
export function OwnerPage(props: OwnerPageProps) {
  const { vaduvodu, state, problems, actions } = props;
  const { status, revoked, showSender } = vaduvodu;
  // One action runs at a time, so whichever it is, it disables the sender switch as well.
  const busy = state.running !== null;
  // Governs the kind choice, adding events and the wording around the list. Edit doesn't depend on
  // it: with `editable` false the page still offers share-again, edit, stop-sharing and delete.
  const canChange = !revoked && vaduvodu.editable;

  // The expiry note gives way to a share problem, which may already tell of the expiry after a
  // failed Share again. The sender card asks for `showSender !== null`, because false means that
  // the name is off and the switch must still show, while null means there is no such choice to
  // offer. An expired Vaduvodu keeps the kind choice and the sender, but not adding.
  return (
    <>
      {state.editNote ? (
        <Text live testID="my-vaduvodu-edit-note" type="body">
          {EDIT_NOTE_TEXT[state.editNote]}
        </Text>
      ) : null}
      <Sharing {...props} />
      <FailureNote
        testID="my-vaduvodu-share-problem"
        text={state.shareProblem && SHARE_PROBLEM_TEXT[state.shareProblem]}
      />
      {revoked ? (
        <PageNote live testID="my-vaduvodu-revoked-note" text={OWNER_REVOKED_NOTE} />
      ) : null}
      {status === 'expired' && !state.shareProblem ? (
        <PageNote testID="my-vaduvodu-expired-note" text={OWNER_EXPIRED_NOTE} />
      ) : null}
      <VaduvoduItineraryList
        eventIds={vaduvodu.eventIds}
        events={props.events}
        identity={canChange ? OWNER_PLAN_EDITABLE_LINE : OWNER_PLAN_LINE}
        kind={vaduvodu.kind}
        notices={vaduvodu.notices}
        onOpenEvent={props.onOpenEvent}
        orderNote={
          canChange ? `${MY_VADUVODU_ORDER_NOTE} ${MY_VADUVODU_SORT_HINT}` : MY_VADUVODU_ORDER_NOTE
        }
        prefix="my-vaduvodu"
        rowExtra={props.interestRows}
        unavailableCount={vaduvodu.unavailableCount}
      />
      {canChange && props.hasKinds && !state.kindsUnavailable ? (
        <View style={partStyles.stack}>
          <VaduvoduKindChoice
            kind={vaduvodu.kind ?? null}
            onChoose={actions.changeKind}
            testID="my-vaduvodu-kind"
          />
          <FailureNote testID="my-vaduvodu-kind-problem" text={problems.kind} />
        </View>
      ) : null}
      {canChange && status === 'active' ? <Adding {...props} /> : null}
      {props.plan}
      {!revoked && showSender !== null ? (
        <MyVaduvoduSender
          disabled={busy}
          onChange={actions.changeSender}
          open={status === 'active'}
          pending={state.senderPending}
          problem={problems.sender}
          senderName={vaduvodu.senderName}
          showSender={showSender}
        />
      ) : null}
      <Ending {...props} />
    </>
  );
}

function Sharing({ vaduvodu, state, actions, sendPanel, planJump }: OwnerPageProps) {
  const busy = state.running !== null;
  // After revoking there is nothing left to share or edit, but the plan below can still be
  // reached.
  if (vaduvodu.revoked) return planJump;
  // Share again and the send panel need an active status, while Edit is there for an expired
  // Vaduvodu too. `busy` marks the button whose action runs; the others are merely disabled.
  return (
    <View style={partStyles.stack}>
      {vaduvodu.status === 'active' ? (
        <>
          <Button
            accessibilityHint="Opens the share sheet with a link to this Vaduvodu"
            busy={state.running === 'share'}
            disabled={busy}
            icon={SHARE_ICON}
            label="Share again"
            onPress={actions.shareAgain}
            size="large"
            testID="my-vaduvodu-share-again"
          />
          {sendPanel}
        </>
      ) : null}
      <View style={styles.links}>
        <View style={styles.flush}>
          <QuietButton
            accessibilityHint="Rename it, or change its events and their order. Everyone with a link sees the new events."
            disabled={busy}
            label="Edit Vaduvodu"
            onPress={actions.openEditor}
            testID="my-vaduvodu-edit"
          />
        </View>
        {planJump}
      </View>
    </View>
  );
}

/**
 * Drawn by `OwnerPage` for an active Vaduvodu that can be changed. Arranging opens the same editor
 * as Edit and is offered from two events on, as a single one has no order to change.
 */
function Adding({ vaduvodu, state, actions }: Owning) {
  return (
    <View>
      <Button
        accessibilityHint={MY_VADUVODU_ADD_EVENTS_HINT}
        disabled={state.running !== null}
        icon={PLUS_ICON}
        label={MY_VADUVODU_ADD_EVENTS}
        onPress={actions.openPicker}
        testID="my-vaduvodu-add-events"
        variant="secondary"
      />
      {vaduvodu.eventIds.length > 1 ? (
        <TextLink
          accessibilityHint={MY_VADUVODU_ARRANGE_HINT}
          centered
          label={MY_VADUVODU_ARRANGE}
          onPress={actions.openEditor}
          testID="my-vaduvodu-arrange"
        />
      ) : null}
    </View>
  );
}

/**
 * Delete stays when sharing has been stopped, and is then the last control left. Both buttons go
 * through `askTo`, which puts the question before the action, and both report a failure through
 * `problems.ending`. The spinner follows the action named in `state.running`, which is set once
 * the owner has agreed.
 */
function Ending({ vaduvodu, state, problems, actions }: Owning) {
  const busy = state.running !== null;
  return (
    <View style={styles.ending}>
      {vaduvodu.revoked ? null : (
        <QuietButton
          accessibilityHint="Stops every link to this Vaduvodu from working. Asks first."
          busy={state.running === 'stop-sharing'}
          disabled={busy}
          label="Stop sharing"
          onPress={() => actions.askTo('stop-sharing')}
          testID="my-vaduvodu-stop-sharing"
        />
      )}
      <FailureNote testID="my-vaduvodu-owner-problem" text={problems.ending} />
      <QuietButton
        accessibilityHint="Deletes this Vaduvodu and every link to it. Asks first."
        busy={state.running === 'delete'}
        disabled={busy}
        label="Delete Vaduvodu"
        onPress={() => actions.askTo('delete')}
        testID="my-vaduvodu-delete"
      />
    </View>
  );
}

/**
 * `links` may wrap, so the jump link moves to a second line when a narrow screen or large text
 * leaves no room beside Edit.
 */
const styles = StyleSheet.create({
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
  },
  // Its words begin where the page's do.
  flush: { marginStart: -Spacing.two },
  ending: { alignItems: 'center', gap: Spacing.two },
});
