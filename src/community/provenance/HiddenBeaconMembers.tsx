/*
 * Lists the members that this one has hidden and lets each be shown again. A press changes the
 * hiding, then reads the list anew and announces that the listings have changed. Changes go
 * through one runner, and a small state beside the list records which row is busy or what failed.
 */
import { StyleSheet, View } from 'react-native';

import { useMemberRepository } from '@/auth/useMemberRepository';
import { type FailedChange, failureToSay } from '@/common/failed-change';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { NOT_SENT } from '@/community/failure-words';
import { changeHiding } from '@/community/provenance/useHiding';
import {
  createDefaultBeaconHidingRepository,
  type HiddenBeaconMember,
} from '@/data/community/hiding-repository';
import { announceListingChange } from '@/data/events/listing-changes';
import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';
import { SecondTapGuard } from '@/design/buttons/SecondTapGuard';
import { FailureNote } from '@/design/notices/FailureNote';
import { Card } from '@/design/parts/Card';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

/**
 * Empty at rest. Each update replaces the whole, so starting a change also clears the failure of
 * the last one.
 */
interface Showing {
  /** Under way. */
  eventId?: string;
  /**
   * Carries a test along with its words, so that the failure can be dropped when the list shows
   * the change was made after all.
   */
  failed?: FailedChange<readonly HiddenBeaconMember[]>;
}

interface HiddenBeaconMembersProps {
  reloadToken?: unknown;
  createRepository?: typeof createDefaultBeaconHidingRepository;
}

/** The members whose posts are hidden, each with the way back. Nothing while there are none. */
export function HiddenBeaconMembers({
  reloadToken,
  createRepository = createDefaultBeaconHidingRepository,
}: HiddenBeaconMembersProps) {
  const repository = useMemberRepository(createRepository);
  const { value: hidden, reload } = useKeyedLoad(
    {
      owner: repository,
      key: repository ? 'hidden' : null,
      refresh: reloadToken,
      read: () => repository!.listHidden(),
    },
    { failure: 'clear' },
  );
  // Belongs to the repository, so a busy row or a failure doesn’t pass to the next member who
  // signs in.
  const [showing, setShowing] = useOwnedState<Showing>(repository, {});
  const { run } = useOneAtATime();
  // Comes after the hooks, which must run in the same order on every render. It covers no member,
  // a list not yet loaded and an empty one alike.
  if (!repository || !hidden?.length) return null;

  // Rows are told apart by the event from which the member was hidden, and that event’s id is also
  // what undoes it.
  const showAgain = (eventId: string) =>
    run(async () => {
      setShowing({ eventId });
      if (await changeHiding(repository, eventId, false)) {
        // A change can arrive although its answer is lost. Say a and b are listed and showing a
        // again fails: if a later list holds only b, this gives true and there is nothing left to
        // report.
        const isMadeIn = (still: readonly HiddenBeaconMember[]) =>
          !still.some((member) => member.eventId === eventId);
        return setShowing({ failed: { says: NOT_SENT, isMadeIn } });
      }
      // The row stops being busy first, but it stays in place until the reload brings a list
      // without it.
      setShowing({});
      reload();
      announceListingChange();
    });

  // The joined ids change when a row goes, for instance from “a,b” to “b”. The next row then moves
  // up to where the finger just was, and a second tap there would show the wrong member again.
  // While a change runs all the buttons are off, but only its own row reads “Showing…”.
  return (
    <SecondTapGuard fromStart={false} since={hidden.map(({ eventId }) => eventId).join()}>
      <Card testID="hidden-beacon-members">
        <Text accessibilityRole="header" type="heading">
          Hidden Vedude members
        </Text>
        <Text color="textMuted" type="meta">
          You don’t see Virevedur Edivizs from these members. They aren’t told.
        </Text>
        {hidden.map(({ eventId, eventTitle, postedBy }) => (
          <View key={eventId} style={styles.row} testID="hidden-beacon-member">
            <Text style={styles.who} type="body">
              {`${postedBy ?? 'A member'} · hidden from “${eventTitle}”`}
            </Text>
            <SecondaryButton
              disabled={showing.eventId !== undefined}
              label={showing.eventId === eventId ? 'Showing…' : 'Show Again'}
              onPress={() => showAgain(eventId)}
              testID="hidden-beacon-member-show"
            />
          </View>
        ))}
        <FailureNote
          testID="hidden-beacon-members-problem"
          text={failureToSay(showing.failed, hidden)}
        />
      </Card>
    </SecondTapGuard>
  );
}

/**
 * The text starts from a width of 160 and grows. Where the button no longer fits beside it, it
 * wraps to the next line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Spacing.two },
  who: { flexGrow: 1, flexShrink: 1, flexBasis: 160 },
});
