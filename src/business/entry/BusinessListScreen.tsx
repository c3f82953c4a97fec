/*
 * Shows the member's own businesses under the Account tab, opens the one that is pressed and
 * offers to add another. A single page load drives the body through its status: loading, failed
 * with a retry, or listed. The add button belongs to the listed state alone, so nobody is invited
 * to add a first business while it is unknown whether one exists.
 */
import { useAuth } from '@/auth/AuthProvider';
import { useBusinessRepository } from '@/auth/useBusinessRepository';
import { listMine } from '@/business/entry/list-mine';
import { OptionCard } from '@/business/kit/OptionCard';
import { useLateChanges } from '@/business/kit/useLateChanges';
import { usePageLoad } from '@/common/hooks/usePageLoad';
import { AccountPage } from '@/design/AccountPage';
import { Button } from '@/design/buttons/Button';
import { Loading } from '@/design/Loading';
import { Notice } from '@/design/notices/Notice';

interface BusinessListScreenProps {
  onBack: () => void;
  onOpen: (businessId: string) => void;
  onAdd: () => void;
  /** A business may have been added or renamed on a page above this one. */
  reloadToken?: number;
}

export function BusinessListScreen({
  onBack,
  onOpen,
  onAdd,
  reloadToken,
}: BusinessListScreenProps) {
  const repository = useBusinessRepository();
  // The key is null while the sign-in is being restored and 'mine' after that. The refresh text
  // joins two independent reasons to read again, so a change in either one alters it. Without a
  // reloadToken its first half stays the word "undefined".
  const list = usePageLoad({
    owner: repository,
    key: useAuth().status === 'restoring' ? null : 'mine',
    refresh: `${reloadToken} ${useLateChanges()}`,
    // listMine rejects for a null repository as well as for a refused answer, so neither can pass
    // for an empty list.
    read: () => listMine(repository),
  });

  return (
    <AccountPage backLabel="Account" onBack={onBack} testID="business-list" title="Your businesses">
      {list.status === 'loading' ? <Loading text="One moment…" /> : null}
      {list.status === 'failed' ? (
        <>
          <Notice
            testID="business-list-problem"
            text="Couldn’t load your businesses. Check your connection and try again."
            tone="problem"
          />
          <Button label="Try again" onPress={list.retry} testID="business-list-retry" />
        </>
      ) : null}
      {list.status === 'listed' ? (
        <>
          {list.value.map(({ id, name }) => (
            <OptionCard
              heading={name}
              key={id}
              onPress={() => onOpen(id)}
              testID={`business-list-${id}`}
            />
          ))}
          <Button
            label={list.value.length > 0 ? 'Add another business' : 'Add your business'}
            onPress={onAdd}
            size="large"
            testID="business-list-add"
            variant="secondary"
          />
        </>
      ) : null}
    </AccountPage>
  );
}
