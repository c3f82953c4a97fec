import { Linking } from 'react-native';

/** Opens this app's page in the phone's own settings. */
export async function openSystemSettings(): Promise<void> {
  await Linking.openSettings();
}
