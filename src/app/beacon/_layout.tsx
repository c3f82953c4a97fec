import { Stack } from 'expo-router';

import { ErrorPage } from '@/shell/ErrorPage';
import { useStayingOpen } from '@/shell/useDetours';

/** A link to a deeper page has the first page beneath it to go back to. */
export const unstable_settings = { initialRouteName: 'index', screenErrorBoundary: ErrorPage };

export default function BeaconLayout() {
  return <Stack screenListeners={useStayingOpen()} screenOptions={{ headerShown: false }} />;
}
