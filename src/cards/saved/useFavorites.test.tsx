/*
 * Checks how presses on save controls combine with answers from the backend, across a single
 * event's toggle, the cards of a list and the saved list itself. Each repository call waits until
 * the test answers or fails it by a label such as "add a", so the tests choose the order in which
 * answers arrive. That order is the point of most cases: a press must show at once, outlast older
 * answers and stay with the member who made it.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type ReactNode } from 'react';

import { useCardFavorites } from '@/cards/saved/useCardFavorites';
import {
  FAVORITE_ACCOUNT_NOTE,
  FAVORITE_FAILED_NOTE,
  useFavoriteControl,
  useFavoriteToggle,
} from '@/cards/saved/useFavorites';
import { useFavoritesList } from '@/cards/saved/useFavoritesList';
import {
  createDefaultFavoritesRepository,
  type FavoritesRepository,
} from '@/data/marks/favorites-repository';
import { NowProvider } from '@/shell/now';
import { deferredMemberRepositories } from '@test/deferred-repositories';
import { sampleEvent } from '@test/event-samples';

jest.mock('@/data/marks/favorites-repository');

/**
 * Maps each repository method to the short word used in labels: isFavorite for event a is answered
 * as "is a", and listFavorites, which takes no id, as "list".
 */
const OPERATIONS = {
  listFavorites: 'list',
  listStatusNotices: 'notices',
  isFavorite: 'is',
  addFavorite: 'add',
  removeFavorite: 'remove',
};
const { signIn, signOut, restore, createRepository, wrapper } =
  deferredMemberRepositories<FavoritesRepository>(OPERATIONS);
type Member = ReturnType<typeof signIn>;
/**
 * Fixes the time for tests that mount the saved list, which leaves out events that are over.
 */
const atNoon = (props: { children: ReactNode }) => (
  <NowProvider now={new Date('2026-03-06T12:00:00-06:00')}>{wrapper(props)}</NowProvider>
);

// Each test starts signed out. Hooks that look up the member's own repository get the deferred one
// through the mocked factory.
beforeEach(() => {
  signOut();
  jest.mocked(createDefaultFavoritesRepository).mockImplementation(createRepository);
});

describe('one event', () => {
  const show = ({ repository }: Member, id = 'a') =>
    renderHook(({ id }: { id: string }) => useFavoriteToggle(repository, id), {
      initialProps: { id },
      wrapper,
    });

  it('keeps a press whatever was asked before it', async () => {
    const ana = signIn('ana');
    const { result } = show(ana);
    // Nothing has answered yet, so the state is undefined; a press treats that as not saved and
    // sends an add.
    expect(result.current.saved).toBeUndefined();
    act(() => result.current.toggle());
    expect(result.current).toMatchObject({ saved: true, busy: true });
    // This reading was asked for before the press, so its "false" must not undo the press.
    await ana.answer('is a', false);
    expect(result.current.saved).toBe(true);
    await ana.answer('add a');
    expect(result.current).toMatchObject({ saved: true, busy: false, failed: false });
  });

  // When the add fails, the event is read again to learn what the backend holds. That reading
  // fails too, so the state falls back to the first answer, true, and the failure is reported.
  it('goes back after a failure, to what is known by then', async () => {
    const ana = signIn('ana');
    const { result } = show(ana);
    act(() => result.current.toggle());
    await ana.answer('is a', true);
    await ana.fail('add a');
    await ana.fail('is a');
    expect(result.current).toMatchObject({ saved: true, busy: false, failed: true });
    // The next press starts from the restored true, so it sends a remove, and it clears the
    // failure at once.
    act(() => result.current.toggle());
    expect(ana.waiting()).toEqual(['remove a']);
    expect(result.current).toMatchObject({ saved: false, failed: false });
  });

  it('shows what the backend holds after a lost answer', async () => {
    const ana = signIn('ana');
    const { result } = show(ana);
    await ana.answer('is a', false);
    act(() => result.current.toggle());
    await ana.fail('add a');
    // The add reported an error, but the fresh reading says the event is saved. The press got what
    // it wanted, so no failure is shown.
    await ana.answer('is a', true);
    expect(result.current).toMatchObject({ saved: true, busy: false, failed: false });
  });

  it('asks anew for another event', async () => {
    const ana = signIn('ana');
    const { result, rerender } = show(ana);
    await ana.answer('is a', true);
    rerender({ id: 'b' });
    // The answer for a must not show for b, so the state is unknown again until b has its own.
    expect(result.current.saved).toBeUndefined();
    await ana.answer('is b', false);
    expect(result.current.saved).toBe(false);
  });

  // The add for b is left unanswered throughout, to show that a pending save on one event does not
  // hold up the reading of another.
  it('is read at once while another event is still being saved', async () => {
    const ana = signIn('ana');
    const other = show(ana, 'b');
    await ana.answer('is b', false);
    act(() => other.result.current.toggle());
    const { result } = show(ana);
    await ana.answer('is a', true);
    expect(result.current.saved).toBe(true);
  });
});

describe('the cards of a list', () => {
  const show = () =>
    renderHook(({ token }: { token: number }) => useCardFavorites(token), {
      initialProps: { token: 0 },
      wrapper,
    });
  const saved = (...ids: string[]) => ids.map((id) => sampleEvent({ id }));

  it('send one request for two quick presses, and other cards’ beside it', async () => {
    const ana = signIn('ana');
    const { result } = show();
    await ana.answer('list', saved());
    // Both presses on a come from the same render, so each asks to save; the second must not send
    // another request or turn into a remove.
    act(() => {
      result.current('a').onPress();
      result.current('a').onPress();
      result.current('b').onPress();
    });
    expect(ana.waiting()).toEqual(['add a', 'add b']);
  });

  it('keep a press that the list read meanwhile does not know of', async () => {
    const ana = signIn('ana');
    const { result, rerender } = show();
    await ana.answer('list', saved('b'));
    act(() => result.current('a').onPress());
    // The new token asks for the list while the add is still pending, so that list may lack a even
    // though the save succeeds.
    rerender({ token: 1 });
    await ana.answer('add a');
    await ana.answer('list', saved('b'));
    // The list without a was asked for before the add was answered, so the press still counts.
    expect(['a', 'b'].map((id) => result.current(id).saved)).toEqual([true, true]);

    // Removed on another screen since: a list asked for after the press has the last word.
    rerender({ token: 2 });
    await ana.answer('list', saved('b'));
    expect(['a', 'b'].map((id) => result.current(id).saved)).toEqual([false, true]);
  });

  it('put a failed press back and say so until the next', async () => {
    const ana = signIn('ana');
    const { result } = show();
    await ana.answer('list', saved('a'));
    act(() => result.current('a').onPress());
    expect(result.current('a')).toMatchObject({ saved: false, busy: true, note: null });
    // The failed remove is followed by a reading of a, which finds it still saved. The press did
    // not get its way, so the card goes back to saved and carries the note; b stays without one.
    await ana.fail('remove a');
    await ana.answer('is a', true);
    expect(result.current('a')).toMatchObject({ saved: true, note: FAVORITE_FAILED_NOTE });
    expect(result.current('b').note).toBeNull();
    act(() => result.current('a').onPress());
    expect(result.current('a').note).toBeNull();
  });

  it('show nothing of one member to the next', async () => {
    const ana = signIn('ana');
    const { result, rerender } = show();
    await ana.answer('list', saved('a'));
    act(() => {
      result.current('b').onPress();
      result.current('c').onPress();
    });
    await ana.fail('add c');
    // Ana now has three kinds of state: a saved, b still being sent and c with a failure. None of
    // it may reach the next member.
    await ana.fail('is c');

    const ben = signIn('ben');
    rerender({ token: 0 });
    const nothing = { saved: undefined, busy: false, note: null };
    for (const id of ['a', 'b', 'c']) expect(result.current(id)).toMatchObject(nothing);
    await act(async () => result.current('b').onPress());
    // Ben's press on b sends his own add although Ana's for the same event is still pending. The
    // labels are sorted because their order does not matter here.
    expect(ben.waiting().sort()).toEqual(['add b', 'list']);
    await ana.fail('add b');
    await ana.fail('is b');
    // Ana's failures arrive after Ben's press on the same event and must not mark his as failed.
    expect(result.current('b')).toMatchObject({ saved: true, busy: true, note: null });
  });

  it('tell a visitor on the card pressed last, until somebody signs in', () => {
    const { result, rerender } = show();
    const noted = () =>
      ['a', 'b'].filter((id) => result.current(id).note === FAVORITE_ACCOUNT_NOTE);
    // With nobody signed in, a press sends nothing and only puts the account note on that card.
    act(() => result.current('a').onPress());
    act(() => result.current('b').onPress());
    expect(noted()).toEqual(['b']);
    signIn('ana');
    // Signing in drops the note for good: signing out again further down does not bring it back.
    rerender({ token: 0 });
    expect(noted()).toEqual([]);
    signOut();
    rerender({ token: 0 });
    expect(noted()).toEqual([]);
  });
});

it('tells a visitor beside a control of its own', async () => {
  restore();
  const { result, rerender } = renderHook(() => useFavoriteControl('a'), { wrapper });
  act(() => result.current.press());
  expect(result.current).toMatchObject({ isSaved: false, showSignIn: true });
  const ana = signIn('ana');
  rerender({});
  expect(result.current.showSignIn).toBe(false);
  // A failed first reading leaves the state unknown, which does not block saving: the next press
  // still sends an add.
  await ana.fail('is a');
  act(() => result.current.press());
  await ana.answer('add a');
  expect(result.current).toMatchObject({ isSaved: true, showFailed: false });
});

it('shows a press wherever the member goes before it was sent', async () => {
  const ana = signIn('ana');
  const page = renderHook(() => useFavoriteToggle(ana.repository, 'a'), { wrapper });
  await ana.answer('is a', false);
  act(() => page.result.current.toggle());
  // The control that sent the press is gone while the add is pending; hooks mounted from here on
  // must still show it.
  page.unmount();

  const { result } = renderHook(
    () => ({
      list: useFavoritesList(ana.repository).events,
      cards: useCardFavorites(0),
      page: useFavoriteToggle(ana.repository, 'a').saved,
    }),
    { wrapper: atNoon },
  );
  const other = sampleEvent({ id: 'b' });
  // The saved list and the cards each ask for the list themselves, hence two answers. Both lack a,
  // because the add has not been answered yet.
  await ana.answer('list', [other]);
  await ana.answer('list', [other]);
  await ana.answer('is a', false);
  // The cards and the page already show a as saved, but the list still holds b alone until it is
  // read again.
  expect(result.current).toMatchObject({ list: [{ id: 'b' }], page: true });
  expect(['a', 'b'].map((id) => result.current.cards(id).saved)).toEqual([true, true]);

  await ana.answer('add a');
  // Once the add succeeds, the saved list is asked for again without a new token, and a then
  // appears in it.
  expect(ana.waiting()).toEqual(['list']);
  await ana.answer('list', [other, sampleEvent({ id: 'a' })]);
  expect(result.current).toMatchObject({ list: [{ id: 'a' }, { id: 'b' }], page: true });
});

it('never says that nothing is saved while the first save is on its way', async () => {
  const ana = signIn('ana');
  // This event began the evening before the fixed noon, so the list that holds only it has nothing
  // left to show.
  const over = sampleEvent({ id: 'over', startTime: '2026-03-05T19:00:00-06:00' });
  const { result } = renderHook(
    () => ({
      list: useFavoritesList(ana.repository).events,
      page: useFavoriteToggle(ana.repository, 'a'),
    }),
    { wrapper: atNoon },
  );
  act(() => result.current.page.toggle());
  await ana.answer('list', [over]);
  // Undefined rather than an empty array: a save is pending, so the empty message would be wrong
  // if it succeeds.
  expect(result.current.list).toBeUndefined();
  await ana.answer('is a', false);
  await ana.fail('add a');
  await ana.answer('is a', false);
  // The add failed and the fresh reading confirms a is not saved, so the list may now be reported
  // as empty.
  expect(result.current.list).toEqual([]);
});
