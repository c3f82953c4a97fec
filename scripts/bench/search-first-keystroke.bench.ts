import { searchEvents } from '@/discovery/event-search';

import { eventsToSearch, SEARCHED_EVENTS } from './search-events';

/** At its worst: the screen has had no time to index the events beforehand. */
export async function run(): Promise<void> {
  const times = Array.from({ length: 9 }, () => {
    const events = eventsToSearch();
    const start = performance.now();
    searchEvents(events, 'j');
    return performance.now() - start;
  }).sort((a, b) => a - b);
  console.log(
    `The first letter typed over ${SEARCHED_EVENTS} events: ${times[4]!.toFixed(0)} ms, aim: under 100`,
  );
}
