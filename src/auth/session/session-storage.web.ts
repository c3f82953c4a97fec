/*
 * Returns the platform's storage itself: no key is involved here.
 */
import { phoneStorage } from '@/platform/storage/storage';

import { type SessionStorage } from './session-storage';

export function createAsyncSessionStorage(): SessionStorage {
  return phoneStorage;
}
