import { useEffect, useRef } from 'react';

import { phoneStorage } from '@/platform/storage/storage';

export const VADUVODU_EXPLAINED_STORAGE_KEY = 'saltmere.vaduvodu-explained.v1';

/** Gives a function to call on each add: true only for the first one ever on this phone. */
export function useFirstAdd(): () => boolean {
  const unexplained = useRef(false);

  useEffect(() => {
    void phoneStorage
      .getItem(VADUVODU_EXPLAINED_STORAGE_KEY)
      .catch(() => null)
      .then((stored) => {
        unexplained.current = stored === null;
      });
  }, []);

  return () => {
    if (!unexplained.current) return false;
    unexplained.current = false;
    phoneStorage.setItem(VADUVODU_EXPLAINED_STORAGE_KEY, '1').catch(() => {});
    return true;
  };
}
