import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, useState } from 'react';

import { MINUTE } from '@/common/zoned-time';
import { onAppActiveChange } from '@/platform/app-state';

const GROWS_OLD_MS = 15 * MINUTE;

/** What a page has read so long ago may no longer be true. */
export const hasGrownOld = (since: number) => Date.now() - since >= GROWS_OLD_MS;

interface Choices {
  /**
   * Whoever was away from the app for long has returned to the page in front, too. Only for pages on
   * which a reading that fails changes nothing: a phone is picked up before its connection is back.
   */
  countsAbsence?: boolean;
}

/** Counts the returns to a route, so that its screen can read its data again on each. */
export function useRefocusToken({ countsAbsence = false }: Choices = {}): number {
  const [token, setToken] = useState(0);
  const seen = useRef(false);

  useFocusEffect(
    useCallback(() => {
      const comeBack = () => setToken((returns) => returns + 1);
      if (seen.current) comeBack();
      seen.current = true;
      if (!countsAbsence) return;

      let leftAt = Infinity;
      return onAppActiveChange((active) => {
        if (active && hasGrownOld(leftAt)) comeBack();
        // An iPhone says twice that it is left.
        leftAt = active ? Infinity : Math.min(leftAt, Date.now());
      });
    }, [countsAbsence]),
  );

  return token;
}
