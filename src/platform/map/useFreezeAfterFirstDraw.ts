import { useState } from 'react';

/** A marker that tracks its view is redrawn on every frame: it does so only until it is drawn. */
export function useFreezeAfterFirstDraw() {
  const [tracksViewChanges, setTracking] = useState(true);
  return {
    tracksViewChanges,
    onLayout: () => void requestAnimationFrame(() => setTracking(false)),
  };
}
