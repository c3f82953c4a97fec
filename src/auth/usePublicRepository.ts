import { useMemo } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { type AccessTokenGetter } from '@/data/backend/backend-request';

/**
 * A repository that visitors read too: the member's own while one is signed in, else one without a
 * member. Nothing until it is known who is there.
 */
export function usePublicRepository<Repository>(
  create: (getAccessToken?: AccessTokenGetter) => Repository | undefined,
): Repository | undefined {
  const { status, getAccessToken } = useAuth();
  return useMemo(() => {
    if (status === 'restoring') return undefined;
    return create(status === 'signed-in' ? getAccessToken : undefined);
  }, [status, getAccessToken, create]);
}
