import { useRef } from 'react';

import { withTimeout } from '@/common/time-limit';

/** Some browsers never say that a file dialog was closed. */
const LONGEST_WAIT_MS = 10_000;

/** The photos that a page is still preparing. Whoever sends its form waits for them. */
export function usePhotoPicks() {
  const picks = useRef<{ picture: string; end: Promise<void> }[]>([]);
  const drop = () => {
    picks.current = [];
  };

  return {
    /** Of two picked for the same place, the later one stays, whichever is ready first. */
    add<Photo>(
      picture: string,
      prepare: () => Promise<Photo | null>,
      take: (photo: Photo) => void,
    ): void {
      const own = { picture, end: Promise.resolve() };
      picks.current.push(own);
      own.end = prepare().then((photo) => {
        const place = picks.current.indexOf(own);
        if (place < 0) return;
        const isOver = (pick: typeof own, index: number) =>
          pick === own || (photo !== null && pick.picture === picture && index < place);
        picks.current = picks.current.filter((pick, index) => !isOver(pick, index));
        if (photo) take(photo);
      });
    },

    /** Null when there is nothing to wait for. What takes too long is left out. */
    waitForAll(): Promise<void> | null {
      if (picks.current.length === 0) return null;
      const ends = picks.current.map(({ end }) => end);
      return withTimeout(Promise.all(ends), LONGEST_WAIT_MS).then(drop, drop);
    },
  };
}
