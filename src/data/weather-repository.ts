/*
 * Fetches the forecast for a point, reads the JSON field by field and remembers the outcome in
 * memory. The point is rounded to two decimals, and that text is the key of two maps, one of
 * outcomes with their time and one of requests still under way. A call looks for a fresh outcome,
 * then for a request to join, and only then asks. Failures are remembered as null, but for a
 * shorter time.
 */
import { SALTMERE_WEB_ORIGIN } from '@/common/settings';
import { readSupabaseConfig } from '@/data/backend-config';
import { type HttpClient, platformHttp } from '@/data/backend-request';

export const WEATHER_URL = `${SALTMERE_WEB_ORIGIN}/api/weather`;
/**
 * Fifteen minutes for a forecast, against two for a failure.
 */
export const WEATHER_REUSE_MS = 900_000;
export const WEATHER_RETRY_MS = 120_000;

export const WEATHER_KINDS = [
  'clear',
  'partly-cloudy',
  'cloudy',
  'rain',
  'storm',
  'snow',
  'fog',
  'wind',
  'unknown',
] as const;
/**
 * Derived from the list, so a kind added there is at once known to the type and to `weatherKind`.
 */
export type WeatherKind = (typeof WEATHER_KINDS)[number];

export interface WeatherDay {
  date: string;
  high: number | null;
  low: number | null;
  condition: string | null;
  kind: WeatherKind;
  precipChance: number | null;
  /**
   * Both ends or null, never half a window.
   */
  rainWindow: { from: string; to: string } | null;
}

export interface WeatherHour {
  start: string;
  temperature: number | null;
  precipChance: number | null;
  condition: string;
  kind: WeatherKind;
  isDaytime: boolean;
}

export interface WeatherForecast {
  days: WeatherDay[];
  hours: WeatherHour[];
}

export interface WeatherRepository {
  /** Never rejects: a forecast that can't be had is null. */
  forecast(latitude: number, longitude: number): Promise<WeatherForecast | null>;
}

type Raw = Record<string, unknown>;

const isRecord = (value: unknown): value is Raw => value !== null && typeof value === 'object';
const DAY_KEY = /^\d{4}-\d{2}-\d{2}$/;
const CLOCK = /^\d{2}:\d{2}$/;
/**
 * Open at the end, so that seconds and an offset may follow.
 */
const DATE_TIME = /^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}/;

const matches = (value: unknown, pattern: RegExp): value is string =>
  typeof value === 'string' && pattern.test(value);

function wholeNumber(value: unknown): number | null {
  // Halves round upwards: 71.5 gives 72 and -2.5 gives -2. A number sent as text gives null.
  return typeof value === 'number' && Number.isFinite(value) ? Math.round(value) : null;
}

function weatherKind(value: unknown): WeatherKind {
  return WEATHER_KINDS.find((kind) => kind === value) ?? 'unknown';
}

/**
 * A list of one or none, so that `flatMap` drops a day without a readable date and keeps the
 * others.
 */
function toWeatherDay(raw: unknown): WeatherDay[] {
  if (!isRecord(raw) || !matches(raw.date, DAY_KEY)) return [];
  // The empty object fails both clock tests below, which makes the window null.
  const rain = isRecord(raw.rainWindow) ? raw.rainWindow : {};
  return [
    {
      date: raw.date,
      high: wholeNumber(raw.high),
      low: wholeNumber(raw.low),
      condition: typeof raw.condition === 'string' && raw.condition ? raw.condition : null,
      kind: weatherKind(raw.kind),
      precipChance: wholeNumber(raw.precipChance),
      rainWindow:
        matches(rain.from, CLOCK) && matches(rain.to, CLOCK)
          ? { from: rain.from, to: rain.to }
          : null,
    },
  ];
}

function toWeatherHour(raw: unknown): WeatherHour[] {
  // The pattern checks only the shape: "2026-06-02T25:00" fits it, and `Date.parse` turns it down.
  if (!isRecord(raw) || !matches(raw.start, DATE_TIME) || Number.isNaN(Date.parse(raw.start))) {
    return [];
  }
  return [
    {
      start: raw.start,
      temperature: wholeNumber(raw.temperature),
      precipChance: wholeNumber(raw.precipChance),
      condition: typeof raw.condition === 'string' ? raw.condition : '',
      kind: weatherKind(raw.kind),
      isDaytime: raw.isDaytime !== false,
    },
  ];
}

export function toWeatherForecast(raw: unknown): WeatherForecast | null {
  // Both lists must be there, though either may be empty.
  if (!isRecord(raw) || !Array.isArray(raw.days) || !Array.isArray(raw.hours)) return null;
  return { days: raw.days.flatMap(toWeatherDay), hours: raw.hours.flatMap(toWeatherHour) };
}

export function createWeatherRepository(
  url: string = WEATHER_URL,
  request: HttpClient = platformHttp,
  clock: () => number = Date.now,
): WeatherRepository {
  const known = new Map<string, { forecast: WeatherForecast | null; at: number }>();
  const underWay = new Map<string, Promise<WeatherForecast | null>>();

  // Turns a refusal, a lost connection and unreadable JSON alike into null. As it doesn't reject,
  // the step that clears `underWay` runs after failures too.
  async function ask(latitude: string, longitude: string): Promise<WeatherForecast | null> {
    try {
      const answer = await request(`${url}?lat=${latitude}&lon=${longitude}`, {
        headers: { Accept: 'application/json' },
      });
      return answer.ok ? toWeatherForecast(await answer.json()) : null;
    } catch {
      return null;
    }
  }

  return {
    async forecast(latitude, longitude) {
      if (!Number.isFinite(latitude) || !Number.isFinite(longitude)) return null;
      // 30.361 and 30.364 both become "30.36" and share one forecast.
      const point = [latitude.toFixed(2), longitude.toFixed(2)] as const;
      const key = point.join(',');

      const last = known.get(key);
      if (last) {
        const age = clock() - last.at;
        // An age equal to the limit is already too old.
        if (age < (last.forecast ? WEATHER_REUSE_MS : WEATHER_RETRY_MS)) return last.forecast;
      }
      const pending = underWay.get(key);
      if (pending) return pending;

      // The age counts from the arrival of the answer, not from the asking.
      const asked = ask(...point).then((forecast) => {
        known.set(key, { forecast, at: clock() });
        underWay.delete(key);
        return forecast;
      });
      // Comes before the callback above, which can't run until this code has finished. So the
      // entry is there to be deleted.
      underWay.set(key, asked);
      return asked;
    },
  };
}

/**
 * Undefined until the first call; null once no configuration was found, which is then not looked
 * for again.
 */
let shared: WeatherRepository | null | undefined;

/** One for the whole app, so that all its lines share their forecasts. */
export function createDefaultWeatherRepository(): WeatherRepository | null {
  if (shared === undefined) shared = readSupabaseConfig() ? createWeatherRepository() : null;
  return shared;
}
