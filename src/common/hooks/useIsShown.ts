import { useEffect, useRef } from 'react';

/**
 * For an answer that comes late: it must not speak or move a person who has left. A sheet that
 * stays mounted says itself whether it is open.
 */
export function useIsShown(isOpen = true): () => boolean {
  const shown = useRef(isOpen);
  useEffect(() => {
    shown.current = isOpen;
    return () => {
      shown.current = false;
    };
  }, [isOpen]);
  return () => shown.current;
}
