import type * as ExpoCrypto from 'expo-crypto';

import { type RandomValues } from '@/auth/secure-random';

/**
 * Phones have no Web Crypto. Without it the sign-in library would make the proof key of a sign-in
 * from `Math.random`, and send it as it is.
 */
export function installPkceSupport(randomValues: RandomValues): void {
  if (globalThis.crypto?.subtle) return;
  Object.defineProperty(globalThis, 'crypto', {
    configurable: true,
    value: { ...globalThis.crypto, getRandomValues: randomValues, subtle: { digest: sha256 } },
  });
}

function sha256(_algorithm: 'SHA-256', data: BufferSource): Promise<ArrayBuffer> {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- it throws without its native half
  const { CryptoDigestAlgorithm, digest } = require('expo-crypto') as typeof ExpoCrypto;
  return digest(CryptoDigestAlgorithm.SHA256, data);
}
