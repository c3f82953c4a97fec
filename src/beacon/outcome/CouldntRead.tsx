/*
 * Tells the member that a photo could not be used and offers two ways to send another. It keeps no
 * state and opens nothing itself; each button only calls the handler it was given.
 */
import { Column } from '@/beacon/Column';
import { BeaconButton } from '@/design/buttons/BeaconButton';
import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';
import { Card } from '@/design/parts/Card';
import { Text } from '@/design/Text';

interface CouldntReadProps {
  /**
   * Runs from the button labelled Try Another Photo. Both handlers are required, so the member is
   * never left without a way on.
   */
  onTakePhoto: () => void;
  onChoosePhoto: () => void;
}

export function CouldntRead({ onTakePhoto, onChoosePhoto }: CouldntReadProps) {
  return (
    <Column testID="beacon-unusable">
      <Card>
        <Text accessibilityRole="header" live type="eventTitle">
          {"Couldn't read this one"}
        </Text>
        <Text color="textMuted" type="body">
          {
            "Saltmere couldn't use this photo. It might be blurry, cut off, or not a flyer. Try again with a clearer photo of the whole flyer."
          }
        </Text>
      </Card>
      <BeaconButton label="Try Another Photo" onPress={onTakePhoto} testID="beacon-try-another" />
      <SecondaryButton
        label="Choose from Photos"
        onPress={onChoosePhoto}
        testID="beacon-unusable-choose"
      />
    </Column>
  );
}
