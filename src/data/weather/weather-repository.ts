/*
 * Gets forecasts by point and holds them in memory, so that nearby and repeated calls cost one
 * request. A call rounds its point to a key, returns a remembered outcome that is young enough,
 * else joins a request under way for that key, else sends one. The answer passes through readers
 * that drop unusable days and hours and blank out single bad fields. Whatever goes wrong on the
 * way becomes null, which is remembered too, though more briefly.
 */
import { SALTMERE_WEB_ORIGIN } from '@/common/settings';
import { readSupabaseConfig } from '@/data/backend/backend-config';
import { type HttpClient, platformHttp } from '@/data/backend/backend-request';
import {
  asDay,
  asRow,
  asText,
  isRow,
  matching,
  oneOf,
  readableRows,
  type Row,
} from '@/data/backend/row-fields';

export const WEATHER_URL = `${SALTMERE_WEB_ORIGIN}/api/weather`;
export const WEATHER_REUSE_MS = 900_000;
/**
 * Shorter than the reuse time, so that a brief failure doesn't hide the forecast for a quarter of
 * an hour.
 */
export const WEATHER_RETRY_MS = 120_000;

/**
 * 'unknown' must stay in the list, as `weatherKind` falls back to it.
 */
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
export type WeatherKind = (typeof WEATHER_KINDS)[number];

export interface WeatherDay {
  date: string;
  high: number | null;
  low: number | null;
  condition: string | null;
  kind: WeatherKind;
  precipChance: number | null;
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

const CLOCK = /^\d{2}:\d{2}$/;
/**
 * No end anchor: "2026-06-02T15:00:00-05:00" must match with its seconds and offset.
 */
const DATE_TIME = /^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}/;

function wholeNumber(value: unknown): number | null {
  // `Math.round` takes halves upwards, so -2.5 becomes -2 and not -3.
  return typeof value === 'number' && Number.isFinite(value) ? Math.round(value) : null;
}

function weatherKind(value: unknown): WeatherKind {
  return oneOf(WEATHER_KINDS, value) ?? 'unknown';
}

/**
 * Only the date is indispensable. Any other field that can't be read becomes null, or 'unknown'
 * for the kind.
 */
function toWeatherDay(raw: Row): WeatherDay | null {
  const date = asDay(raw.date);
  if (!date) return null;
  const rain = asRow(raw.rainWindow);
  // Each end is matched by itself, but the window below needs both, so a readable end alone is
  // discarded.
  const [from, to] = [matching(rain?.from, CLOCK), matching(rain?.to, CLOCK)];
  return {
    date,
    high: wholeNumber(raw.high),
    low: wholeNumber(raw.low),
    condition: asText(raw.condition) || null,
    kind: weatherKind(raw.kind),
    precipChance: wholeNumber(raw.precipChance),
    rainWindow: from && to ? { from, to } : null,
  };
}

function toWeatherHour(raw: Row): WeatherHour | null {
  const start = matching(raw.start, DATE_TIME);
  // A start can have the right shape and still be no time, such as one at hour 25, for which
  // `Date.parse` gives NaN.
  if (!start || Number.isNaN(Date.parse(start))) return null;
  // An hour's condition falls back to empty text where a day's falls back to null. Only an
  // explicit false makes it night; a missing flag means day.
  return {
    start,
    temperature: wholeNumber(raw.temperature),
    precipChance: wholeNumber(raw.precipChance),
    condition: asText(raw.condition) ?? '',
    kind: weatherKind(raw.kind),
    isDaytime: raw.isDaytime !== false,
  };
}

export function toWeatherForecast(raw: unknown): WeatherForecast | null {
  // An answer without both lists is a failure and is retried sooner, while two empty lists are a
  // forecast like any other.
  if (!isRow(raw) || !Array.isArray(raw.days) || !Array.isArray(raw.hours)) return null;
  return {
    days: readableRows(raw.days, toWeatherDay),
    hours: readableRows(raw.hours, toWeatherHour),
  };
}

export function createWeatherRepository(
  url: string = WEATHER_URL,
  request: HttpClient = platformHttp,
  clock: () => number = Date.now,
): WeatherRepository {
  // Holds failures as well, with a null forecast. An entry is replaced when its key is asked for
  // again after its time, not removed.
  const known = new Map<string, { forecast: WeatherForecast | null; at: number }>();
  // Holds a request only until it is answered, so that calls made meanwhile share its promise.
  const underWay = new Map<string, Promise<WeatherForecast | null>>();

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
      // Stops before a key is made, as NaN would otherwise become the text "NaN" in the address.
      if (!Number.isFinite(latitude) || !Number.isFinite(longitude)) return null;
      // Text and not numbers, so that the key and the address carry the same two decimals.
      const point = [latitude.toFixed(2), longitude.toFixed(2)] as const;
      const key = point.join(',');

      const last = known.get(key);
      if (last) {
        const age = clock() - last.at;
        // The limit depends on the outcome: after three minutes a forecast is still returned, but
        // a null is asked for again.
        if (age < (last.forecast ? WEATHER_REUSE_MS : WEATHER_RETRY_MS)) return last.forecast;
      }
      const pending = underWay.get(key);
      if (pending) return pending;

      // The outcome is stored and the request removed in one step, so a later call finds one or
      // the other.
      const asked = ask(...point).then((forecast) => {
        known.set(key, { forecast, at: clock() });
        underWay.delete(key);
        return forecast;
      });
      underWay.set(key, asked);
      return asked;
    },
  };
}

let shared: WeatherRepository | null | undefined;

/** One for the whole app, so that all its lines share their forecasts. */
export function createDefaultWeatherRepository(): WeatherRepository | null {
  // Compares with undefined because null is a result too, and must not lead to another look at the
  // configuration.
  if (shared === undefined) shared = readSupabaseConfig() ? createWeatherRepository() : null;
  return shared;
}
