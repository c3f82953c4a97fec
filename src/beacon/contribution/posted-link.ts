import { type ContributionDetails } from '@/beacon/contribution/contribution-details';
import { withoutLoneSurrogates } from '@/common/typed-text';
import { oneOf } from '@/data/backend/row-fields';
import { BEACON_HOLDS, type BeaconHold } from '@/data/beacons/beacon-reading';

const PATHS = ['community', 'business'] as const;
const OUTCOMES = ['live', 'held', 'already-listed'] as const;

/** What came of a posted event. The address of the posted page carries all of it. */
export interface ContributionPostedParams {
  path: (typeof PATHS)[number];
  outcome: (typeof OUTCOMES)[number];
  details: ContributionDetails;
  /** The published event, or the listed one that it matched. */
  eventId?: string | null;
  hold?: BeaconHold | null;
  businessId?: string | null;
  /** An earlier try had arrived, though its answer had not: that version stands. */
  repeated?: true;
}

export function contributionPostedHref(posted: ContributionPostedParams) {
  const { path, outcome, eventId, hold, businessId } = posted;
  const { title, date, place, startTime, endTime } = posted.details;
  const params: Record<string, string> = {
    path,
    outcome,
    title: withoutLoneSurrogates(title),
    date,
    place: withoutLoneSurrogates(place),
  };
  const optional = { start: startTime, end: endTime, event: eventId, hold, business: businessId };
  for (const [name, value] of Object.entries(optional)) if (value) params[name] = value;
  if (posted.repeated) params.repeated = '1';
  return { pathname: '/beacon/posted' as const, params };
}

const filled = (value: unknown) => (typeof value === 'string' && value !== '' ? value : null);

/** Null when there is too little to show. */
export function parseContributionPosted(
  params: Record<string, string | string[] | undefined>,
): ContributionPostedParams | null {
  const path = oneOf(PATHS, params.path);
  const outcome = oneOf(OUTCOMES, params.outcome);
  const [title, date, place] = [params.title, params.date, params.place].map(filled);
  if (!path || !outcome || !title || !date || !place) return null;
  return {
    path,
    outcome,
    details: { title, date, place, startTime: filled(params.start), endTime: filled(params.end) },
    eventId: filled(params.event),
    hold: oneOf(BEACON_HOLDS, params.hold),
    businessId: filled(params.business),
    ...(params.repeated === '1' && { repeated: true }),
  };
}

/** Where the poster follows what they have posted. */
export function managePath({ path, businessId }: ContributionPostedParams): string {
  if (path === 'community') return '/account/my-beacons';
  return businessId ? `/account/business/${encodeURIComponent(businessId)}` : '/account/business';
}
