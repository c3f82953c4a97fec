/*
 * Offers the answer that an event is a different one, and is disabled with another label while
 * posting.
 */
import { BeaconButton } from '@/design/buttons/BeaconButton';

export function DifferentEventButton({
  posting,
  onPress,
}: {
  posting: boolean;
  onPress: () => void;
}) {
  return (
    <BeaconButton
      disabled={posting}
      label={posting ? 'Posting…' : 'No, this is a different event'}
      onPress={onPress}
      testID="community-listed-different"
    />
  );
}
