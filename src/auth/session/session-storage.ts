import { type AESEncryptionKey } from 'expo-crypto';
import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  getItemAsync as readSecret,
  setItemAsync as keepSecret,
} from 'expo-secure-store';

import { phoneCrypto } from '@/platform/crypto/phone-crypto';
import { type PhoneStorage, phoneStorage } from '@/platform/storage/storage';

/** Where the session is kept between launches. */
export type SessionStorage = PhoneStorage;

const KEY_NAME = 'saltmere-session-key';

/**
 * Whoever reads the session is signed in, so it is kept encrypted. The phone's keychain holds the
 * key: the session itself is too long for it.
 */
export function createAsyncSessionStorage(storage: PhoneStorage = phoneStorage): SessionStorage {
  const phone = phoneCrypto();
  if (!phone) return storage;
  let key: Promise<AESEncryptionKey> | undefined;

  async function findKey(): Promise<AESEncryptionKey> {
    const kept = await readSecret(KEY_NAME);
    if (kept) return phone!.AESEncryptionKey.import(kept, 'base64');
    const made = await phone!.AESEncryptionKey.generate();
    await keepSecret(KEY_NAME, await made.encoded('base64'), {
      keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
    });
    return made;
  }

  function sessionKey(): Promise<AESEncryptionKey> {
    key ??= findKey().catch((failure) => {
      key = undefined;
      throw failure;
    });
    return key;
  }

  return {
    async getItem(name) {
      const sealed = await storage.getItem(name);
      if (sealed === null) return null;
      try {
        // Android takes only bytes here, whatever the types say.
        const bytes = Uint8Array.from(atob(sealed), (byte) => byte.charCodeAt(0));
        const data = phone.AESSealedData.fromCombined(bytes);
        const opened = await phone.aesDecryptAsync(data, await sessionKey());
        // Android before 10 leaves room for the seal behind the text.
        return new TextDecoder().decode(opened).replace(/\0+$/, '');
      } catch {
        // Another phone's backup, or a key that this phone has lost.
        return null;
      }
    },
    async setItem(name, value) {
      const data = await phone.aesEncryptAsync(new TextEncoder().encode(value), await sessionKey());
      await storage.setItem(name, await data.combined('base64'));
    },
    removeItem: (name) => storage.removeItem(name),
  };
}
