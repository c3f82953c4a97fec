/*
 * Loads the imports of one connection, finds the item to complete and shows the one state that
 * fits: loading, a failure with retry, the outcome, a line that nothing is waiting, or the form.
 * ImportsGate comes first and supplies the repository, so DetailBody can rely on having one. The
 * form reports through `setDone`, after which the outcome takes its place. The order of the early
 * returns decides which state wins.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { DetailForm, type DetailOutcome } from '@/business-connections/detail/DetailForm';
import { importStyles } from '@/business-connections/kit/import-styles';
import { ImportsGate } from '@/business-connections/kit/ImportsGate';
import { LoadFailure } from '@/business-connections/kit/LoadFailure';
import { type OpenImportedEvent } from '@/business-connections/preview/ImportedEventCards';
import { useAnswer } from '@/business-connections/useAnswer';
import { type Surroundings, useSurroundings } from '@/business-connections/useSurroundings';
import { FAILURE_NOTICE } from '@/business-connections/words/connections-words';
import { IMPORTS_COPY as COPY } from '@/business-connections/words/imports-words';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';
import { AccountPage } from '@/design/AccountPage';
import { Button } from '@/design/buttons/Button';
import { Loading } from '@/design/Loading';
import { Notice } from '@/design/notices/Notice';
import { Text } from '@/design/Text';

interface NeedsDetailScreenProps extends Partial<Surroundings> {
  connectionId?: string;
  itemId?: string;
  repository?: BusinessConnectionsRepository;
  onBack?: () => void;
  onSignIn?: () => void;
  onOpenEvent?: OpenImportedEvent;
}

/** Asks for just what an announcement lacks. */
export function NeedsDetailScreen(props: NeedsDetailScreenProps) {
  // DetailBody is keyed by item id, so moving to another item mounts it afresh and the outcome of
  // the last item does not linger.
  return (
    <AccountPage
      backLabel="Your Page"
      onBack={props.onBack}
      scrollProps={{ automaticallyAdjustKeyboardInsets: true }}
      testID="business-needs-detail-screen"
      title={COPY.detailTitle}
    >
      <ImportsGate onSignIn={props.onSignIn} repository={props.repository}>
        {(repository) => <DetailBody {...props} key={props.itemId} repository={repository} />}
      </ImportsGate>
    </AccountPage>
  );
}

function DetailBody(props: NeedsDetailScreenProps & { repository: BusinessConnectionsRepository }) {
  // Absent ids become empty strings, which `hasIds` below treats as no ids at all.
  const { connectionId = '', itemId = '', repository, onBack, onOpenEvent } = props;
  const surroundings = useSurroundings(props);
  const [done, setDone] = useState<DetailOutcome | null>(null);
  const hasIds = connectionId !== '' && itemId !== '';
  // The key is null unless both ids are there, even though the read itself uses only connectionId.
  const { answer, retry } = useAnswer({
    owner: repository,
    key: hasIds ? connectionId : null,
    read: () => repository.imports(connectionId),
  });

  // Waits only when there is something to wait for. Without ids the code falls through to the
  // not-waiting message instead of loading forever.
  if (hasIds && !answer)
    return <Loading testID="business-detail-loading" text={COPY.detailLoading} />;
  // A connection that isn't found gets no retry. It leaves `imports` null and ends at the
  // not-waiting message, like an item that is gone.
  if (answer?.ok === false && answer.failure !== 'not_found') {
    return (
      <LoadFailure
        onRetry={retry}
        retryTestID="business-detail-retry"
        testID="business-detail-failed"
        text={FAILURE_NOTICE[answer.failure]}
      />
    );
  }

  const imports = answer?.ok ? answer.value : null;
  // Shared by the outcome and the not-waiting state. It is null when the caller gives no way back.
  const back = onBack ? (
    <Button
      label={COPY.backToPage}
      onPress={onBack}
      testID="business-detail-back"
      variant="secondary"
    />
  ) : null;

  // Must come before the status check below. Whatever status the loaded list gives the item after
  // a save or a dismissal, the member should see what came of it, not the form again or the
  // not-waiting line. The button to the event needs an event id, the loaded catalog and a handler,
  // and is left out if one of them is lacking.
  if (done) {
    const { text, eventId } = done;
    return (
      <View style={importStyles.body} testID="business-detail-done">
        <Notice testID="business-detail-done-notice" text={text} tone="info" />
        {eventId && imports && onOpenEvent ? (
          <Button
            accessibilityHint={COPY.openEventHint}
            label={COPY.openEvent}
            onPress={() => onOpenEvent(eventId, imports.catalog)}
            testID="business-detail-open-event"
          />
        ) : null}
        {back}
      </View>
    );
  }

  const item = imports?.items.find(({ id }) => id === itemId);
  // One test covers three cases: no list, no item with this id, and an item in another status.
  // Past it, `item` is known to be defined.
  if (item?.status !== 'needs-detail') {
    return (
      <View style={importStyles.body} testID="business-detail-not-waiting">
        <Text type="body">{COPY.notWaiting}</Text>
        {back}
      </View>
    );
  }

  return (
    <DetailForm
      {...surroundings}
      connectionId={connectionId}
      item={item}
      onDone={setDone}
      repository={repository}
    />
  );
}
