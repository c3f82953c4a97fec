/*
 * Checks that phoneStorage reads a second time after a failure, and passes the error on when that
 * fails too, instead of answering null.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { phoneStorage } from '@/platform/storage/storage';

test('a read that fails once is not taken for an empty storage', async () => {
  await phoneStorage.setItem('place', 'Gulfport');
  const busy = new Error('busy');
  jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(busy);
  expect(await phoneStorage.getItem('place')).toBe('Gulfport');
  jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(busy).mockRejectedValueOnce(busy);
  await expect(phoneStorage.getItem('place')).rejects.toBe(busy);
});
