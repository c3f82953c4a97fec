import { type Event } from '@/data/events/event';
import { deckFor } from '@/discovery/modes/discovery-modes';
import { HIGH_TIDES_MIN_SCORE, highTidesParts } from '@/discovery/modes/high-tides';
import { isDefinitivelyEnded } from '@/shell/live-state';

export const FORECAST_HIGH_TIDES_MIN_PICKS = 2;

/** The standouts of a range, without the weaker events that fill up a day's deck. */
export function forecastHighTides(events: readonly Event[], now: Date): Event[] {
  const picks = deckFor('high-tides', events, (event) => isDefinitivelyEnded(event, now)).filter(
    (event) => highTidesParts(event).substance >= HIGH_TIDES_MIN_SCORE,
  );
  return picks.length >= FORECAST_HIGH_TIDES_MIN_PICKS ? picks : [];
}
