import { useRef } from 'react';

/** Runs work unless other work is under way. It holds at once, before anything is drawn again. */
export function useOneAtATime() {
  const running = useRef(false);
  return {
    isRunning: () => running.current,
    /** Settles with the work, or at once when it is not begun. */
    run(work: () => Promise<void>): Promise<void> {
      if (running.current) return Promise.resolve();
      running.current = true;
      return work().finally(() => {
        running.current = false;
      });
    },
  };
}
