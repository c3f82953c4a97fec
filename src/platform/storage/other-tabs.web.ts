/** Hears of what another tab has written under this key. Gives the way to stop. */
export function onStoredByOtherTab(key: string, listener: () => void): () => void {
  const hear = (event: StorageEvent) => event.key === key && listener();
  window.addEventListener('storage', hear);
  return () => window.removeEventListener('storage', hear);
}
