import { createListeners } from '@/common/listeners';

/** Tells whoever lists events that what they show has changed, so that they follow by themselves. */

const listeners = createListeners();

export function onListingChange(listener: () => void): () => void {
  return listeners.subscribe(listener);
}

export function announceListingChange(): void {
  listeners.notify();
}
