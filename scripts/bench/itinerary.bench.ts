/*
 * Times all that the itinerary works out from 100 collected events: their order, days, overlaps,
 * notes and progress. The reference is a plain comparison of every pair.
 */
import { HOUR } from '@/common/zoned-time';
import { compareListedEvents } from '@/data/events/chronology';
import { groupItineraryByDay, itineraryOverview } from '@/vaduvodu/itinerary/itinerary-days';
import { listedOverlaps, overlapNote, overlapsByDay } from '@/vaduvodu/itinerary/overlaps';
import { planProgress, planProgressLine } from '@/vaduvodu/itinerary/plan-progress';

import { sampleEvent } from '../../test/event-samples';
import { type Measurement } from './measure';

const FIRST = Date.parse('2026-03-06T10:00:00-06:00');
/**
 * 16:00 on the second day, so the plan has events both behind and ahead of it.
 */
const now = new Date(FIRST + 30 * HOUR);

/** A full Vaduvodu over four days, in no order: each event runs into a dozen others. */
const collected = Array.from({ length: 100 }, (_, index) => {
  // The remainder by 4 picks the day and the other one of 25 half-hour steps: event 5 falls on the
  // second day, 10 steps or five hours in, at 15:00. The 25 events of a day each get a different
  // step.
  const start = FIRST + (index % 4) * 24 * HOUR + (((index * 7) % 25) * HOUR) / 2;
  return sampleEvent({
    id: `event-${index}`,
    title: `Event ${index}`,
    startTime: new Date(start).toISOString(),
    endTime: new Date(start + 3 * HOUR).toISOString(),
  });
});

export const measurement: Measurement = {
  name: 'The itinerary of 100 events with their overlaps (aim: under 10 ms)',
  run() {
    // Sorting works in place, so a copy keeps the collection unordered for the next round.
    const events = [...collected].sort(compareListedEvents);
    const overlaps = listedOverlaps(events);
    return [
      overlapsByDay(groupItineraryByDay(events), overlaps),
      overlaps.map(overlapNote),
      itineraryOverview(events),
      planProgressLine(planProgress(events, now), now),
    ];
  },
  reference: {
    name: 'comparing the times of every pair with Date.parse',
    // Each event meets only those after it, which makes 4,950 pairs with two parses each.
    run: () =>
      collected.map((one, place) =>
        collected
          .slice(place + 1)
          .filter((other) => Date.parse(one.startTime) < Date.parse(other.endTime!)),
      ),
  },
};
