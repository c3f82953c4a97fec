/*
 * Supplies the Account tab's business row and the list behind it. Two loads run in sequence under
 * the same key: the release check first, then, once it has answered true, the member's businesses.
 * The row's words follow the last known list, while businesses and loadState follow the current
 * key.
 */
import { router } from 'expo-router';
import { useState } from 'react';

import { type AuthUser } from '@/auth/auth-user';
import { useBusinessRepository } from '@/auth/useBusinessRepository';
import { type BusinessLoadState, businessRow } from '@/business/entry/entry-rules';
import { listMine } from '@/business/entry/list-mine';
import { useLateChanges } from '@/business/kit/useLateChanges';
import { isRealAccount } from '@/business-connections/account-rules';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { type BusinessSummary } from '@/data/business/business-records';
import { businessPagesEnabled, businessPagesOpen } from '@/data/business/business-release';

export interface BusinessEntry {
  /** Business pages are offered to this member. */
  enabled: boolean;
  title: string;
  detail: string;
  hint: string;
  open: () => void;
  /** Empty unless they are loaded. The words above outlast a reload. */
  businesses: readonly BusinessSummary[];
  loadState: BusinessLoadState;
  retry: () => void;
}

export function useBusinessEntry(
  user: AuthUser | null | undefined,
  reloadToken = 0,
): BusinessEntry {
  const repository = useBusinessRepository();
  const [retries, setRetries] = useState(0);
  const eligible = !!user && isRealAccount(user) && businessPagesEnabled();
  const owner = user?.id;
  // A change in any of the three parts starts both loads anew; one retry turns "0:0:…" into
  // "0:1:…".
  const key = `${reloadToken}:${retries}:${useLateChanges()}`;

  const release = useKeyedLoad({
    owner,
    key: eligible ? key : null,
    read: () => businessPagesOpen(),
  });
  const enabled = release.value === true;
  const listing = useKeyedLoad({
    owner,
    key: enabled && repository ? key : null,
    read: () => listMine(repository),
  });

  function loadStateNow(): BusinessLoadState {
    if (!eligible || !repository) return 'idle';
    // Pages that are closed count as failed once the release check has stopped loading, even if an
    // older list is still held.
    if (listing.failed || (!enabled && !release.loading)) return 'failed';
    // A value read under an earlier key is still there during a reload, so having a value isn't
    // enough to be 'loaded'.
    return listing.valueKey === key ? 'loaded' : 'loading';
  }

  const loadState = loadStateNow();
  const known = listing.value ?? [];
  // Before the first list arrives the length is undefined, not 0, so the row doesn't claim that
  // there are no businesses.
  const { path, ...words } = businessRow(known, listing.value?.length === 0 && !listing.failed);
  return {
    ...words,
    enabled,
    open: () => router.navigate(path),
    businesses: loadState === 'loaded' ? known : [],
    loadState,
    retry: () => setRetries(retries + 1),
  };
}
