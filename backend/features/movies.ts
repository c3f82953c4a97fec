/*
 * Answers for a film list and for the pictures that it refers to. Film data is worked out from
 * each film's id and today's date, so the same film gives the same cast and picture paths at each
 * request, while its release date moves along with the calendar. The paths lead back to the
 * picture route, which draws the image when it is asked for.
 */
import { addZonedDays, zonedDateKey, zonedDateOf } from '@/common/zoned-time';

import { type Feature } from '../feature';
import { drawActor, drawFilmBackdrop, drawFilmPoster } from '../pictures/film-art';
import { renderPng } from '../pictures/render';
import { ACTORS, type Film, FILMS, PARTS } from '../program/films';
import { Refusal } from '../refusal';

const WINDOW_DAYS = 42;
const CAST_SIZE = 6;

/**
 * Counts calendar days on the zoned date, not spans of 24 hours, so a change of clocks does not
 * shift the result.
 */
const daysAgo = (now: Date, days: number) => zonedDateKey(addZonedDays(zonedDateOf(now), -days));

/** The last of each cast has no photo, and no part is named for them. */
function castOf({ id }: Film) {
  return Array.from({ length: CAST_SIZE }, (_, turn) => {
    // Steps by two through the actors and wraps at the end: film 3 starts from places 3, 5, 7, 9,
    // 11 and 13 before the remainder is taken.
    const actor = (id + turn * 2) % ACTORS.length;
    const known = turn < CAST_SIZE - 1;
    return {
      id: 100 + actor,
      name: ACTORS[actor],
      character: known ? PARTS[(id - 1 + turn) % PARTS.length] : null,
      profilePath: known ? `/actor-${actor}.png` : null,
    };
  });
}

function answerFor(film: Film, now: Date) {
  const { id, art, lacks = [] } = film;
  // Film 107 opened 14 days ago: 107 % 100 is 7, doubled. A film marked as lacking its date gets
  // null, and so has no US date either.
  const opened = lacks.includes('date') ? null : daysAgo(now, (id % 100) * 2);
  return {
    id,
    title: film.title,
    overview: film.story ?? null,
    releaseDate: opened,
    posterPath: art ? `/poster-${id}.png` : null,
    backdropPath: art ? `/backdrop-${id}.png` : null,
    genres: film.genres ?? [],
    runtimeMinutes: film.minutes ?? null,
    trailer: lacks.includes('trailer') ? null : { key: `sample${id}x`, name: 'Official Trailer' },
    cast: lacks.includes('cast') ? [] : castOf(film),
    certification: film.rated ?? null,
    usTheatricalDate: film.rated ? opened : null,
    developmentFixture: true,
  };
}

/**
 * For an actor the number is a place in ACTORS, for a film it is the id. A film without art is
 * refused like an unknown one.
 */
function draw(kind: string | undefined, number: number): string {
  const actor = ACTORS[number];
  if (kind === 'actor' && actor) return drawActor(actor);
  const film = FILMS.find(({ id }) => id === number);
  if (!film?.art) throw new Refusal(404, 'not_found', 'There is no such picture.');
  const art = { title: film.title, ...film.art };
  return kind === 'poster' ? drawFilmPoster(art) : drawFilmBackdrop(art);
}

/** The web service's list of films, and the image service that their pictures come from. */
export const movies: Feature = {
  routes: {
    'GET /api/movies': (request) => {
      const now = request.now();
      const wanted = request.query.get('film');
      // An absent parameter asks for the whole list; an empty one is taken as an id and ends in
      // 404.
      if (wanted === null) {
        const window = { from: daysAgo(now, WINDOW_DAYS), to: daysAgo(now, 0) };
        const films = FILMS.map((film) => answerFor(film, now));
        return { body: { films, window, developmentFixture: true } };
      }
      // Compared as text, so '07' does not find film 7.
      const film = FILMS.find(({ id }) => String(id) === wanted);
      if (!film) throw new Refusal(404, 'not_found', 'There is no such film.');
      return { body: { film: answerFor(film, now), developmentFixture: true } };
    },
    'GET /t/p/*': async ({ rest }) => {
      // A path that does not match leaves all the parts undefined. The number then becomes NaN,
      // which finds no actor and no film, and draw answers 404 before anything is rendered.
      const [, width, kind, number] =
        /^w(185|342|500|780|1280)\/(poster|backdrop|actor)-(\d+)\.png$/.exec(rest) ?? [];
      return {
        headers: { 'Content-Type': 'image/png', 'Cache-Control': 'max-age=600' },
        body: await renderPng(draw(kind, Number(number)), Number(width)),
      };
    },
  },
};
