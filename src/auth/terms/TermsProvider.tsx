/*
 * Puts the gate's two results in place: the terms go to everything beneath through the context,
 * and the visibility goes to the sheet. The sheet is inside the context because its card reads the
 * terms from there.
 */
import { type ReactNode } from 'react';

import { TermsContext } from '@/auth/terms/terms-context';
import { TermsSheet } from '@/auth/terms/TermsSheet';
import { useTermsGate } from '@/auth/terms/useTermsGate';
import { type AccessTokenGetter } from '@/data/backend/backend-request';
import {
  createDefaultTermsRepository,
  type TermsRepository,
} from '@/data/members/terms-repository';
import { openUrl as openOutsideUrl } from '@/platform/outside/links';

/**
 * Both functions have defaults, and tests pass their own. A createRepository that returns
 * undefined leaves the standing at "not-needed", so contributions pass.
 */
interface TermsProviderProps {
  children: ReactNode;
  createRepository?: (getAccessToken: AccessTokenGetter) => TermsRepository | undefined;
  openUrl?: (url: string) => Promise<void>;
}

/** Asks members for the Terms of Use before their first contribution, and after each new version. */
export function TermsProvider({
  children,
  createRepository = createDefaultTermsRepository,
  openUrl = openOutsideUrl,
}: TermsProviderProps) {
  const { terms, sheetVisible, closeSheet } = useTermsGate(createRepository, openUrl);

  return (
    <TermsContext value={terms}>
      <TermsSheet onClose={closeSheet} visible={sheetVisible}>
        {children}
      </TermsSheet>
    </TermsContext>
  );
}
