/*
 * Draws the link that opens directions to a place, with a note below it when the map service must
 * search, and another for a failed opening. The URL comes ready-made and goes to `open` as it is.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { FailureNote } from '@/design/notices/FailureNote';
import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { Text } from '@/design/Text';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useOutsideOpening } from '@/platform/outside/useOutsideOpening';

export const DIRECTIONS_SEARCH_NOTE = 'Maps will search for this place by its name and street.';

interface DirectionsButtonProps {
  url: string;
  placeName: string;
  /**
   * Set for a venue whose own position isn't exact but whose address is known, such as one with no
   * `locationPrecision`. The link then rests on words alone, and the note tells the reader so
   * before they follow it.
   */
  searched: boolean;
}

export function DirectionsButton({ url, placeName, searched }: DirectionsButtonProps) {
  const colors = useSaltmereColors();
  // `open` is called on a press, and `failure` feeds the note at the bottom of the column.
  const { failure, open } = useOutsideOpening();
  return (
    <View style={styles.column}>
      <ButtonFrame
        accessibilityHint="Opens Google Maps"
        accessibilityLabel={`Get directions to ${placeName}`}
        accessibilityRole="link"
        onPress={() => open('maps', url)}
        pressedStyle={styles.pressed}
        style={[styles.button, { backgroundColor: colors.accentStrong }]}
        testID="event-directions"
      >
        <SymbolIcon
          color={colors.onAccentStrong}
          names={icon('arrow.triangle.turn.up.right.diamond.fill', 'directions')}
          size={20}
          weight="semibold"
        />
        <Text color="onAccentStrong" style={styles.label}>
          Get Directions ↗
        </Text>
      </ButtonFrame>
      {searched && (
        <Text color="textMuted" type="caption">
          {DIRECTIONS_SEARCH_NOTE}
        </Text>
      )}
      <FailureNote testID="event-directions-failed" text={failure} />
    </View>
  );
}

/**
 * A minimum height, not a fixed one, lets the button grow with larger text, and `flexShrink` lets
 * the label wrap beside the icon instead of running out of the row.
 */
const styles = StyleSheet.create({
  column: { gap: Spacing.one },
  button: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.two,
    borderRadius: SaltmereRadius.pill,
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.two,
  },
  pressed: { opacity: 0.8 },
  label: { ...SaltmereType.body, flexShrink: 1, fontWeight: '700' },
});
