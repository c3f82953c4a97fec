/*
 * Follows a confirmed submission until it is live, choosing what to show from the latest
 * `standing` and falling back on what `state` held. A live event id leads to the landed view;
 * short of that, the publishing stage picks between the progress panel, the closer look and a
 * plain summary. The outer component adds what surrounds these: the way back and the notice about
 * a repeated confirmation.
 */
import { Column } from '@/beacon/Column';
import { EARLIER_TRY_STANDS } from '@/beacon/contribution/posted-words';
import { BEACON_HOLD_COPY } from '@/beacon/lifecycle';
import { CloserLook } from '@/beacon/outcome/CloserLook';
import { ConfirmedDetails } from '@/beacon/outcome/ConfirmedDetails';
import { ConfirmedSummary } from '@/beacon/outcome/ConfirmedSummary';
import { Landed } from '@/beacon/outcome/Landed';
import { BeaconEvidencePhoto } from '@/beacon/photo/BeaconEvidencePhoto';
import { BeaconThumbnail } from '@/beacon/photo/BeaconThumbnail';
import { PrivatePhoto } from '@/beacon/photo/PrivatePhoto';
import { publishingSteps, publishingTitle } from '@/beacon/progress/progress-steps';
import { RunningProgressPanel } from '@/beacon/progress/RunningProgress';
import { BackLink } from '@/beacon/views/BackLink';
import { BackToFeed } from '@/beacon/views/BackToFeed';
import { type ViewProps } from '@/beacon/views/view-props';
import { formatBeaconDay } from '@/beacon/when/beacon-days';
import { BeaconButton } from '@/design/buttons/BeaconButton';
import { Notice } from '@/design/notices/Notice';
import { Text } from '@/design/Text';

/**
 * Shown while `standing.asking` holds. Once it doesn't, the text below takes over, which promises
 * no time and points to My Beacons.
 */
const PLACING = 'Saltmere is placing it on the map. It usually takes less than a minute.';
const STILL_PLACING =
  'Saltmere is still placing it. It goes live by itself - you’ll find it in My Beacons.';

export function ConfirmedView(view: ViewProps<'confirmed'>) {
  const { state, flow, standing } = view;
  // The back link goes away once standing reports a live event, since the landed view has its own
  // ways onward.
  const isLanded = Boolean(standing.publication?.live?.eventId);
  return (
    <Column testID="beacon-confirmed">
      {!isLanded && <BackLink onPress={flow.goBack} origin={state.origin} />}
      {state.repeated && (
        <Notice testID="beacon-confirmed-repeated" text={EARLIER_TRY_STANDS} tone="info" />
      )}
      <AsItStands {...view} />
    </Column>
  );
}

/**
 * The order of the checks matters: the first that fits wins, and the summary at the end takes
 * whatever is left.
 */
function AsItStands({ state, flow, standing, repository, ways }: ViewProps<'confirmed'>) {
  const { submissionId, localPreview } = state;
  const { onOpenEvent, onViewMyBeacons, onBackToFeed } = ways;
  // Standing has the newer word when it has one; until then the publication kept in the state
  // fills in. The confirmation follows the same rule, so the details have something to show from
  // the first render.
  const publication = standing.publication ?? state.publication;
  const confirmation = publication.confirmed ?? state.confirmation;
  const eventId = publication.live?.eventId;
  const photo = { repository, submissionId, localPreview };

  // Checked before the publishing stage, so a live event shows as landed even if the stage still
  // says `placing`. `onViewEvent` stays undefined when there is no `onOpenEvent`, instead of
  // becoming a function that does nothing. The thumbnail uses the photo on the phone if there is
  // one, and otherwise goes through the repository.
  if (eventId) {
    return (
      <Landed
        confirmation={confirmation}
        onDropAnother={flow.reset}
        onViewEvent={onOpenEvent && (() => onOpenEvent(eventId))}
        onViewMyBeacons={onViewMyBeacons}
        publishedDates={publication.publishedDates}
        thumbnail={
          localPreview ? (
            <PrivatePhoto
              accessibilityLabel="Your Vedude photo"
              contentFit="cover"
              source={localPreview.uri}
              testID="beacon-landed-thumbnail"
            />
          ) : (
            <BeaconThumbnail fills repository={repository} submissionId={submissionId} />
          )
        }
      />
    );
  }

  // The evidence photo is unlabelled here, unlike the one built below for the later views, so this
  // branch makes its own. The date comes from the confirmation, as nothing is live yet.
  if (standing.publishingStage === 'placing') {
    return (
      <>
        <BeaconEvidencePhoto {...photo} labelled={false} />
        <RunningProgressPanel
          note={standing.asking ? PLACING : STILL_PLACING}
          steps={publishingSteps('placing', publication.eligibility)}
          title={publishingTitle('placing')}
        />
        <Text color="textMuted" testID="beacon-hold-reason" type="body">
          {BEACON_HOLD_COPY.pending}
        </Text>
        <ConfirmedDetails
          confirmation={confirmation}
          days={<Text type="body">{formatBeaconDay(confirmation.date)}</Text>}
          testID="beacon-publishing-details"
        />
        <Text color="textMuted" type="body">
          {"Nobody else can see it until it's live."}
        </Text>
        <BackToFeed onPress={onBackToFeed} />
      </>
    );
  }

  const evidence = <BeaconEvidencePhoto {...photo} />;
  if (standing.publishingStage === 'closer-look') {
    return (
      <CloserLook
        evidence={evidence}
        onDropAnother={flow.reset}
        onViewMyBeacons={onViewMyBeacons}
      />
    );
  }
  // Reached when there is no live event and the stage is neither `placing` nor `closer-look`.
  return (
    <>
      <ConfirmedSummary confirmation={confirmation} evidence={evidence} publication={publication} />
      <BeaconButton label="Drop Another Vedude" onPress={flow.reset} testID="beacon-drop-another" />
      <BackToFeed onPress={onBackToFeed} />
    </>
  );
}
