import { crowd } from '../../crowd';
import { type Feature, forEveryone } from '../../feature';
import { findEvent } from '../events';
import { countMarks, eventMarkTable } from './event-marks';

export const eventThumbsUp = eventMarkTable('event_thumbs_up');

export const thumbsUp: Feature = {
  tables: [eventThumbsUp],
  functions: {
    // One row for every event asked for: without one the app takes its count for unavailable.
    event_thumbs_up_counts: forEveryone({ event_ids: 'uuids' }, ({ event_ids }, call) =>
      event_ids.map((event_id) => {
        const { count, mine } = countMarks(call.rows(eventThumbsUp), event_id, call.member?.id);
        return {
          event_id,
          thumbs_up: count + crowd(findEvent(call, event_id), 'thumbs', 60),
          mine,
        };
      }),
    ),
  },
};
