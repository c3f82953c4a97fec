import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';

/** Moves on once, when its route has the focus: work may end while the member is in another tab. */
export function HandOff({ move }: { move: () => void }) {
  const isFocused = useIsFocused();
  const moved = useRef(false);
  const moveOn = useEffectEvent(move);
  useEffect(() => {
    if (!isFocused || moved.current) return;
    moved.current = true;
    moveOn();
  }, [isFocused]);
  return null;
}
