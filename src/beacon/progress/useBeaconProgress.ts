/*
 * Holds a percentage that jumps to a band's floor at once and then creeps within the band on a
 * timer. The floor is applied during render, the creep by ticks, and both go through the same held
 * state.
 */
import { useEffect, useRef, useState } from 'react';

import {
  nextProgress,
  PROGRESS_COMPLETE,
  PROGRESS_TICK_MS,
  type ProgressBand,
  progressInBand,
} from '@/beacon/progress/progress-bands';

/**
 * Defined once, because a new function on each render would restart both effects.
 */
const systemClock = () => Date.now();

/** A percentage that never falls within one `sequence`. The creep counts from a change of `key`. */
export function useBeaconProgress(
  sequence: string,
  key: string,
  band: ProgressBand | null,
  complete: boolean,
  reduceMotion: boolean,
  clock = systemClock,
): number {
  const target = complete ? PROGRESS_COMPLETE : (band?.floor ?? 0);
  const [held, setHeld] = useState({ sequence, value: target });
  const value = held.sequence === sequence ? nextProgress(held.value, target) : target;
  // Setting state during render is allowed only behind such a check, which is false on the next
  // pass.
  if (held.sequence !== sequence || held.value !== value) setHeld({ sequence, value });

  const startedAt = useRef(0);
  useEffect(() => {
    startedAt.current = clock();
  }, [key, clock]);

  useEffect(() => {
    if (!band || complete || reduceMotion) return;
    const tick = setInterval(() => {
      const crept = progressInBand(band, clock() - startedAt.current);
      // Returning `now` unchanged spares a redraw and ignores a tick from another sequence.
      setHeld((now) =>
        now.sequence === sequence && crept > now.value ? { sequence, value: crept } : now,
      );
    }, PROGRESS_TICK_MS);
    return () => clearInterval(tick);
  }, [sequence, key, band, complete, reduceMotion, clock]);

  return value;
}
