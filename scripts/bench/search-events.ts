/*
 * Makes the events that the search benchmarks run on. The planned programme is repeated until
 * there are 5,000 records, each with an id of its own, and each call builds new objects.
 */
import { type Event } from '@/data/events/event';
import { sampleEvent, sampleVenue } from '@test/event-samples';

import { VENUES } from '../../backend/program/places';
import { planEvents } from '../../backend/program/plan';

export const SEARCHED_EVENTS = 5000;

/**
 * A fixed moment, so the plan does not hang on the day of the run.
 */
const programme = planEvents(new Date('2026-05-01T17:00:00Z'));

/** The local programme over and over, as records that no search has seen yet. */
export function eventsToSearch(): Event[] {
  return Array.from({ length: SEARCHED_EVENTS }, (_, index) => {
    // The remainder starts the programme again once its last entry is used.
    const { title, category, place, text, deal } = programme[index % programme.length]!;
    return sampleEvent({
      id: String(index),
      title,
      category,
      categories: [category],
      venue: { ...sampleVenue, name: VENUES[place]?.name ?? place },
      description: text,
      dealSummary: deal,
    });
  });
}
