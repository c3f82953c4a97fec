/*
 * Scores how much an event stands out, from its words, venue, price, categories and picture. Gains
 * and losses are summed apart, so that callers can test for routine or for substance without the
 * rest. `substance` decides whether an event is strong, while `total` adds the picture and serves
 * for ordering.
 */
import { type Event } from '@/data/events/event';
import { eventCategories } from '@/data/events/event-traits';
import {
  ANNUAL_WORDS,
  eventText,
  LANDMARK_VENUE_WORDS,
  NOTABLE_WORDS,
  RECURRENCE_WORDS,
  ROUTINE_WORDS,
  SIGNATURE_WORDS,
} from '@/discovery/modes/mode-keywords';

/** How much an event stands out. */
export interface HighTidesParts {
  /**
   * At most 11: 3 for the title, 1 for "annual", 3 for the venue, 2 for the ticket and 2 for
   * breadth.
   */
  significance: number;
  /** Never above 0: what happens every week stands out less. */
  routine: number;
  art: number;
  substance: number;
  total: number;
}

/** The least substance of a strong pick. */
export const HIGH_TIDES_MIN_SCORE = 2;

const EVERYDAY_CATEGORIES = ['classes-and-workshops', 'trivia-and-games', 'kids-and-family'];

export function highTidesParts(event: Event): HighTidesParts {
  const title = event.title.toLowerCase();
  const isSignature = SIGNATURE_WORDS.test(title);
  const isLandmark = event.venue
    ? LANDMARK_VENUE_WORDS.test(event.venue.name.toLowerCase())
    : false;

  // The two title weights do not add up: "festival celebration" gets 3, not 4.
  const titleWeight = isSignature ? 3 : NOTABLE_WORDS.test(title) ? 1 : 0;
  const annual = ANNUAL_WORDS.test(title) ? 1 : 0;
  const venueWeight = isLandmark ? (event.ticketUrl ? 3 : 2) : 0;
  const commitment = event.ticketUrl ? 2 : event.priceOrCover ? 1 : 0;
  // Counts the categories beyond the first: one gives 0, two give 1, three or more give 2.
  const breadth = Math.min(2, eventCategories(event).length - 1);
  const significance = titleWeight + annual + venueWeight + commitment + breadth;

  let routine = 0;
  if (ROUTINE_WORDS.test(title)) routine -= 4;
  if (RECURRENCE_WORDS.test(eventText(event))) routine -= 2;
  // A signature title is spared this loss, so a children's parade keeps its full weight.
  if (!isSignature && EVERYDAY_CATEGORIES.includes(event.category)) routine -= 1;

  const art = event.imageUrl ? 1 : 0;
  const substance = significance + routine;
  return { significance, routine, art, substance, total: substance + art };
}

export function highTidesScore(event: Event): number {
  return highTidesParts(event).total;
}
