import { type PhoneStorage, phoneStorage } from '@/platform/storage';

/** Where the session is kept between launches. */
export type SessionStorage = PhoneStorage;

export function createAsyncSessionStorage(): SessionStorage {
  return phoneStorage;
}
