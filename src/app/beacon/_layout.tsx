import { Stack } from 'expo-router';

import { ErrorPage } from '@/shell/ErrorPage';
import { TabPages } from '@/shell/TabPages';

/** A link to a deeper page has the first page beneath it to go back to. */
export const unstable_settings = { initialRouteName: 'index', screenErrorBoundary: ErrorPage };

export default function BeaconLayout() {
  return (
    <TabPages>
      <Stack screenOptions={{ headerShown: false }} />
    </TabPages>
  );
}
