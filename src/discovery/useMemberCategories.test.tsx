/*
 * Drives useMemberCategories against a backend whose reads and saves stay open until a test
 * answers them by index. That lets the tests order answers, choices, timers and a change of member
 * as they need, and then compare what was sent with what is shown. Since saves go out one at a
 * time, a later save appears in the list only after the one before it is answered.
 */
import { act, renderHook } from '@testing-library/react-native';

import { type EventCategory } from '@/data/events/event';
import { ALL_CATEGORIES, selectionFromExclusions } from '@/discovery/categories';
import { useMemberCategories } from '@/discovery/useMemberCategories';

/** A backend that answers when the test says so. */
function backend() {
  const reads: { resolve: (stored: string[] | null) => void; reject: () => void }[] = [];
  const saves: { exclusions: string; resolve: () => void; reject: () => void }[] = [];
  const lost = new Error('lost');
  return {
    reads,
    saves,
    // What was sent, in order: exclusions joined by commas, with '' when nothing is excluded.
    sent: () => saves.map(({ exclusions }) => exclusions),
    readMine: () =>
      new Promise<string[] | null>((resolve, reject) => {
        reads.push({ resolve, reject: () => reject(lost) });
      }),
    saveMine: (exclusions: readonly string[]) =>
      new Promise<void>((resolve, reject) => {
        saves.push({ exclusions: exclusions.join(), resolve, reject: () => reject(lost) });
      }),
  };
}

type Props = { member: string | null; repository: ReturnType<typeof backend> };

function setUp(member: string | null = 'ana', repository = backend()) {
  const view = renderHook((props: Props) => useMemberCategories(props.member, props.repository), {
    initialProps: { member, repository },
  });
  // The async act also lets pending promises run, since a save leaves in a then callback and not
  // in the render itself.
  const choose = (...exclusions: EventCategory[]) =>
    act(async () => view.result.current.update(selectionFromExclusions(exclusions)));
  return { ...view, repository, choose };
}

const selected = (view: { result: { current: { selected: unknown } } }) =>
  view.result.current.selected;

describe('a member’s categories', () => {
  it('are those saved, and only changes are sent', async () => {
    const view = setUp();
    expect(view.result.current.settled).toBe(false);
    // Chosen while the read is open, so it is neither sent nor kept: the stored answer replaces
    // it.
    await view.choose('sports');
    await act(async () => view.repository.reads[0]!.resolve(['nightlife', 'gone-category']));
    expect(view.result.current.settled).toBe(true);
    expect(selected(view)).toEqual(selectionFromExclusions(['nightlife']));
    expect(view.repository.sent()).toEqual([]);
    await view.choose('nightlife');
    expect(view.repository.sent()).toEqual([]);
    await view.choose();
    expect(view.repository.sent()).toEqual(['']);
  });

  it('are a visitor’s own when the account has none, and are saved there once', async () => {
    const view = setUp(null);
    await view.choose('sports');
    view.rerender({ member: 'ana', repository: view.repository });
    // Null means that nothing is stored, which equals no key, so the visitor's choice is sent.
    await act(async () => view.repository.reads[0]!.resolve(null));
    expect(selected(view)).toEqual(selectionFromExclusions(['sports']));
    expect(view.repository.sent()).toEqual(['sports']);
  });

  it('are waited for only so long, and still count when they come', async () => {
    jest.useFakeTimers();
    const view = setUp();
    await act(() => jest.advanceTimersByTimeAsync(2999));
    expect(view.result.current.settled).toBe(false);
    await act(() => jest.advanceTimersByTimeAsync(1));
    expect(view.result.current.settled).toBe(true);
    await act(async () => view.repository.reads[0]!.resolve(['nightlife']));
    expect(selected(view)).toEqual(selectionFromExclusions(['nightlife']));
    // Going from 'reading' to 'late' must not start the read again.
    expect(view.repository.reads).toHaveLength(1);
    jest.useRealTimers();
  });

  it('are in step even when they come in the moment that the wait ends', async () => {
    jest.useFakeTimers();
    const view = setUp();
    await act(async () => {
      view.repository.reads[0]!.resolve(['nightlife']);
      // Lets the answer queue 'ready' before the timer fires in the same act. The timer must see
      // that status and leave it, or 'late' would stay and the next choice would not be sent.
      await Promise.resolve();
      jest.advanceTimersByTime(3000);
    });
    await view.choose('sports');
    expect(view.repository.sent()).toEqual(['sports']);
    jest.useRealTimers();
  });

  it('stay on this phone when they could not be read', async () => {
    const view = setUp();
    await act(async () => view.repository.reads[0]!.reject());
    await view.choose('sports');
    expect(view.result.current.settled).toBe(true);
    // Settled, but nothing is sent: what the account holds is unknown.
    expect(view.repository.sent()).toEqual([]);
  });
});

describe('quick changes', () => {
  async function ready() {
    const view = setUp();
    // The stored 'other' differs from the first choice of each test here, so that choice is sent.
    await act(async () => view.repository.reads[0]!.resolve(['other']));
    const answer = (index: number, how: 'resolve' | 'reject') =>
      act(async () => view.repository.saves[index]![how]());
    return { ...view, answer };
  }

  it('are saved one after another, in their order', async () => {
    const { choose, repository, answer } = await ready();
    await choose('sports');
    await choose('community');
    await choose('nightlife');
    // The other two wait in the promise chain until the first is answered.
    expect(repository.sent()).toEqual(['sports']);
    await answer(0, 'resolve');
    await answer(1, 'resolve');
    expect(repository.sent()).toEqual(['sports', 'community', 'nightlife']);
  });

  it('that both fail are sent again, and so is what was saved before them', async () => {
    const { choose, repository, answer } = await ready();
    await choose('sports');
    await choose('community');
    await answer(0, 'reject');
    // Only a failure of the newest save clears what counts as sent; the first one failed with a
    // newer save already due. With that left open, even 'other', read at the start, is sent again.
    await answer(1, 'reject');
    await choose('other');
    expect(repository.sent()).toEqual(['sports', 'community', 'other']);
    await answer(2, 'reject');
    await choose('sports');
    expect(repository.sent()).toEqual(['sports', 'community', 'other', 'sports']);
  });

  it('back to the first one know that it was saved in the end', async () => {
    const { choose, repository, answer } = await ready();
    await choose('sports');
    await choose('community');
    await choose('sports');
    await answer(0, 'reject');
    await answer(1, 'reject');
    await answer(2, 'resolve');
    // The last save succeeded, so 'sports' counts as stored despite two failures. Falling back to
    // the 'other' read at the start would wrongly skip this change.
    await choose('other');
    expect(repository.sent()).toEqual(['sports', 'community', 'sports', 'other']);
  });
});

describe('when the next member signs in', () => {
  it('nothing of the one before shows or is saved', async () => {
    const view = setUp();
    await act(async () => view.repository.reads[0]!.resolve([]));
    await view.choose('sports');
    await view.choose('community');
    const next = backend();
    view.rerender({ member: 'ben', repository: next });
    expect(view.result.current).toMatchObject({ selected: ALL_CATEGORIES, settled: false });
    // Answering the open save lets the chain reach 'community', which is dropped because its
    // ledger is no longer the current one.
    await act(async () => view.repository.saves[0]!.resolve());
    expect(view.repository.sent()).toEqual(['sports']);
    await act(async () => next.reads[0]!.resolve(null));
    // Null differs from '' too, so the default selection is saved for an account that has none.
    expect(next.sent()).toEqual(['']);
  });

  it('a late answer for the one before is dropped', async () => {
    const view = setUp();
    const next = backend();
    view.rerender({ member: 'ben', repository: next });
    await act(async () => next.reads[0]!.resolve(['sports']));
    // The first read was given up when the member changed, so its answer changes nothing.
    await act(async () => view.repository.reads[0]!.resolve(['nightlife']));
    expect(selected(view)).toEqual(selectionFromExclusions(['sports']));
  });
});
