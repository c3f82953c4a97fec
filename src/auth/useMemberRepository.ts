import { useMemo } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { type AccessTokenGetter } from '@/data/backend/backend-request';

/**
 * The signed-in member's repository; nothing for visitors or without a backend. It stays the same
 * object while the same member stays signed in, provided that `create` keeps its identity.
 */
export function useMemberRepository<Repository>(
  create: (getAccessToken: AccessTokenGetter) => Repository | null | undefined,
): Repository | undefined {
  const { status, user, getAccessToken } = useAuth();
  const member = status === 'signed-in' ? user?.id : undefined;
  return useMemo(
    () => (member !== undefined && getAccessToken ? create(getAccessToken) : null) ?? undefined,
    [member, getAccessToken, create],
  );
}
