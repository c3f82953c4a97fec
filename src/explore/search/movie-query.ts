import { searchTerms } from '@/discovery/event-search';

/** "Movie trivia" is a night out, not a screening. */
const GAMES = ['trivia', 'quiz', 'bingo', 'karaoke', 'singo', 'feud'];
const FILM_PHRASES = [
  ...['movie', 'movies', 'film', 'films', 'cinema', 'cinemas', 'showtime', 'showtimes'],
  ...['whats playing', 'what is playing', 'show times', 'show time'],
];

/** Whether the text reads like a question about films. */
export function isMovieQuery(text: string): boolean {
  const terms = ` ${searchTerms(text).join(' ')} `;
  const holds = (phrase: string) => terms.includes(` ${phrase} `);
  return !GAMES.some(holds) && FILM_PHRASES.some(holds);
}
