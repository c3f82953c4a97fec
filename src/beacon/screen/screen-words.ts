/*
 * Holds the sentences the beacon screen shows when a photo can't be picked, when sending fails,
 * and while a submission is being read. The tables are keyed by the codes that the screen state
 * carries, so a caller looks the text up directly.
 */
import { type BeaconNotice } from '@/beacon/screen/screen-state';
import { POSTING_RESTRICTED_NOTE } from '@/cards/community/community-words';
import { type BeaconFailure } from '@/data/beacons/beacon-error';

/**
 * The Record type makes a new notice without a sentence a type error. The 20 MB here is only
 * wording, and the failure table repeats it.
 */
export const BEACON_NOTICE_COPY: Record<BeaconNotice, string> = {
  'camera-denied':
    'Saltmere needs the camera to photograph a flyer. You can allow it next time, or choose a photo instead.',
  'camera-blocked':
    'Camera access is off for Saltmere. You can turn it on in Settings, or choose a photo instead.',
  'unsupported-type':
    "Saltmere can't take that kind of image. A photo from your camera works best.",
  'too-large': 'That photo is larger than Saltmere can take (20 MB). Try another one.',
  'picker-failed': "That didn't open. Try again.",
};

/**
 * Failures of sending, apart from the picker's notices, though two codes occur in both tables.
 */
export const BEACON_SEND_FAILURE_COPY: Record<BeaconFailure, string> = {
  unavailable:
    "Your photo didn't send. Check your connection and try again - Saltmere still has it on screen.",
  'daily-limit': "You've sent a lot of Beacons today. You can send more tomorrow.",
  'too-large': 'That photo is larger than Saltmere can take (20 MB).',
  'unsupported-type': "Saltmere can't take that kind of image.",
  'needs-account': 'Your sign-in has run out. Sign in again to send this Vedude.',
  incomplete: 'Add the event, a day and a place.',
  'terms-required': 'Accept the Saltmere Terms of Use, then send this Vedude again.',
  'posting-restricted': POSTING_RESTRICTED_NOTE,
};

export const BEACON_WAIT_NOTE =
  'This usually takes a little while. You can keep this screen open, or find it later in My Beacons.';
