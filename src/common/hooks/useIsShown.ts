import { useEffect, useRef } from 'react';

/** For an answer that comes late: it must not speak or move a person who has left. */
export function useIsShown(): () => boolean {
  const shown = useRef(true);
  useEffect(() => {
    shown.current = true;
    return () => {
      shown.current = false;
    };
  }, []);
  return () => shown.current;
}
