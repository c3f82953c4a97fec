/*
 * Replaces the form when the backend takes no typed events, and leads to the photo route instead.
 * It is chosen before sign-in state or any draft is looked at, so it needs neither.
 */
import { AccountPage } from '@/design/AccountPage';
import { BeaconButton } from '@/design/buttons/BeaconButton';
import { Button } from '@/design/buttons/Button';
import { Text } from '@/design/Text';

interface DetailsUnavailableProps {
  onBack: () => void;
  onUsePhoto: () => void;
  /**
   * Left out when the caller has no way to ask again; the button is then not drawn, rather than
   * shown without effect.
   */
  onTryAgain?: () => void;
}

export function DetailsUnavailable({ onBack, onUsePhoto, onTryAgain }: DetailsUnavailableProps) {
  return (
    <AccountPage
      backLabel="Diru Durevi"
      onBack={onBack}
      testID="community-unavailable"
      title="Enter details"
    >
      <Text live testID="community-unavailable-reason" type="body">
        Entering an event’s details isn’t available right now. You can still share it with a photo
        of the flyer.
      </Text>
      <BeaconButton
        label="Use a photo"
        onPress={onUsePhoto}
        testID="community-unavailable-use-photo"
      />
      {onTryAgain ? (
        <Button
          label="Try again"
          onPress={onTryAgain}
          testID="community-unavailable-try-again"
          variant="text"
        />
      ) : null}
    </AccountPage>
  );
}
