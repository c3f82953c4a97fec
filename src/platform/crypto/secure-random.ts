import { phoneCrypto } from '@/platform/crypto/phone-crypto';

export type RandomValues = <Values extends Uint8Array | Uint32Array>(values: Values) => Values;

/** Fills an array with secure random values; nothing when the build has no source of them. */
export function secureRandomValues(): RandomValues | undefined {
  return phoneCrypto()?.getRandomValues;
}
