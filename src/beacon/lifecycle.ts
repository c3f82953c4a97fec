/*
 * Translates the backend's status words into the stages that the app shows, and holds the wording
 * for the stages and for the reasons an event is held back. A raw status passes through
 * lifecycleOf before the table is read, so an unknown or absent one still finds an entry.
 */
import { SUPPORT_ADDRESS } from '@/common/settings';
import { type BeaconHold } from '@/data/beacons/beacon-reading';

export interface LifecycleInfo {
  label: string;
  detail: string;
  /** It goes no further until the member acts. */
  needsYou: boolean;
  /** Not confirmed yet, and not given up on. */
  inProgress: boolean;
}

/**
 * The satisfies check holds the entries to LifecycleInfo and still keeps the exact keys, from
 * which the stage type is derived. An annotation as a record of strings would widen that type to
 * string.
 */
export const BEACON_LIFECYCLE = {
  received: {
    label: 'Received',
    detail: 'Saltmere has your photo and is preparing it.',
    needsYou: false,
    inProgress: true,
  },
  reading: {
    label: 'Reading your Vedude…',
    detail: 'Saltmere is reading the flyer.',
    needsYou: false,
    inProgress: true,
  },
  'needs-info': {
    label: 'Needs a detail',
    detail: 'Add what Saltmere couldn’t find, then confirm.',
    needsYou: true,
    inProgress: true,
  },
  ready: {
    label: 'Ready to confirm',
    detail: 'Check what Saltmere found, then confirm.',
    needsYou: true,
    inProgress: true,
  },
  submitted: {
    label: 'Submitted',
    detail: 'You’ve done your part, but it isn’t live yet. Open it to see why.',
    needsYou: false,
    inProgress: false,
  },
  live: {
    label: 'Live on Saltmere',
    detail: 'Everyone can see it on Saltmere now, as a Virevedur Ediviz.',
    needsYou: false,
    inProgress: false,
  },
  unusable: {
    label: 'Couldn’t use this photo',
    detail: 'Try another photo of the flyer.',
    needsYou: false,
    inProgress: false,
  },
} satisfies Record<string, LifecycleInfo>;

export type BeaconLifecycleStage = keyof typeof BEACON_LIFECYCLE;

/**
 * Keyed by BeaconHold, so a new reason without a sentence here fails to compile.
 */
export const BEACON_HOLD_COPY: Record<BeaconHold, string> = {
  place: 'We couldn’t confidently match this event location yet.',
  date: 'This event date can’t be published as entered.',
  'too-far': 'This event is more than 90 days away. It goes live automatically closer to the date.',
  'already-listed': 'Saltmere already has an event at this place on this day.',
  details: 'This Vedude is missing its event, day or place.',
  held: `Saltmere isn’t publishing this Vedude. Questions: ${SUPPORT_ADDRESS}.`,
  pending: 'Saltmere is publishing this Vedude now. It usually takes less than a minute.',
};

/** A word of the backend that the app doesn't know counts as received. */
export function lifecycleOf(status: string | null | undefined): BeaconLifecycleStage {
  switch (status) {
    // The one status that changes its name on the way. The word 'submitted' has no case of its
    // own, so as a raw status it would count as received.
    case 'confirmed':
      return 'submitted';
    // A new stage needs a case here as well as its entry in the table; without one, its status
    // falls through to received.
    case 'reading':
    case 'needs-info':
    case 'ready':
    case 'live':
    case 'unusable':
      return status;
    default:
      return 'received';
  }
}

export function lifecycleInfo(status: string | null | undefined): LifecycleInfo {
  return BEACON_LIFECYCLE[lifecycleOf(status)];
}

/**
 * Follows the same mapping: null counts as received and gives true, while 'confirmed' becomes
 * submitted and gives false.
 */
export function isInProgress(status: string | null | undefined): boolean {
  return lifecycleInfo(status).inProgress;
}
