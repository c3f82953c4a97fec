import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, useState } from 'react';

/** Counts the returns to a route, so that its screen can read its data again on each. */
export function useRefocusToken(): number {
  const [token, setToken] = useState(0);
  const seen = useRef(false);

  useFocusEffect(
    useCallback(() => {
      if (seen.current) setToken((returns) => returns + 1);
      seen.current = true;
    }, []),
  );

  return token;
}
