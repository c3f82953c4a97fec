import { Pressable, StyleSheet, Text, View } from 'react-native';

import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type PlaceResult } from '@/discovery/places/place-results';

interface PlaceRowsProps {
  results: readonly PlaceResult[];
  onPick: (result: PlaceResult) => void;
  /** Followed by the id of each place. */
  rowTestID: string;
}

export function PlaceRows({ results, onPick, rowTestID }: PlaceRowsProps) {
  const colors = useSaltmereColors();
  return (
    <View style={[styles.list, { backgroundColor: colors.surface, borderColor: colors.border }]}>
      {results.map((result, index) => (
        <Pressable
          accessibilityLabel={`${result.label}, ${result.detail}`}
          accessibilityRole="button"
          key={result.place.id}
          onPress={() => onPick(result)}
          style={({ pressed }) => [
            styles.row,
            index > 0 && [styles.ruled, { borderTopColor: colors.border }],
            pressed && { backgroundColor: colors.accentSurface },
          ]}
          testID={`${rowTestID}${result.place.id}`}
        >
          <Text style={[styles.label, { color: colors.text }]}>{result.label}</Text>
          <Text style={[SaltmereType.meta, { color: colors.textMuted }]}>{result.detail}</Text>
        </Pressable>
      ))}
    </View>
  );
}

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
