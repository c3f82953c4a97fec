/*
 * Checks how clock times, days and hours are put into words, and how a forecast is searched by
 * instant or by day key. The samples start nearly empty, so each case shows what a single known
 * value adds.
 */
import { type WeatherDay } from '@/data/weather/weather-repository';
import {
  clockLabel,
  dayWeatherLine,
  weatherAtInstant,
  weatherForDay,
} from '@/discovery/weather/weather-words';

const nothing: WeatherDay = {
  date: '2026-06-02',
  high: null,
  low: null,
  condition: null,
  kind: 'unknown',
  precipChance: null,
  rainWindow: null,
};
/**
 * The empty condition must vanish from a line without leaving a separator behind.
 */
const hour = {
  start: '2026-06-02T15:00:00-05:00',
  temperature: 88,
  precipChance: null,
  condition: '',
  kind: 'clear' as const,
  isDaytime: true,
};

describe('weather words', () => {
  it.each([
    ['00:00', '12 AM'],
    ['12:00', '12 PM'],
    ['15:05', '3:05 PM'],
  ])('says %s as %s', (text, label) => expect(clockLabel(text)).toBe(label));

  // A low of zero is a real temperature and has to be said, while a lone high or low is spelled
  // out.
  it.each<[Partial<WeatherDay>, string]>([
    [{}, ''],
    [{ condition: 'Clear' }, 'Clear'],
    [{ condition: 'Clear', high: 81, low: 66, precipChance: 20 }, 'Clear · H 81° L 66° · 20% rain'],
    [{ high: 81 }, 'High 81°'],
    [{ low: 0, rainWindow: { from: '14:00', to: '17:30' } }, 'Low 0° · Rain likely 2 PM–5:30 PM'],
  ])('joins what is known of a day: %j', (known, line) =>
    expect(dayWeatherLine({ ...nothing, ...known })).toBe(line),
  );

  it('finds the hour that holds an instant, and the day by its key', () => {
    const forecast = { days: [nothing], hours: [hour] };
    const start = Date.parse(hour.start);
    // The hour includes its first millisecond but not the first of the next hour. An invalid
    // instant matches none.
    expect(weatherAtInstant(forecast, start + 3_599_999)).toBe(hour);
    expect(weatherAtInstant(forecast, start + 3_600_000)).toBeNull();
    expect(weatherAtInstant(forecast, Number.NaN)).toBeNull();
    expect(weatherForDay(forecast, '2026-06-02')).toBe(nothing);
    expect(weatherForDay(forecast, null)).toBeNull();
    // With nothing known of the day, the hour's temperature alone makes the line.
    expect(dayWeatherLine(nothing, hour)).toBe('88°');
  });
});
