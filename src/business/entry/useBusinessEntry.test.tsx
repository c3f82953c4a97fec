/*
 * Checks that the Account row and the business list stay right when answers come late or out of
 * order. The fake repository's mine and the mocked businessPagesOpen are given their answers in
 * sequence, and settle lets the pending promises finish between steps.
 */
import { act, screen } from '@testing-library/react-native';

import { BusinessListScreen } from '@/business/entry/BusinessListScreen';
import { useBusinessEntry } from '@/business/entry/useBusinessEntry';
import { useFinish } from '@/business/setup/useFinish';
import { businessPagesOpen } from '@/data/business/business-release';
import { fakeBusinesses, ok } from '@test/fake-business';
import { render, renderHook } from '@test/render';

jest.mock('@/data/business/business-release', () => ({
  businessPagesEnabled: () => true,
  businessPagesOpen: jest.fn(),
}));

const settle = () => act(async () => {});
const user = { id: 'ann', email: 'ann@coast.example' };

test('the row keeps its words through a reload, and "closed" beats a later list', async () => {
  const { mine } = fakeBusinesses();
  // The first read finds business pages open; each later one finds them closed.
  jest.mocked(businessPagesOpen).mockResolvedValueOnce(true).mockResolvedValue(false);
  const { result, rerender } = renderHook((token: number) => useBusinessEntry(user, token), {
    initialProps: 0,
  });
  await settle();
  expect(result.current).toMatchObject({ enabled: true, loadState: 'loaded', detail: 'The Shed' });

  let list = () => {};
  // This second list is held back until list() is called, so the closed answer can land first.
  mine.mockReturnValue(new Promise((resolve) => (list = () => resolve(ok([])))));
  rerender(1);
  // The old words remain during the reload, but the businesses themselves are withheld.
  expect(result.current).toMatchObject({
    loadState: 'loading',
    detail: 'The Shed',
    businesses: [],
  });
  await settle();
  // The list arrives after the closing and must not bring the row back to 'loaded' or to "Add your
  // business".
  await act(async () => list());
  expect(result.current).toMatchObject({ enabled: false, loadState: 'failed' });
});

test('row and list name a business that they asked for too early, once its setup has ended', async () => {
  const { mine } = fakeBusinesses();
  // One empty answer for the hook and one for the screen. Later reads fall through to the fake's
  // own list, which holds The Shed.
  mine.mockResolvedValueOnce(ok([])).mockResolvedValueOnce(ok([]));
  jest.mocked(businessPagesOpen).mockResolvedValue(true);
  const { result } = renderHook(() => ({
    entry: useBusinessEntry(user),
    ...useFinish('draft', false, () => {}),
  }));
  render(<BusinessListScreen onAdd={() => {}} onBack={() => {}} onOpen={() => {}} />);
  await settle();
  expect(result.current.entry.title).toBe('Add your business');
  expect(screen.getByText('Add your business')).toBeOnTheScreen();
  // Neither reader gets a new reloadToken here; both have useLateChanges in what triggers their
  // load.
  await act(async () => void (await result.current.begin(async () => ok({ id: 'shed' }))));
  expect(result.current.entry).toMatchObject({ title: 'Your business', detail: 'The Shed' });
  expect(screen.getByText('The Shed')).toBeOnTheScreen();
});
