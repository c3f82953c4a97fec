/*
 * Runs the reading and publication polls against a fake repository under fake timers. The cases
 * pin down how many reads are made, which answers end a poll, and what is shown before and after.
 */
import { act } from '@testing-library/react-native';

import { useBeaconPublication } from '@/beacon/progress/useBeaconPublication';
import { useBeaconReading } from '@/beacon/progress/useBeaconReading';
import { HOUR } from '@/common/zoned-time';
import { type BeaconReading } from '@/data/beacons/beacon-reading';
import { fakeBeacons, readingOf } from '@test/fake-beacons';
import { renderHook } from '@test/render';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The async variant also lets promises settle between timers, which a poll needs before it can
 * plan its next read.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

it('gives up after 150 reads, failed ones included, and keeps the last answer', async () => {
  const beacons = fakeBeacons();
  beacons.readBeacon.mockResolvedValueOnce(null).mockResolvedValueOnce(readingOf('reading'));
  beacons.readBeacon.mockRejectedValue(new Error('network'));
  const { result } = renderHook(() => useBeaconReading(beacons, 'a'));
  // The first read is made at once, so the 150th falls at 149 × 4000 ms. This stops one
  // millisecond short of it.
  await pass(149 * 4000 - 1);
  expect(result.current.gaveUp).toBe(false);
  await pass(HOUR);
  // The 148 failures after the second answer neither clear that answer nor end the poll early.
  expect(result.current).toEqual({ reading: readingOf('reading'), gaveUp: true });
  expect(beacons.readBeacon).toHaveBeenCalledTimes(150);
});

it('shows no earlier reading, of another Vedude or of this one', async () => {
  const beacons = fakeBeacons();
  beacons.readBeacon
    .mockResolvedValueOnce(readingOf('ready'))
    .mockReturnValue(new Promise(() => {}));
  const { result, rerender } = renderHook((id: string) => useBeaconReading(beacons, id), {
    initialProps: 'a',
  });
  await pass(HOUR);
  expect(result.current.reading?.status).toBe('ready');
  expect(beacons.readBeacon).toHaveBeenCalledTimes(1);
  // Going back to 'a' must start empty too, although 'a' was answered before.
  for (const id of ['b', 'a']) {
    rerender(id);
    expect(result.current.reading).toBeNull();
  }
});

// A live, date-held or closer-look answer settles the matter in one read. A 'place' hold and a
// missing hold, taken as 'pending', use up all 60. A 'ready' reading says nothing of publication,
// so it stays null.
it.each<[BeaconReading, number, object | null]>([
  [readingOf('live'), 1, { live: { eventId: null }, hold: null }],
  [readingOf('confirmed', { hold: 'date', dateReason: 'passed' }), 1, { dateReason: 'passed' }],
  [readingOf('confirmed', { closerLook: true }), 1, { closerLook: true }],
  [readingOf('confirmed', { hold: 'place' }), 60, { hold: 'place' }],
  [readingOf('confirmed'), 60, { hold: 'pending' }],
  [readingOf('ready'), 60, null],
])('follows a publication answered %j for %i reads', async (answer, reads, publication) => {
  const beacons = fakeBeacons();
  beacons.readBeacon.mockResolvedValue(answer);
  const { result } = renderHook(() => useBeaconPublication(beacons, 'a'));
  // One millisecond before the first read, which waits a full interval.
  await pass(2999);
  expect(result.current).toMatchObject({ publication: null, asking: true });
  await pass(HOUR);
  expect(result.current).toMatchObject({ publication, asking: false });
  expect(beacons.readBeacon).toHaveBeenCalledTimes(reads);
});
