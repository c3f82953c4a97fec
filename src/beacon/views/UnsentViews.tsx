/*
 * Covers the photo before the backend has it: checking it, sending it, and what to do when sending
 * fails. The same photo is carried in the state through all three, so a retry sends it again
 * without a new pick. Sending and failing both keep it in view.
 */
import { Column } from '@/beacon/Column';
import { Preview } from '@/beacon/photo/Preview';
import { readingSteps, readingTitle } from '@/beacon/progress/progress-steps';
import { RunningProgressPanel } from '@/beacon/progress/RunningProgress';
import { BEACON_SEND_FAILURE_COPY, BEACON_WAIT_NOTE } from '@/beacon/screen/screen-words';
import { BackLink } from '@/beacon/views/BackLink';
import { PickNotice } from '@/beacon/views/PickNotice';
import { type ViewProps } from '@/beacon/views/view-props';
import { type BeaconFailure } from '@/data/beacons/beacon-error';
import { BeaconButton } from '@/design/buttons/BeaconButton';
import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';
import { Notice } from '@/design/notices/Notice';
import { Text } from '@/design/Text';

/** The views of a photo that is still only on the phone. */

export function PreviewView({ state, flow, openSettings }: ViewProps<'preview'>) {
  // The notice here comes from a try at replacing the photo; the one already picked is still shown
  // and can still be used.
  const { photo, notice } = state;
  // Decides both the label and the action of the second button, so "Retake" opens the camera again
  // and "Choose Another" the picker. Both hand over this preview's state, where the intro hands
  // over `INTRO`.
  const wasTaken = photo.captureMode === 'camera';
  return (
    <Column testID="beacon-preview">
      <BackLink onPress={flow.goBack} origin="drop-beacon" />
      <PickNotice notice={notice} openSettings={openSettings} />
      <Text accessibilityRole="header" testID="beacon-photo-header" type="eventTitle">
        Use this photo?
      </Text>
      <Preview photo={photo} />
      <Text color="textMuted" testID="beacon-preview-hint" type="meta">
        Make sure the event name and date are readable.
      </Text>
      <BeaconButton label="Use Photo" onPress={() => flow.send(photo)} testID="beacon-use-photo" />
      <SecondaryButton
        label={wasTaken ? 'Retake' : 'Choose Another'}
        onPress={() => (wasTaken ? flow.takePhoto(state) : flow.choosePhoto(state))}
        testID="beacon-retake"
      />
    </Column>
  );
}

/**
 * Offers no buttons while the photo is on its way. The steps are those of reading, started at
 * `sending`, so the panel lists the same steps before and after the photo arrives.
 */
export function SendingView({ state }: ViewProps<'sending'>) {
  return (
    <Column testID="beacon-sending">
      <Preview photo={state.photo} />
      <RunningProgressPanel
        note={BEACON_WAIT_NOTE}
        steps={readingSteps('sending')}
        title={readingTitle('sending')}
      />
    </Column>
  );
}

/** What stood in the way of these can be put right while the photo waits. */
const WORTH_ANOTHER_TRY: readonly BeaconFailure[] = [
  'unavailable',
  'needs-account',
  'terms-required',
];

/**
 * Which buttons appear depends on the failure. `unavailable` gives "Try Again" and "Start over";
 * `needs-account` puts "Sign in" before those two; a failure outside the list above leaves "Start
 * over" alone, as sending the same photo again isn't offered for it.
 */
export function FailedView({ state: { photo, failure }, flow, ways }: ViewProps<'failed'>) {
  // With `needs-account`, signing in is the main button and trying again steps back to the
  // secondary style, so there aren't two main buttons at once.
  const RetryButton = failure === 'needs-account' ? SecondaryButton : BeaconButton;
  return (
    <Column testID="beacon-failed">
      <Preview photo={photo} />
      <Notice testID="beacon-failure" text={BEACON_SEND_FAILURE_COPY[failure]} tone="caution" />
      {failure === 'needs-account' && (
        <BeaconButton label="Sign in" onPress={ways.onSignIn} testID="beacon-sign-in-again" />
      )}
      {WORTH_ANOTHER_TRY.includes(failure) && (
        <RetryButton label="Try Again" onPress={() => flow.send(photo)} testID="beacon-retry" />
      )}
      <SecondaryButton label="Start over" onPress={flow.reset} testID="beacon-start-over" />
    </Column>
  );
}
