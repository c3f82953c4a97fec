/*
 * Shares one watch on the reduce-motion setting among all components that read it. The first
 * subscriber starts the watch and the last to leave ends it. In between, a changed value is kept
 * here and React is told to read it again.
 */
import { useSyncExternalStore } from 'react';

import { watchAccessibilitySetting } from '@/platform/accessibility/accessibility-setting';

const listeners = new Set<() => void>();
let reduced: boolean | undefined;
let stop: (() => void) | undefined;

function start(): () => void {
  const unwatch = watchAccessibilitySetting('reduceMotion', (value) => {
    if (value === reduced) return;
    reduced = value;
    listeners.forEach((listener) => listener());
  });
  return () => {
    unwatch();
    // Forgotten with the watch, since the setting may change while nobody listens. Until the next
    // watch reports, the hook gives false.
    reduced = undefined;
  };
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  stop ??= start();
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    stop?.();
    stop = undefined;
  };
}

/** Whether the phone's reduce-motion setting is known to be on. */
export function useReduceMotion(): boolean {
  return useSyncExternalStore(
    subscribe,
    () => reduced === true,
    () => false,
  );
}

/** Milliseconds that an animation takes. */
export function motionDuration(normal: number, reduceMotion: boolean, whenReduced = 0): number {
  return reduceMotion ? whenReduced : normal;
}
