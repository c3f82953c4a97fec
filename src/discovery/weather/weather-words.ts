/*
 * Looks up the day or hour in a forecast and turns it into a short line. Each part of a line is
 * built on its own and is null when unknown; the unknown ones are then filtered out and the rest
 * joined with dots. A line is therefore empty when nothing is known, and callers test for that.
 */
import { formatBriefClock } from '@/common/date-words';
import { HOUR } from '@/common/zoned-time';
import {
  type WeatherDay,
  type WeatherForecast,
  type WeatherHour,
} from '@/data/weather/weather-repository';

/**
 * Drops empty strings as well as null. A temperature of zero survives, as it is already the text
 * "0°" by then.
 */
const present = (value: string | null | undefined): value is string => Boolean(value);
const degrees = (value: number | null | undefined) => (value == null ? null : `${value}°`);
const rainChance = (value: number | null) => (value === null ? null : `${value}% rain`);

export function weatherForDay(
  forecast: WeatherForecast | null | undefined,
  dayKey: string | null | undefined,
): WeatherDay | null {
  // A missing or empty key, a missing forecast and an unknown day all give null.
  return (dayKey && forecast?.days.find((day) => day.date === dayKey)) || null;
}

export function weatherAtInstant(
  forecast: WeatherForecast | null | undefined,
  instant: number,
): WeatherHour | null {
  return (
    forecast?.hours.find((hour) => {
      // The end is exclusive, so at 16:00 sharp the 15:00 hour no longer matches. A time that
      // can't be parsed gives NaN and never matches.
      const start = Date.parse(hour.start);
      return start <= instant && instant < start + HOUR;
    }) ?? null
  );
}

/** A 24-hour clock text as people say it: "3 PM", "3:05 PM". */
export function clockLabel(text: string): string {
  // "15:05" becomes 15 and 5; a text without a colon gets minute zero.
  const [hour = 0, minute = 0] = text.split(':').map(Number);
  return formatBriefClock({ hour, minute });
}

/**
 * Both values share the short form "H 81° L 66°"; one alone reads "High 81°" or "Low 0°".
 */
function highAndLow({ high, low }: WeatherDay): string | null {
  if (high !== null && low !== null) return `H ${high}° L ${low}°`;
  if (high !== null) return `High ${high}°`;
  return low === null ? null : `Low ${low}°`;
}

export function dayWeatherLine(day: WeatherDay, hour?: WeatherHour | null): string {
  const rain = day.rainWindow;
  return [
    day.condition,
    degrees(hour?.temperature),
    highAndLow(day),
    rainChance(day.precipChance),
    rain && `Rain likely ${clockLabel(rain.from)}–${clockLabel(rain.to)}`,
  ]
    .filter(present)
    .join(' · ');
}

/**
 * Clear, 64 and 10 give "Clear · 64° · 10% rain".
 */
export function hourWeatherLine(hour: WeatherHour): string {
  return [hour.condition, degrees(hour.temperature), rainChance(hour.precipChance)]
    .filter(present)
    .join(' · ');
}
