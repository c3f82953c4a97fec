/*
 * Shows a clock icon and a line saying that two events overlap. The wording comes from
 * `overlapNote`, and the whole view is one accessible element, so a screen reader gets the spoken
 * form instead of the printed one.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { overlapNote, type VaduvoduOverlap } from '@/vaduvodu/itinerary/overlaps';

const CLOCK = icon('clock', 'schedule');

interface VaduvoduOverlapNoteProps {
  overlap: VaduvoduOverlap;
  testID: string;
  style?: StyleProp<ViewStyle>;
}

export function VaduvoduOverlapNote({ overlap, testID, style }: VaduvoduOverlapNoteProps) {
  const colors = useSaltmereColors();
  // With a clock range, `text` ends in "8:30-9 PM" and `label` in "from 8:30 to 9 PM"; without one
  // the two are equal.
  const { text, label } = overlapNote(overlap);
  return (
    <View
      accessibilityLabel={label}
      accessible
      role="note"
      style={[styles.note, style]}
      testID={testID}
    >
      <SymbolIcon color={colors.onUrgentSurface} names={CLOCK} size={14} style={styles.icon} />
      <Text color="onUrgentSurface" style={styles.text} type="meta">
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  note: { flexDirection: 'row', gap: 6, paddingHorizontal: Spacing.one },
  icon: { marginTop: Spacing.half },
  text: { flex: 1 },
});
