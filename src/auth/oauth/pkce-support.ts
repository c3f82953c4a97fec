import { phoneCrypto } from '@/platform/crypto/phone-crypto';
import { type RandomValues } from '@/platform/crypto/secure-random';

/**
 * Phones have no Web Crypto. Without it auth-js would make the PKCE verifier from `Math.random`,
 * and send it unhashed.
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
