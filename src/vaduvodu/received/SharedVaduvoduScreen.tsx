/*
 * Shows a Vaduvodu that a friend has sent, together with its plan, the member's interest marks and
 * the way to remove it. The exported screen only sets a key and hands over to CopyPage, which
 * loads the copy and derives the heading, the contents and the interest controls from that one
 * answer. The parts share state through CopyPage: the plan reports whether the member has joined,
 * which feeds both the interest hook and the removal wording, and a change of interest gives the
 * plan a new refresh key. Once the copy is removed, a note takes the place of the contents without
 * another load.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { useAuth } from '@/auth/AuthProvider';
import { orFoundMade } from '@/common/lost-answer';
import { type Event } from '@/data/events/event';
import { type SharedVaduvodusRepository } from '@/data/vaduvodus/shared-vaduvodus-repository';
import { type VaduvoduPlanRepository } from '@/data/vaduvodus/vaduvodu-plan-repository';
import { AccountPage } from '@/design/AccountPage';
import { TextLink } from '@/design/buttons/TextLink';
import { Loading } from '@/design/Loading';
import { PageNote } from '@/design/notices/PageNote';
import { Text } from '@/design/Text';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { type Confirm, confirmWithAlert } from '@/platform/dialogs/confirm-with-alert';
import { HeaderMark } from '@/vaduvodu/HeaderMark';
import {
  INTEREST_JOIN_NOTE,
  INTEREST_OPEN_FRIENDS,
  INTEREST_OPEN_FRIENDS_HINT,
  INTEREST_SAFETY_LINE,
} from '@/vaduvodu/interest/interest-words';
import { useFriendInterest } from '@/vaduvodu/interest/useFriendInterest';
import { VaduvoduItineraryList } from '@/vaduvodu/itinerary/VaduvoduItineraryList';
import { SHARED_TITLE, SHARED_UNAVAILABLE } from '@/vaduvodu/lists/list-words';
import { LoadProblem } from '@/vaduvodu/LoadProblem';
import { useTypedComment } from '@/vaduvodu/plan/useTypedComment';
import { VaduvoduPlan } from '@/vaduvodu/plan/VaduvoduPlan';
import {
  REMOVED,
  removeSharedCopy,
  SHARED_ONE_EXPIRED,
  SHARED_ONE_LOAD_FAILED,
  SHARED_ONE_NEEDS_ACCOUNT,
  SHARED_ONE_NOT_FOUND,
  SHARED_ONE_UNAVAILABLE,
} from '@/vaduvodu/received/received-words';
import { RemoveCopy } from '@/vaduvodu/received/RemoveCopy';
import { headOfCopy, type HeldCopy, readSharedCopy } from '@/vaduvodu/received/shared-copy';
import { VaduvoduCancelledNotices } from '@/vaduvodu/received/VaduvoduCancelledNotices';
import { VaduvoduKindHeading } from '@/vaduvodu/received/VaduvoduKindHeading';
import { recipientPlanLine, SENDER_ORDER_NOTE } from '@/vaduvodu/saved-plan-words';
import { useSharedVaduvodusRepository } from '@/vaduvodu/sending/useSharedVaduvodusRepository';
import { keepDatesWhole } from '@/vaduvodu/short-dates';
import { useOutcomeLoad } from '@/vaduvodu/useOutcomeLoad';

/**
 * The last three can be passed in, as the tests do. CopyPage settles repository through a hook and
 * lets confirm fall back to confirmWithAlert, but hands plan on as it came.
 */
interface SharedVaduvoduScreenProps {
  id: string;
  onBack: () => void;
  onOpenEvent: (eventId: string) => void;
  onRemoved?: () => void;
  onOpenFriends?: () => void;
  repository?: SharedVaduvodusRepository | null;
  plan?: VaduvoduPlanRepository | null;
  confirm?: Confirm;
}

/** A Vaduvodu that a friend has sent. Nothing of it passes to another one, or another member. */
export function SharedVaduvoduScreen(props: SharedVaduvoduScreenProps) {
  const { user } = useAuth();
  // A change in either half of the key mounts a new CopyPage, so removed, joined and planChanges
  // start over. Without a user the first half reads "undefined", so signing in counts as a change
  // too.
  return <CopyPage key={`${user?.id} ${props.id}`} {...props} />;
}

function CopyPage(props: SharedVaduvoduScreenProps) {
  const { id, onBack, onOpenEvent, onRemoved, onOpenFriends, confirm = confirmWithAlert } = props;
  const repository = useSharedVaduvodusRepository(props.repository);
  const eventRepository = useDiscoverySession().repository;
  const [removed, setRemoved] = useState(false);
  // Set by VaduvoduPlan through onJoinedChange. Until the plan has reported, this is false, and
  // the removal question leaves out the sentence about comments.
  const [joined, setJoined] = useState(false);
  const typedComment = useTypedComment(id);
  // A counter and not a flag, so that every change yields a new refreshKey: two in a row go from 0
  // to 1 to 2, where a flag would stay true.
  const [planChanges, setPlanChanges] = useState(0);

  const { answer, loading, reload } = useOutcomeLoad({
    repository,
    key: id,
    refresh: eventRepository,
    read: (sharing) => readSharedCopy(sharing, eventRepository, id),
  });
  // readSharedCopy puts a summary key on found, expired and unavailable copies, with undefined as
  // its value when the sender isn't known. Testing for the key and not for its value keeps such a
  // copy on the page.
  const copy = answer && 'summary' in answer ? answer : undefined;
  // An expired or unavailable copy is still held, but has no vaduvodu. It therefore gives the
  // interest hook no marks to start from, and the plan no invite note.
  const found = copy?.outcome === 'found' ? copy.vaduvodu : undefined;
  const interest = useFriendInterest({
    vaduvoduId: id,
    repository,
    marked: found?.myInterest,
    joined,
    onPlanChanged: () => setPlanChanges((count) => count + 1),
  });
  // Taken from the copy even after removal, so the title stays. Only the subtitle is dropped then.
  const head = headOfCopy(copy);

  return (
    <AccountPage
      backLabel={SHARED_TITLE}
      headerAccessory={copy && <HeaderMark active={Boolean(found)} prefix="shared-vaduvodu" />}
      onBack={onBack}
      scrollProps={{ automaticallyAdjustKeyboardInsets: true }}
      subtitle={head.subtitle && !removed ? keepDatesWhole(head.subtitle) : undefined}
      testID="shared-vaduvodu-screen"
      title={head.title}
    >
      {repository ? null : <PageNote text={SHARED_UNAVAILABLE} />}
      {loading ? <Loading testID="shared-vaduvodu-loading" /> : null}
      {removed ? <PageNote live testID="shared-vaduvodu-removed" text={REMOVED} /> : null}
      {answer?.outcome === 'not-found' ? (
        <PageNote testID="shared-vaduvodu-not-found" text={SHARED_ONE_NOT_FOUND} />
      ) : null}
      <LoadProblem
        failed={SHARED_ONE_LOAD_FAILED}
        name="shared-vaduvodu"
        needsAccount={SHARED_ONE_NEEDS_ACCOUNT}
        onRetry={reload}
        outcome={answer?.outcome}
      />
      {copy && repository && !removed ? (
        <>
          <Contents
            copy={copy}
            note={interest.note}
            onOpenEvent={onOpenEvent}
            rowExtra={interest.rowExtra}
          />
          <VaduvoduPlan
            confirm={confirm}
            inviteNote={interest.offered && found ? INTEREST_JOIN_NOTE : null}
            onJoinedChange={setJoined}
            refreshKey={planChanges}
            repository={props.plan}
            typed={typedComment}
            vaduvoduId={id}
          />
          {interest.active && onOpenFriends ? <Safety onOpenFriends={onOpenFriends} /> : null}
          <RemoveCopy
            ask={(action) => confirm(removeSharedCopy(copy.summary?.from, joined), action)}
            dismiss={() =>
              orFoundMade(repository.dismissSharedVaduvodu(id), async () => {
                // Looks at the copy itself to learn whether the dismissal took effect. If it is
                // now not-found, that counts as dismissed; any other outcome gives null, so a copy
                // that is still there is not reported as removed.
                const latest = await repository.getSharedVaduvodu(id);
                return latest.outcome === 'not-found' ? { outcome: 'dismissed' as const } : null;
              })
            }
            onRemoved={() => {
              // Takes the contents, the plan and the remove button off the page and shows the
              // REMOVED note, whether or not the caller passed an onRemoved.
              setRemoved(true);
              onRemoved?.();
            }}
          />
        </>
      ) : null}
    </AccountPage>
  );
}

/**
 * note and rowExtra come from useFriendInterest and are used for a found copy only.
 */
interface ContentsProps {
  copy: HeldCopy;
  note: ReactNode;
  onOpenEvent: (eventId: string) => void;
  rowExtra?: (event: Event) => ReactNode;
}

/**
 * Picks the body by the copy's standing. An expired copy gets a single note, an unavailable one
 * also gets its cancelled notices, and a found one gets its kind, notices and itinerary.
 */
function Contents({ copy, note, onOpenEvent, rowExtra }: ContentsProps) {
  if (copy.outcome === 'expired') {
    return <PageNote testID="shared-vaduvodu-expired" text={SHARED_ONE_EXPIRED} />;
  }
  if (copy.outcome === 'unavailable') {
    return (
      <>
        <PageNote testID="shared-vaduvodu-unavailable" text={SHARED_ONE_UNAVAILABLE} />
        <VaduvoduCancelledNotices notices={copy.notices} testID="shared-vaduvodu-notices" />
      </>
    );
  }
  // The two returns above narrow the type to a found copy, the only one with vaduvodu and events.
  // A new standing in HeldCopy needs its own branch before this line.
  const { kind, notices, unavailableCount, eventIds } = copy.vaduvodu;
  // The identity line depends on the list's summary: with Bo as sender it reads "From Bo · Only Bo
  // can change it", and without a summary it names nobody.
  return (
    <>
      <VaduvoduKindHeading kind={kind} testID="shared-vaduvodu-kind" />
      <VaduvoduCancelledNotices
        notices={notices}
        testID="shared-vaduvodu-notices"
        unavailableCount={unavailableCount}
      />
      {note}
      <VaduvoduItineraryList
        addToDraft
        eventIds={eventIds}
        events={copy.events}
        identity={recipientPlanLine(copy.summary?.from.displayName)}
        kind={kind}
        onOpenEvent={onOpenEvent}
        orderNote={SENDER_ORDER_NOTE}
        prefix="shared-vaduvodu"
        rowExtra={rowExtra}
      />
    </>
  );
}

/**
 * Rendered only while interest is active and the page was given onOpenFriends, since the link
 * would otherwise lead nowhere.
 */
function Safety({ onOpenFriends }: { onOpenFriends: () => void }) {
  return (
    <View testID="shared-vaduvodu-safety">
      <Text color="textMuted" type="caption">
        {INTEREST_SAFETY_LINE}
      </Text>
      <TextLink
        accessibilityHint={INTEREST_OPEN_FRIENDS_HINT}
        label={INTEREST_OPEN_FRIENDS}
        onPress={onOpenFriends}
        testID="shared-vaduvodu-open-friends"
      />
    </View>
  );
}
