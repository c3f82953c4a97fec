/*
 * Shows one imported event as a preview to a signed-in member with a real account. `readPreview`
 * fetches the event and gives it a preview id; once that works, the event's detail takes the whole
 * screen. Until then an account page stands in, with its content behind `ImportsGate`. An id that
 * the service doesn't know isn't shown as an error but handed to `onOpenPublic`.
 */
import { useEffect, useEffectEvent } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { useConnectionsRepository } from '@/auth/useConnectionsRepository';
import { isRealAccount } from '@/business-connections/account-rules';
import { ImportsGate } from '@/business-connections/kit/ImportsGate';
import { LoadFailure } from '@/business-connections/kit/LoadFailure';
import { OneEventDetail } from '@/business-connections/preview/OneEventDetail';
import { useAnswer } from '@/business-connections/useAnswer';
import {
  BUSINESS_CONNECTIONS_COPY,
  FAILURE_NOTICE,
} from '@/business-connections/words/connections-words';
import { IMPORTS_COPY as COPY } from '@/business-connections/words/imports-words';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';
import { type BusinessConnectionsResult } from '@/data/business/page-service-request';
import { type Event } from '@/data/events/event';
import { toEvent } from '@/data/events/to-event';
import { AccountPage } from '@/design/AccountPage';
import { Loading } from '@/design/Loading';

interface ImportedEventPreviewScreenProps {
  eventId?: string;
  repository?: BusinessConnectionsRepository;
  onBack: () => void;
  onSignIn?: () => void;
  /** For an event that the Page service doesn’t know. */
  onOpenPublic?: (eventId: string) => void;
}

/** No backend row has such an id, so nothing done in a preview lands on a real event. */
export const previewEventId = (eventId: string) => `imported-preview-${eventId}`;

/**
 * Brings every outcome into one result type, so the screen has a single kind of failure to handle.
 * The id is replaced here, before the event leaves this function, so an event with id 42 reaches
 * the detail as imported-preview-42.
 */
async function readPreview(
  repository: BusinessConnectionsRepository,
  eventId: string,
): Promise<BusinessConnectionsResult<Event>> {
  // The screen's `eventId` defaults to an empty string, which ends here without a request.
  if (!eventId) return { ok: false, failure: 'not_found' };
  const answer = await repository.importedEvent(eventId);
  if (!answer.ok) return answer;
  // An answer can be ok and still not make an event. That becomes 'unexpected', which the screen
  // words as `previewFailed`.
  const event = toEvent(answer.value);
  return event
    ? { ok: true, value: { ...event, id: previewEventId(event.id) } }
    : { ok: false, failure: 'unexpected' };
}

/** An event of the development catalog, as the event page shows it. */
export function ImportedEventPreviewScreen({
  eventId = '',
  repository: given,
  onBack,
  onSignIn,
  onOpenPublic,
}: ImportedEventPreviewScreenProps) {
  const { status, user } = useAuth();
  const repository = useConnectionsRepository(given);
  // Null unless the person is signed in with a real account, and with null there is no key below.
  const member = status === 'signed-in' && user && isRealAccount(user) ? user.id : null;
  // The member is part of the key, so that an answer read for one account isn't taken for
  // another's. The key is empty without a repository, which is what `repository!` in `read` leans
  // on.
  const { answer, retry } = useAnswer({
    owner: repository,
    key: repository && member && `${member} ${eventId}`,
    read: () => readPreview(repository!, eventId),
  });

  const failure = answer?.ok === false ? answer.failure : null;
  // Kept apart from the other failures: the loading view stays up, with 'handoff' in its test id,
  // while the public page is opened.
  const unknown = failure === 'not_found';
  // An effect event, so that a parent passing a new `onOpenPublic` on each render doesn't set off
  // the effect again and open the page twice.
  const openPublic = useEffectEvent(() => onOpenPublic?.(eventId));
  useEffect(() => {
    // The check on `eventId` keeps an empty id, which also ends as 'not_found', from being passed
    // on.
    if (unknown && eventId) openPublic();
  }, [unknown, eventId]);

  // The key gives another event a fresh detail, so no state of the one before carries over.
  if (answer?.ok) return <OneEventDetail event={answer.value} key={eventId} onBack={onBack} />;
  return (
    <AccountPage
      backLabel="Your Page"
      onBack={onBack}
      testID="business-event-preview-screen"
      title={BUSINESS_CONNECTIONS_COPY.title}
    >
      <ImportsGate onSignIn={onSignIn} repository={given}>
        {() =>
          failure && !unknown ? (
            <LoadFailure
              onRetry={retry}
              retryTestID="business-event-preview-retry"
              testID="business-event-preview-failed"
              text={failure === 'unexpected' ? COPY.previewFailed : FAILURE_NOTICE[failure]}
            />
          ) : (
            <Loading
              testID={`business-event-preview-${unknown ? 'handoff' : 'loading'}`}
              text={COPY.previewLoading}
            />
          )
        }
      </ImportsGate>
    </AccountPage>
  );
}
