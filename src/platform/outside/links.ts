import { createURL } from 'expo-linking';
import { Linking } from 'react-native';

const SCHEME = __DEV__ ? 'dezevovavidaru-dev' : 'zoruderudavidu';

/** Opens an address outside the app; rejects when nothing on the phone takes it. */
export async function openUrl(url: string): Promise<void> {
  await Linking.openURL(url);
}

/** The link that started the app, if one did. */
export async function launchLink(): Promise<string | null> {
  return Linking.getInitialURL();
}

/** Hears the links that arrive while the app runs. Gives the way to stop. */
export function onLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

/** The link by which another program comes back to a path of this app. */
export function appLink(path: string): string {
  return createURL(path, { scheme: SCHEME });
}
