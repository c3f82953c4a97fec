/*
 * Brings together what is known of the submission on screen and of the one confirmed last, in the
 * form the heading and progress bar read. Two sources feed it: the reading of the open submission,
 * and the publication of the last confirmed one, which is polled until it settles whatever the
 * screen shows. As a side effect it refreshes the member's list when that falls behind, and
 * announces a newly live event to the rest of the app.
 */
import { useEffect, useEffectEvent, useRef } from 'react';

import { publishingStageOf } from '@/beacon/progress/progress-steps';
import { isSettled, mergePublication, publicationOf } from '@/beacon/progress/publication';
import { useBeaconPublication } from '@/beacon/progress/useBeaconPublication';
import { isStillReading, useBeaconReading } from '@/beacon/progress/useBeaconReading';
import { type BeaconStanding } from '@/beacon/screen/beacon-standing';
import { type BeaconScreenState, type LastConfirmed } from '@/beacon/screen/screen-state';
import { type MyBeaconsState } from '@/beacon/useBeaconHistory';
import { type BeaconReading } from '@/data/beacons/beacon-reading';
import { type BeaconRepository } from '@/data/beacons/beacon-repository';
import { announceListingChange } from '@/data/events/listing-changes';

/** Read while it was on its way into the Feed: that reading is not repeated. */
function isBeingPublished(reading: BeaconReading | null): boolean {
  return reading?.status === 'confirmed' && !isSettled(publicationOf(reading));
}

/**
 * Follows the Vedude on screen through its reading, and the one confirmed last through its
 * publication, also behind other tabs.
 */
export function useBeaconStanding(
  repository: BeaconRepository | null,
  state: BeaconScreenState,
  lastConfirmed: LastConfirmed | null,
  list: MyBeaconsState,
): BeaconStanding {
  const open = state.kind === 'open' ? state : undefined;
  const openId = open ? open.submissionId : null;

  const { reading: opened, gaveUp } = useBeaconReading(repository, openId, open?.requestKey);
  // A null id means there is nothing to follow: no confirmation yet, or one whose publication has
  // settled.
  const polled = useBeaconPublication(
    repository,
    lastConfirmed && !isSettled(lastConfirmed.publication) ? lastConfirmed.submissionId : null,
  );
  const followed = lastConfirmed && mergePublication(lastConfirmed.publication, polled.publication);
  const publication = state.kind === 'confirmed' ? followed : null;

  const isFollowed = openId !== null && openId === lastConfirmed?.submissionId;
  // The poll's reading wins only for the same submission, and only while the opened reading is
  // confirmed but unsettled.
  const reading = (isFollowed && isBeingPublished(opened) && polled.reading) || opened;

  const wentLive = Boolean(polled.publication?.live);
  const listed = list.beacons?.find(({ id }) => id === open?.submissionId);
  // With nothing open both statuses are undefined, so the list doesn't count as behind.
  const listIsBehind = !isStillReading(reading) && reading?.status !== listed?.status;
  const refreshList = useEffectEvent(list.refresh);
  useEffect(() => {
    // The effect depends on two booleans, so a list that stays behind after a refresh isn't
    // fetched again and again.
    if (wentLive || listIsBehind) refreshList();
  }, [wentLive, listIsBehind]);

  const eventId = followed?.live?.eventId;
  const announced = useRef<string>(undefined);
  useEffect(() => {
    // Remembers the id so that one event isn't announced twice in a row.
    if (!eventId || eventId === announced.current) return;
    announced.current = eventId;
    announceListingChange();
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
