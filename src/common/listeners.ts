/** Those who want to hear of a change. One who joins while it is told hears only of the next. */
export function createListeners<News = void>() {
  const listeners = new Set<(news: News) => void>();
  return {
    subscribe(listener: (news: News) => void): () => void {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    notify(news: News): void {
      for (const listener of [...listeners]) listener(news);
    },
  };
}
