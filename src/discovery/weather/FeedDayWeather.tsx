/*
 * Draws one line for the day selected in the discovery session, at the session's origin. Without a
 * session or a forecast for that day it draws nothing, so it can stand outside a session too.
 */
import { useOptionalDiscoverySession } from '@/discovery/DiscoverySession';
import { useWeatherForecast } from '@/discovery/weather/useWeatherForecast';
import { dayWeatherLine, weatherAtInstant, weatherForDay } from '@/discovery/weather/weather-words';
import { WeatherLine } from '@/discovery/weather/WeatherLine';
import { useOptionalNow } from '@/shell/now';

/** The weather of the selected day, with the current hour's temperature on today. */
export function FeedDayWeather() {
  const session = useOptionalDiscoverySession();
  const now = useOptionalNow();
  const forecast = useWeatherForecast(session?.origin?.latitude, session?.origin?.longitude);
  const day = weatherForDay(forecast, session?.selectedDay.key);
  if (!session || !day) return null;

  // Other days have no current hour, so they get neither a temperature nor a night icon.
  const hour = session.selectedDay.isToday && now ? weatherAtInstant(forecast, Number(now)) : null;
  // The words stay the day's, with the hour's temperature added, while the icon below follows the
  // hour when there is one.
  const text = dayWeatherLine(day, hour);
  if (!text) return null;
  return (
    <WeatherLine
      isDaytime={hour?.isDaytime}
      kind={hour?.kind ?? day.kind}
      label={`Weather: ${text}`}
      onCanvas
      testID="feed-day-weather"
      text={text}
    />
  );
}
