/*
 * Pins down the wording rules that decide whether an event is a film screening, and the reading of
 * a film's name from a title. The tables give each rule and each block by its name beside an event
 * that sets it off. Further tables hold near misses on both sides: words that almost speak for a
 * film, and films that a block almost catches.
 */
import { type Event } from '@/data/events/event';
import { filmNamedInListing } from '@/data/events/films/film-listing';
import { isFilmScreening, screeningEvidence } from '@/data/events/films/film-screening';
import { sampleEvent } from '@test/event-samples';

/**
 * "community" is not among the categories that count against a film, so the category block stays
 * out unless a row sets another one.
 */
const event = (title: string, changes: Partial<Event> = {}) =>
  sampleEvent({ title, category: 'community', ...changes });

describe('what speaks for a film', () => {
  it.each<[string, Event]>([
    ['t_movie', event('Movie Night')],
    ['t_film', event('Short Films Festival')],
    ['t_film', event('An evening of tide pools', { title: 'Screening of Low Tide' })],
    ['t_other', event('Nosferatu with Live Improvised Score')],
    [
      'd_watch',
      event('Friday', { description: 'Come see a free\n family friendly outdoor film.' }),
    ],
    ['d_screen', event('Friday', { description: 'The finale on the big screen!' })],
    ['d_joinfor', event('Friday', { description: 'Join us for the first pirate movie.' })],
    ['d_rating', event('Low Tide', { description: 'Doors at seven. (Rated PG-13)' })],
    ['tag_film', event('Low Tide', { tags: [' Cinema '] })],
  ])('%s', (rule, film) => {
    const { screening, rules } = screeningEvidence(film);
    // Contains rather than equals, since one title can set off several rules: "Screening of Low
    // Tide" gives both `t_film` and `t_other`.
    expect(rules).toContain(rule);
    expect(screening).toBe(true);
  });

  // Each one breaks a pattern narrowly: "movie" runs on into a longer word, the rating has no
  // space before its bracket, and a full stop parts "join us for" from "movie".
  it.each([
    event('Moviegoers’ Breakfast'),
    event('Low Tide', { description: 'Bring a friend(PG)' }),
    event('Friday', { description: 'Join us for cake. Then a movie.' }),
  ])('nothing in $title', (other) => {
    expect(screeningEvidence(other)).toEqual({ screening: false, rules: [], blocked: null });
  });
});

// Every event here has evidence for a film, or `blocked` would be null. "(r)" shows that a rating
// alone does not outweigh a nightlife listing.
describe('what only sounds like a film', () => {
  it.each<[string, Event]>([
    ['game', event('Movie Trivia')],
    ['stage', event('The Movie Musical Jr.')],
    ['other', event('Movie-Themed Party')],
    ['not-screening', event('Film Festival After Party')],
    ['health', event('Free Health Screening')],
    ['sports', event('Super Bowl', { description: 'Watch party on the big screen' })],
    ['category', event('Movie Night', { category: 'live-music' })],
    ['category', event('Low Tide', { category: 'nightlife', description: '(r)' })],
  ])('%s', (blocked, other) => {
    expect(screeningEvidence(other)).toMatchObject({ screening: false, blocked });
  });

  // What lifts the block, in order: a health word without film evidence in title or tags, "movie"
  // in the title against sports, a description that says a film is shown, and "silent film" in the
  // title.
  it.each([
    event('Tuesday Talk', { description: 'Watch a movie about diabetes.' }),
    event('Movie Night: Super Bowl Heroes'),
    event('Movie Night', { category: 'live-music', description: 'We show a classic film.' }),
    event('Silent Film and Organ', { category: 'live-music' }),
  ])('not $title', (film) => expect(isFilmScreening(film)).toBe(true));
});

// Covers both edges of the length limit, 100 characters and 101, and names that merely resemble a
// year or a date.
it.each([
  ['Movie Night: “The Long Pier”', 'The Long Pier'],
  ['Drive-In: 1941', '1941'],
  ['Matinee: May Day', 'May Day'],
  ['Film Fest: The Long Pier', null],
  ['Live Music: The Long Pier', null],
  ['The Long Pier movie', null],
  [': movie', null],
  ['Movie Night: " "', null],
  ['Movie Night: Fri., Mar. 7th, 2026', null],
  ['Movie Night: 7 p.m. – 9:30 PM', null],
  ['Movie Night: 3/7/26', null],
  ['Movie Night: Title TBA.', null],
  [`Movie Night: ${'a'.repeat(100)}`, 'a'.repeat(100)],
  [`Movie Night: ${'a'.repeat(101)}`, null],
])('%s names %s', (title, film) => expect(filmNamedInListing(title)).toBe(film));
