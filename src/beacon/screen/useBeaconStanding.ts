import { useEffect, useEffectEvent, useRef } from 'react';

import { publishingStageOf } from '@/beacon/progress/progress-steps';
import { isSettled, mergePublication } from '@/beacon/progress/publication';
import { useBeaconPublication } from '@/beacon/progress/useBeaconPublication';
import { isStillReading, useBeaconReading } from '@/beacon/progress/useBeaconReading';
import { type BeaconStanding } from '@/beacon/screen/beacon-standing';
import { type BeaconScreenState } from '@/beacon/screen/screen-state';
import { type MyBeaconsState } from '@/beacon/useBeaconHistory';
import { type BeaconRepository } from '@/data/beacons/beacon-repository';
import { announcePublishedEvent } from '@/data/events/published-event';

/** Follows the Vedude on screen through its reading and its publication, also behind other tabs. */
export function useBeaconStanding(
  repository: BeaconRepository | null,
  state: BeaconScreenState,
  list: MyBeaconsState,
): BeaconStanding {
  const open = state.kind === 'open' ? state : undefined;
  const confirmed = state.kind === 'confirmed' ? state : undefined;

  const { reading, gaveUp } = useBeaconReading(
    repository,
    open?.submissionId ?? null,
    open?.requestKey,
  );
  const polled = useBeaconPublication(
    repository,
    confirmed && !isSettled(confirmed.publication) ? confirmed.submissionId : null,
  );
  const publication = confirmed
    ? mergePublication(confirmed.publication, polled.publication)
    : null;

  const wentLive = Boolean(polled.publication?.live);
  const listed = list.beacons?.find(({ id }) => id === open?.submissionId);
  const listIsBehind = !isStillReading(reading) && reading?.status !== listed?.status;
  const refreshList = useEffectEvent(list.refresh);
  useEffect(() => {
    if (wentLive || listIsBehind) refreshList();
  }, [wentLive, listIsBehind]);

  const eventId = publication?.live?.eventId;
  const announced = useRef<string>(undefined);
  useEffect(() => {
    if (!eventId || eventId === announced.current) return;
    announced.current = eventId;
    announcePublishedEvent();
  }, [eventId]);

  const stage =
    publication && publishingStageOf({ ...publication, live: publication.live !== null });
  return {
    reading: open?.typedReading ?? reading,
    gaveUp,
    typed: open?.typed === true || listed?.captureMode === 'typed',
    publication,
    asking: polled.asking,
    publishingStage: open?.confirming ? 'confirming' : stage,
  };
}
