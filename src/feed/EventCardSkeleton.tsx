import { type DimensionValue, StyleSheet, View } from 'react-native';

import { FEED_WELL_RADIUS, FEED_WELL_SIZE } from '@/cards/art/feed-art';
import { CARD_PADDING, CARD_TOP_MIN_HEIGHT } from '@/cards/card-measures';
import { type ColorRole, SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * The widths also serve as React keys, so no two bars may share one. Two heights are worked out
 * from the type tokens and follow a change of line height; a line height of 20, say, would make
 * the meta bar 12 high. `role` names a theme colour rather than holding one, which lets the bars
 * change with the scheme.
 */
const BARS: { width: DimensionValue; height: number; role: ColorRole; last?: true }[] = [
  { width: '42%', height: SaltmereType.label.lineHeight - 6, role: 'accentSurface' },
  { width: '88%', height: 18, role: 'accentSurface' },
  { width: '60%', height: 18, role: 'accentSurface' },
  { width: '66%', height: SaltmereType.meta.lineHeight - 8, role: 'border', last: true },
];

/** A still block in the shape of an event card, while the events load. */
export function EventCardSkeleton() {
  const colors = useSaltmereColors();
  // Hidden from screen readers along with its children, as the blocks have nothing to say;
  // `importantForAccessibility` is the Android setting for this.
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[styles.card, { backgroundColor: colors.surface, borderColor: colors.border }]}
      testID="event-card-skeleton"
    >
      <View style={styles.top}>
        <View style={[styles.art, { backgroundColor: colors.accentSurface }]} />
        <View style={styles.words}>
          {BARS.map(({ width, height, role, last }) => (
            <View
              key={String(width)}
              style={[
                styles.bar,
                { width, height, backgroundColor: colors[role] },
                last && styles.lastBar,
              ]}
            />
          ))}
        </View>
      </View>
      <View style={styles.footer}>
        <View style={[styles.category, { backgroundColor: colors.border }]} />
        <View style={[styles.action, { backgroundColor: colors.border }]} />
        <View style={[styles.action, { backgroundColor: colors.border }]} />
      </View>
    </View>
  );
}

/**
 * The words column stretches to the height of the row, which is at least the card's minimum. That
 * leaves room for the automatic top margin to push the last bar to the bottom. In the footer the
 * automatic right margin does the same sideways, sending the two action blocks to the far edge.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 20, paddingBottom: 10 },
  top: { flexDirection: 'row', minHeight: CARD_TOP_MIN_HEIGHT },
  art: {
    width: FEED_WELL_SIZE,
    height: FEED_WELL_SIZE,
    borderRadius: FEED_WELL_RADIUS,
    marginTop: CARD_PADDING,
    marginLeft: CARD_PADDING,
  },
  words: { flex: 1, padding: CARD_PADDING, gap: Spacing.two },
  bar: { borderRadius: 6 },
  lastBar: { marginTop: 'auto' },
  footer: {
    flexDirection: 'row',
    paddingHorizontal: CARD_PADDING,
    paddingTop: 10,
    gap: Spacing.two,
  },
  category: { width: 118, height: 24, borderRadius: SaltmereRadius.pill, marginRight: 'auto' },
  action: { width: 36, height: 28, borderRadius: SaltmereRadius.pill },
});
