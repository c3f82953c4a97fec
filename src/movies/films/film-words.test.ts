/*
 * Checks the film wording functions and the release facts built on them, mostly at their edges:
 * zero and whole hours, malformed dates, odd spacing and characters outside the basic plane.
 */
import { toNowPlayingFilm } from '@/data/movies/now-playing-film';
import { initialsOf, releaseFacts } from '@/movies/film-page/film-page-words';

import { filmFacts, releaseLabel, runtimeLabel } from './film-words';

/**
 * Goes through the real parser, so fields a case leaves out get the parser's own defaults; the
 * assertion holds while id and title suffice.
 */
const film = (more: object) => toNowPlayingFilm({ id: 1, title: 'A', ...more })!;

it('words runtimes, dates and initials', () => {
  expect([null, 0, 45, 120, 61].map(runtimeLabel)).toEqual([null, null, '45m', '2h', '1h 1m']);
  // February 31 passes because the day is checked for two digits, not against the calendar.
  expect(['2025-03-07', '2025-02-31', '2025-13-01', '2025-3-7'].map(releaseLabel)).toEqual([
    'Mar 7, 2025',
    'Feb 31, 2025',
    null,
    null,
  ]);
  expect(['zenobia', ' ann  bo cole', '𠮷田 a'].map(initialsOf)).toEqual(['Z', 'AB', '𠮷A']);
  expect(filmFacts(film({ genres: ['Drama', 'Crime'], runtimeMinutes: 125 }))).toBe(
    'Drama · 2h 5m',
  );
});

it.each([
  [{ usTheatricalDate: '2024-03-05', releaseDate: '2023-11-20' }, ['In US theaters Mar 5, 2024']],
  [{ usTheatricalDate: '2024-13-05', releaseDate: '2023-11-20' }, ['Released Nov 20, 2023']],
  [{ certification: 'R', runtimeMinutes: 60 }, ['Rated R', 'Runtime 1h']],
  [{}, []],
])('gives the release facts of %j', (fields, facts) => {
  expect(releaseFacts(film(fields)).map(({ label, value }) => `${label} ${value}`)).toEqual(facts);
});
