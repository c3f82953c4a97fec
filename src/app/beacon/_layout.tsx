import { Stack } from 'expo-router';

/** A link to a deeper page has the first page beneath it to go back to. */
export const unstable_settings = { initialRouteName: 'index' };

export default function BeaconLayout() {
  return <Stack screenOptions={{ headerShown: false }} />;
}
