/*
 * Draws a labelled divider across the list, a thin rule on either side of the words, and presents
 * it to screen readers as a single header.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { TODAY_BOUNDARY_LABEL } from '@/feed/today-order';

export function TodayBoundary() {
  const colors = useSaltmereColors();
  // One element used twice below. It holds no state, so both places can share it.
  const rule = <View style={[styles.rule, { backgroundColor: colors.canvasRule }]} />;
  return (
    <View
      accessible
      accessibilityLabel={TODAY_BOUNDARY_LABEL}
      accessibilityRole="header"
      style={styles.row}
      testID="feed-today-boundary"
    >
      {rule}
      <Text color="canvasMuted" style={styles.label} type="label">
        {TODAY_BOUNDARY_LABEL}
      </Text>
      {rule}
    </View>
  );
}

/**
 * Both rules have `flex: 1` and split the leftover width evenly, which keeps the label centred.
 * The capitals are only styling; the spoken label keeps the original spelling.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three },
  rule: { flex: 1, height: StyleSheet.hairlineWidth },
  label: { letterSpacing: 0.8, textTransform: 'uppercase' },
});
