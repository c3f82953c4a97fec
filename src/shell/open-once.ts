import { router, useNavigation } from 'expo-router';
import { CommonActions } from 'expo-router/react-navigation';

import { comeBackTo } from '@/shell/detours';

/** A path, with or without a query, or a pattern such as "/venue/[id]" with its parameters. */
export type RouteTarget =
  string | { pathname: string; params?: Record<string, string | number | null | undefined> };

/** A screen of a stack; `name` is its pattern within that stack, as in "venue/[id]". */
export interface StackEntry {
  name: string;
  params?: object;
}

function paramsOf(target: RouteTarget): Record<string, string> {
  if (typeof target === 'string') {
    return Object.fromEntries(new URLSearchParams(target.split('?').slice(1).join('?')));
  }
  return Object.fromEntries(
    Object.entries(target.params ?? {}).flatMap(([key, value]) =>
      value == null ? [] : [[key, String(value)]],
    ),
  );
}

/** Only the parameters that are part of the path tell two screens apart. */
function indexInStack(entries: readonly StackEntry[], target: RouteTarget): number {
  const path = typeof target === 'string' ? target.replace(/\?.*$/s, '') : target.pathname;
  const name = path.replace(/^\//, '').replace(/\/$/, '');
  const keys = Array.from(path.matchAll(/\[([^\]]+)\]/g), ([, key]) => key as string);
  const wanted = typeof target === 'string' ? {} : paramsOf(target);
  return entries.findLastIndex((entry) => {
    const held = (entry.params ?? {}) as Record<string, unknown>;
    return (
      entry.name.replace(/\/index$/, '') === name &&
      keys.every((key) => String(held[key] ?? '') === (wanted[key] ?? ''))
    );
  });
}

export function isAlreadyInStack(entries: readonly StackEntry[], target: RouteTarget): boolean {
  return indexInStack(entries, target) !== -1;
}

/**
 * Opens a screen without a second copy of one that is open further down the same stack: that one
 * comes back instead, and the screens above it close.
 */
export function useOpenOnce(): (target: RouteTarget) => void {
  const navigation = useNavigation();

  return (target) => {
    const stack = navigation.getState();
    const index = stack ? indexInStack(stack.routes, target) : -1;
    const entry = stack?.routes[index];
    if (!stack || !entry) {
      router.push(target);
      return;
    }
    comeBackTo(entry.key, stack.routes.slice(index + 1));
    const routes = [...stack.routes.slice(0, index), { ...entry, params: paramsOf(target) }];
    navigation.dispatch({
      ...CommonActions.reset({ ...stack, index, routes }),
      target: stack.key,
    });
  };
}
