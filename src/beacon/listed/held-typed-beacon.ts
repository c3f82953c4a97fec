import { type BeaconReading, type ConfirmedBeacon } from '@/data/beacons/beacon-reading';
import { type TypedBeaconRepository } from '@/data/beacons/beacon-repository';
import {
  type TypedBeaconAnswer,
  type TypedBeaconListing,
  type TypedBeaconResult,
} from '@/data/beacons/typed-beacon';

/** A typed Vedude that the backend holds because its venue has events on that day. */
export interface HeldTypedBeacon {
  repository: TypedBeaconRepository;
  submissionId: string;
  confirmed: ConfirmedBeacon;
}

/** The backend takes a submission's id for its key, and keeps the details that are not sent. */
export function postAgain(
  { repository, submissionId, confirmed }: HeldTypedBeacon,
  distinctFromListed: boolean,
): Promise<TypedBeaconAnswer> {
  const { event, date, place, startTime, venueId = null } = confirmed;
  return repository.submitTypedBeacon({
    clientKey: submissionId,
    event,
    date,
    place,
    startTime,
    venueId,
    description: null,
    category: null,
    link: null,
    distinctFromListed,
  });
}

/**
 * Only a post tells which venue a typed place was matched to. It publishes the event when what
 * stood in its way has gone meanwhile.
 */
export async function findListed(
  held: HeldTypedBeacon,
): Promise<{ listed: TypedBeaconListing[]; published?: TypedBeaconResult }> {
  const probe = held.confirmed.venueId ? undefined : await postAgain(held, false);
  const result = probe?.ok ? probe.result : undefined;
  if (result?.status === 'published') return { listed: [], published: result };
  const venueId = held.confirmed.venueId ?? result?.venueId;
  return { listed: venueId ? await held.repository.listedAt(venueId, held.confirmed.date) : [] };
}

/** The backend's own reading where it has caught up with its answer, else one made from that. */
export async function readingAfter(
  { repository, submissionId, confirmed }: HeldTypedBeacon,
  { status, eventId, hold, closerLook }: TypedBeaconResult,
): Promise<BeaconReading> {
  const outcome =
    status === 'published'
      ? { status: 'live', ...(eventId && { liveEventId: eventId }) }
      : { status: 'confirmed', hold: hold ?? 'pending', ...(closerLook && { closerLook }) };
  const fresh = await repository.readBeacon(submissionId).catch(() => null);
  return fresh?.status === outcome.status ? fresh : { ...outcome, facts: null, confirmed };
}
