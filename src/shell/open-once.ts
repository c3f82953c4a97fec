import { type Href, router, useNavigation } from 'expo-router';
import { CommonActions } from 'expo-router/react-navigation';

import {
  indexInStack,
  paramsOfTarget,
  type RouteTarget,
  type StackEntry,
} from '@/shell/route-target';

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
      router.push(target as Href);
      return;
    }
    const returned = { ...entry, params: paramsOfTarget(target) };
    navigation.dispatch({
      ...CommonActions.reset({
        ...stack,
        index,
        routes: [...stack.routes.slice(0, index), returned],
      }),
      target: stack.key,
    });
  };
}
