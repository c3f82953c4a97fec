import { createListeners } from '@/common/listeners';

/** Tells whoever shows events that one has just gone live, so that it appears by itself. */

const listeners = createListeners();

export function onPublishedEvent(listener: () => void): () => void {
  return listeners.subscribe(listener);
}

export function announcePublishedEvent(): void {
  listeners.notify();
}
