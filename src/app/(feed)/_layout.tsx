import { Stack } from 'expo-router';

/** Without a first route of its own: a link into the feed's pages opens that page alone. */
export default function FeedLayout() {
  return <Stack screenOptions={{ headerShown: false }} />;
}
