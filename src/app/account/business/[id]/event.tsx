/*
 * Composes a business event, new or existing, and then shows what became of it. The composer
 * reports through `onPublished`, which puts the result and the event's id into `done`, and from
 * then on the composer is no longer drawn. A 'live' outcome hands over to the event's own page;
 * another outcome shows the posted page, which leads back or to the event.
 */
import { router, useIsFocused, useLocalSearchParams, useNavigationContainerRef } from 'expo-router';

import { useAuth } from '@/auth/AuthProvider';
import { rememberSignInReturn } from '@/auth/sign-in-return';
import { ContributionPosted } from '@/beacon/contribution/ContributionPosted';
import { BusinessEventComposer } from '@/business/composer/BusinessEventComposer';
import { type BusinessEventResult } from '@/business/composer/event-publisher';
import { HandOff } from '@/business/kit/HandOff';
import { eventAppPath } from '@/common/event-links';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { composerPath, dashboardPath } from '@/data/business/business-paths';
import { firstParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';

export default function BusinessEventRoute() {
  const params = useLocalSearchParams();
  // Only `id` gets a default; `event` and `draft` stay undefined when the address lacks them.
  const [id = '', event, draft] = [params.id, params.event, params.draft].map(firstParam);
  const isFocused = useIsFocused();
  const goBack = useGoBack(dashboardPath(id));
  const goTo = useGoTo();
  const navigation = useNavigationContainerRef();
  const [done, setDone] = useOwnedState<(BusinessEventResult & { eventId: string }) | null>(
    useAuth().user?.id,
    null,
  );

  // The event’s page is in another tab, so a replace would leave this one open behind it.
  function giveWayTo(eventId: string) {
    // In one move, the browser’s history would keep this page beneath the event’s.
    const stop = navigation.addListener('state', () => {
      // Stops at the first state change, so that the push below does not set it off again.
      stop();
      setTimeout(() => router.push(eventAppPath(eventId)));
    });
    // The listener has to be in place by now, since this move is what fires it.
    goBack();
  }

  // Comes before the general check of `done`, which would show the posted page for a live event
  // too.
  if (done?.outcome === 'live') return <HandOff move={() => giveWayTo(done.eventId)} />;
  if (done) {
    return (
      <ContributionPosted
        {...done}
        backLabel="Your business"
        onBack={goBack}
        onManage={goBack}
        onOpenEvent={giveWayTo}
        path="business"
      />
    );
  }
  return (
    <BusinessEventComposer
      businessId={id}
      draftKey={draft}
      eventId={event}
      isFocused={isFocused}
      onBack={goBack}
      onPublished={(eventId, result) => setDone({ ...result, eventId })}
      onSignIn={() => {
        // Stored before leaving, with the same event and draft, so that the way back leads to this
        // very composer.
        rememberSignInReturn(composerPath('account', id, { event, draft }));
        goTo('/account');
      }}
    />
  );
}
