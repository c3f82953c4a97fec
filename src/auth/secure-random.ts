import { requireOptionalNativeModule } from 'expo';
import type * as ExpoCrypto from 'expo-crypto';

export type RandomValues = <Values extends Uint8Array | Uint32Array>(values: Values) => Values;

/** Fills an array with secure random values; nothing when the build has no source of them. */
export function secureRandomValues(): RandomValues | undefined {
  if (!requireOptionalNativeModule('ExpoCrypto')) return undefined;
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- it throws without its native half
  return (require('expo-crypto') as typeof ExpoCrypto).getRandomValues;
}
