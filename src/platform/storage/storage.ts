import AsyncStorage from '@react-native-async-storage/async-storage';

/** Texts by key, kept on the phone across launches. */
export interface PhoneStorage {
  getItem: (key: string) => Promise<string | null>;
  setItem: (key: string, value: string) => Promise<void>;
  removeItem: (key: string) => Promise<void>;
}

export const phoneStorage: PhoneStorage = {
  // Tried twice, or a phone that is busy for a moment would look as if it had lost everything.
  getItem: (key) => AsyncStorage.getItem(key).catch(() => AsyncStorage.getItem(key)),
  setItem: (key, value) => AsyncStorage.setItem(key, value),
  removeItem: (key) => AsyncStorage.removeItem(key),
};
