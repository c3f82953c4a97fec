import { Redirect, useLocalSearchParams } from 'expo-router';

import {
  BUSINESS_CONNECTIONS_APP_PATH,
  isConnectResult,
} from '@/business-connections/connect-links';
import { firstParam } from '@/shell/route-params';

/** Where Facebook comes back in a browser, which rewrites no links. */
export default function FacebookReturnRoute() {
  const result = firstParam(useLocalSearchParams().result);
  const query = isConnectResult(result) ? `?result=${result}` : '';
  return <Redirect href={BUSINESS_CONNECTIONS_APP_PATH + query} />;
}
