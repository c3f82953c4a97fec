/*
 * Keeps the label and test id alike wherever this button appears.
 */
import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';

export function BackToFeed({ onPress }: { onPress: () => void }) {
  return <SecondaryButton label="Back to Feed" onPress={onPress} testID="beacon-back-to-feed" />;
}
