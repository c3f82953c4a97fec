import { useAuth } from '@/auth/AuthProvider';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { businessPagesOpen, businessRelease } from '@/data/business/business-release';
import { isBusinessConnectionsConfigured } from '@/data/business/connections-config';

export type FacebookConnectAccess = 'checking' | 'open' | 'closed';

export function useBusinessPagesOpen(reloadToken?: unknown): boolean {
  const { value } = useKeyedLoad({
    key: 'pages',
    refresh: reloadToken,
    read: () => businessPagesOpen(),
  });
  return value ?? false;
}

/** Asked as the member: the backend may open it to some before all. */
export function useFacebookConnectAccess(reloadToken?: unknown): FacebookConnectAccess {
  const { getAccessToken } = useAuth();
  const configured = isBusinessConnectionsConfigured();
  const { value } = useKeyedLoad({
    owner: getAccessToken,
    key: configured ? 'facebook' : null,
    refresh: reloadToken,
    read: () => businessRelease({ getAccessToken }),
  });
  if (configured && !value) return 'checking';
  return value?.facebook ? 'open' : 'closed';
}

export function useFacebookConnectOpen(reloadToken?: unknown): boolean {
  return useFacebookConnectAccess(reloadToken) === 'open';
}
