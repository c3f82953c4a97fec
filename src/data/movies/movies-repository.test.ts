/*
 * Checks how films are read from raw answers, and how the repository stores and shares those
 * answers. The clock is a mock that stands at 0 until a test moves it, so lifetimes are tested to
 * the millisecond without waiting. Requests are counted through the list asked, which shows when a
 * stored answer was used.
 */
import { type FakeAnswer, fakeBackend } from '@test/fake-backend';

import { createMoviesRepository, MOVIES_RETRY_MS, MOVIES_REUSE_MS } from './movies-repository';
import { tmdbImageUrl, toNowPlayingFilm, toNowPlayingList } from './now-playing-film';

/**
 * The smallest film that can be read; the spaces around its title are there to be trimmed.
 */
const FILM = { id: 7, title: ' Heron ' };

function setUp(answer: FakeAnswer) {
  const { asked, http } = fakeBackend(answer);
  const clock = jest.fn(() => 0);
  return { asked, clock, movies: createMoviesRepository('https://web.example/m', http, clock) };
}

describe('a film', () => {
  it.each([null, [], { ...FILM, id: 2.5 }, { ...FILM, id: '7' }, { id: 7, title: ' ' }])(
    'is dropped when it is %j',
    (raw) => expect(toNowPlayingFilm(raw)).toBeNull(),
  );

  // Bad optional fields become null or drop out of their list, and the film itself stays. The two
  // trailer keys differ in length, ten characters against eleven, and only the longer one is read.
  it.each<[string, unknown, unknown]>([
    ['posterPath', '/a_b-1.webp', '/a_b-1.webp'],
    ['posterPath', '/a.JPG', null],
    ['backdropPath', '/../a.jpg', null],
    ['releaseDate', '2025-3-07', null],
    ['runtimeMinutes', 95.5, 96],
    ['runtimeMinutes', 0, null],
    ['genres', [' Drama', ' ', 3], [' Drama']],
    ['genres', 'Drama', []],
    ['trailer', { key: 'abcdefghij' }, null],
    ['trailer', { key: 'abcdefghij_', name: ' ' }, { key: 'abcdefghij_', name: 'Trailer' }],
  ])('reads %s %j as %j', (field, sent, read) => {
    expect(toNowPlayingFilm({ ...FILM, [field]: sent })).toHaveProperty(field, read);
  });

  it('keeps the first eight of the cast that can be read', () => {
    // Twelve entries with null in front: null and the blank name of id 1 are skipped before
    // counting, so the eight kept run to id 8.
    const cast = Array.from({ length: 11 }, (_, id) => ({ id, name: id === 1 ? ' ' : 'A' }));
    const film = toNowPlayingFilm({ ...FILM, cast: [null, ...cast] });
    expect(film?.cast.map(({ id }) => id)).toEqual([0, 2, 3, 4, 5, 6, 7, 8]);
  });

  it('stands once in a list, whose window needs both its ends', () => {
    // The repeated film is kept once and the 3 is dropped, while a window without its other end
    // becomes null.
    const list = toNowPlayingList({ films: [FILM, 3, FILM], window: { from: '2026-01-01' } });
    expect(list).toEqual({ window: null, films: [expect.objectContaining({ title: 'Heron' })] });
  });

  it('has pictures only at safe paths', () => {
    expect(tmdbImageUrl('/a.png', 'w185')).toBe('https://image.tmdb.org/t/p/w185/a.png');
    expect(tmdbImageUrl('//evil.example/a.png', 'w185')).toBeNull();
  });
});

describe('the list', () => {
  it.each<FakeAnswer>([
    { status: 404 },
    { status: 500 },
    { body: {} },
    { text: '<' },
    { lost: true },
  ])('fails on %j', async (answer) =>
    expect(await setUp(answer).movies.nowPlaying()).toEqual({ status: 'failed' }),
  );

  // Good and failed answers are both stored, each for its own time.
  it.each([
    [{ body: { films: [] } }, MOVIES_REUSE_MS],
    [{ status: 500 }, MOVIES_RETRY_MS],
  ])('shares one request, and reuses %j for %d ms', async (answer, life) => {
    const { movies, asked, clock } = setUp(answer);
    await Promise.all([movies.nowPlaying(), movies.nowPlaying()]);
    // One millisecond before the end the stored answer still serves; at exactly its lifetime,
    // below, a second request goes out.
    clock.mockReturnValue(life - 1);
    await movies.nowPlaying();
    expect(asked.map(({ init }) => init)).toEqual([{ headers: { Accept: 'application/json' } }]);
    clock.mockReturnValue(life);
    await movies.nowPlaying();
    expect(asked).toHaveLength(2);
  });
});

describe('one film', () => {
  it('needs no request when the list holds it, or the id is none', async () => {
    const { movies, asked } = setUp({ body: { films: [FILM] } });
    await movies.nowPlaying();
    expect(await movies.film(7)).toMatchObject({ value: { id: 7 } });
    // None of these can be an id, so the answer is “no such film” without a request, and the count
    // stays at the one for the list.
    for (const id of [0, -1, 2.5, NaN]) {
      expect(await movies.film(id)).toEqual({ status: 'ok', value: null });
    }
    expect(asked).toHaveLength(1);
  });

  it.each<[FakeAnswer, object]>([
    [{ status: 404 }, { status: 'ok', value: null }],
    [{ body: { film: { id: 7 } } }, { status: 'failed' }],
    [{ body: { film: FILM, developmentFixture: 1 } }, { value: { developmentFixture: true } }],
  ])('reads %j, and remembers it', async (answer, read) => {
    const { movies, asked } = setUp(answer);
    // The first call only fills the store; the single address at the end proves that the second
    // was answered from it, even after a failure.
    await movies.film(7);
    expect(await movies.film(7)).toMatchObject(read);
    expect(asked.map(({ url }) => url)).toEqual(['https://web.example/m?film=7']);
  });
});
