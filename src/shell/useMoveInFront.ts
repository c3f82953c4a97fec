import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { useOwnedState } from '@/common/hooks/useOwnedState';

/**
 * For a move that follows from an answer. When the answer finds the member on another page, the
 * move waits until they are back on this one.
 */
export function useMoveInFront(): (move: () => void) => void {
  const isFocused = useIsFocused();
  const [due, setDue] = useOwnedState<(() => void) | null>(useAuth().user?.id, null);
  const hasMovedOn = useRef(false);
  const moveOn = useEffectEvent((move: () => void) => {
    hasMovedOn.current = true;
    setDue(null);
    move();
  });

  useEffect(() => {
    if (isFocused) hasMovedOn.current = false;
  }, [isFocused]);
  useEffect(() => {
    if (isFocused && due) moveOn(due);
  }, [isFocused, due]);

  return (move) => {
    // What comes of a second press would lead away again from whoever is back.
    if (!hasMovedOn.current) setDue(move);
  };
}
