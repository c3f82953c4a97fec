import { requireOptionalNativeModule } from 'expo';
import type * as ExpoCrypto from 'expo-crypto';

/** The phone's cryptography; nothing in a build without it, where loading the package would throw. */
export function phoneCrypto(): typeof ExpoCrypto | undefined {
  if (!requireOptionalNativeModule('ExpoCrypto')) return undefined;
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  return require('expo-crypto');
}
