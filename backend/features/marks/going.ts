/*
 * Records who is going to an event and tells how many, as long as the event is listed and not
 * over. The same test guards new marks and counts, so events that have closed are missing from the
 * answer. Small totals are withheld.
 */
import { crowd } from '../../crowd';
import { type Feature, forEveryone, type State } from '../../feature';
import { findEvent, isOver } from '../events';
import { countMarks, eventMarkTable } from './event-marks';
import { dellasPicks, markForDella } from './favorites';

/**
 * An unknown event has no status and so counts as closed.
 */
function isOpen(state: State, eventId: string): boolean {
  const event = findEvent(state, eventId);
  return event?.status === 'listed' && !isOver(event, state);
}

export const eventGoing = eventMarkTable('event_going', (eventId, call) => isOpen(call, eventId));

/** Fewer than this could be told apart by name, so their number is kept back. */
const LEAST_TOLD = 3;

export const going: Feature = {
  tables: [eventGoing],
  functions: {
    event_going_counts: forEveryone({ event_ids: 'uuids' }, ({ event_ids }, call) =>
      event_ids
        .filter((id) => isOpen(call, id))
        .map((event_id) => {
          const { count, mine } = countMarks(call.rows(eventGoing), event_id, call.member?.id);
          const total = count + crowd(findEvent(call, event_id), 'going', 140);
          // A total of 1 or 2 becomes null, while 0 and 3 are told as they are. The caller's own
          // mark is reported in any case.
          return { event_id, going: total > 0 && total < LEAST_TOLD ? null : total, mine };
        }),
    ),
  },
  seed(state) {
    const open = dellasPicks(state, [
      'Symphony by the Sound: An Evening of Film Music',
      'After Bedtime: Improv Comedy',
      'Sunday Jazz Brunch',
      'Seabright Sharks vs. Bayou Bandits',
    ]);
    state.rows(eventGoing).push(...markForDella(state, open));
  },
};
