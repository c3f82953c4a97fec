/*
 * Words the way back by where the person came from. Any origin but `my-beacons` gets the second
 * name, and the spoken label leaves out the arrow.
 */
import { type BeaconOrigin } from '@/beacon/screen/screen-state';
import { TextLink } from '@/design/buttons/TextLink';

export function BackLink({ origin, onPress }: { origin: BeaconOrigin; onPress: () => void }) {
  const place = origin === 'my-beacons' ? 'My Beacons' : 'Diru Durevi';
  return (
    <TextLink
      accessibilityLabel={`Back to ${place}`}
      label={`‹ ${place}`}
      onPress={onPress}
      testID="beacon-back"
    />
  );
}
