/*
 * Composes a business event among the beacon pages and redirects to the posted page afterwards.
 * `onPublished` keeps the result in `posted` together with its path, event id and business id, and
 * the next render builds the address from it. `from` only picks the label of the back button.
 */
import { Redirect, useIsFocused, useLocalSearchParams } from 'expo-router';

import { useAuth } from '@/auth/AuthProvider';
import { rememberSignInReturn } from '@/auth/sign-in-return';
import {
  contributionPostedHref,
  type ContributionPostedParams,
} from '@/beacon/contribution/posted-link';
import { BusinessEventComposer } from '@/business/composer/BusinessEventComposer';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { composerPath } from '@/data/business/business-paths';
import { firstParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';

export default function BeaconBusinessEventRoute() {
  const params = useLocalSearchParams();
  const [id = '', draft, from] = [params.id, params.draft, params.from].map(firstParam);
  const isFocused = useIsFocused();
  const goBack = useGoBack('/beacon');
  const goTo = useGoTo();
  const [posted, setPosted] = useOwnedState<ContributionPostedParams | null>(
    useAuth().user?.id,
    null,
  );

  // `Redirect` waits for the focus, so a post that ends while another tab is in front moves on
  // later.
  if (posted) return <Redirect href={contributionPostedHref(posted)} />;
  return (
    <BusinessEventComposer
      backLabel={from === 'choose' ? 'Your businesses' : 'Diru Durevi'}
      businessId={id}
      draftKey={draft}
      isFocused={isFocused}
      onBack={goBack}
      onPublished={(eventId, result) =>
        setPosted({ ...result, path: 'business', eventId, businessId: id })
      }
      onSignIn={() => {
        // The draft's key is part of the stored path, so the way back opens the same draft.
        rememberSignInReturn(composerPath('beacon', id, { draft }));
        goTo('/account');
      }}
    />
  );
}
