import { useMemo } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import {
  type BusinessRepository,
  createDefaultBusinessRepository,
} from '@/data/business/business-repository';
import { previewBusinessRepository } from '@/data/business/preview-repository';

/** For visitors too, and while the session is restored. A new one comes with each member. */
export function useBusinessRepository(): BusinessRepository | null {
  const { getAccessToken } = useAuth();
  return useMemo(
    () => previewBusinessRepository() ?? createDefaultBusinessRepository(getAccessToken) ?? null,
    [getAccessToken],
  );
}
