/*
 * Works out what the beacon screen says about progress: a heading and the settings that drive its
 * progress bar. Both functions are pure and take the screen's own state together with a standing,
 * which holds what is known of the submission. In both, a confirmation under way outranks the
 * reading, since the reading still has its old status until the backend has answered.
 */
import { PUBLISHING_BANDS, READING_BANDS } from '@/beacon/progress/progress-bands';
import { type PublishingStage, readingStageOf } from '@/beacon/progress/progress-steps';
import { type BeaconPublication } from '@/beacon/progress/publication';
import { type ProgressDrive } from '@/beacon/progress/RunningProgress';
import { type BeaconScreenState } from '@/beacon/screen/screen-state';
import { type BeaconReading } from '@/data/beacons/beacon-reading';

/** What the backend has said of the Vedude on screen. */
export interface BeaconStanding {
  /** Of an open one. */
  reading: BeaconReading | null;
  gaveUp: boolean;
  typed: boolean;
  /** Of one that was just confirmed. */
  publication: BeaconPublication | null;
  asking: boolean;
  publishingStage: PublishingStage | null;
}

export const awaitsReview = (reading: BeaconReading | null) =>
  reading?.status === 'ready' || reading?.status === 'needs-info';

export const isPastReview = (reading: BeaconReading | null) =>
  reading?.status === 'confirmed' || reading?.status === 'live';

const TITLES = {
  intro: 'Drop a Vedude',
  camera: 'Drop a Vedude',
  preview: 'Your Photo',
  sending: 'Reading Your Vedude',
  failed: 'Not Sent Yet',
  open: 'Reading Your Vedude',
  confirmed: 'Publishing Your Vedude',
};

export function mastheadTitle(state: BeaconScreenState, standing: BeaconStanding): string {
  const { reading, typed, publishingStage } = standing;
  // This goes first: while a confirmation is on its way the reading is still 'ready', and the next
  // line would go on asking for a review.
  if (publishingStage === 'confirming') return TITLES.confirmed;
  if (awaitsReview(reading)) return 'Review Event Details';
  if (reading?.closerLook || publishingStage === 'closer-look') return 'Needs a Closer Look';
  const isAtRest =
    isPastReview(reading) || reading?.status === 'unusable' || publishingStage === 'held';
  return isAtRest || typed ? 'Your Vedude' : TITLES[state.kind];
}

const STANDING_STILL: ProgressDrive = {
  sequence: 'none',
  key: 'none',
  band: null,
  complete: false,
};

/** Sending and reading are one sequence, and so are confirming and placing: the bar goes on. */
export function progressDrive(state: BeaconScreenState, standing: BeaconStanding): ProgressDrive {
  const { reading, gaveUp, typed, asking, publishingStage: stage } = standing;
  // A photo on its way may have no submission id yet. The key then changes from 'sending:…' to the
  // id's own once it is open, while the sequence stays 'reading'.
  const subject = 'submissionId' in state ? state.submissionId : 'sending';

  if (stage) {
    // Placing has a band only while the backend is being asked; 'held', 'closer-look' and 'live'
    // have none.
    const creeps = stage === 'confirming' || (stage === 'placing' && asking);
    return {
      sequence: `publishing:${subject}`,
      key: `${subject}:${stage}`,
      band: creeps ? PUBLISHING_BANDS[stage] : null,
      complete: stage === 'live',
    };
  }

  const readingStage = readingStageOf(state.kind === 'sending', reading);
  const isWaiting = state.kind === 'sending' || (state.kind === 'open' && !typed);
  if (!isWaiting || readingStage === 'ready') return STANDING_STILL;
  // After giving up, sequence and key stay as they were and only the band goes.
  return {
    sequence: 'reading',
    key: `${subject}:${readingStage}`,
    band: gaveUp ? null : READING_BANDS[readingStage],
    complete: false,
  };
}
