/*
 * Draws a bordered card of placeholder rows, each a square thumb beside three lines of differing
 * widths. It sets no accessibility props itself; LoadingPlaceholder can wrap it to hide the shapes
 * and speak for them.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { SkeletonBlock } from '@/design/destination/SkeletonBlock';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export const SKELETON_THUMB = 64;

/** The widths of a row's three lines; rows take the patterns in turn. */
const LINE_PATTERNS = [
  ['78%', '46%', '58%'],
  ['64%', '52%', '40%'],
  ['84%', '38%', '50%'],
] as const;

interface RowListSkeletonProps {
  rows?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * At least one row is drawn: 0 and -2 both give 1, and leaving rows out gives 3.
 */
export function RowListSkeleton({ rows = 3, style }: RowListSkeletonProps) {
  const colors = useSaltmereColors();
  return (
    <View
      style={[styles.list, { backgroundColor: colors.surface, borderColor: colors.border }, style]}
    >
      {Array.from({ length: Math.max(rows, 1) }, (_, index) => {
        // The remainder wraps round the patterns, so five rows take 0, 1, 2, 0, 1. It stays within
        // the list, which is what the `!` relies on.
        const [first, second, third] = LINE_PATTERNS[index % LINE_PATTERNS.length]!;
        return (
          <View
            key={index}
            style={[styles.row, index > 0 && [styles.ruled, { borderTopColor: colors.border }]]}
            testID="skeleton-row"
          >
            <SkeletonBlock
              height={SKELETON_THUMB}
              radius={SaltmereRadius.tile}
              width={SKELETON_THUMB}
            />
            <View style={styles.lines}>
              <SkeletonBlock height={16} width={first} />
              <SkeletonBlock height={12} width={second} />
              <SkeletonBlock height={12} tone="quiet" width={third} />
            </View>
          </View>
        );
      })}
    </View>
  );
}

/**
 * The rule is a row's top border, skipped on the first, so three rows have two rules and none
 * doubles the card's edge.
 */
const styles = StyleSheet.create({
  list: { overflow: 'hidden', borderWidth: 1, borderRadius: SaltmereRadius.card },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three - Spacing.one,
    padding: Spacing.three - Spacing.one,
  },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth },
  lines: { flex: 1, gap: Spacing.two },
});
