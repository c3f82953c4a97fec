/*
 * Drives useBeaconCredit with a repository whose answers the tests release one by one, so that
 * saves and readings can finish in either order. The cases cover which of two answers wins, what
 * is said after a failed save, when a reading is repeated, and what happens when the member
 * changes. Most of them turn on whether a reading was asked for before or after a save settled.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useBeaconCredit } from '@/cards/community/useBeaconCredit';
import { BeaconError } from '@/data/beacons/beacon-error';
import { type CommunityRepository } from '@/data/community/community-repository';
import { deferredRepository } from '@test/deferred-repositories';

/**
 * The short names are what waiting, answer and fail use: 'read' is readMyCredit and 'save' is
 * setMyCredit.
 */
const member = (name: string) =>
  deferredRepository<CommunityRepository>(name, {
    readSignals: 'signals',
    setNotHappening: 'report',
    spot: 'spot',
    readMyCredit: 'read',
    setMyCredit: 'save',
  });

const NAMED = { showName: true, displayName: 'Ana' };
const UNNAMED = { showName: false, displayName: null };

/**
 * A rerender with another repository changes the member; another value of returns stands for
 * coming back to the page.
 */
function show({ repository }: ReturnType<typeof member>) {
  return renderHook(
    ({ of, returns }: { of: CommunityRepository; returns?: number }) =>
      useBeaconCredit(of, returns),
    { initialProps: { of: repository } },
  );
}

it('saves a choice once at a time, whatever is read meanwhile', async () => {
  const ana = member('ana');
  const { result } = show(ana);
  act(() => {
    result.current.save(NAMED);
    result.current.save(UNNAMED);
  });
  // The second choice is dropped, not queued, because the first is still on its way.
  expect(ana.waiting()).toEqual(['read', 'save']);
  expect(result.current).toMatchObject({ credit: null, saving: true });
  await ana.answer('save', NAMED);
  // This reading was asked for before the save settled, so its older answer must not replace
  // NAMED.
  await ana.answer('read', UNNAMED);
  expect(result.current).toMatchObject({
    credit: NAMED,
    saving: false,
    message: 'Saved. Your Beacons now say “Posted by Ana”.',
  });
});

// A refusal with a known reason gets its own words; a failure without one is put down to the
// connection.
it('keeps the choice before when a save fails, and says why', async () => {
  const ana = member('ana');
  const { result } = show(ana);
  await ana.answer('read', NAMED);
  act(() => result.current.save({ showName: true, displayName: 'ana@coast.example' }));
  await ana.fail('save', new BeaconError('incomplete'));
  expect(result.current).toMatchObject({
    credit: NAMED,
    message: 'Use a name of up to 40 characters, not an email address.',
  });
  act(() => result.current.save(UNNAMED));
  // Starting a save clears the message of the one before.
  expect(result.current.message).toBeNull();
  await ana.fail('save');
  expect(result.current.message).toContain('Check your connection');
});

it('reads the credit again after a lost answer, and takes any choice until then', async () => {
  const ana = member('ana');
  const { result } = show(ana);
  await ana.answer('read', UNNAMED);
  act(() => result.current.save(NAMED));
  await ana.fail('save');
  expect(result.current).toMatchObject({ credit: UNNAMED, unsure: true });
  // A failed reading settles nothing: the last known credit stays, and loadFailed stays false
  // because there is still something to show.
  await ana.fail('read');
  expect(result.current).toMatchObject({ credit: UNNAMED, unsure: true, loadFailed: false });
  act(() => result.current.save(UNNAMED));
  await ana.fail('save');
  expect(result.current.message).toContain('Check your connection');
  // The reading shows NAMED, but UNNAMED was the choice that failed. The doubt is over and the
  // message stays.
  await ana.answer('read', NAMED);
  expect(result.current).toMatchObject({ credit: NAMED, unsure: false });
  expect(result.current.message).toContain('Check your connection');

  act(() => result.current.save(UNNAMED));
  await ana.fail('save');
  // Now the reading holds the very choice whose save seemed to fail, so it did arrive and there is
  // no failure left to tell.
  await ana.answer('read', UNNAMED);
  expect(result.current).toMatchObject({ credit: UNNAMED, unsure: false, message: null });
});

it('reads again on each return to its page what could not be read, and nothing else', async () => {
  const ana = member('ana');
  const { result, rerender } = show(ana);
  await ana.answer('read', UNNAMED);
  // The first reading succeeded, so coming back asks for nothing.
  rerender({ of: ana.repository, returns: 1 });
  expect(ana.waiting()).toEqual([]);
  act(() => result.current.save(NAMED));
  await ana.fail('save');
  await ana.fail('read');
  rerender({ of: ana.repository, returns: 2 });
  await ana.answer('read', NAMED);
  expect(result.current).toMatchObject({ credit: NAMED, unsure: false, message: null });
});

it('tells the next member nothing of the last', async () => {
  const ana = member('ana');
  const { result, rerender } = show(ana);
  await ana.answer('read', NAMED);
  act(() => result.current.save(UNNAMED));
  const ben = member('ben');
  rerender({ of: ben.repository });
  // The save of the member before settles after the change and must leave no trace in the new
  // member's state.
  await ana.answer('save', UNNAMED);
  expect(result.current).toMatchObject({ credit: null, saving: false, message: null });
  await ben.fail('read');
  expect(result.current).toMatchObject({ credit: null, loadFailed: true });
});
