/*
 * Draws a bordered list of places as pressable rows, for search matches and recent places alike.
 * It keeps no state of its own: a press hands the whole result back to the caller.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type PlaceResult } from '@/discovery/places/place-results';

interface PlaceRowsProps {
  /**
   * Drawn in the order given. Place ids must not repeat, as they serve as React keys and in the
   * test ids.
   */
  results: readonly PlaceResult[];
  onPick: (result: PlaceResult) => void;
  /** Followed by the id of each place. */
  rowTestID: string;
}

/**
 * For Flagstaff, the label “Flagstaff, AZ” and the detail “City” are joined for screen readers as
 * “Flagstaff, AZ, City”.
 */
export function PlaceRows({ results, onPick, rowTestID }: PlaceRowsProps) {
  const colors = useSaltmereColors();
  return (
    <View style={[styles.list, { backgroundColor: colors.surface, borderColor: colors.border }]}>
      {results.map((result, index) => (
        <ButtonFrame
          key={result.place.id}
          accessibilityLabel={`${result.label}, ${result.detail}`}
          onPress={() => onPick(result)}
          pressedStyle={{ backgroundColor: colors.accentSurface }}
          style={[styles.row, index > 0 && [styles.ruled, { borderTopColor: colors.border }]]}
          testID={`${rowTestID}${result.place.id}`}
        >
          <Text style={styles.label}>{result.label}</Text>
          <Text color="textMuted" type="meta">
            {result.detail}
          </Text>
        </ButtonFrame>
      ))}
    </View>
  );
}

/**
 * The hidden overflow clips a pressed row's colour to the rounded corners of the list.
 */
const styles = StyleSheet.create({
  list: { overflow: 'hidden', borderWidth: 1, borderRadius: SaltmereRadius.tile },
  row: {
    minHeight: 56,
    justifyContent: 'center',
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.two,
  },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth },
  label: { ...SaltmereType.body, fontWeight: '600' },
});
