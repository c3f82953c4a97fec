/*
 * Takes random values from the browser's Web Crypto.
 */
import { type RandomValues } from '@/platform/crypto/secure-random';

export function secureRandomValues(): RandomValues | undefined {
  const source = globalThis.crypto;
  // Wrapped, since getRandomValues throws when called apart from its object.
  return source ? (values) => source.getRandomValues(values) : undefined;
}
