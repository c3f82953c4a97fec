import { MemberRequestError } from '@/data/backend/member-request-error';

export type BeaconFailure =
  | 'needs-account'
  | 'daily-limit'
  | 'terms-required'
  | 'posting-restricted'
  | 'incomplete'
  | 'too-large'
  | 'unsupported-type'
  | 'unavailable';

/** Why the backend didn't take what a member contributes to an event. */
export class BeaconError extends MemberRequestError<BeaconFailure> {
  override name = 'BeaconError';
}

export function isBeaconError(value: unknown): value is BeaconError {
  return value instanceof BeaconError;
}

export function beaconFailureOf(error: unknown): BeaconFailure {
  return isBeaconError(error) ? error.failure : 'unavailable';
}
