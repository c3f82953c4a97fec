import { type LocalPreview } from '@/beacon/photo/BeaconEvidencePhoto';
import { type BeaconPublication, publicationOf } from '@/beacon/progress/publication';
import { type BeaconPhoto } from '@/common/beacon-photo';
import { type BeaconFailure } from '@/data/beacons/beacon-error';
import {
  type BeaconFacts,
  type BeaconReading,
  type ConfirmedBeacon,
} from '@/data/beacons/beacon-reading';
import { type BeaconConfirmation } from '@/data/beacons/beacon-repository';
import { type PickOutcome } from '@/platform/photos/photo-picker';

export type BeaconNotice =
  'camera-denied' | 'camera-blocked' | 'unsupported-type' | 'too-large' | 'picker-failed';

/** Where the member came from, and where Back leads. */
export type BeaconOrigin = 'drop-beacon' | 'my-beacons';

/** An existing submission, at whatever point it has reached. */
export interface OpenState {
  kind: 'open';
  submissionId: string;
  justSent: boolean;
  origin: BeaconOrigin;
  /** Of the request that opened it. */
  requestKey?: string;
  typed?: boolean;
  confirming?: boolean;
  localPreview?: LocalPreview;
  /** Takes the place of the polled reading. */
  typedReading?: BeaconReading;
}

/** Confirmed on this screen. */
export interface ConfirmedState {
  kind: 'confirmed';
  submissionId: string;
  confirmation: ConfirmedBeacon;
  origin: BeaconOrigin;
  publication: BeaconPublication;
  localPreview?: LocalPreview;
  /** An earlier try had arrived, though its answer had not: that version stands. */
  repeated?: boolean;
}

/** The Vedude confirmed last. Its publication is followed wherever the member goes. */
export type LastConfirmed = Pick<ConfirmedState, 'submissionId' | 'publication'>;

export type BeaconScreenState =
  | { kind: 'intro'; notice?: BeaconNotice }
  | { kind: 'camera'; fallback: BeaconScreenState }
  | { kind: 'preview'; photo: BeaconPhoto; notice?: BeaconNotice }
  | { kind: 'sending'; photo: BeaconPhoto }
  | { kind: 'failed'; photo: BeaconPhoto; failure: BeaconFailure }
  | OpenState
  | ConfirmedState;

export const INTRO: BeaconScreenState = { kind: 'intro' };

export function afterPick(outcome: PickOutcome, fallback: BeaconScreenState): BeaconScreenState {
  switch (outcome.kind) {
    case 'photo':
      return { kind: 'preview', photo: outcome.photo };
    case 'cancelled':
      return fallback;
    case 'denied':
      return noticed(outcome.canAskAgain ? 'camera-denied' : 'camera-blocked', fallback);
    case 'unsupported':
      return noticed(outcome.reason === 'size' ? 'too-large' : 'unsupported-type', fallback);
    case 'failed':
      return noticed('picker-failed', fallback);
  }
}

/** The photo that was to be replaced stays. */
function noticed(notice: BeaconNotice, fallback: BeaconScreenState): BeaconScreenState {
  if (fallback.kind === 'camera') return noticed(notice, fallback.fallback);
  return fallback.kind === 'preview' ? { ...fallback, notice } : { kind: 'intro', notice };
}

/** A photo that was refused for a sign-in that had run out is offered afresh. */
export function afterSigningIn(state: BeaconScreenState): BeaconScreenState {
  const waited = state.kind === 'failed' && state.failure === 'needs-account';
  return waited ? { kind: 'preview', photo: state.photo } : state;
}

/** A picked photo that is neither sent nor given up, though the camera may be open for another. */
export function waitingPhoto(state: BeaconScreenState): BeaconScreenState | null {
  if (state.kind === 'camera') return waitingPhoto(state.fallback);
  return state.kind === 'preview' ? state : null;
}

export function hasSamePhoto(one: BeaconScreenState, other: BeaconScreenState): boolean {
  return 'photo' in one && 'photo' in other && one.photo === other.photo;
}

/** A photo that is not sent yet is nowhere else: no late answer may take its place. */
export function isAtPhoto(state: BeaconScreenState): boolean {
  return state.kind === 'camera' || 'photo' in state;
}

/** While a photo is on its way, the member may have turned to another one. */
export function isAboutNewerPhoto(state: BeaconScreenState, sent: BeaconPhoto): boolean {
  if (state.kind === 'camera') return true;
  if ('photo' in state) return state.photo !== sent;
  return 'localPreview' in state && state.localPreview !== undefined;
}

export function isOpenFor(state: BeaconScreenState, submissionId: string): state is OpenState {
  return state.kind === 'open' && state.submissionId === submissionId;
}

/** Another Vedude may have been opened meanwhile: its origin and its photo are not this one's. */
export function afterConfirming(
  state: BeaconScreenState,
  submissionId: string,
  sent: ConfirmedBeacon,
  readBack: BeaconReading | null,
): ConfirmedState {
  const own = isOpenFor(state, submissionId) ? state : undefined;
  return {
    kind: 'confirmed',
    submissionId,
    confirmation: readBack?.confirmed ?? sent,
    origin: own?.origin ?? 'drop-beacon',
    publication: publicationOf(readBack),
    localPreview: own?.localPreview,
  };
}

/** What was sent names the dates of a schedule only by entry: the days are the flyer's. */
export function asConfirmed(sent: BeaconConfirmation, facts: BeaconFacts | null): ConfirmedBeacon {
  const { event, date, place, startTime, endTime } = sent;
  const schedule = sent.schedule?.flatMap((choice) => {
    const day = facts?.schedule?.find(({ entry }) => entry === choice.entry)?.date;
    return day ? { ...choice, date: day } : [];
  });
  return { event, date, place, startTime, endTime, ...(schedule?.length ? { schedule } : {}) };
}
