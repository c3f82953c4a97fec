import { useSyncExternalStore } from 'react';

import { createListeners } from '@/common/listeners';

let count = 0;
const listeners = createListeners();

/** The list of Pages beneath a Page’s screen must not go on calling it connected. */
export function noteDisconnection(): void {
  count += 1;
  listeners.notify();
}

export function useDisconnectionCount(): number {
  return useSyncExternalStore(listeners.subscribe, () => count);
}
