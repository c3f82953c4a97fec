import { phoneCrypto } from '@/auth/phone-crypto';
import { type RandomValues } from '@/auth/secure-random';

/**
 * Phones have no Web Crypto. Without it the sign-in library would make the proof key of a sign-in
 * from `Math.random`, and send it as it is.
 */
export function installPkceSupport(randomValues: RandomValues): void {
  const phone = phoneCrypto();
  if (globalThis.crypto?.subtle || !phone) return;
  const subtle = {
    digest: (_algorithm: 'SHA-256', data: BufferSource) =>
      phone.digest(phone.CryptoDigestAlgorithm.SHA256, data),
  };
  Object.defineProperty(globalThis, 'crypto', {
    configurable: true,
    value: { ...globalThis.crypto, getRandomValues: randomValues, subtle },
  });
}
