import { type ReactNode, useState } from 'react';

import { type NowPlayingFilm } from '@/data/movies/now-playing-film';
import { TrailerModal, type TrailerRequest } from '@/movies/trailer/TrailerModal';

/** A way to play a film's trailer, and the modal to mount for it. */
export function useTrailer(): { watch: (film: NowPlayingFilm) => void; modal: ReactNode } {
  const [request, setRequest] = useState<TrailerRequest | null>(null);
  function watch({ title, trailer }: NowPlayingFilm) {
    if (trailer) setRequest({ filmTitle: title, trailer });
  }
  return {
    watch,
    modal: request && <TrailerModal onClose={() => setRequest(null)} request={request} />,
  };
}
