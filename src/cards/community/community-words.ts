import { SUPPORT_ADDRESS } from '@/common/settings';
import { type BeaconFailure } from '@/data/beacons/beacon-error';
import { type CommunitySignals } from '@/data/community/community-repository';
import { type PickOutcome } from '@/platform/photos/photo-picker';

export const COMMUNITY_ACCOUNT_NOTE =
  'Spotting an event or saying it isn’t happening needs an account. Open the Account tab whenever you like.';
export const COMMUNITY_REPORT_FAILED_NOTE = 'That didn’t go through. Try again.';
export const POSTING_RESTRICTED_NOTE = `Your account can’t post to Saltmere right now. Questions: ${SUPPORT_ADDRESS}.`;

const SPOT_FAILURES = [
  'needs-account',
  'daily-limit',
  'terms-required',
  'posting-restricted',
] as const satisfies readonly BeaconFailure[];

/** Where a photo that a member sends of an event stands on this phone. */
export type SpotState = 'idle' | 'sending' | 'sent' | 'failed' | (typeof SPOT_FAILURES)[number];

export function spotFailure(failure: BeaconFailure | undefined): SpotState {
  return SPOT_FAILURES.find((known) => known === failure) ?? 'failed';
}

/** Whether the member can send a photo of the event now. */
export function canSpot(
  { mySighting }: CommunitySignals,
  state: SpotState,
  signedIn: boolean,
): boolean {
  const isOver = state === 'sent' || state === 'sending' || state === 'posting-restricted';
  return signedIn && mySighting === 'none' && !isOver;
}

/** What there is to say of the member's own photo. While it is sent, the screen says so itself. */
export function sightingNote(
  { iPosted, mySighting }: CommunitySignals,
  state: SpotState,
): string | null {
  if (state === 'sending') return null;
  if (state === 'sent' || mySighting === 'pending') {
    return iPosted
      ? 'Saltmere has your photo. You posted this Vedude, so your own photos don’t add to Spotted.'
      : 'Thanks - Saltmere has your photo. It counts once Saltmere takes it in.';
  }
  if (mySighting === 'counted') return 'You spotted this too.';
  if (mySighting === 'not-counted') {
    return iPosted
      ? 'You posted this Vedude, so your own photos don’t add to Spotted.'
      : 'Saltmere has your photo; it matched a photo already counted.';
  }
  return SPOT_FAILURE_NOTES[state] ?? null;
}

export const SPOT_FAILURE_NOTES: { readonly [State in SpotState]?: string } = {
  failed: 'Your photo didn’t send. Check your connection and try again.',
  'posting-restricted': POSTING_RESTRICTED_NOTE,
  'terms-required': 'Accept the Saltmere Terms of Use, then tap Spot this too again.',
  'daily-limit': "You've sent a lot of photos today. You can send more tomorrow.",
};

/** Why a photo of a spotted event did not come. */
export const PICK_NOTES: { readonly [Kind in PickOutcome['kind']]?: string } = {
  denied: 'Saltmere needs the camera for that. You can choose a photo instead.',
  unsupported: "Saltmere can't take that photo. Try another one.",
  failed: "That didn't open. Try again.",
};
