/*
 * Covers the film-question test on its own, then drives the whole search screen in a sample
 * session. The screen cases type into the real field and read the summary, so they check matching,
 * batches, the opening prompt and recovery from a failed load together.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { isMovieQuery } from '@/explore/search/movie-query';
import { SearchScreen } from '@/explore/search/SearchScreen';
import { sampleEvent } from '@test/event-samples';
import { renderInSession, settle } from '@test/sample-session';

// Phrases match on whole words, so "filmmaker" fails. The curly apostrophe does not stop "what’s
// playing" from matching, whereas the hyphen in "show-times" does.
it.each([
  ['what’s playing tonight', true],
  ['What is playing?', true],
  ['Showtimes', true],
  ['cinema.', true],
  ['film festival', true],
  ['movie trivia', false],
  ['show-times', false],
  ['filmmaker', false],
])('takes "%s" for a question about films: %s', (text, isOne) => {
  expect(isMovieQuery(text)).toBe(isOne);
});

/**
 * Thirty events match "jazz", 29 match "jazz night" and one matches "brun". The batch steps below
 * need a batch of 15 to 28 cards: one must fall short of 29, and two must cover 30.
 */
const events = Array.from({ length: 30 }, (_, index) =>
  sampleEvent({ id: `jazz-${index}`, title: index === 29 ? 'Jazz Brunch' : 'Jazz Night' }),
);
const open = () =>
  renderInSession(
    <SearchScreen onBack={jest.fn()} onOpenMovies={jest.fn()} refocusToken={0} />,
    events,
  );
const type = (text: string) => fireEvent.changeText(screen.getByTestId('search-input'), text);
const summary = () => screen.getByTestId('search-summary');
const hasMore = () => screen.queryByText('Show more results') !== null;

it('searches all categories without a request, a batch at a time', async () => {
  const { listEvents, inSession } = await open();
  await inSession(({ toggleCategory }) => toggleCategory('sports'));
  // Forgets the requests made while opening, so the last check speaks only of what typing caused.
  listEvents.mockClear();

  type(' Jazz ');
  expect(summary()).toHaveTextContent('30 events for “Jazz”');
  fireEvent.press(screen.getByText('Show more results'));
  // Reduces to the same terms as " Jazz ", so the enlarged batch is kept and nothing is left to
  // show.
  type('jazz!');
  expect(hasMore()).toBe(false);
  // New terms bring a new key, which puts the batch back to its first size, short of the 29
  // matches.
  type('jazz night');
  expect(hasMore()).toBe(true);
  fireEvent(screen.getByTestId('search-scroller'), 'layout', {
    nativeEvent: { layout: { height: 800 } },
  });
  // With content 2000 high in a view of 800, the list takes the next batch without a press.
  fireEvent(screen.getByTestId('search-scroller'), 'contentSizeChange', 390, 2000);
  expect(hasMore()).toBe(false);

  type('brun');
  expect(summary()).toHaveTextContent('1 event for “brun”');
  expect(screen.getByTestId('search-result-jazz-29')).toBeOnTheScreen();
  expect(listEvents).not.toHaveBeenCalled();
});

it('stays calm whatever is typed', async () => {
  await open();
  // Dashes and an emoji leave no search terms, so the prompt stays up. One destination shows
  // because the screen was opened with only the Movies action.
  type('--- 🎷');
  expect(screen.getByText(/within 25 miles of Gulfport is here\.$/)).toBeOnTheScreen();
  expect(screen.getAllByTestId(/^search-destination-[a-z]+$/)).toHaveLength(1);
  type(`film ${'x'.repeat(10_000)}`);
  expect(summary()).toHaveTextContent(/^Nothing for “film x{115}…”$/);
  expect(screen.getByTestId('search-movies-link')).toBeOnTheScreen();
  fireEvent.press(screen.getByTestId('search-clear'));
  expect(screen.getByTestId('search-prompt')).toBeOnTheScreen();
});

it('keeps the text through a failure, and visibly tries again', async () => {
  const { listEvents, inSession } = await open();
  type('brunch');
  listEvents.mockRejectedValue(new Error('offline'));
  // A new radius changes the query and forces a fresh read, which meets the rejection set just
  // above.
  await inSession(({ setRadius }) => setRadius(50));
  expect(summary()).toHaveTextContent("Couldn't load events");

  listEvents.mockResolvedValue(events);
  fireEvent.press(screen.getByText('Try again'));
  // Read before settling, to catch the loading words that show the retry has begun.
  expect(summary()).toHaveTextContent('Looking for what’s on…');
  await settle();
  expect(summary()).toHaveTextContent('1 event for “brunch”');
});
