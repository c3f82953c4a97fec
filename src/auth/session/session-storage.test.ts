/*
 * Checks the encrypted session storage with the web half of expo-crypto in place of the native
 * one. The mocks add what phones do differently, so the storage has to pass bytes and trim what
 * follows the text. One map plays the keychain and another the storage beneath; both outlast a
 * launch, which is one more call of createAsyncSessionStorage.
 */
import { createAsyncSessionStorage } from '@/auth/session/session-storage';

/**
 * Jest lifts the mocks above the imports, and lets a factory use a variable of this file when its
 * name begins with "mock".
 */
const mockKeychain = new Map<string, string>();
jest.mock('expo-secure-store', () => ({
  getItemAsync: async (name: string) => mockKeychain.get(name) ?? null,
  setItemAsync: async (name: string, value: string) => void mockKeychain.set(name, value),
}));

// The browser's half of the package does for the phone's, which is not here.
jest.mock('@/platform/crypto/phone-crypto', () => {
  jest.doMock('expo-crypto/build/ExpoCrypto', () => ({}));
  jest.doMock('expo-crypto/build/aes/ExpoCryptoAES', () =>
    jest.requireActual('expo-crypto/build/aes/ExpoCryptoAES.web'),
  );
  const phone = jest.requireActual('expo-crypto');
  const { fromCombined } = phone.AESSealedData;
  phone.AESSealedData.fromCombined = (combined: unknown) => {
    if (typeof combined === 'string') throw new Error('Android takes only bytes.');
    return fromCombined(combined);
  };
  // Before Android 10 the text comes back in the sealed one's length: 16 bytes too many.
  const aesDecryptAsync = async (...given: unknown[]) =>
    Uint8Array.of(...(await phone.aesDecryptAsync(...given)), ...Array(16).fill(0));
  return { phoneCrypto: () => ({ ...phone, aesDecryptAsync }) };
});

/**
 * The ë and the crab take several bytes each in UTF-8, so mixing up bytes and characters would
 * show.
 */
const session = JSON.stringify({ refresh_token: 'a-secret', user: { name: 'Zoë 🦀' } });

function setUp() {
  const stored = new Map<string, string>();
  const storage = {
    getItem: async (name: string) => stored.get(name) ?? null,
    setItem: async (name: string, value: string) => void stored.set(name, value),
    removeItem: async (name: string) => void stored.delete(name),
  };
  return { stored, launch: () => createAsyncSessionStorage(storage) };
}

it('keeps what only this phone can read, for the next launch too', async () => {
  const { stored, launch } = setUp();
  await launch().setItem('session', session);
  expect(stored.get('session')).not.toMatch(/secret/);
  // The stored text is base64, which would hide the word in a plain session too, so it is decoded
  // first.
  expect(atob(stored.get('session')!)).not.toMatch(/secret/);
  expect(await launch().getItem('session')).toBe(session);

  // With the key gone a new one is made, and that cannot open the old session.
  mockKeychain.clear();
  expect(await launch().getItem('session')).toBeNull();
});

it('has nothing after removal', async () => {
  const { stored, launch } = setUp();
  const storage = launch();
  await storage.setItem('session', session);
  await storage.removeItem('session');
  expect(stored.size).toBe(0);
  expect(await storage.getItem('session')).toBeNull();
});
