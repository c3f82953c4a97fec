/*
 * Keeps the photos of submissions and sightings in a bucket where members reach only their own.
 * Reading one has a route of its own, which draws a missing photo of a submission, stores it and
 * then leaves the answer to the common storage code.
 */
import { BEACON_IMAGE_TYPES, BEACON_MAX_BYTES } from '@/common/beacon-photo';

import { type Bucket, type Feature, type MemberCall, type State } from '../../feature';
import { drawSampleFlyer } from '../../pictures/sample-flyer';
import { answerStorage, storedFiles } from '../../storage';
import { sightings } from '../community/community-signals';
import { findEvent } from '../events';
import { drawEventFlyer } from '../pictures';
import { inboxPhoto, inboxPlace, type Submission, submissions } from './beacon-submissions';

/**
 * The row must exist before its photo can be written, since the path is compared with the ids of
 * rows that this member owns.
 */
function isOwnPhoto(path: string, call: MemberCall): boolean {
  return [...call.rows(submissions), ...call.rows(sightings)].some(
    ({ id, member_id }) => path === `${id}/original` && member_id === call.member.id,
  );
}

const inbox: Bucket = {
  maxBytes: BEACON_MAX_BYTES,
  types: BEACON_IMAGE_TYPES,
  writes: isOwnPhoto,
  reads: isOwnPhoto,
};

/** The submissions that the backend starts with get their photo when it is first asked for. */
function drawFirstPhoto(state: State, { sample, event_id }: Submission) {
  // A sample flyer comes first, then the flyer of the event that was posted. With neither, nothing
  // is drawn or stored.
  if (sample) return drawSampleFlyer(sample);
  const flyer = findEvent(state, event_id ?? '')?.flyer;
  return flyer && drawEventFlyer(state, flyer.name);
}

export const beaconInbox: Feature = {
  buckets: { 'beacon-inbox': inbox },
  routes: {
    'GET /storage/v1/object/authenticated/beacon-inbox/*': async (request) => {
      const asked = request.rows(submissions).find(({ id }) => request.rest === `${id}/original`);
      // Only a photo not yet stored is drawn, so an uploaded one is kept.
      if (asked && !inboxPhoto(request, asked.id)) {
        const bytes = await drawFirstPhoto(request, asked);
        const place = inboxPlace(asked.id);
        if (bytes) request.rows(storedFiles).push({ place, type: 'image/png', bytes });
      }
      // The route's `*` left only `<id>/original`; the part before it is put back for
      // `answerStorage`.
      const rest = `authenticated/beacon-inbox/${request.rest}`;
      return answerStorage({ ...request, rest }, new Map([['beacon-inbox', inbox]]));
    },
  },
};
