/*
 * Shows the needs-account refusal with a way to sign in and offers no field to type in, so the
 * stored draft that led here can't be replaced from this page.
 */
import { PostProblem } from '@/beacon/listed/PostProblem';
import { POST_REFUSALS } from '@/beacon/typed/posting-words';
import { AccountPage } from '@/design/AccountPage';
import { BeaconButton } from '@/design/buttons/BeaconButton';

interface DetailsKeptProps {
  onBack: () => void;
  onSignIn: () => void;
}

/** In place of the form, while its member's sign-in has run out. */
export function DetailsKept({ onBack, onSignIn }: DetailsKeptProps) {
  return (
    <AccountPage
      backLabel="Diru Durevi"
      onBack={onBack}
      testID="community-kept"
      title="Enter details"
    >
      <PostProblem text={POST_REFUSALS['needs-account']} />
      <BeaconButton label="Sign in" onPress={onSignIn} testID="community-sign-in-again" />
    </AccountPage>
  );
}
