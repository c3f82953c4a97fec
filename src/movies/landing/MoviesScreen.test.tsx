import { act, fireEvent, screen } from '@testing-library/react-native';

import { type MoviesRepository } from '@/data/movies/movies-repository';
import { toNowPlayingList } from '@/data/movies/now-playing-film';
import { MoviesMetadataContext } from '@/movies/films/useNowPlaying';
import * as links from '@/platform/outside/links';
import { renderInSession } from '@test/sample-session';

import * as grid from './FilmBrowser';
import { consoleBottomSpace } from './landing-layout';
import { MoviesScreen } from './MoviesScreen';
import * as cinemas from './NearbyCinemas';

function show(repository: MoviesRepository | null) {
  return renderInSession(
    <MoviesMetadataContext value={() => repository}>
      <MoviesScreen onBack={jest.fn()} />
    </MoviesMetadataContext>,
    [],
  );
}

afterEach(() => jest.restoreAllMocks());

it('draws neither the grid nor the cinemas again at a swipe', async () => {
  const draws = [jest.spyOn(grid, 'FilmBrowser'), jest.spyOn(cinemas, 'NearbyCinemas')];
  const films = ['Heron', 'Egret', 'Ibis'].map((title, id) => ({ id, title }));
  const value = toNowPlayingList({ films })!;
  await show({ nowPlaying: async () => ({ status: 'ok', value }), film: jest.fn() });
  for (const draw of draws) {
    expect(draw).toHaveBeenCalled();
    draw.mockClear();
  }

  const shelf = screen.getByTestId('movies-now-playing-shelf');
  fireEvent.scroll(shelf, {
    nativeEvent: {
      contentOffset: { x: shelf.props.snapToInterval, y: 0 },
      contentSize: { width: 2000, height: 500 },
      layoutMeasurement: { width: 750, height: 500 },
    },
  });
  expect(screen.getByTestId('movies-stage-title')).toHaveTextContent('Egret');
  for (const draw of draws) expect(draw).not.toHaveBeenCalled();
});

it('keeps its cinemas without a source of films', async () => {
  jest.spyOn(links, 'openUrl').mockRejectedValue(new Error());
  await show(null);
  expect(screen.queryByTestId(/^movies-(now-playing|search)|^tmdb-attribution/)).toBeNull();
  expect(screen.getAllByTestId(/^movies-landing-theater-/)).toHaveLength(3);
  await act(async () => fireEvent.press(screen.getAllByTestId(/^movies-landing-showtimes-/)[0]!));
  expect(screen.getByText("Couldn't open the theater's site.")).toBeTruthy();
});

it('leaves room for the tab bar only when it lies under it', () => {
  expect([null, 820, 821].map((bottom) => consoleBottomSpace(bottom, 844, 34))).toEqual([
    8, 8, 122,
  ]);
});
