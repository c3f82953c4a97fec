/*
 * Chooses between the forecast hour that holds the event's start and the forecast of its whole
 * day, and draws the choice as one line. The hour is preferred but needs a listed start time and
 * something to say; otherwise the day is tried, and then nothing shows.
 */
import { eventDayKey, parseEventTime } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { hasListedTime } from '@/data/events/event-traits';
import { useWeatherForecast } from '@/discovery/weather/useWeatherForecast';
import {
  dayWeatherLine,
  hourWeatherLine,
  weatherAtInstant,
  weatherForDay,
} from '@/discovery/weather/weather-words';
import { WeatherLine } from '@/discovery/weather/WeatherLine';
import { useNow } from '@/shell/now';

/**
 * Three hours: a start at 19:00 keeps its line through 22:00 and loses it after that.
 */
const SHOWN_AFTER_START_MS = 10_800_000;

/** The weather when an event starts or, failing that, of its day. */
export function EventWeather({ event }: { event: Event }) {
  const now = useNow();
  const forecast = useWeatherForecast(event.venue?.latitude, event.venue?.longitude);
  const start = parseEventTime(event.startTime);
  // This stands below the hooks, which have to run on every render.
  if (!forecast || start == null || start + SHOWN_AFTER_START_MS < Number(now)) return null;

  const hour = hasListedTime(event) ? weatherAtInstant(forecast, start) : null;
  const atStart = hour && hourWeatherLine(hour);
  // An hour with no known values gives an empty text, which falls through to the day.
  if (atStart) {
    return (
      <WeatherLine
        isDaytime={hour.isDaytime}
        kind={hour.kind}
        label={`Weather at the start: ${atStart}`}
        testID="event-weather-hour"
        text={`At the start: ${atStart}`}
      />
    );
  }
  const day = weatherForDay(forecast, eventDayKey(event));
  const line = day && dayWeatherLine(day);
  if (!line) return null;
  return (
    <WeatherLine
      kind={day.kind}
      label={`Weather that day: ${line}`}
      testID="event-weather-day"
      text={`That day: ${line}`}
    />
  );
}
