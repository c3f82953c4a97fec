/*
 * Checks the thumbs-up hooks and both buttons against a backend whose answers the tests release by
 * hand. Each request waits under a name such as "read a b" until it is answered or failed, which
 * lets a test stop at any moment between a press and its confirmation. A press goes through two
 * requests, first "add" or "remove" and then a "read" of that one event. Signing in or out is
 * followed by a rerender, after which the hooks work for the new member.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';

import { CardThumbsUpButton } from '@/cards/thumbs-up/CardThumbsUpButton';
import { ThumbsUpToggle } from '@/cards/thumbs-up/ThumbsUpToggle';
import { useListThumbsUp } from '@/cards/thumbs-up/useCardThumbsUp';
import {
  createDefaultThumbsUpRepository,
  type ThumbsUpRepository,
} from '@/data/marks/thumbs-up-repository';
import { deferredMemberRepositories } from '@test/deferred-repositories';

jest.mock('@/data/marks/thumbs-up-repository');

/**
 * Gives each repository method the word under which its requests wait, so removeThumbsUp on a
 * shows up as "remove a".
 */
const { signIn, signOut, restore, createRepository, wrapper } =
  deferredMemberRepositories<ThumbsUpRepository>({
    readThumbsUp: 'read',
    addThumbsUp: 'add',
    removeThumbsUp: 'remove',
  });

beforeEach(() => {
  // The hooks fall back on this factory when they are given none, so every test here gets the
  // deferred repository.
  jest.mocked(createDefaultThumbsUpRepository).mockImplementation(createRepository);
});

const tally = (eventId: string, count: number, mine = false) => ({ eventId, count, mine });

/**
 * A new token in a rerender asks for the same list again; the same ids with the same token don't.
 */
const show = (...ids: string[]) =>
  renderHook(({ ids, token }: { ids: string[]; token: number }) => useListThumbsUp(ids, token), {
    initialProps: { ids, token: 0 },
    wrapper,
  });
/**
 * Looks up result.current at each call, so of and press stay up to date after they are taken out
 * once.
 */
const cards = ({ result }: ReturnType<typeof show>) => ({
  of: (id: string) => result.current.forCard(id),
  // All presses run inside one act, so a repeated id is pressed again before the hook has rendered
  // the first press.
  press: (...ids: string[]) =>
    act(() => ids.forEach((id) => result.current.forCard(id)!.onPress())),
});

it('reads a list once, whatever its order', async () => {
  const visitor = signOut();
  // Ids are sorted and stripped of duplicates before they are asked for, so b, a, b and a, b are
  // the same reading.
  const list = show('b', 'a', 'b');
  list.rerender({ ids: ['a', 'b'], token: 0 });
  expect(visitor.waiting()).toEqual(['read a b']);
  // The answer leaves b out. Its list has been read, so b counts as unavailable and not as 0.
  await visitor.answer('read a b', [tally('a', 3)]);
  expect(cards(list).of('a')).toMatchObject({ count: 3, mine: false, unavailable: false });
  expect(cards(list).of('b')).toMatchObject({ count: null, unavailable: true });

  list.rerender({ ids: ['c', 'd'], token: 0 });
  expect(cards(list).of('c')).toMatchObject({ count: null, unavailable: false });
});

it('keeps what it knows of an event while others join it, and when they can’t be read', async () => {
  const visitor = signOut();
  const list = show('a', 'b');
  await visitor.answer('read a b', [tally('a', 3), tally('b', 1)]);
  const { of } = cards(list);
  // The tally of a is carried over from the earlier reading, while c has none until the new one
  // arrives.
  list.rerender({ ids: ['a', 'c'], token: 0 });
  expect(of('a')).toMatchObject({ count: 3, unavailable: false });
  expect(of('c')).toMatchObject({ count: null, unavailable: false });
  // A list that is ranked by them waits for its own.
  expect(list.result.current.counts.listed).toBeNull();

  await visitor.fail('read a c');
  expect(of('a')).toMatchObject({ count: 3, unavailable: false });
  expect(of('c')).toMatchObject({ count: null, unavailable: true });
  // A visitor's press is let through here because c could not be read. It reads the whole list
  // again, not just c.
  cards(list).press('c');
  await visitor.answer('read a c', [tally('a', 4), tally('c', 2)]);
  expect([of('a'), of('c')]).toMatchObject([{ count: 4 }, { count: 2 }]);

  signIn('ana');
  list.rerender({ ids: ['a', 'c'], token: 0 });
  expect(of('a')).toMatchObject({ count: null });
});

it('shows a press at once and sends it once, then what the backend counts', async () => {
  const ana = signIn('ana');
  const list = show('a', 'b');
  await ana.answer('read a b', [tally('a', 3), tally('b', 0)]);
  const { of, press } = cards(list);
  // The second press of a is dropped while the first is under way; otherwise it would be sent
  // twice.
  press('a', 'a', 'b');
  expect(ana.waiting()).toEqual(['add a', 'add b']);
  expect(of('a')).toMatchObject({ count: 4, mine: true, busy: true });

  // The press has been accepted, but its event is still being read back. Until that ends a stays
  // busy, and another press is dropped.
  await ana.answer('add a');
  press('a');
  expect(ana.waiting()).toEqual(['add b', 'read a']);
  await ana.answer('read a', [tally('a', 7, true)]);
  expect(of('a')).toMatchObject({ count: 7, mine: true, busy: false });
  // Lists are sorted by what was read, so that no card moves under the finger.
  expect(list.result.current.counts.listed?.get('a')).toMatchObject({ count: 3 });

  // The press on b went through and only the reading after it failed, so the expected 0 + 1 stays
  // without a note.
  await ana.answer('add b');
  await ana.fail('read b');
  expect(of('b')).toMatchObject({ count: 1, mine: true, busy: false, note: null });
});

it('keeps a press that the list read meanwhile does not know of', async () => {
  const ana = signIn('ana');
  const list = show('a');
  await ana.answer('read a', [tally('a', 3)]);
  // This list reading is asked for before the press, so its answer can't include it.
  list.rerender({ ids: ['a'], token: 1 });
  cards(list).press('a');
  // Taken at its word, this older answer would undo the press. The card has to go on showing 3 + 1
  // = 4.
  await ana.answer('read a', [tally('a', 3)]);
  await ana.answer('add a');
  await ana.fail('read a');
  expect(cards(list).of('a')).toMatchObject({ count: 4, mine: true });
});

it('puts a refused press back and says so until the next', async () => {
  const ana = signIn('ana');
  const list = show('a');
  await ana.answer('read a', [tally('a', 3, true)]);
  const { of, press } = cards(list);
  press('a');
  expect(of('a')).toMatchObject({ count: 2, mine: false });
  // Both the removal and the reading after it fail, so nothing newer is known and the card returns
  // to 3 with the member's mark.
  await ana.fail('remove a');
  await ana.fail('read a');
  expect(of('a')).toMatchObject({ count: 3, mine: true, note: 'failed' });
  press('a');
  expect(of('a')).toMatchObject({ count: 2, note: null });

  await ana.fail('remove a');
  await ana.fail('read a');
  expect(of('a')).toMatchObject({ mine: true, note: 'failed' });
  // It did arrive.
  list.rerender({ ids: ['a'], token: 1 });
  // The later reading has the mark gone, as the press wanted, so the failure note goes too.
  await ana.answer('read a', [tally('a', 2)]);
  expect(of('a')).toMatchObject({ count: 2, mine: false, note: null });
});

it('is the same on every screen at every moment of a slow press', async () => {
  const ana = signIn('ana');
  const [feed, page] = [show('a', 'b'), show('a')];
  // The two screens hold different counts of a, 3 and 5, to show which of them a press builds on.
  await ana.answer('read a b', [tally('a', 3), tally('b', 0)]);
  await ana.answer('read a', [tally('a', 5)]);
  const both = (state: object) =>
    [feed, page].forEach((screen) => expect(cards(screen).of('a')).toMatchObject(state));

  // The press starts from the tally of the screen it was made on, so both show 5 + 1 = 6, not 3 +
  // 1.
  cards(page).press('a');
  both({ count: 6, mine: true, busy: true });
  const opened = show('a');
  expect(cards(opened).of('a')).toMatchObject({ count: 6, mine: true, busy: true });
  // A screen whose own reading failed shows a as unavailable, even though a press on it is known.
  await ana.fail('read a');
  expect(cards(opened).of('a')).toMatchObject({ count: null, unavailable: true });
  opened.unmount();
  // Presses are shared between screens, so this one is dropped while the one from the page is
  // under way.
  cards(feed).press('a');
  expect(ana.waiting()).toEqual(['add a']);
  await ana.answer('add a');
  await ana.answer('read a', [tally('a', 8, true)]);
  both({ count: 8, mine: true, busy: false });

  cards(feed).press('a');
  both({ count: 7, mine: false, busy: true });
  // The removal is refused and the reading confirms that the mark is still there. Both screens
  // take the 9, but only the feed, where the press was made, says that it failed.
  await ana.fail('remove a');
  await ana.answer('read a', [tally('a', 9, true)]);
  both({ count: 9, mine: true, busy: false });
  expect([feed, page].map((screen) => cards(screen).of('a')!.note)).toEqual(['failed', null]);

  cards(page).press('a');
  await ana.fail('remove a');
  // Only its answer was lost.
  await ana.answer('read a', [tally('a', 8)]);
  both({ count: 8, mine: false, busy: false, note: null });
  expect(ana.waiting()).toEqual([]);
});

it('reads again where nothing could be read', async () => {
  const visitor = signOut();
  const list = show('a');
  await visitor.fail('read a');
  const { of, press } = cards(list);
  expect(of('a')).toMatchObject({ count: null, unavailable: true, busy: false });
  expect(list.result.current.counts.failed).toBe(true);
  // During the retry the card is still unavailable but busy, and the list as a whole no longer
  // counts as failed.
  press('a');
  expect(of('a')).toMatchObject({ unavailable: true, busy: true, note: null });
  expect(list.result.current.counts.failed).toBe(false);
  await visitor.answer('read a', [tally('a', 1)]);
  expect(of('a')).toMatchObject({ count: 1, unavailable: false });

  // Once something has been read, a failed refresh leaves the old count standing.
  list.rerender({ ids: ['a'], token: 1 });
  await visitor.fail('read a');
  expect(of('a')).toMatchObject({ count: 1, unavailable: false });
});

it('shows nothing of one member to the next, and what is under way to them alone', async () => {
  const ana = signIn('ana');
  const list = show('a', 'b');
  const { of, press } = cards(list);
  await ana.answer('read a b', [tally('a', 3), tally('b', 0)]);
  // The press on a stays unanswered until the end of the test, while the one on b fails.
  press('a', 'b');
  await ana.fail('add b');
  await ana.fail('read b');

  const read = [tally('a', 3), tally('b', 0)];
  const ben = signIn('ben');
  list.rerender({ ids: ['a', 'b'], token: 0 });
  // Busy here comes from ben's own reading, not from ana's press.
  expect(of('a')).toMatchObject({ count: null, busy: true, note: null });
  await ben.answer('read a b', read);
  expect(of('a')).toMatchObject({ count: 3, mine: false, busy: false, note: null });
  expect(of('b')).toMatchObject({ note: null });

  const again = signIn('ana');
  list.rerender({ ids: ['a', 'b'], token: 0 });
  await again.answer('read a b', read);
  // Back with ana, her unanswered press is laid over the fresh 3 and gives 4. The failure on b is
  // forgotten.
  expect(of('a')).toMatchObject({ count: 4, mine: true, busy: true });
  expect(of('b')).toMatchObject({ count: 0, mine: false, note: null });
  // Her earlier press still blocks a second one, so nothing new is sent.
  press('a');
  expect(again.waiting()).toEqual([]);
});

it('tells a visitor on the card pressed last, until somebody signs in', async () => {
  // There is no repository at this point, so the cards have no view at all.
  restore();
  const list = show('a', 'b');
  const { of, press } = cards(list);
  expect(of('a')).toBeUndefined();
  const visitor = signOut();
  list.rerender({ ids: ['a', 'b'], token: 0 });
  // Before a count is known, a visitor's press does nothing, not even ask for an account.
  press('a');
  expect(of('a')).toMatchObject({ note: null });
  await visitor.answer('read a b', [tally('a', 3), tally('b', 0)]);
  press('a', 'b');
  expect(['a', 'b'].map((id) => of(id)?.note)).toEqual([null, 'account']);
  signIn('ana');
  list.rerender({ ids: ['a', 'b'], token: 0 });
  // The visitor is back, but the note was dropped when the member changed and doesn't return.
  signOut();
  list.rerender({ ids: ['a', 'b'], token: 0 });
  expect(of('b')).toMatchObject({ note: null });
  expect(visitor.waiting()).toEqual([]);
});

// A count of 0 is spoken without a number, and a failed reading replaces both label and hint.
it.each([
  [{ count: 2, mine: true }, 'Thumbs up, 2', 'Removes your thumbs up'],
  [{ count: 0 }, 'Thumbs up', 'Adds your thumbs up'],
  [{ count: null, unavailable: true }, 'Thumbs up unavailable', 'Loads thumbs up again'],
])('speaks for %j', (changes, label, hint) => {
  const plain = { mine: false, unavailable: false, busy: false, note: null, onPress: () => {} };
  render(<CardThumbsUpButton eventId="a" thumbsUp={{ ...plain, ...changes }} />);
  expect(screen.getByLabelText(label)).toHaveProp('accessibilityHint', hint);
});

it('stands by itself on a page, with what it has to say', async () => {
  const visitor = signOut();
  const { rerender } = render(<ThumbsUpToggle eventId="a" />, { wrapper });
  const press = () => fireEvent.press(screen.getByTestId('thumbs-up-toggle'));
  const says = (name: string) => screen.queryByTestId(`thumbs-up-${name}`) !== null;
  // Pressed during the first reading, which brings up the prompt without sending anything.
  press();
  expect(says('reading') && says('sign-in-prompt')).toBe(true);
  await visitor.fail('read a');
  expect(says('load-failed')).toBe(true);
  // Still signed out, yet the press reads again, since a failed reading goes before the sign-in
  // check.
  press();
  expect(says('reading')).toBe(true);
  await visitor.answer('read a', [tally('a', 3)]);
  expect(screen.getByTestId('thumbs-up-count')).toHaveTextContent('3');

  const ana = signIn('ana');
  rerender(<ThumbsUpToggle eventId="a" />);
  expect(says('sign-in-prompt')).toBe(false);
  await ana.answer('read a', [tally('a', 3)]);
  press();
  expect(screen.getByTestId('thumbs-up-count')).toHaveTextContent('4');
  await ana.fail('add a');
  await ana.fail('read a');
  expect(says('error')).toBe(true);
});
