import { useSyncExternalStore } from 'react';

import { createListeners } from '@/common/listeners';

let count = 0;
const changes = createListeners();

export function noteLateChange(): void {
  count += 1;
  changes.notify();
}

/** For whoever has read the member's businesses too early to know of a change that took its time. */
export const useLateChanges = () => useSyncExternalStore(changes.subscribe, () => count);
