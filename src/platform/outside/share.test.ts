/*
 * Checks how sharing settles when the sheet stays silent or fails to open, with fake timers in
 * place of the real wait.
 */
import { Share } from 'react-native';

import { shareText, SHEET_WAIT_MS } from '@/platform/outside/share';

const TEXT = { message: 'Brass on the Beach', title: 'Share event' };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a sheet that never answers is not waited for without end', async () => {
  jest.spyOn(Share, 'share').mockReturnValueOnce(new Promise(() => {}));
  const shared = shareText(TEXT);
  // `shareText` starts its timer before it returns, so the clock can be moved on at once.
  jest.advanceTimersByTime(SHEET_WAIT_MS);
  await expect(shared).resolves.toBeUndefined();
});

test('a sheet that can’t open is a failure', async () => {
  jest.spyOn(Share, 'share').mockRejectedValueOnce(new Error('No activity'));
  await expect(shareText(TEXT)).rejects.toThrow('No activity');
});
