/*
 * Checks that film details survive the trip through route parameters: bad ids and blank titles
 * give null, and long titles are cut cleanly.
 */
import { filmContextFromParams, theaterRoute } from './movie-paths';

/**
 * The emoji takes units 120 and 121, so a cut at 120 keeps only its first half, which must then
 * go.
 */
const EMOJI_AT_THE_CUT = `${'a'.repeat(119)}🎡 and more`;

it.each([
  ['0012', ' Two\n lines ', { id: 12, title: 'Two lines' }],
  [['1', '2'], ['A', 'B'], { id: 1, title: 'A' }],
  ['1', EMOJI_AT_THE_CUT, { id: 1, title: 'a'.repeat(119) }],
  ['12345678901', 'A', null],
  ['-5', 'A', null],
  [undefined, 'A', null],
  ['1', '   ', null],
])('reads film %j, %j', (film, title, context) => {
  expect(filmContextFromParams(film, title)).toEqual(context);
});

it('carries no half of a character to a theater', () => {
  const carried = (title: string) => theaterRoute('x', { id: 1, title }).params.filmTitle;
  expect(carried(EMOJI_AT_THE_CUT)).toBe('a'.repeat(119));
  expect(carried('\udc00Fair 🎡')).toBe('Fair 🎡');
  expect(theaterRoute('x').params).toEqual({ id: 'x' });
});
