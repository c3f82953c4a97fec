/*
 * Draws one radio option with a label, up to two smaller lines and a ring that fills when
 * selected. It knows nothing of its neighbours: the parent must see to it that one option at most
 * has `selected` set.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface ChoiceRowProps {
  label: string;
  /**
   * Null, undefined and an empty string all leave the line out, and the same goes for `note`.
   */
  detail?: string | null;
  note?: string | null;
  selected: boolean;
  onPress: () => void;
  disabled?: boolean;
  testID?: string;
  accessibilityHint?: string;
}

/** One of several, of which one can be chosen. */
export function ChoiceRow({ label, detail, note, selected, ...frame }: ChoiceRowProps) {
  const colors = useSaltmereColors();
  // The lines are joined into one spoken label without the empty ones: 'Hall', null and 'Nearby'
  // give 'Hall, Nearby'. That label, the role and the style come after the spread, so the caller's
  // props don't replace them.
  return (
    <ButtonFrame
      {...frame}
      accessibilityLabel={[label, detail, note].filter(Boolean).join(', ')}
      accessibilityRole="radio"
      aria-checked={selected}
      style={[styles.row, { borderTopColor: colors.border }]}
    >
      <View
        style={[styles.ring, { borderColor: selected ? colors.accentStrong : colors.fieldBorder }]}
      >
        {selected ? <View style={[styles.dot, { backgroundColor: colors.accentStrong }]} /> : null}
      </View>
      <View style={styles.words}>
        <Text style={partStyles.strong}>{label}</Text>
        {detail ? (
          <Text color="textMuted" type="meta">
            {detail}
          </Text>
        ) : null}
        {note ? (
          <Text color="accentText" type="meta">
            {note}
          </Text>
        ) : null}
      </View>
    </ButtonFrame>
  );
}

/**
 * Ring and dot are circles because each radius is half the width: 12 of 24 and 6 of 12. Change
 * them together.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three - Spacing.one,
    paddingVertical: Spacing.two + Spacing.half,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  ring: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 12,
  },
  dot: { width: 12, height: 12, borderRadius: 6 },
  words: { flex: 1, gap: Spacing.half },
});
