import { Stack } from 'expo-router';

/** A link to a deeper page has the account screen beneath it to go back to. */
export const unstable_settings = { initialRouteName: 'index' };

export default function AccountLayout() {
  return <Stack screenOptions={{ headerShown: false }} />;
}
