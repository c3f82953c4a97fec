/*
 * Runs the film screen against a fake repository, from the id in the path to the links in the
 * showtimes sheet. The `show` helper puts the repository in the context that the screen's film
 * hook reads, so a test controls the answers and can count the requests.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ReactElement } from 'react';

import { type MoviesRepository } from '@/data/movies/movies-repository';
import { toNowPlayingFilm } from '@/data/movies/now-playing-film';
import { MoviesMetadataContext } from '@/movies/films/useNowPlaying';
import * as links from '@/platform/outside/links';
import { renderInSession } from '@test/sample-session';

import { FilmScreen } from './FilmScreen';

/**
 * Built by the real converter from three fields, so everything else is lacking. The `!` holds
 * because this input is complete enough to be accepted.
 */
const HERON = toNowPlayingFilm({ id: 603, title: 'Heron', overview: 'A bird.' })!;
const onBack = jest.fn();
/**
 * The async act lets promises started by the press settle before the test goes on. The first match
 * is pressed, so a pattern may fit several theaters.
 */
const press = (id: string | RegExp) =>
  act(async () => fireEvent.press(screen.getAllByTestId(id)[0]!));

function show(page: ReactElement, film: MoviesRepository['film']) {
  const create = () => ({ film, nowPlaying: jest.fn() });
  return renderInSession(<MoviesMetadataContext value={create}>{page}</MoviesMetadataContext>, []);
}

const showHeron = () =>
  show(<FilmScreen filmId="603" onBack={onBack} />, async () => ({ status: 'ok', value: HERON }));

afterEach(() => jest.restoreAllMocks());

// No id, a word that is also an object property, a fraction and eleven digits: each must end at
// the missing notice without a request.
it.each([undefined, 'constructor', '6.5', '12345678901'])('asks for no film %p', async (id) => {
  const film = jest.fn();
  await show(<FilmScreen filmId={id} onBack={onBack} />, film);
  expect(screen.getByTestId('film-missing')).toBeTruthy();
  expect(film).not.toHaveBeenCalled();
});

it('loads again after a failure, and leaves out what the film lacks', async () => {
  const film = jest.fn().mockResolvedValueOnce({ status: 'failed' });
  await show(<FilmScreen filmId="0603" onBack={onBack} />, film);
  // Set after the first answer was used up, so that the retry succeeds. The press below is not
  // awaited, which leaves the loading state visible for the next check.
  film.mockResolvedValue({ status: 'ok', value: HERON });
  fireEvent.press(screen.getByText('Try again'));
  expect(screen.getByTestId('film-loading')).toBeTruthy();
  expect(await screen.findByTestId('film-title')).toHaveTextContent('Heron');
  // The path said "0603", yet the repository gets the number 603.
  expect(film).toHaveBeenLastCalledWith(603);
  expect(screen.queryByTestId(/^film-(cast|release|watch-trailer|backdrop|genres)$/)).toBeNull();
});

// Layout does not run in tests, so line counts are sent by hand: three leave the link out, four
// bring it in, and pressing it removes both the clamp and the link.
it('offers the rest of a story that fills four lines', async () => {
  await showHeron();
  const story = screen.getByTestId('film-overview-text');
  fireEvent(story, 'textLayout', { nativeEvent: { lines: [1, 2, 3] } });
  expect(screen.queryByText('Read more')).toBeNull();
  fireEvent(story, 'textLayout', { nativeEvent: { lines: [1, 2, 3, 4] } });
  await press('film-overview-more');
  expect(story.props.numberOfLines).toBeUndefined();
  expect(screen.queryByText('Read more')).toBeNull();
});

it('tells of a link that would not open until the next is pressed', async () => {
  // The first link fails and later ones open.
  const openUrl = jest
    .spyOn(links, 'openUrl')
    .mockRejectedValueOnce(new Error())
    .mockResolvedValue();
  await showHeron();
  await press('film-find-showtimes');
  await press(/^showtimes-theater-/);
  await press('showtimes-sheet-close');
  await press('film-find-showtimes');
  // The note outlasts closing and reopening, because the sheet stays mounted and only its
  // `visible` changes.
  expect(screen.getByText("Couldn't open that link.")).toBeTruthy();
  await press('showtimes-fandango-search');
  expect(screen.queryByTestId('showtimes-sheet-failed')).toBeNull();
  expect(openUrl).toHaveBeenLastCalledWith(expect.stringContaining('q=Heron&'));
});
