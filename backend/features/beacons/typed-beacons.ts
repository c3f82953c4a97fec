/*
 * Posts events that a member types in, without a photo or a reading. A new post is checked, stored
 * and published within the same call, and the answer tells whether it went live or is held. A
 * repeat with the same key finds the earlier submission and can at most add that the event is
 * distinct from those listed. `typed_beacon_listed` shows what is already at a venue on a day, by
 * the same lookup that publishing uses to hold an event.
 */
import { randomUUID } from 'node:crypto';

import { parseZonedDateKey, toZonedIso } from '@/common/zoned-time';
import { isEventCategory } from '@/data/events/event';

import { type Feature, forContributors, forMembers, type MemberCall } from '../../feature';
import { raised } from '../../refusal';
import { type EventRow } from '../events';
import { venues } from '../places';
import { listedAt, publish } from './beacon-publishing';
import {
  addSubmission,
  refuseOverDailyLimit,
  type Submission,
  submissions,
} from './beacon-submissions';

const refused = (message: string) => raised(400, message);

/** A submission's own id does for its key, so that it can be posted again from another phone. */
function earlierPost(call: MemberCall, key: string): Submission | undefined {
  // The key may match either column. Another member's submission, or one from a photo, is refused
  // as if it weren't there.
  const found = call.rows(submissions).find(({ id, client_key }) => [id, client_key].includes(key));
  if (found && (found.member_id !== call.member.id || found.capture_mode !== 'typed')) {
    throw raised(404, 'There is no such Beacon');
  }
  return found;
}

/**
 * Anything not live counts as held, with `hold` giving the reason. `created` tells a new post from
 * a repeat.
 */
function resultOf(
  { id, status, event_id, hold, closer_look, details }: Submission,
  created: boolean,
) {
  return {
    submissionId: id,
    status: status === 'live' ? 'published' : 'held',
    eventId: event_id,
    created,
    hold,
    closerLook: closer_look,
    venueId: details?.venue_id ?? null,
  };
}

function listingOf({
  id,
  title,
  local_date,
  start_time_known,
  starts_at,
  ends_at,
  time_zone,
}: EventRow) {
  // Cuts the hours and minutes out of the ISO text, so "2026-03-20T21:00:00" gives "21:00". An
  // event whose start time isn't known gets null for its end too, and so doesn't show the midnight
  // that stands in for it.
  const clock = (instant: string | null) =>
    start_time_known && instant
      ? toZonedIso(Date.parse(instant), time_zone ?? undefined).slice(11, 16)
      : null;
  return { id, title, local_date, start_time: clock(starts_at), end_time: clock(ends_at) };
}

export const typedBeacons: Feature = {
  functions: {
    submit_typed_beacon: forContributors(
      {
        client_key: 'uuid',
        event_name: 'text',
        event_date: 'text',
        place_text: 'text',
        start_time: 'text?',
        end_time: 'text?',
        venue: 'uuid?',
        description: 'text?',
        category: 'text?',
        link: 'text?',
        distinct_from_listed: 'boolean',
      },
      (given, call) => {
        const { client_key, start_time, venue, description, category, link } = given;

        // A repeat keeps what was recorded: all it can add is the member's answer.
        const earlier = earlierPost(call, client_key);
        if (earlier) {
          // Can turn the answer to true but never back, so a retry sent without it doesn't undo
          // it.
          earlier.distinct_from_listed ||= given.distinct_from_listed;
          // Only this hold can be lifted by the answer. Any other repeat returns the present state
          // without publishing again.
          if (earlier.hold === 'already-listed' && !earlier.paused) publish(call, earlier);
          return resultOf(earlier, false);
        }

        const [event, place] = [given.event_name.trim(), given.place_text.trim()];
        const timeIsSound = !start_time || /^([01]\d|2[0-3]):[0-5]\d$/.test(start_time);
        if (!event || !place || !parseZonedDateKey(given.event_date) || !timeIsSound) {
          throw refused('An event needs a name, a day and a place');
        }
        // A chosen venue must be published. With none chosen, publishing finds or adds one from
        // the words of the place.
        if (venue && !call.rows(venues).some(({ id, published }) => published && id === venue)) {
          throw refused('Choose a venue that Saltmere knows');
        }
        // With the eight characters of the scheme, a link comes to 500 at most and holds no
        // spaces.
        if (link && !/^https:\/\/\S{3,492}$/i.test(link)) throw refused('A link begins with https');
        if (description && description.length > 500) {
          throw refused('A description has at most 500 characters');
        }
        if (category && !isEventCategory(category)) throw refused('Choose a category of the list');
        // Follows the lookup of earlier posts and the checks, so a retry after a lost answer isn't
        // refused at the limit, and invalid input is told as such.
        refuseOverDailyLimit(call);

        // Details and `since` are set from the start, so if the date is too far off, the same
        // clock that serves photographed flyers can publish it later.
        const submission = addSubmission(call, {
          id: randomUUID(),
          member_id: call.member.id,
          capture_mode: 'typed',
          since: call.now().getTime(),
          details: {
            event,
            date: given.event_date,
            place,
            start_time,
            end_time: null,
            venue_id: venue,
          },
          client_key,
          description,
          category,
          link,
          distinct_from_listed: given.distinct_from_listed,
        });
        // Changes the submission in place, which is why the result is read from it afterwards.
        publish(call, submission);
        return resultOf(submission, true);
      },
    ),

    typed_beacon_listed: forMembers({ venue: 'uuid', event_date: 'text' }, (given, call) =>
      listedAt(call, given.venue, given.event_date).map(listingOf),
    ),
  },
};
