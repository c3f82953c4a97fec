import { useMemo } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { type AccessTokenGetter } from '@/data/backend/backend-request';

/** A visitor has one too, which answers "needs-account". One that is given wins, null included. */
export function useTokenRepository<Repository>(
  create: (getAccessToken: AccessTokenGetter) => Repository | undefined,
  given: Repository | null | undefined,
): Repository | null {
  const { getAccessToken } = useAuth();
  return useMemo(() => {
    if (given !== undefined) return given;
    return (getAccessToken && create(getAccessToken)) ?? null;
  }, [create, given, getAccessToken]);
}
