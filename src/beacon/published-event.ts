/** Tells whoever shows events that one has just gone live, so that it appears by itself. */

type Listener = () => void;

const listeners = new Set<Listener>();

export function onPublishedEvent(listener: Listener): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export function announcePublishedEvent(): void {
  for (const listener of [...listeners]) listener();
}
