/*
 * Words the account screen's row about Facebook Pages. The row shows only if connecting is open
 * and the user's account qualifies; the Page names are then read, and decide between the inviting
 * and the connected wording.
 */
import { type AuthUser } from '@/auth/auth-user';
import { useFacebookConnectOpen } from '@/auth/useBusinessRelease';
import { useConnectionsRepository } from '@/auth/useConnectionsRepository';
import { showsBusinessConnections } from '@/business-connections/account-rules';
import { BUSINESS_CONNECTIONS_COPY as COPY } from '@/business-connections/words/connections-words';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { stillConnected } from '@/data/business/connection-records';

export interface BusinessAccountRow {
  visible: boolean;
  title: string;
  detail: string;
  hint: string;
}

export function useBusinessAccountRow(
  user: AuthUser | null | undefined,
  reloadToken?: unknown,
): BusinessAccountRow {
  const open = useFacebookConnectOpen(reloadToken);
  const repository = useConnectionsRepository();
  const visible = open && showsBusinessConnections(user);
  // Until names have arrived the list is empty, so the row begins with the inviting words.
  const { value: names = [] } = useKeyedLoad({
    owner: user?.id,
    key: visible ? 'pages' : null,
    refresh: reloadToken,
    // A missing repository ends in the same error as a refused read, so neither passes for an
    // account without Pages.
    read: async () => {
      const answer = await repository?.connections();
      if (!answer?.ok) throw new Error('The connections could not be read.');
      return stillConnected(answer.value).map(({ pageName }) => pageName);
    },
  });

  const connected = names.length > 0;
  return {
    visible,
    title: connected ? COPY.accountRowTitleConnected : COPY.accountRowTitle,
    detail: connected ? names.join(', ') : COPY.accountRowDetail,
    hint: COPY.accountRowHint,
  };
}
