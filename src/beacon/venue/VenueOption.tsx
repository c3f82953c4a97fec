/*
 * Draws one venue as a pressable row, for both the nearby list and the search matches. The caller
 * decides what the second line says, a distance or an address, and gets the whole venue back on a
 * press.
 */
import { StyleSheet } from 'react-native';

import { type VenueChoice } from '@/data/venues/venue-finder-repository';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface VenueOptionProps {
  venue: VenueChoice;
  /**
   * May be empty, as when a venue has neither address nor city. The second line is then left out
   * and the spoken label is the bare name, without a trailing comma: "Town Hall" rather than "Town
   * Hall, ".
   */
  detail: string;
  onChoose: (venue: VenueChoice) => void;
}

export function VenueOption({ venue, detail, onChoose }: VenueOptionProps) {
  const { border, surface } = useSaltmereColors();
  return (
    <ButtonFrame
      accessibilityLabel={detail ? `${venue.name}, ${detail}` : venue.name}
      onPress={() => onChoose(venue)}
      style={[styles.option, { borderColor: border, backgroundColor: surface }]}
      testID={`beacon-venue-option-${venue.id}`}
    >
      <Text style={styles.name} type="body">
        {venue.name}
      </Text>
      {detail ? (
        <Text color="textMuted" type="meta">
          {detail}
        </Text>
      ) : null}
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  option: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.two,
    borderWidth: 1,
    borderRadius: SaltmereRadius.tile,
  },
  name: { fontWeight: '700' },
});
