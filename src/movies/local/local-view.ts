import { type Instant } from '@/common/zoned-time';
import { type Event } from '@/data/events/event';
import {
  groupScreeningsByDay,
  movieStripDays,
  type ScreeningChoice,
  screeningsOn,
  tonightScreenings,
  weekendScreenings,
} from '@/movies/screenings/screening-days';

const idsOf = (events: readonly Event[]) => new Set(events.map(({ id }) => id));

/**
 * Which screenings stand where. Until a day of the strip is chosen the last list is today's, or,
 * when today has none, all that the sections above it leave.
 */
export function localView(
  listed: readonly Event[],
  chosen: ScreeningChoice | null,
  todayKey: string,
  now: Instant,
) {
  const stripDays = movieStripDays(todayKey);
  const tonight = tonightScreenings(listed, todayKey, now);
  const weekend = weekendScreenings(listed, todayKey, idsOf(tonight));
  const todayEmpty = listed.length > 0 && screeningsOn(listed, todayKey).length === 0;
  const holds = chosen?.kind === 'all' || stripDays.some(({ key }) => key === chosen?.key);
  const byDefault: ScreeningChoice = todayEmpty ? { kind: 'all' } : { kind: 'day', key: todayKey };
  const choice = chosen && holds ? chosen : byDefault;
  const above = idsOf(holds ? [] : [...tonight, ...weekend.flatMap(({ events }) => events)]);
  return {
    stripDays,
    daysWithScreenings: new Set(groupScreeningsByDay(listed).map(({ key }) => key)),
    tonight,
    weekend,
    choice,
    chosenScreenings:
      choice.kind === 'day'
        ? screeningsOn(listed, choice.key)
        : listed.filter(({ id }) => !above.has(id)),
  };
}
