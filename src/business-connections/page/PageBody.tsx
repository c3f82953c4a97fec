/*
 * Loads one connected Page and decides which view of it to show. The connection state and the page
 * actions come from two hooks, and their results pass through a chain of early returns: loading,
 * missing, failed, disconnected, unreadable imports, place step, first-import summary and finally
 * the hub. The order matters, because each branch relies on the earlier ones having ruled out
 * their case. Effects report the Page's name, scroll to the top on a new step or notice, and hand
 * a Page without a place to the business setup.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';

import { type FacebookConnectAccess } from '@/auth/useBusinessRelease';
import { LoadFailure } from '@/business-connections/kit/LoadFailure';
import { FIRST_CHECK_POLL, type FirstCheckPoll } from '@/business-connections/page/first-check';
import { FirstImportSummary } from '@/business-connections/page/FirstImportSummary';
import { type ImportItemActions } from '@/business-connections/page/ImportItemCard';
import { DisconnectedPage, MissingPage } from '@/business-connections/page/PageAbsent';
import { PageHub } from '@/business-connections/page/PageHub';
import { ReconnectCard, type Reconnecting } from '@/business-connections/page/ReconnectCard';
import { useConnectedPage } from '@/business-connections/page/useConnectedPage';
import { usePageActions } from '@/business-connections/page/usePageActions';
import { PlaceStep } from '@/business-connections/place/PlaceStep';
import { postOpener } from '@/business-connections/post-links';
import { type OpenImportedEvent } from '@/business-connections/preview/ImportedEventCards';
import { type Surroundings, useSurroundings } from '@/business-connections/useSurroundings';
import { FAILURE_NOTICE } from '@/business-connections/words/connections-words';
import { IMPORTS_COPY as COPY } from '@/business-connections/words/imports-words';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';
import { type ImportItem } from '@/data/business/imports-records';
import { Loading } from '@/design/Loading';

export interface PageOptions extends Partial<Surroundings> {
  /** Begins with the first check, as after a business was set up from the Page. */
  firstImport?: boolean;
  firstCheckPoll?: FirstCheckPoll;
  reloadToken?: number;
  connectAccess?: FacebookConnectAccess;
  /** Given only for a Page that is known to have no business. */
  onCreateBusiness?: (connectionId: string) => void;
  onDashboard?: () => void;
  onOpenPages?: () => void;
  onReconnect?: (pageId: string) => void;
  onOpenItem?: (itemId: string) => void;
  onOpenEvent?: OpenImportedEvent;
  onDisconnected?: () => void;
}

interface PageBodyProps extends PageOptions {
  connectionId: string;
  repository: BusinessConnectionsRepository;
  onPageName: (name: string | null) => void;
  /** Another step or a notice shows, at the top of a page that may be scrolled far down. */
  onNewTop: () => void;
}

export function PageBody(props: PageBodyProps) {
  const { connectionId, repository, onPageName, onOpenEvent, onOpenItem, onReconnect } = props;
  const { firstImport = false, connectAccess: access = 'open', onDisconnected } = props;
  const { announce, ask, openUrl, timeZone } = useSurroundings(props);
  const page = useConnectedPage(repository, connectionId, props.reloadToken);
  const actions = usePageActions({
    repository,
    connectionId,
    page,
    firstImport,
    announce,
    ask,
    onDisconnected,
  });
  const { state } = page;
  // The hooks below run in every state, before any early return, so they read the page through
  // this nullable value.
  const loaded = state.status === 'loaded' ? state : null;

  const pageName = loaded?.connection.pageName ?? null;
  useEffect(() => {
    onPageName(pageName);
    // Clears the name when it changes or the body unmounts, so the frame's title doesn't keep the
    // name of a Page that is gone.
    return () => onPageName(null);
  }, [onPageName, pageName]);

  // An effect event calls the latest `onNewTop` without making it a dependency. The parent passes
  // a new function on each render, which would otherwise scroll to the top each time.
  const showTop = useEffectEvent(props.onNewTop);
  useEffect(() => {
    showTop();
  }, [actions.step, actions.notice]);

  // True only when the imports have been read, are managed here and have no place. While they are
  // loading or unreadable it is false, so a failed read never opens the setup.
  const lacksPlace =
    actions.step === 'auto' &&
    loaded?.connection.status !== 'disconnected' &&
    loaded?.imports?.settings.managedHere === true &&
    !loaded.imports.settings.place;

  // The business setup asks for the place too, so it opens over the place step, once.
  const handedOff = useRef(false);
  const { onCreateBusiness } = props;
  // The callback may arrive after the Page has loaded, so this waits for both. The ref is set
  // before the call and outlasts reloads and new callback identities; a remount for another
  // connection starts over.
  useEffect(() => {
    if (!lacksPlace || !onCreateBusiness || handedOff.current) return;
    handedOff.current = true;
    onCreateBusiness(connectionId);
  }, [lacksPlace, onCreateBusiness, connectionId]);

  if (state.status === 'loading')
    return <Loading testID="business-page-loading" text={COPY.loadingPage} />;
  if (state.status === 'missing') return <MissingPage onOpenPages={props.onOpenPages} />;
  if (state.status === 'failed') {
    // Trying again can't help without a session, so a signed-out failure has its own text and no
    // retry button.
    const signedOut = state.failure === 'signed_out';
    return (
      <LoadFailure
        onRetry={signedOut ? undefined : page.retry}
        retryTestID="business-page-retry"
        testID="business-page-failed"
        text={signedOut ? FAILURE_NOTICE.signed_out : COPY.pageLoadFailed}
      />
    );
  }

  const { connection, imports, importsFailure } = state;
  if (connection.status === 'disconnected') {
    return (
      <DisconnectedPage access={access} notice={actions.notice} onOpenPages={props.onOpenPages} />
    );
  }

  // The need to reconnect can show up in three places: the connection's status, the health of the
  // imports, or the failure to read them. `start` is left undefined when connecting is closed or
  // nobody handles it.
  const reconnecting: Reconnecting = {
    needed: [connection.status, imports?.health.state, importsFailure].includes('needs_reconnect'),
    access,
    start: onReconnect && access === 'open' ? () => onReconnect(connection.pageId) : undefined,
  };

  // The connection can load while its imports don't. A need to reconnect then takes precedence
  // over retrying, and an 'unexpected' or absent failure gets the general text.
  if (!imports) {
    const isKnown = importsFailure && importsFailure !== 'unexpected';
    return (
      <View testID="business-page-imports-failed">
        {reconnecting.needed ? (
          <ReconnectCard {...reconnecting} />
        ) : (
          <LoadFailure
            onRetry={page.reload}
            retryTestID="business-page-retry"
            text={isKnown ? FAILURE_NOTICE[importsFailure] : COPY.pageLoadFailed}
          />
        )}
      </View>
    );
  }

  const { enabled, paused, place, managedHere } = imports.settings;
  if (lacksPlace || actions.step === 'place') {
    // Imports that are off and not paused are still being set up, so saving the place goes on to
    // turn them on. For enabled or paused imports, saving just changes the place. Cancelling needs
    // an existing place to go back to.
    const finishing = !enabled && !paused;
    return (
      <PlaceStep
        announce={announce}
        connectionId={connectionId}
        current={place}
        finishing={finishing}
        onCancel={place ? () => actions.setStep('hub') : undefined}
        onSaved={finishing ? (status) => actions.turnOn(imports, status) : actions.placeChanged}
        repository={repository}
        stepLabel={finishing ? COPY.placeStep : null}
      />
    );
  }

  // Without a dashboard to go to, the button for seeing the events falls back to the hub.
  if (actions.step === 'summary') {
    return (
      <FirstImportSummary
        {...actions.firstCheck}
        announce={announce}
        connectionId={connectionId}
        onOpenEvent={onOpenEvent}
        onSeeEvents={props.onDashboard ?? actions.showHub}
        poll={props.firstCheckPoll ?? FIRST_CHECK_POLL}
        repository={repository}
      />
    );
  }

  // Works out the controls for one item; a callback left undefined hides its control. A
  // 'published' item on a Page managed here can be opened, given an event id and a handler, and
  // also removed. An 'already-listed' one can be opened but not removed.
  const itemActions = (item: ImportItem): ImportItemActions => {
    const { id, status, eventId } = item;
    const isAsked = managedHere && status === 'needs-detail';
    const isListed = status === 'published' || status === 'already-listed';
    // `busy` matches on the item's own id, so an operation on item 'i1' ('item:i1') marks that
    // card and no other.
    return {
      busy: actions.busy === `item:${id}`,
      onAddDetail: isAsked && onOpenItem ? () => onOpenItem(id) : undefined,
      onDismiss: isAsked ? () => actions.askToDismiss(item) : undefined,
      onOpenEvent:
        isListed && eventId && onOpenEvent
          ? () => onOpenEvent(eventId, imports.catalog)
          : undefined,
      onRemove: managedHere && status === 'published' ? () => actions.askToRemove(item) : undefined,
      onOpenPost: postOpener(item.postUrl, openUrl),
    };
  };

  return (
    <PageHub
      actions={actions}
      connection={connection}
      imports={imports}
      itemActions={itemActions}
      onCreateBusiness={onCreateBusiness}
      onOpenEvent={onOpenEvent}
      reconnecting={reconnecting}
      repository={repository}
      timeZone={timeZone}
    />
  );
}
