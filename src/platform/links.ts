import { Linking } from 'react-native';

/** Opens an address outside the app; rejects when nothing on the phone takes it. */
export async function openUrl(url: string): Promise<void> {
  await Linking.openURL(url);
}
