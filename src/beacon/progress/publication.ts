import {
  type BeaconDateReason,
  type BeaconEligibility,
  type BeaconHold,
  type BeaconReading,
  type ConfirmedBeacon,
} from '@/data/beacons/beacon-reading';

/** Where a confirmed Vedude stands. */
export interface BeaconPublication {
  live: { eventId: string | null } | null;
  /** Null once it is live. */
  hold: BeaconHold | null;
  closerLook: boolean;
  eligibility: BeaconEligibility | null;
  dateReason: BeaconDateReason | null;
  publishedDates: readonly string[];
  /** With the dates that were found to be listed already. */
  confirmed: ConfirmedBeacon | null;
}

/** Without a reading, it is taken to be on its way. */
export function publicationOf(reading: BeaconReading | null): BeaconPublication {
  const live = reading?.status === 'live' ? { eventId: reading.liveEventId ?? null } : null;
  return {
    live,
    hold: live ? null : (reading?.hold ?? 'pending'),
    closerLook: !live && reading?.closerLook === true,
    eligibility: reading?.eligibility ?? null,
    dateReason: reading?.dateReason ?? null,
    publishedDates: reading?.publishedDates ?? [],
    confirmed: reading?.confirmed ?? null,
  };
}

/** What a later answer leaves unsaid stays as it was known. */
export function mergePublication(
  known: BeaconPublication,
  later: BeaconPublication | null,
): BeaconPublication {
  if (!later) return known;
  return {
    ...later,
    eligibility: later.eligibility ?? known.eligibility,
    dateReason: later.dateReason ?? known.dateReason,
    publishedDates: later.publishedDates.length > 0 ? later.publishedDates : known.publishedDates,
    confirmed: later.confirmed ?? known.confirmed,
  };
}

/** The backend goes on looking for a place that it hasn't matched. */
export function isStillPublishing(hold: BeaconHold | null): boolean {
  return hold === 'pending' || hold === 'place';
}

export function isSettled({ hold, closerLook }: BeaconPublication): boolean {
  return closerLook || !isStillPublishing(hold);
}
