import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';

import { onAppActiveChange } from '@/platform/app-state';

/**
 * Runs the newest `close` when the screen loses focus, the caller unmounts or the app leaves the
 * foreground, so that no sound goes on unseen. It may run more than once.
 */
export function useCloseOnLeave(close: () => void): void {
  const newest = useRef(close);
  useLayoutEffect(() => {
    newest.current = close;
  });

  useFocusEffect(useCallback(() => () => newest.current(), []));
  useEffect(
    () =>
      onAppActiveChange((active) => {
        if (!active) newest.current();
      }),
    [],
  );
}
