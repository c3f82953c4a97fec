/*
 * Checks the recent places at three depths: the plain functions that parse and extend a list, the
 * hook over a memory store, and the store that writes to the phone. The hook tests turn on timing,
 * since a pick or a clear can come while the read is under way or after it failed.
 */
import { act, renderHook } from '@testing-library/react-native';

import {
  addRecentPlace,
  createAsyncRecentPlacesStore,
  createMemoryRecentPlacesStore,
  parseRecentPlaces,
  type RecentPlace,
  RECENT_PLACES_STORAGE_KEY,
} from '@/discovery/area-chooser/recent-places';
import { useRecentPlaces } from '@/discovery/area-chooser/useRecentPlaces';
import { phoneStorage } from '@/platform/storage/storage';

/**
 * The number must be a single digit: 10 would make an id of eight digits, which readRecentPlace
 * rejects. The spread of more comes last, so it can override a field.
 */
const place = (number: number, more: Partial<RecentPlace> = {}): RecentPlace => ({
  id: `280000${number}`,
  name: `Town ${number}`,
  kind: 'town',
  state: 'MS',
  latitude: 30.4,
  longitude: -89.1,
  timeZone: null,
  twin: false,
  ...more,
});
const numbers = (places: readonly RecentPlace[]) => places.map(({ id }) => Number(id.slice(-1)));

describe('the stored list', () => {
  it('keeps the first five places, each once', () => {
    // Place 1 comes at index 0 as a twin and at index 2 without the mark, so a twin in the result
    // proves that the first copy was kept. Repeats go before the cut to five; otherwise place 5
    // would be lost.
    const stored = [1, 2, 1, 3, 4, 5, 6].map((number, index) => place(number, { twin: index < 2 }));
    const read = parseRecentPlaces(JSON.stringify(stored));
    expect(numbers(read)).toEqual([1, 2, 3, 4, 5]);
    expect(read[0]!.twin).toBe(true);
  });

  // Each case breaks one field. An undefined zone vanishes in JSON.stringify and is refused, while
  // a stored null is allowed. The second record stays, its odd twin read as false.
  it.each([
    { id: '280001' },
    { id: 2800001 },
    { name: ' ' },
    { kind: 'hamlet' },
    { state: 'GU' },
    { latitude: 91 },
    { timeZone: undefined },
    { timeZone: 'Nowhere/Land' },
  ])('drops a record with %p', (more) => {
    const stored = [
      { ...place(1), ...more },
      { ...place(2), twin: 'yes' },
    ];
    expect(parseRecentPlaces(JSON.stringify(stored))).toEqual([place(2)]);
  });

  it.each([null, '', '{', '{}'])('is empty for %p', (text) =>
    expect(parseRecentPlaces(text)).toEqual([]),
  );

  it('takes a place picked again to the front, and lets the oldest go', () => {
    const five = [1, 2, 3, 4, 5].map((number) => place(number));
    expect(numbers(addRecentPlace(five, place(3)))).toEqual([3, 1, 2, 4, 5]);
    expect(numbers(addRecentPlace(five, place(6)))).toEqual([6, 1, 2, 3, 4]);
    expect(addRecentPlace(five, place(3), true)[0]!.twin).toBe(true);
    expect(addRecentPlace(five, place(6, { name: '' }))).toEqual(five);
  });
});

describe('the list of a chooser', () => {
  const open = (store = createMemoryRecentPlacesStore([place(1), place(2)])) => {
    const load = jest.spyOn(store, 'load');
    const { result, rerender } = renderHook(
      ({ active }: { active: boolean }) => useRecentPlaces(store, active),
      { initialProps: { active: false } },
    );
    return {
      store,
      load,
      recent: () => result.current,
      show: (active: boolean) => act(async () => rerender({ active })),
      /** Before the store has answered. */
      beginToShow: () => act(() => rerender({ active: true })),
    };
  };

  it('is read once, when the chooser first opens', async () => {
    const { load, show, recent } = open();
    expect(load).not.toHaveBeenCalled();
    await show(true);
    await show(false);
    await show(true);
    expect(load).toHaveBeenCalledTimes(1);
    expect(numbers(recent().places)).toEqual([1, 2]);
  });

  it('puts a place picked while it is read before the stored ones', async () => {
    const { store, beginToShow, recent } = open();
    beginToShow();
    // The read is under way, so this shows the pick but does not save it yet. Once the load
    // settles, [2, 1, 2] becomes [2, 1] with the new twin mark, and is saved because a pick was
    // waiting.
    act(() => recent().remember(place(2), true));
    expect(numbers(recent().places)).toEqual([2]);
    await act(async () => {});
    expect(recent().places).toEqual([place(2, { twin: true }), place(1)]);
    expect(numbers(store.saved)).toEqual([2, 1]);
  });

  it('stays empty when it is cleared while it is read', async () => {
    const { store, beginToShow, recent } = open();
    beginToShow();
    // Marks the list as known, so the read, once answered, drops places 1 and 2.
    act(() => recent().clear());
    await act(async () => {});
    expect(recent().places).toEqual([]);
    expect(store.saved).toEqual([]);
  });

  it('never writes over a stored list that it could not read', async () => {
    const { store, load, show, recent } = open();
    // The first failure meets the opening, the second the pick of place 3, which tries the read
    // again. The load for place 4 succeeds, and then both picks are joined to the stored places
    // and written.
    load.mockRejectedValueOnce(new Error('busy')).mockRejectedValueOnce(new Error('busy'));
    await show(true);
    await act(async () => recent().remember(place(3)));
    expect(numbers(recent().places)).toEqual([3]);
    expect(numbers(store.saved)).toEqual([1, 2]);
    await act(async () => recent().remember(place(4)));
    expect(numbers(recent().places)).toEqual([4, 3, 1, 2]);
    expect(numbers(store.saved)).toEqual([4, 3, 1, 2]);
  });

  it('writes everything again after a write that failed', async () => {
    const { store, show, recent } = open();
    // The failed write is swallowed and place 3 stays in the holder, so the next pick saves it
    // too.
    jest.spyOn(store, 'save').mockRejectedValueOnce(new Error('full'));
    await show(true);
    await act(async () => recent().remember(place(3)));
    await act(async () => recent().remember(place(4)));
    expect(numbers(store.saved)).toEqual([4, 3, 1, 2]);
  });
});

it('lives on the phone', async () => {
  const store = createAsyncRecentPlacesStore();
  await store.save([place(1, { name: '' }), place(2)]);
  // Saving drops the record without a name. The text matches exactly because readRecentPlace
  // builds its keys in the same order as place does.
  expect(await phoneStorage.getItem(RECENT_PLACES_STORAGE_KEY)).toBe(JSON.stringify([place(2)]));
  expect(await store.load()).toEqual([place(2)]);
  await store.clear();
  expect(await store.load()).toEqual([]);
});
