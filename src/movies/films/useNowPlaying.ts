/*
 * Loads the national film list or one film and reduces the outcome to a status that screens can
 * switch on. Both public hooks go through useMoviesAnswer, which gets a repository from the
 * context and lets useKeyedLoad run the request.
 */
import { createContext, use, useMemo } from 'react';

import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import {
  createDefaultMoviesRepository,
  type MoviesAnswer,
  type MoviesRepository,
} from '@/data/movies/movies-repository';
import { type NowPlayingFilm, type NowPlayingList } from '@/data/movies/now-playing-film';

/**
 * Holds a function that makes the repository, not the repository itself; a null result means there
 * is no film source.
 */
export const MoviesMetadataContext = createContext<() => MoviesRepository | null>(
  createDefaultMoviesRepository,
);

type Unanswered =
  { status: 'unavailable' } | { status: 'loading' } | { status: 'failed'; retry: () => void };

export type NowPlayingRead = Unanswered | { status: 'listed'; list: NowPlayingList };
export type FilmRead =
  Unanswered | { status: 'missing' } | { status: 'found'; film: NowPlayingFilm };

function useMoviesAnswer<Value>(
  key: string | null,
  ask: (repository: MoviesRepository) => Promise<MoviesAnswer<Value>>,
): Unanswered | { status: 'ok'; value: Value } {
  const create = use(MoviesMetadataContext);
  // Memoized because the repository is the owner of the load, so it should keep its identity
  // between renders.
  const repository = useMemo(() => create(), [create]);
  const { value, loading, reload } = useKeyedLoad(
    { owner: repository, key: repository && key, read: () => ask(repository!) },
    { newKey: 'clear' },
  );
  // Tested before loading, since without a repository the key is null and no read may run; that
  // also justifies the assertion in read.
  if (!repository) return { status: 'unavailable' };
  if (loading) return { status: 'loading' };
  return value?.status === 'ok' ? value : { status: 'failed', retry: reload };
}

/** The national list: it says nothing of what any cinema here shows. */
export function useNowPlaying(): NowPlayingRead {
  const answer = useMoviesAnswer('list', (repository) => repository.nowPlaying());
  return answer.status === 'ok' ? { status: 'listed', list: answer.value } : answer;
}

export function useNowPlayingFilm(filmId: number | null): FilmRead {
  const answer = useMoviesAnswer(filmId === null ? null : String(filmId), (repository) =>
    repository.film(filmId!),
  );
  if (answer.status === 'unavailable') return answer;
  // A null id counts as missing whatever the load reports, because nothing was asked for it.
  if (filmId === null) return { status: 'missing' };
  if (answer.status !== 'ok') return answer;
  return answer.value ? { status: 'found', film: answer.value } : { status: 'missing' };
}
