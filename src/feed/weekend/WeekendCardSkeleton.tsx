/*
 * Holds the place of a weekend card while events load: a block for the art, four bars for the
 * words and three more in a row for the actions. Border, radius and padding come from the same
 * measures as the real card's, so the frame keeps its look when the events arrive.
 */
import { StyleSheet, View } from 'react-native';

import { type Box, FEED_WELL_RADIUS } from '@/cards/art/feed-art';
import { CARD_PADDING } from '@/cards/card-measures';
import { SkeletonBlock } from '@/design/destination/SkeletonBlock';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { WEEKEND_CARD_BORDER, WEEKEND_CARD_RADIUS } from '@/feed/weekend/weekend-card-measures';

/**
 * The screen hands this same box to the real cards, so the art's place does not change size after
 * loading.
 */
export function WeekendCardSkeleton({ artBox }: { artBox: Box }) {
  const colors = useSaltmereColors();
  return (
    <View
      style={[styles.frame, { backgroundColor: colors.surface, borderColor: colors.border }]}
      testID="weekend-skeleton-card"
    >
      <View style={styles.body}>
        <SkeletonBlock {...artBox} radius={FEED_WELL_RADIUS} />
        <SkeletonBlock height={14} width="40%" />
        <SkeletonBlock height={19} width="86%" />
        <SkeletonBlock height={19} width="56%" />
        <SkeletonBlock height={13} tone="quiet" width="50%" />
      </View>
      <View style={[styles.actions, { borderColor: colors.border }]}>
        {[0, 1, 2].map((place) => (
          <View key={place} style={styles.action}>
            <SkeletonBlock height={14} tone="quiet" width={56} />
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Equal flex centres each bar in a third of the row, where the buttons of a card with all three
 * actions stand.
 */
const styles = StyleSheet.create({
  frame: { borderRadius: WEEKEND_CARD_RADIUS, borderWidth: WEEKEND_CARD_BORDER },
  body: { padding: CARD_PADDING, gap: Spacing.two },
  actions: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth },
  action: { flex: 1, minHeight: 52, alignItems: 'center', justifyContent: 'center' },
});
