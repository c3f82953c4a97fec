/*
 * Loads the forecast for a point through a repository whose factory comes from context. The
 * rounded point is the key of the load, so small moves within the same rounding ask for nothing
 * new.
 */
import { createContext, useContext, useMemo } from 'react';

import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import {
  createDefaultWeatherRepository,
  type WeatherForecast,
  type WeatherRepository,
} from '@/data/weather/weather-repository';

/**
 * The value is a factory, not a repository. A provider should pass a stable function, since a new
 * one makes each consumer create its repository again.
 */
export const WeatherContext = createContext<() => WeatherRepository | null>(
  createDefaultWeatherRepository,
);

/** The forecast for a point; null while it isn't there, for whatever reason. */
export function useWeatherForecast(
  latitude: number | null | undefined,
  longitude: number | null | undefined,
): WeatherForecast | null {
  const createRepository = useContext(WeatherContext);
  const repository = useMemo(() => createRepository(), [createRepository]);
  // 30.3674 becomes "30.37". Comparing with null lets a coordinate of zero through.
  const key =
    repository === null || latitude == null || longitude == null
      ? null
      : `${latitude.toFixed(2)},${longitude.toFixed(2)}`;
  const { value } = useKeyedLoad(
    {
      owner: repository,
      key,
      // Reads the coordinates back from the key, so that the request fits every point that shares
      // it.
      read: () => {
        const [lat, lon] = key!.split(',').map(Number);
        return repository!.forecast(lat!, lon!);
      },
    },
    // Another place's weather would be worse than none.
    { newKey: 'clear', failure: 'clear' },
  );
  return value ?? null;
}
