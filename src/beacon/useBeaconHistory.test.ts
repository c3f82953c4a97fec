/*
 * Follows the history hook through its two loads, the list first and then one read for each Beacon
 * that may have a name. The first test covers partial failures, a failed refresh and a change of
 * repository; the second covers how long a read may wait.
 */
import { act } from '@testing-library/react-native';

import { useBeaconHistory } from '@/beacon/useBeaconHistory';
import { AT_ONCE } from '@/common/changes-under-way';
import { fakeBeacons, readFacts, readingOf } from '@test/fake-beacons';
import { renderHook } from '@test/render';

const CONFIRMED = { event: 'As confirmed', date: '2026-03-07', place: 'Pier' };

it('names the Beacons that have been read, and keeps the list for its own member only', async () => {
  const beacons = fakeBeacons();
  // Each status doubles as the id, so the mock can answer by it. Only two of the five get a name:
  // 'reading' is never read, 'live' fails and 'needs-info' has no event.
  const statuses = ['reading', 'ready', 'needs-info', 'confirmed', 'live'];
  beacons.listMine.mockResolvedValue(
    statuses.map((status) => ({ id: status, status, captureMode: 'camera', createdAt: '' })),
  );
  beacons.readBeacon.mockImplementation(async (id) => {
    if (id === 'live') throw new Error('network');
    return readingOf(id, {
      facts: readFacts(id === 'needs-info' ? { place: 'Pier' } : { event: 'As read' }),
      confirmed: id === 'confirmed' ? { ...CONFIRMED, startTime: null, endTime: null } : null,
    });
  });
  const { result, rerender } = renderHook(useBeaconHistory, { initialProps: beacons });
  // Lets the list arrive and then the reads that start from it.
  await act(async () => {});
  expect(Object.fromEntries(result.current.identities)).toEqual({
    ready: { event: 'As read', date: null, place: null },
    confirmed: CONFIRMED,
  });

  // A failed refresh sets the flag but keeps the five rows already loaded.
  beacons.listMine.mockRejectedValue(new Error('network'));
  await act(async () => result.current.refresh());
  expect(result.current).toMatchObject({ failed: true, beacons: { length: 5 } });

  // Checked before the new repository has answered: another member's rows and names must be gone
  // in the very first render.
  rerender(fakeBeacons());
  expect(result.current).toMatchObject({ failed: false, beacons: null, identities: new Map() });
  await act(async () => {});
});

it('names them at once when the list has waited long enough for one that is being confirmed', async () => {
  const beacons = fakeBeacons();
  const ready = { id: 'a', status: 'ready', captureMode: 'camera', createdAt: '' } as const;
  beacons.listMine.mockResolvedValue([ready]);
  const reading = readingOf('ready', { facts: readFacts({ event: 'As read' }) });
  // A read without AT_ONCE never ends here. Names appear only when all reads have ended, so a
  // single patient read would leave the map empty.
  beacons.readBeacon.mockImplementation((_id, patienceMs) =>
    patienceMs === AT_ONCE ? Promise.resolve(reading) : new Promise(() => {}),
  );
  const { result } = renderHook(() => useBeaconHistory(beacons));
  await act(async () => {});
  expect(result.current.identities.get('a')).toMatchObject({ event: 'As read' });
});
