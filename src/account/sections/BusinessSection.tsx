/*
 * Shows a single row for businesses: the business entry where that is enabled, otherwise the
 * connections row, and nothing when that is not visible either. The same reloadToken goes to both
 * sources, and a state line comes with the business entry alone.
 */
import { AccountRow } from '@/account/AccountRow';
import { RowGroup } from '@/account/sections/RowGroup';
import { useBusinessRowState } from '@/account/useBusinessRowState';
import { type AuthUser } from '@/auth/auth-user';
import { useBusinessEntry } from '@/business/entry/useBusinessEntry';
import { openBusinessConnections } from '@/business-connections/open-connections';
import { useBusinessAccountRow } from '@/business-connections/useBusinessAccountRow';
import { Section } from '@/design/parts/Section';

/** A Facebook Page has a row of its own only while business pages are closed. */
export function BusinessSection({ user, reloadToken }: { user: AuthUser; reloadToken: number }) {
  const { enabled, title, detail, hint, open, loadState, businesses } = useBusinessEntry(
    user,
    reloadToken,
  );
  const state = useBusinessRowState(loadState, businesses);
  // Hooks must run in the same order on each render, so this one is called even when its row is
  // not needed, and is handed null in place of the user.
  const connections = useBusinessAccountRow(enabled ? null : user, reloadToken);
  // Has to stay below the hooks, or their number would change between renders when enabled or
  // visible changes.
  if (!enabled && !connections.visible) return null;
  return (
    <Section title="For businesses">
      <RowGroup>
        {enabled ? (
          <AccountRow
            detail={detail}
            first
            hint={hint}
            onPress={open}
            state={state}
            testID="account-business"
            title={title}
          />
        ) : (
          <AccountRow
            detail={connections.detail}
            first
            hint={connections.hint}
            onPress={openBusinessConnections}
            testID="account-business-connections"
            title={connections.title}
          />
        )}
      </RowGroup>
    </Section>
  );
}
