/*
 * Runs the first page of the beacon tab and its ways to the form, to business events, to the
 * member's own list and to sign-in. One `reloadToken` feeds the capabilities, the business path
 * and the screen, so they reload on the same signal. A request to open something arrives in the
 * route's parameters and is cleared by `onRequestOver`.
 */
import { router, useIsFocused, useLocalSearchParams, useNavigation } from 'expo-router';

import { useAuth } from '@/auth/AuthProvider';
import { rememberSignInReturn } from '@/auth/sign-in-return';
import { useContributionCapabilities } from '@/auth/useContributionCapabilities';
import { BeaconScreen } from '@/beacon/screen/BeaconScreen';
import { toOpenRequest } from '@/beacon/screen/open-request';
import { useBusinessEventPath } from '@/business/entry/useBusinessEventPath';
import { openEvent } from '@/shell/open-event';
import { useGoTo } from '@/shell/useGoTo';
import { useHasHadFocus } from '@/shell/useHasHadFocus';
import { useRefocusToken } from '@/shell/useRefocusToken';

const MY_BEACONS_PATH = '/account/my-beacons';

export default function BeaconRoute() {
  // The work sits in a component of its own, so its hooks do not run before the tab has had focus.
  return useHasHadFocus() ? <BeaconTab /> : null;
}

function BeaconTab() {
  const reloadToken = useRefocusToken();
  const { typedBeacon } = useContributionCapabilities(reloadToken);
  const parameters = useLocalSearchParams();
  const navigation = useNavigation<{ setParams: (params: object) => void }>();
  const goTo = useGoTo();
  // The member's list is reached in two ways: `returnTo` when going back to it, `goTo` when
  // opening it.
  const returnTo = useGoTo({ returning: true });
  const { status } = useAuth();
  const businessPath = useBusinessEventPath(reloadToken);

  function signInFor(path: string) {
    rememberSignInReturn(path);
    goTo('/account');
  }

  function toBusinessEvent(path: string) {
    // Only 'signed-out' leads to sign-in; while the session is still being restored, the path is
    // opened directly.
    if (status === 'signed-out') signInFor(path);
    else router.navigate(path);
  }

  // An undefined callback stands for a way that is not open at present, as when `typedBeacon` is
  // false.
  return (
    <BeaconScreen
      isFocused={useIsFocused()}
      onBackToFeed={() => goTo('/')}
      onBusinessEvent={businessPath ? () => toBusinessEvent(businessPath) : undefined}
      onEnterDetails={typedBeacon ? () => router.navigate('/beacon/details') : undefined}
      onOpenEvent={openEvent}
      onRequestOver={() =>
        navigation.setParams({ open: undefined, at: undefined, typed: undefined })
      }
      onReturnToMyBeacons={() => returnTo(MY_BEACONS_PATH)}
      onSignIn={() => signInFor('/beacon')}
      onViewMyBeacons={() => goTo(MY_BEACONS_PATH)}
      openRequest={toOpenRequest(parameters)}
      reloadToken={reloadToken}
    />
  );
}
