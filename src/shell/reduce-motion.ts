/*
 * Shares one copy of the phone's reduce-motion setting among the components that ask for it. The
 * first subscriber starts the listening and the last to leave ends it and forgets the value.
 */
import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

const listeners = new Set<() => void>();
/**
 * Undefined until the phone has answered, which counts as off.
 */
let reduced: boolean | undefined;
let stop: (() => void) | undefined;

function start(): () => void {
  let heard = false;
  const apply = (value: boolean) => {
    // The same value again wakes no listener.
    if (value === reduced) return;
    reduced = value;
    listeners.forEach((listener) => listener());
  };
  const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', (value) => {
    heard = true;
    apply(value);
  });
  AccessibilityInfo.isReduceMotionEnabled().then(
    (value) => {
      // A change heard since is newer than this answer.
      if (!heard) apply(value);
    },
    () => {},
  );
  return () => {
    // Makes an answer that is still on its way count as outdated, so it can't refill the value
    // cleared below.
    heard = true;
    subscription.remove();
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
