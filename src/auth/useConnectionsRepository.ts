import { useMemo } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import {
  type BusinessConnectionsRepository,
  createDefaultBusinessConnectionsRepository,
} from '@/data/business/connections-repository';

/** The Page service’s client; null in a build without it. To visitors it answers "signed_out". */
export function useConnectionsRepository(
  given?: BusinessConnectionsRepository,
): BusinessConnectionsRepository | null {
  const { getAccessToken } = useAuth();
  return useMemo(
    () => given ?? createDefaultBusinessConnectionsRepository(getAccessToken),
    [given, getAccessToken],
  );
}
