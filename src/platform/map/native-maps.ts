import type * as Maps from 'react-native-maps';

/** react-native-maps is run when the first map is drawn, not at the app's start. */
export function nativeMaps(): typeof Maps {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- an import would run at start
  return require('react-native-maps');
}
