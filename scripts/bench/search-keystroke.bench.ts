/*
 * Times the event search for each growing text, against a substring test on texts joined and
 * lower-cased beforehand. The same event objects serve all rounds, so the warm-up rounds also take
 * whatever a first search costs.
 */
import { searchEvents } from '@/discovery/event-search';

import { type Measurement } from './measure';
import { eventsToSearch, SEARCHED_EVENTS } from './search-events';

const events = eventsToSearch();
/**
 * A missing venue or deal becomes an empty piece, since join writes undefined as nothing.
 */
const lowered = events.map(({ title, venue, category, description, dealSummary }) =>
  [title, venue?.name, venue?.city, category, description, dealSummary].join(' ').toLowerCase(),
);

/** As they stand in the field after each letter. */
const typed = [
  'jazz brunch',
  'trivia',
  'library',
  'live music gulfport',
  'zydeco',
  'oysters',
].flatMap((text) => Array.from(text, (_, end) => text.slice(0, end + 1)));

export const measurement: Measurement = {
  name: `A letter typed into the search over ${SEARCHED_EVENTS} events`,
  // One run searches once for each text, hence the count of typed.length.
  run: () => typed.map((text) => searchEvents(events, text)),
  count: typed.length,
  reference: {
    name: 'testing each lower-cased text with includes',
    run: () => typed.map((text) => lowered.filter((each) => each.includes(text))),
  },
  aim: 2,
};
