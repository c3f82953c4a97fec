/*
 * Renders the movies screen inside a sample session and checks what a user would meet: swiping the
 * shelf, having no film source, and the day wording of screenings. A last test covers the bottom
 * spacing as plain arithmetic. The repository comes in through the context, so no test here
 * reaches the network for films.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { type Event } from '@/data/events/event';
import { type MoviesRepository } from '@/data/movies/movies-repository';
import { toNowPlayingList } from '@/data/movies/now-playing-film';
import { MoviesMetadataContext } from '@/movies/films/useNowPlaying';
import * as links from '@/platform/outside/links';
import { at, eventAt, renderInSession, venueAt } from '@test/sample-session';

import * as grid from './FilmBrowser';
import { consoleBottomSpace } from './landing-layout';
import { MoviesScreen } from './MoviesScreen';
import * as cinemas from './NearbyCinemas';

/**
 * Passing null stands for having no film source at all, which is different from a request that
 * fails.
 */
function show(repository: MoviesRepository | null, events: Event[] = []) {
  return renderInSession(
    <MoviesMetadataContext value={() => repository}>
      <MoviesScreen onBack={jest.fn()} />
    </MoviesMetadataContext>,
    events,
  );
}

// The spies sit on shared modules, so they must be undone or they would leak into later tests.
afterEach(() => jest.restoreAllMocks());

it('draws neither the grid nor the cinemas again at a swipe', async () => {
  const draws = [jest.spyOn(grid, 'FilmBrowser'), jest.spyOn(cinemas, 'NearbyCinemas')];
  // The ids are the array indexes, 0 to 2, and the order of the titles is the order on the shelf.
  const films = ['Heron', 'Egret', 'Ibis'].map((title, id) => ({ id, title }));
  const value = toNowPlayingList({ films })!;
  await show({ nowPlaying: async () => ({ status: 'ok', value }), film: jest.fn() });
  // First proves that both spies really see the draws, then clears the counts; without this the
  // final check could pass on components that never rendered.
  for (const draw of draws) {
    expect(draw).toHaveBeenCalled();
    draw.mockClear();
  }

  const shelf = screen.getByTestId('movies-now-playing-shelf');
  // Scrolls by exactly one snap interval, from the first film to the second, which is why the
  // stage must then read "Egret".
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
  // The async act lets the rejected openUrl settle, so the error message is on screen before it is
  // looked for.
  await act(async () => fireEvent.press(screen.getAllByTestId(/^movies-landing-showtimes-/)[0]!));
  expect(screen.getByText("Couldn't open the theater's site.")).toBeTruthy();
});

it('says of each local screening on which day it is, unless that is today', async () => {
  const movie = (day: number, changes: Partial<Event> = {}) =>
    eventAt(venueAt('Hall'), `Movie Night: ${day}`, {
      category: 'arts-and-culture',
      startTime: at('19:00', day),
      endTime: at('21:00', day),
      ...changes,
    });
  // Day 6 is the session's today, so its label has no date, while days 7 and 8 name theirs. The
  // last event also has an unknown start time, which must replace the hours and not the date.
  await show(null, [movie(6), movie(7), movie(8, { startTimeKnown: false })]);
  const rows = screen.getAllByTestId(/^movies-landing-screening-Movie/);
  // Cuts each label at the venue, leaving the title, day and time to compare.
  expect(rows.map(({ props }) => props.accessibilityLabel.split(', Hall')[0])).toEqual([
    'Movie Night: 6, 7:00 PM - 9:00 PM',
    'Movie Night: 7, Sat, Mar 7, 7:00 PM - 9:00 PM',
    'Movie Night: 8, Sun, Mar 8, Time not listed',
  ]);
  const when = screen.getAllByTestId(/^movies-landing-screening-when-/).at(-1);
  expect(when).toHaveTextContent('Sun, Mar 8 · Time not listed');
});

it('leaves room for the tab bar only when it lies under it', () => {
  // Pins the exact edge: no bar and a bottom of 820 both give 8, and one more, 821, jumps to 122.
  expect([null, 820, 821].map((bottom) => consoleBottomSpace(bottom, 844, 34))).toEqual([
    8, 8, 122,
  ]);
});
