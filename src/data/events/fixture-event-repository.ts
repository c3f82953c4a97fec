/*
 * Serves events from a list in memory behind the same interface as the backend's repository.
 * `listEvents` turns the query's bounds into instants, keeps the events that pass every filter and
 * sorts them; the two lookups by id ignore those filters.
 */
import { isWithinArea } from '@/common/geography';
import { compareListedEvents, parseEventTime } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { isAtPlace } from '@/data/events/event-place';
import { type EventQuery, isOnQueryDays, queryInstantBounds } from '@/data/events/event-query';
import { type EventRepository } from '@/data/events/event-repository-type';
import { eventCategories } from '@/data/events/event-traits';
import { FIXTURE_EVENTS_WITH_VENUES } from '@/data/fixtures/events-with-venues';

/**
 * An unreadable bound throws, which reaches the caller of `listEvents` as a rejection. An event's
 * own unreadable start merely leaves that event out.
 */
function parseBound(query: EventQuery, name: 'start' | 'end'): number {
  const bound = queryInstantBounds(query)[name];
  const instant = parseEventTime(bound);
  if (instant === null) {
    throw new Error(`EventQuery.${name} is not a valid ISO 8601 timestamp: ${bound}`);
  }
  return instant;
}

/** Answers from a list of events, with the backend's filters. */
export function createFixtureEventRepository(
  events: readonly Event[] = FIXTURE_EVENTS_WITH_VENUES,
): EventRepository {
  return {
    async listEvents(query) {
      const { area, categories, days, venueId } = query;
      const from = parseBound(query, 'start');
      const to = parseBound(query, 'end');
      // The start bound is included and the end bound is not, so adjoining ranges never share an
      // event. Leaving out `categories` lifts that filter, but an empty list matches nothing.
      // `filter` makes a new array, so the sort leaves the given list in its order.
      return events
        .filter((event) => {
          const start = parseEventTime(event.startTime);
          return (
            start !== null &&
            start >= from &&
            start < to &&
            isOnQueryDays(event, days) &&
            isAtPlace(event, venueId) &&
            (!area || isWithinArea(event.venue, area)) &&
            (!categories || eventCategories(event).some((each) => categories.includes(each)))
          );
        })
        .sort(compareListedEvents);
    },

    async getEvent(id) {
      return events.find((event) => event.id === id) ?? null;
    },

    async getEvents(ids) {
      // Results follow the list's order, not that of `ids`; unknown ids are skipped and a repeated
      // id adds nothing.
      return events.filter((event) => ids.includes(event.id));
    },
  };
}
