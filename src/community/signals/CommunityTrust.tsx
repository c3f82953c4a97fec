/*
 * Shows who posted an event and the two counts that members add to: sightings with a photo, and
 * reports that it is not happening. CommunityTrust reads the signals once and passes them to both
 * groups, which send their changes back through the same community object. The groups therefore
 * keep no counts of their own. Only the steps of choosing a photo, and what went wrong there, are
 * local state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAuth } from '@/auth/AuthProvider';
import { useTerms } from '@/auth/terms/terms-context';
import {
  canSpot,
  COMMUNITY_REPORT_FAILED_NOTE,
  PICK_NOTES,
  sightingNote,
} from '@/cards/community/community-words';
import {
  type EventCommunity,
  useCommunityRepository,
  useEventCommunity,
} from '@/cards/community/useCommunity';
import { SignalButton, signalRow } from '@/community/signals/SignalButton';
import {
  type CommunitySignals,
  type createDefaultCommunityRepository,
} from '@/data/community/community-repository';
import { ButtonSpinner } from '@/design/buttons/ButtonSpinner';
import { FailureNote } from '@/design/notices/FailureNote';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type PhotoPicker, systemPicker } from '@/platform/photos/photo-picker';

interface CommunityTrustProps {
  eventId: string;
  /** A change reads again what members say. */
  reloadToken?: number;
  /**
   * Lets a caller replace the device's camera and library, as the tests do to refuse access.
   */
  picker?: PhotoPicker;
  createRepository?: typeof createDefaultCommunityRepository;
}

/** Who posted an event, who else has seen it, and who says that it is not happening. */
export function CommunityTrust({
  eventId,
  reloadToken,
  picker = systemPicker,
  createRepository,
}: CommunityTrustProps) {
  const signedIn = useAuth().status === 'signed-in';
  const repository = useCommunityRepository(createRepository);
  const community = useEventCommunity(repository, eventId, reloadToken);
  const { signals } = community;
  // Without signals the whole block is left out, the failure notes included. It comes after the
  // hooks, which have to run in each render.
  if (!signals) return null;
  const group = { community, signals, signedIn };
  return (
    <View style={styles.stack} testID="community-trust">
      {signals.postedBy !== null && (
        <Fact label="Posted by " testID="community-posted-by" value={signals.postedBy} />
      )}
      <Spotted {...group} picker={picker} />
      <NotHappening {...group} />
    </View>
  );
}

/**
 * The value is a Text within a Text, so both run on as one line and only the value is bold. A
 * count of 0 is shown like any other.
 */
function Fact({ label, value, testID }: { label: string; value: string | number; testID: string }) {
  return (
    <Text testID={testID} type="body">
      {label}
      <Text style={styles.heavy}>{value}</Text>
    </Text>
  );
}

function Hint({ children, testID }: { children: string; testID?: string }) {
  return (
    <Text color="textMuted" testID={testID} type="meta">
      {children}
    </Text>
  );
}

/**
 * signals is passed beside community because it has already been checked for null, which spares
 * each group the same check.
 */
interface GroupProps {
  community: EventCommunity;
  signals: CommunitySignals;
  signedIn: boolean;
}

function Spotted({ community, signals, signedIn, picker }: GroupProps & { picker: PhotoPicker }) {
  const colors = useSaltmereColors();
  const { ensureAccepted } = useTerms();
  // True from the press on "Spot this too" until a photo source has answered or Cancel is pressed.
  const [choosing, setChoosing] = useState(false);
  const [problem, setProblem] = useState<string | null>(null);
  const note = sightingNote(signals, community.spotState);
  // The offer and the source buttons take turns: while choosing is true the offer is hidden, and
  // it returns once choosing ends if canSpot still allows it.
  const isOffered = canSpot(signals, community.spotState, signedIn) && !choosing;

  // Runs one source to its end. The message of an earlier try is cleared first, so it does not
  // stand beside the new one. The source buttons stay until the picker answers, and go whatever
  // the outcome.
  async function pick(source: keyof PhotoPicker) {
    setProblem(null);
    const outcome = await picker[source]();
    setChoosing(false);
    // Only a photo is sent. Other outcomes look up a note by their kind, so "denied" explains the
    // missing access, while a kind that has no note shows nothing.
    if (outcome.kind === 'photo') community.spot(outcome.photo);
    else setProblem(PICK_NOTES[outcome.kind] ?? null);
  }

  // Pressing the offer stores the result of ensureAccepted as choosing. If the Terms are not
  // accepted that is false, and the source buttons stay closed. The poster gets an extra hint
  // beside the offer, because their own photos don't raise the count.
  return (
    <View style={styles.group}>
      <Fact label="Spotted by " testID="community-spotted" value={signals.spotted} />
      <Hint>Other members who saw it and sent a photo of their own.</Hint>
      {community.spotState === 'sending' && (
        <View style={signalRow} testID="community-spot-sending">
          <ButtonSpinner color={colors.beaconAction} />
          <Text live type="meta">
            Sending your photo…
          </Text>
        </View>
      )}
      {note !== null && (
        <Text live testID="community-spot-note" type="meta">
          {note}
        </Text>
      )}
      {isOffered && (
        <View style={signalRow}>
          <SignalButton
            hint="Send a photo showing you saw this event too"
            label="Spot this too"
            onPress={() => setChoosing(ensureAccepted())}
            testID="community-spot"
          />
        </View>
      )}
      {isOffered && signals.iPosted && (
        <Hint>You posted this Vedude, so your own photos are kept but don’t add to Spotted.</Hint>
      )}
      {choosing && (
        <View style={signalRow}>
          <SignalButton
            label="Take Photo"
            onPress={() => void pick('takePhoto')}
            testID="community-spot-camera"
          />
          <SignalButton
            label="Choose Photo"
            onPress={() => void pick('choosePhoto')}
            testID="community-spot-library"
          />
          <SignalButton
            label="Cancel"
            onPress={() => setChoosing(false)}
            quiet
            testID="community-spot-cancel"
          />
        </View>
      )}
      <FailureNote testID="community-spot-problem" text={problem} />
    </View>
  );
}

/**
 * One button both reports and takes back: it asks for the opposite of what the signals say now.
 * Its label follows the signals and not the press, so it changes only when they do.
 */
function NotHappening({ community, signals, signedIn }: GroupProps) {
  const reported = signals.iReportedNotHappening;
  // Someone signed out still sees the count, but gets a hint in place of the button. That hint
  // speaks for spotting too, so the group above shows none of its own.
  return (
    <View style={styles.group}>
      <Fact
        label="Not Happening · "
        testID="community-not-happening"
        value={signals.notHappening}
      />
      {signedIn ? (
        <View style={signalRow}>
          <SignalButton
            busy={community.reporting}
            hint={
              reported
                ? 'Takes back your report that this is not happening'
                : 'Reports that this event is not happening as shown'
            }
            label={reported ? 'You reported this · Undo' : 'Not Happening?'}
            onPress={() => community.setNotHappening(!reported)}
            selected={reported}
            testID="community-not-happening-toggle"
          />
        </View>
      ) : (
        <Hint testID="community-sign-in">
          Sign in on Account to spot this too, or to say it isn’t happening.
        </Hint>
      )}
      <FailureNote
        testID="community-report-problem"
        text={community.reportFailed ? COMMUNITY_REPORT_FAILED_NOTE : null}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  stack: { gap: Spacing.three },
  group: { gap: 6 },
  heavy: { fontWeight: '800' },
});
