/*
 * Maps each kind of weather to a pair of symbol names, one in the style of SF Symbols and one in
 * that of Material Symbols; the `Record` type makes a new kind without an icon a type error.
 */
import { type WeatherKind } from '@/data/weather/weather-repository';
import { type SymbolNames } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';

export const WEATHER_ICONS: Record<WeatherKind, SymbolNames> = {
  clear: icon('sun.max.fill', 'sunny'),
  'partly-cloudy': icon('cloud.sun.fill', 'partly_cloudy_day'),
  cloudy: icon('cloud.fill', 'cloud'),
  rain: icon('cloud.rain.fill', 'rainy'),
  storm: icon('cloud.bolt.rain.fill', 'thunderstorm'),
  snow: icon('cloud.snow.fill', 'weather_snowy'),
  fog: icon('cloud.fog.fill', 'foggy'),
  wind: icon('wind', 'air'),
  unknown: icon('cloud', 'cloud'),
};

/**
 * Holds just the kinds whose daytime icon shows the sun; a lookup of another kind gives undefined.
 */
export const WEATHER_NIGHT_ICONS: Partial<Record<WeatherKind, SymbolNames>> = {
  clear: icon('moon.stars.fill', 'bedtime'),
  'partly-cloudy': icon('cloud.moon.fill', 'partly_cloudy_night'),
};
