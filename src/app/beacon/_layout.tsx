import { ErrorPage } from '@/shell/ErrorPage';
import { TabStack } from '@/shell/TabStack';

/** A link to a deeper page has the first page beneath it to go back to. */
export const unstable_settings = { initialRouteName: 'index', screenErrorBoundary: ErrorPage };

export default function BeaconLayout() {
  return <TabStack />;
}
