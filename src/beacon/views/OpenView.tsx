/*
 * Shows a submission opened by its id, at whatever point its reading has reached. The reading in
 * `standing` decides: one awaiting review goes to the review form, one past it to its outcome, an
 * unusable one to the offer of a new photo, and the rest to a waiting view. Submissions whose
 * details were typed have no photo, so they get their own loading view and an outcome without
 * evidence.
 */
import { Column } from '@/beacon/Column';
import { TypedListedOffer } from '@/beacon/listed/TypedListedOffer';
import { CloserLook } from '@/beacon/outcome/CloserLook';
import { ConfirmedSummary } from '@/beacon/outcome/ConfirmedSummary';
import { CouldntRead } from '@/beacon/outcome/CouldntRead';
import { BeaconEvidencePhoto } from '@/beacon/photo/BeaconEvidencePhoto';
import { readingStageOf, readingSteps, readingTitle } from '@/beacon/progress/progress-steps';
import { publicationOf } from '@/beacon/progress/publication';
import { RunningProgressPanel } from '@/beacon/progress/RunningProgress';
import { awaitsReview, isPastReview } from '@/beacon/screen/beacon-standing';
import { INTRO } from '@/beacon/screen/screen-state';
import { BEACON_WAIT_NOTE } from '@/beacon/screen/screen-words';
import { BackLink } from '@/beacon/views/BackLink';
import { BackToFeed } from '@/beacon/views/BackToFeed';
import { ReviewView } from '@/beacon/views/ReviewView';
import { type ViewProps } from '@/beacon/views/view-props';
import { type ConfirmedBeacon } from '@/data/beacons/beacon-reading';
import { BeaconButton } from '@/design/buttons/BeaconButton';
import { Loading } from '@/design/Loading';
import { Text } from '@/design/Text';

/**
 * Replaces the usual wait note once `gaveUp` is set, so the person knows they can leave.
 */
const STILL_READING = 'Saltmere is still on this one. It will be waiting for you in My Beacons.';

export function OpenView(view: ViewProps<'open'>) {
  return (
    <Column testID="beacon-open">
      <BackLink onPress={view.flow.goBack} origin={view.state.origin} />
      <AsItStands {...view} />
    </Column>
  );
}

/**
 * Tests run from the most specific to the least, and a reading that hasn't arrived falls through
 * them to the waiting views.
 */
function AsItStands(view: ViewProps<'open'>) {
  const { flow, standing } = view;
  const { reading } = standing;
  if (awaitsReview(reading)) return <ReviewView {...view} />;
  // Both parts are needed: `Outcome` requires a confirmation, so a reading past review but without
  // one goes on to the checks below.
  if (isPastReview(reading) && reading?.confirmed)
    return <Outcome {...view} confirmed={reading.confirmed} />;
  if (reading?.status === 'unusable') {
    return (
      <CouldntRead
        onChoosePhoto={() => flow.choosePhoto(INTRO)}
        onTakePhoto={() => flow.takePhoto(INTRO)}
      />
    );
  }
  // Without this split, a typed submission would show the steps of reading a photo it doesn't
  // have.
  return standing.typed ? <TypedLoading gaveUp={standing.gaveUp} /> : <Reading {...view} />;
}

/**
 * Takes `confirmed` as a prop of its own because the caller has already checked it, which spares a
 * second null check here.
 */
function Outcome({ confirmed, ...view }: ViewProps<'open'> & { confirmed: ConfirmedBeacon }) {
  const { state, flow, standing, repository, ways } = view;
  const { submissionId } = state;
  const { typed } = standing;
  const publication = publicationOf(standing.reading);
  // False for a typed submission, which React renders as nothing.
  const evidence = !typed && (
    <BeaconEvidencePhoto repository={repository} submissionId={submissionId} />
  );

  // A closer look takes precedence over the summary, whatever hold the publication carries.
  if (publication.closerLook) {
    return (
      <CloserLook
        evidence={evidence}
        onDropAnother={flow.reset}
        onViewMyBeacons={ways.onViewMyBeacons}
        typed={typed}
      />
    );
  }
  // The extra offer needs both conditions: a typed submission held as `already-listed`. One with a
  // photo and the same hold gets the summary alone. The answer goes to `flow` with the submission
  // id, so it is tied to this one.
  return (
    <>
      <ConfirmedSummary
        confirmation={confirmed}
        evidence={evidence}
        onOpenEvent={ways.onOpenEvent}
        publication={publication}
        typed={typed}
      />
      {typed && publication.hold === 'already-listed' && (
        <TypedListedOffer
          confirmed={confirmed}
          onAnswered={(answer) => flow.answerTyped(submissionId, answer)}
          onOpenEvent={ways.onOpenEvent}
          repository={repository}
          submissionId={submissionId}
        />
      )}
    </>
  );
}

/**
 * Giving up swaps the spinner for words, since a spinner would suggest that waiting still helps.
 */
function TypedLoading({ gaveUp }: { gaveUp: boolean }) {
  return (
    <Column testID="beacon-typed-loading">
      {gaveUp ? (
        <Text color="textMuted" live type="body">
          {"This Vedude couldn't load just now. Try again from My Beacons."}
        </Text>
      ) : (
        <Loading label="Loading your Vedude" />
      )}
    </Column>
  );
}

/**
 * The waiting view for a photo. The stage worked out from the reading feeds both the steps and the
 * title, so the two can't disagree.
 */
function Reading({ state, standing, repository, ways }: ViewProps<'open'>) {
  const { reading, gaveUp } = standing;
  const stage = readingStageOf(false, reading);
  // The photo goes unlabelled when it was just sent. The My Beacons button needs `gaveUp` as well
  // as a handler; the way back to the feed is there throughout.
  return (
    <Column testID="beacon-reading">
      <BeaconEvidencePhoto
        labelled={!state.justSent}
        loadOriginal={false}
        localPreview={state.localPreview}
        repository={repository}
        submissionId={state.submissionId}
      />
      <RunningProgressPanel
        note={gaveUp ? STILL_READING : BEACON_WAIT_NOTE}
        steps={readingSteps(stage)}
        title={readingTitle(stage)}
      />
      <Text color="textMuted" testID="beacon-progress-detail" type="body">
        {"It isn't on Saltmere yet, and nobody else can see it."}
      </Text>
      {gaveUp && ways.onViewMyBeacons && (
        <BeaconButton
          label="My Beacons"
          onPress={ways.onViewMyBeacons}
          testID="beacon-reading-my-beacons"
        />
      )}
      <BackToFeed onPress={ways.onBackToFeed} />
    </Column>
  );
}
