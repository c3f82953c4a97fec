/*
 * Lists the connected Facebook Pages with the business each belongs to. One keyed load runs
 * readPageRows, whose answer holds either rows or a problem, and FacebookPageCard draws each row.
 * With linkTo set, a card can tie its Page to that business through link, which looks the Page up
 * again after a refusal, since the change may have gone through all the same. When no Page is
 * connected, control passes to onNothingConnected.
 */
import { useEffect, useEffectEvent } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { useBusinessRepository } from '@/auth/useBusinessRepository';
import { useConnectionsRepository } from '@/auth/useConnectionsRepository';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { FacebookPageCard, type PageRowActions } from '@/business/facebook/FacebookPageCard';
import { type PageRow, readPageRows } from '@/business/facebook/page-rows';
import { useLateChanges } from '@/business/kit/useLateChanges';
import { LoadFailure } from '@/business-connections/kit/LoadFailure';
import { BUSINESS_CONNECTIONS_COPY as COPY } from '@/business-connections/words/connections-words';
import { type FailedChange, failureToSay } from '@/common/failed-change';
import { useIsShown } from '@/common/hooks/useIsShown';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { reasonText } from '@/data/business/reason-words';
import { AccountPage } from '@/design/AccountPage';
import { Button } from '@/design/buttons/Button';
import { Loading } from '@/design/Loading';
import { ProblemNotice } from '@/design/notices/ProblemNotice';
import { Text } from '@/design/Text';

interface BusinessFacebookScreenProps extends PageRowActions {
  /** The business to tie a Page to. */
  linkTo?: string;
  /** A Page may have been connected, or given a business, on a page above this one. */
  reloadToken?: number;
  onBack: () => void;
  onConnectAnother: () => void;
  onNothingConnected: () => void;
  onLinked: (businessId: string) => void;
  onSetUpMyself: () => void;
}

/** Turns a Page that is connected already into a business page. */
export function BusinessFacebookScreen({
  linkTo,
  reloadToken,
  onBack,
  onConnectAnother,
  onNothingConnected,
  onLinked,
  onSetUpMyself,
  ...rowActions
}: BusinessFacebookScreenProps) {
  const { status } = useAuth();
  const pages = useConnectionsRepository();
  const businesses = useBusinessRepository();
  const isShown = useIsShown();
  const tellOnceClosed = useTellOnceClosed();
  const [failed, setFailed] = useOwnedState<FailedChange<PageRow[]> | null>(businesses, null);
  const {
    value,
    reloading,
    reload: retry,
  } = useKeyedLoad({
    owner: businesses,
    key: status === 'restoring' ? null : 'pages',
    refresh: `${reloadToken} ${useLateChanges()}`,
    read: () => readPageRows(pages, businesses),
  });
  // During a reload the old value is set aside, so the loading text replaces the cards and nobody
  // acts on a row that may be out of date.
  const answer = reloading ? undefined : value;
  const rows = answer?.rows;

  const hasNone = rows?.length === 0;
  // Lets the effect call the latest callback without depending on it; a parent that passes a new
  // function at each render would otherwise trigger the hand-over again.
  const handOver = useEffectEvent(onNothingConnected);
  // hasNone is false while rows are missing, so a reload that ends empty once more turns it from
  // false to true and hands over again.
  useEffect(() => {
    if (hasNone) handOver();
  }, [hasNone]);

  async function link(businessId: string, connectionId: string) {
    const result = await businesses?.linkConnection(businessId, connectionId);
    // Without a repository there is no result, and the press does nothing.
    if (!result) return;
    if (!result.ok) {
      const says = reasonText(result.reason);
      // Tells from a set of rows whether the tie exists after all: for "c1" and "shed", some row
      // must have id "c1" and a business with id "shed". failureToSay gets it together with the
      // rows on screen.
      const isMadeIn = (now: PageRow[]) =>
        now.some(({ id, business }) => id === connectionId && business?.id === businessId);
      setFailed({ says, isMadeIn });
      // Out of reach, the Pages stay as they are.
      const asked = businesses?.forConnection(connectionId);
      // The lookup was sent once, above; both callers of this function wait for that same promise.
      // A refused lookup, a Page without a business and a Page tied to some other business all
      // count as not arrived.
      const hasArrived = async () => {
        const now = await asked;
        return now?.ok === true && now.value?.id === businessId;
      };
      tellOnceClosed(says, hasArrived);
      // Reloads only if the tie is there. Otherwise the cards stay, and the member can press the
      // same button again.
      if (await hasArrived()) retry();
    } else if (isShown()) {
      // The answer may come after the member has gone to another page, and then nobody is moved on
      // from here.
      onLinked(businessId);
    }
  }

  return (
    <AccountPage
      backLabel="Back"
      onBack={onBack}
      subtitle="Your Facebook Pages"
      testID="business-facebook"
      title={COPY.connect}
    >
      {answer ? null : <Loading text="Looking for your Pages…" />}
      {answer?.problem ? (
        <LoadFailure onRetry={retry} retryTestID="business-facebook-retry" text={answer.problem} />
      ) : null}
      <ProblemNotice
        testID="business-facebook-problem"
        text={rows ? failureToSay(failed, rows) : null}
      />
      {rows && !hasNone ? (
        <Text type="body">Already connected. You don’t need to sign in to Facebook again.</Text>
      ) : null}
      {rows?.map((row) => (
        <FacebookPageCard
          key={row.id}
          {...rowActions}
          onLink={linkTo ? (id) => void link(linkTo, id) : undefined}
          onRecheck={retry}
          row={row}
        />
      ))}
      {rows ? (
        <Button
          label={hasNone ? COPY.connect : COPY.connectAnother}
          onPress={onConnectAnother}
          testID="business-facebook-another"
          variant={hasNone ? 'primary' : 'secondary'}
        />
      ) : null}
      {linkTo ? null : (
        <Button
          label="Set up without Facebook"
          onPress={onSetUpMyself}
          testID="business-facebook-manual"
          variant="text"
        />
      )}
    </AccountPage>
  );
}
