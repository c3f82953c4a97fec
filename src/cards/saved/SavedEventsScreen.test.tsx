/*
 * Runs the saved events screen against a mocked repository and a clock set by hand. Each test sets
 * what the two list calls return, renders through the show helper, and checks cards, notices or
 * messages by test id. The helper returns a function that moves the clock and, if asked, reloads.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { TermsProvider } from '@/auth/terms/TermsProvider';
import { SavedEventsScreen } from '@/cards/saved/SavedEventsScreen';
import { type Event } from '@/data/events/event';
import { createDefaultFavoritesRepository } from '@/data/marks/favorites-repository';
import { sampleEvent } from '@test/event-samples';
import { authOf, render } from '@test/render';

jest.mock('@/data/marks/favorites-repository');

const auth = authOf('ana');
const listFavorites = jest.fn<Promise<Event[]>, []>();
const listStatusNotices = jest.fn();

// Both lists start empty, so a test sets up only what it is about.
beforeEach(() => {
  listFavorites.mockResolvedValue([]);
  listStatusNotices.mockResolvedValue([]);
  jest.mocked(createDefaultFavoritesRepository).mockReturnValue({
    listFavorites,
    listStatusNotices,
    isFavorite: async () => true,
    addFavorite: async () => {},
    removeFavorite: async () => {},
  });
});

async function show(value = auth) {
  const saved = (reloadToken = 0) => (
    <SavedEventsScreen onBack={() => {}} onOpenEvent={() => {}} reloadToken={reloadToken} />
  );
  const view = render(saved(), {
    member: value,
    now: '2026-03-06T12:00:00-06:00',
    wrapper: TermsProvider,
  });
  // An empty async act lets the mocked promises settle, so the first load is on screen before any
  // check.
  await act(async () => {});
  // Without a reload token this falls back to 0, the token of the first render, so only the time
  // changes and nothing is asked for again.
  return async (now: string, reloadToken?: number) => {
    view.rerender(saved(reloadToken), { now });
    await act(async () => {});
  };
}
/**
 * The lookahead skips date labels such as "favorite-date-a", and the hyphen keeps out
 * "favorites-error". Slicing 9 characters removes "favorite-" and leaves the event id.
 */
const cards = () =>
  screen.queryAllByTestId(/^favorite-(?!date)/).map(({ props }) => props.testID.slice(9));

it('lists what is ahead, soonest first, until the minute it ends', async () => {
  listFavorites.mockResolvedValue([
    sampleEvent({ id: 'b' }),
    sampleEvent({ id: 'a' }),
    sampleEvent({ id: 'over', startTime: '2026-03-05T19:00:00-06:00' }),
    sampleEvent({ id: 'undated', startTime: 'soon' }),
    sampleEvent({
      id: 'lunch',
      startTime: '2026-03-06T11:00:00-06:00',
      endTime: '2026-03-06T13:00:00-06:00',
    }),
  ]);
  const change = await show();
  // At noon the lunch that began at 11:00 is still on and comes first. The event from the evening
  // before is gone, and the one whose start cannot be read goes last.
  expect(cards()).toEqual(['lunch', 'a', 'b', 'undated']);
  expect(screen.getByTestId('favorite-date-a')).toHaveTextContent('Fri, Mar 6');
  // The end is exclusive: at exactly 13:00 the lunch has left the list, with no reload.
  await change('2026-03-06T13:00:00-06:00');
  expect(cards()).toEqual(['a', 'b', 'undated']);

  listFavorites.mockRejectedValue(new Error('offline'));
  // The new token forces a second load, which fails; the cards already loaded must stay beside the
  // error.
  await change('2026-03-06T13:00:00-06:00', 1);
  expect(screen.getByTestId('favorites-error')).toBeVisible();
  expect(cards()).toEqual(['a', 'b', 'undated']);
  listFavorites.mockResolvedValue([]);
  await act(async () => fireEvent.press(screen.getByTestId('favorites-retry')));
  expect(screen.queryByTestId('favorites-error')).toBeNull();
  expect(screen.getByTestId('favorites-empty')).toBeVisible();
});

it('says what was cancelled or postponed, with what is known of it', async () => {
  const notice = { id: 'a', title: 'Kite Day', localDate: '2026-03-07', venueName: 'Front Beach' };
  listStatusNotices.mockResolvedValue([
    { ...notice, kind: 'postponed' },
    { id: 'b', title: 'Tin Roof Stories', localDate: 'soon', venueName: null, kind: 'cancelled' },
  ]);
  await show();
  expect(screen.getByTestId('saved-notice-a')).toHaveTextContent(
    'Postponed: Kite Day · Sat, Mar 7 · Front Beach',
  );
  // With an unreadable date and no venue, the title stands alone with no stray separators.
  expect(screen.getByTestId('saved-notice-b')).toHaveTextContent('Cancelled: Tin Roof Stories');
  expect(screen.getByTestId('favorites-empty')).toBeVisible();
});

it('asks for nothing while nobody is signed in', async () => {
  // The mock is shared by the whole file, so calls from earlier tests are dropped before checking
  // that none is made.
  listFavorites.mockClear();
  await show({ status: 'signed-out', signOut: async () => {} });
  expect(screen.getByTestId('saved-events-signed-out')).toBeVisible();
  expect(listFavorites).not.toHaveBeenCalled();
});
