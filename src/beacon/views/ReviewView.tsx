/*
 * Lets the person check what was read from the photo, correct it and confirm it. Corrections are
 * kept in `flow` under the submission id and handed back to the form from there. While a
 * confirmation is being sent, a progress panel stands in for the form, which is hidden but stays
 * mounted.
 */
import { StyleSheet, View } from 'react-native';

import { Column } from '@/beacon/Column';
import { BeaconEvidencePhoto } from '@/beacon/photo/BeaconEvidencePhoto';
import { publishingSteps, publishingTitle } from '@/beacon/progress/progress-steps';
import { RunningProgressPanel } from '@/beacon/progress/RunningProgress';
import { BeaconReview } from '@/beacon/review/BeaconReview';
import { INTRO } from '@/beacon/screen/screen-state';
import { showEnd } from '@/beacon/show-end';
import { FadeIn } from '@/beacon/views/FadeIn';
import { type ViewProps } from '@/beacon/views/view-props';
import { type BeaconConfirmation } from '@/data/beacons/beacon-repository';
import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';

export function ReviewView(view: ViewProps<'open'>) {
  const { state, flow, standing, repository, reduceMotion, scroll, now } = view;
  const { submissionId, localPreview, justSent, confirming } = state;
  // Null when there is no reading or it has no facts; the form and the check for another photo
  // both take that.
  const facts = standing.reading?.facts ?? null;
  const photo = { repository, submissionId, localPreview };

  // Sends the facts along with the confirmation, so `flow` has what was read beside what the
  // person confirmed.
  const confirm = (confirmation: BeaconConfirmation) =>
    flow.confirm(submissionId, confirmation, facts).catch((error: unknown) => {
      // Hiding the form took the page off its end.
      showEnd(scroll);
      // Thrown again so the form learns that confirming failed; swallowing it here would look like
      // success.
      throw error;
    });

  // Hiding with `display: none` keeps the form's own state, so a failed confirmation brings it
  // back as it was left. Unmounting it would lose that and run the fade again. Another photo is
  // offered only when event, date and place are all missing: a reading with just a date doesn't
  // get the button.
  return (
    <>
      {confirming && (
        <Column testID="beacon-publishing-stage">
          <BeaconEvidencePhoto {...photo} labelled={false} />
          <RunningProgressPanel
            steps={publishingSteps('confirming', null)}
            title={publishingTitle('confirming')}
          />
        </Column>
      )}
      <View style={confirming && styles.hidden}>
        <Column>
          <FadeIn reduceMotion={reduceMotion}>
            <BeaconReview
              corrections={flow.corrections.get(submissionId)}
              evidence={<BeaconEvidencePhoto {...photo} labelled={!justSent} />}
              facts={facts}
              now={now}
              onConfirm={confirm}
              onCorrect={(form) => flow.correct(submissionId, form)}
            />
          </FadeIn>
          {!facts?.event && !facts?.date && !facts?.place && (
            <SecondaryButton
              label="Try Another Photo"
              onPress={() => flow.takePhoto(INTRO)}
              testID="beacon-try-another"
            />
          )}
        </Column>
      </View>
    </>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
