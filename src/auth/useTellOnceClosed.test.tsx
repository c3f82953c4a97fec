import { act } from '@testing-library/react-native';

import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { notify } from '@/platform/dialogs/dialogs';
import { authOf, renderHook } from '@test/render';

jest.mock('@/platform/dialogs/dialogs');

it.each([
  ['is open', false, async () => 'token', false],
  ['has closed', true, async () => 'token', true],
  ['has closed, out of reach', true, () => Promise.reject(new Error('offline')), true],
  ['has closed, after the member has signed out', true, async () => null, false],
])('a failure whose page %s', async (_, closes, getAccessToken, isTold) => {
  jest.mocked(notify).mockClear();
  const member = { ...authOf('ana'), getAccessToken };
  const { result, unmount } = renderHook(useTellOnceClosed, { member });
  if (closes) unmount();
  await act(async () => {
    result.current('That didn’t save.');
    result.current('That didn’t save.');
  });
  expect(jest.mocked(notify).mock.calls).toEqual(isTold ? [[{ title: 'That didn’t save.' }]] : []);
});

it('is told again, though the phone never said that the last notice was closed', async () => {
  jest.useFakeTimers();
  jest
    .mocked(notify)
    .mockClear()
    .mockReturnValue(new Promise(() => {}));
  const { result, unmount } = renderHook(useTellOnceClosed, { member: authOf('ana') });
  unmount();
  for (const _ of ['a failure', 'one much later']) {
    result.current('That didn’t go through.');
    await jest.advanceTimersByTimeAsync(60_000);
  }
  expect(notify).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
