/*
 * Answers the weather route with an invented forecast of 7 days and 48 hours, computed from the
 * date and the coordinates alone. forecast picks a time zone by longitude and takes both lists
 * from weatherOf, so the hours agree with their day. Nothing is stored or fetched.
 */
import { createHash } from 'node:crypto';

import { addZonedDays, HOUR, toZonedIso, zonedDateKey, zonedDateOf } from '@/common/zoned-time';

import { type Feature } from '../feature';
import { Refusal } from '../refusal';

const DAYS = 7;
const HOURS = 48;

interface Sky {
  kind: string;
  condition: string;
  /**
   * From 60 up, the day counts as wet and gets an afternoon rain window.
   */
  rain: number;
}

/** What days are like, in turn. */
const COAST: readonly Sky[] = [
  { kind: 'partly-cloudy', condition: 'Partly Cloudy', rain: 10 },
  { kind: 'clear', condition: 'Sunny', rain: 0 },
  { kind: 'rain', condition: 'Afternoon Showers', rain: 70 },
  { kind: 'fog', condition: 'Morning Fog', rain: 5 },
  { kind: 'storm', condition: 'Thunderstorms Likely', rain: 85 },
  { kind: 'wind', condition: 'Breezy', rain: 10 },
  { kind: 'cloudy', condition: 'Mostly Cloudy', rain: 25 },
  { kind: 'unknown', condition: 'Haze', rain: 0 },
];
const COLD: readonly Sky[] = [
  { kind: 'snow', condition: 'Light Snow', rain: 60 },
  { kind: 'clear', condition: 'Sunny and Cold', rain: 0 },
  { kind: 'cloudy', condition: 'Overcast', rain: 20 },
];

/** Near enough for a forecast: the zone that most people at this longitude keep. */
function timeZoneAt(longitude: number): string {
  // Tested from east to west, so each line needs one bound: -90 fails the first and passes the
  // second, which gives Chicago.
  if (longitude > -86) return 'America/New_York';
  if (longitude > -102) return 'America/Chicago';
  return longitude > -115 ? 'America/Denver' : 'America/Los_Angeles';
}

function numberFrom(words: string, below: number): number {
  // The first two bytes of the hash make a number up to 65535, and the remainder brings it into 0
  // to below - 1.
  return createHash('md5').update(words).digest().readUInt16BE() % below;
}

/** The same day at the same place always has the same weather. */
function weatherOf(day: string, latitude: number, longitude: number) {
  const month = Number(day.slice(5, 7));
  // Close to 1 in July (0.97) and just under 0 in January (-0.03).
  const summer = 1 - Math.abs(month - 7.2) / 6;
  // At latitude 30 this gives 91 in July and 59 in January. At latitude 40 January gives 43, which
  // is under 48 and takes the cold skies.
  const high = Math.round(92 - (latitude - 30) * 1.6 - (1 - summer) * 32);
  const skies = high < 48 ? COLD : COAST;
  // Rounded to whole degrees, so neighbouring points share their sky.
  const place = `${latitude.toFixed(0)} ${longitude.toFixed(0)}`;
  const dayNumber = Date.parse(day) / 86_400_000;
  // Each following day takes the next sky in the list, and the place decides where the turn
  // starts.
  const sky = skies[(dayNumber + numberFrom(place, skies.length)) % skies.length]!;
  // From 4 degrees cooler to 4 warmer.
  const warmer = numberFrom(`${place} ${day}`, 9) - 4;
  return { ...sky, high: high + warmer, low: high + warmer - 15 };
}

function forecast(now: Date, latitude: number, longitude: number) {
  const timeZone = timeZoneAt(longitude);
  const today = zonedDateOf(now, timeZone);
  const days = Array.from({ length: DAYS }, (_, ahead) => {
    const date = zonedDateKey(addZonedDays(today, ahead));
    const { kind, condition, rain, high, low } = weatherOf(date, latitude, longitude);
    const rainWindow = rain >= 60 ? { from: '14:00', to: '18:00' } : null;
    return { date, high, low, condition, kind, precipChance: rain, rainWindow };
  });
  // Starts with the hour already under way: at 10:40 the first entry is 10:00.
  const thisHour = Math.floor(now.getTime() / HOUR) * HOUR;
  const hours = Array.from({ length: HOURS }, (_, ahead) => {
    const start = toZonedIso(thisHour + ahead * HOUR, timeZone);
    // The local hour, read from the two digits after the T.
    const clock = Number(start.slice(11, 13));
    const { kind, condition, rain, high, low } = weatherOf(start.slice(0, 10), latitude, longitude);
    const isWet = rain >= 60 && clock >= 14 && clock < 18;
    const isFoggy = kind === 'fog' && clock >= 5 && clock < 10;
    // A wet day outside 14 to 18 and a foggy one outside 5 to 10 show as partly cloudy, with a
    // chance of 10.
    const isCalm = (rain >= 60 && !isWet) || (kind === 'fog' && !isFoggy);
    const isDaytime = clock >= 6 && clock < 19;
    // At night 'Sunny and Cold' reads 'Clear and Cold'.
    const sky = isDaytime ? condition : condition.replace('Sunny', 'Clear');
    // The cosine puts the low at 4:00, the high at 16:00 and the halfway point at 10:00.
    return {
      start,
      // Coolest before sunrise, warmest in the middle of the afternoon.
      temperature: Math.round(
        low + (high - low) * (0.5 - 0.5 * Math.cos(((clock - 4) / 12) * Math.PI)),
      ),
      precipChance: isCalm ? 10 : rain,
      condition: isCalm ? 'Partly Cloudy' : sky,
      kind: isCalm ? 'partly-cloudy' : kind,
      isDaytime,
    };
  });
  return { days, hours };
}

export const weather: Feature = {
  routes: {
    'GET /api/weather': ({ query, now }) => {
      const [latitude, longitude] = [Number(query.get('lat')), Number(query.get('lon'))];
      // The texts are tested too, because Number turns a missing or empty one into 0, which would
      // pass as a real point.
      if (!query.get('lat') || !query.get('lon') || Number.isNaN(latitude + longitude)) {
        throw new Refusal(400, 'bad_point', 'lat and lon are needed');
      }
      return { body: forecast(now(), latitude, longitude) };
    },
  },
};
