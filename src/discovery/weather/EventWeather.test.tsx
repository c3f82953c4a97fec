/*
 * Renders the weather line of a sample event at a fixed clock, with a forecast of one day and one
 * hour. Each case changes the event or the clock and compares the spoken label, or null where no
 * line may show. The cases walk through the fallback from hour to day to nothing.
 */
import { act, screen } from '@testing-library/react-native';

import { type Event } from '@/data/events/event';
import { type WeatherForecast } from '@/data/weather/weather-repository';
import { EventWeather } from '@/discovery/weather/EventWeather';
import { WeatherContext } from '@/discovery/weather/useWeatherForecast';
import { sampleEvent } from '@test/event-samples';
import { render } from '@test/render';

const FORECAST: WeatherForecast = {
  days: [
    {
      date: '2026-03-06',
      high: 71,
      low: 58,
      condition: 'Sunny',
      kind: 'clear',
      precipChance: null,
      rainWindow: null,
    },
  ],
  hours: [
    {
      start: '2026-03-06T19:00:00-06:00',
      temperature: 64,
      precipChance: 10,
      condition: 'Clear',
      kind: 'clear',
      isDaytime: false,
    },
  ],
};

/**
 * The hour's line has no high or low, and the day's has no rain, since its chance and window are
 * null.
 */
const AT_START = 'Weather at the start: Clear · 64° · 10% rain';
const THAT_DAY = 'Weather that day: Sunny · H 71° L 58°';

/** The event starts at seven. */
it.each<[string, Partial<Event>, string, string | null]>([
  ['the hour of its start', {}, '12:00', AT_START],
  ['that hour until three hours later', {}, '22:00', AT_START],
  ['nothing after that', {}, '22:01', null],
  ['the day without a listed time', { startTimeKnown: false }, '12:00', THAT_DAY],
  ['the day where no hour is known', { startTime: '2026-03-06T21:00:00-06:00' }, '12:00', THAT_DAY],
  ['nothing on a day not forecast', { startTime: '2026-03-20T19:00:00-05:00' }, '12:00', null],
  ['nothing where the place is not known', { venue: null }, '12:00', null],
])('says the weather of %s', async (_, changes, clock, spoken) => {
  // The parameters are declared only to type the recorded calls.
  const forecast = jest.fn(async (_latitude: number, _longitude: number) => FORECAST);
  render(
    <WeatherContext value={() => ({ forecast })}>
      <EventWeather event={sampleEvent(changes)} />
    </WeatherContext>,
    { now: `2026-03-06T${clock}:00-06:00` },
  );
  // Lets the forecast's promise settle and the line render.
  await act(async () => {});
  // The coordinates are those asked for after rounding to two decimals. Without a venue the
  // forecast must not be requested at all.
  expect(forecast.mock.calls).toEqual(changes.venue === null ? [] : [[30.37, -89.09]]);
  expect(screen.queryByRole('img')?.props.accessibilityLabel ?? null).toBe(spoken);
});
