/*
 * Explains why nothing can be sent yet, from the sign-in status alone.
 */
import { useAuth } from '@/auth/AuthProvider';
import { type BeaconWays } from '@/beacon/views/view-props';
import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';
import { Loading } from '@/design/Loading';
import { Text } from '@/design/Text';

const NEEDS_ACCOUNT =
  'Sending a Vedude needs a Saltmere account, so every Vedude has someone behind it. Browsing Saltmere never does.';
const DETAILS_FIRST = 'You can enter the details first and sign in when you post.';

/** The body while there is no member, or no backend to send to. */
export function NotReadyView({ onSignIn, onEnterDetails }: BeaconWays) {
  const { status } = useAuth();
  // Comes first, so that a member whose session is still being restored doesn't briefly see the
  // request to sign in.
  if (status === 'restoring') return <Loading testID="beacon-restoring" />;
  // Being signed in rules out a missing member, which leaves the missing backend as the reason.
  if (status === 'signed-in') {
    return (
      <Text color="textMuted" testID="beacon-unavailable" type="body">
        {"Vedude isn't available in this build of Saltmere."}
      </Text>
    );
  }
  // The sentence about entering details first is added only when `onEnterDetails` was given, so it
  // doesn't promise a way that isn't there.
  return (
    <>
      <Text testID="beacon-signed-out" type="body">
        {onEnterDetails ? `${NEEDS_ACCOUNT} ${DETAILS_FIRST}` : NEEDS_ACCOUNT}
      </Text>
      <SecondaryButton label="Sign in" onPress={onSignIn} testID="beacon-sign-in" />
    </>
  );
}
