/*
 * Draws the full header at the top of the feed: the brand row, then the day's summary with the
 * place, then the week. It reports two heights, its own and the week row's, from which
 * useCompactHeader finds the offset where the compact header takes over. The optional handlers
 * pass straight through to the parts that use them.
 */
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { MastheadBrand } from '@/design/brand/MastheadBrand';
import { ContentColumn, SaltmereType, Spacing } from '@/design/tokens';
import { useVeryLargeText } from '@/design/useLargeText';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { DaySelector } from '@/discovery/DaySelector';
import { LocationChip } from '@/discovery/location/LocationChip';
import { FeedSummaryLine } from '@/feed/masthead/FeedSummaryLine';
import { VaduvoduMastheadPool } from '@/vaduvodu/entrances/VaduvoduMastheadPool';

interface FeedMastheadProps {
  onOpenTideWatch?: () => void;
  onOpenForecast?: () => void;
  onOpenSearch?: () => void;
  /**
   * Decides whether the pool is drawn, too.
   */
  onOpenVaduvodu?: () => void;
  /**
   * Measured on the outer view, so the height includes the top safe area, as useCompactHeader
   * expects when it subtracts the inset.
   */
  onLayout: (event: LayoutChangeEvent) => void;
  /**
   * The height of the week's row alone, without the padding under it.
   */
  onWeekLayout: (event: LayoutChangeEvent) => void;
}

export function FeedMasthead({
  onOpenTideWatch,
  onOpenForecast,
  onOpenSearch,
  onOpenVaduvodu,
  onLayout,
  onWeekLayout,
}: FeedMastheadProps) {
  const colors = useSaltmereColors();
  // With very large text the summary takes a whole line and the pool and place wrap below it, to
  // the right.
  const stacks = useVeryLargeText();
  return (
    <View onLayout={onLayout} style={{ backgroundColor: colors.anchor }} testID="feed-masthead">
      <SafeAreaView edges={['top', 'left', 'right']} style={styles.content}>
        <View style={styles.inset}>
          <MastheadBrand
            onOpenForecast={onOpenForecast}
            onOpenSearch={onOpenSearch}
            onOpenTideWatch={onOpenTideWatch}
          />
        </View>
        <View style={[styles.inset, styles.summary, stacks && styles.stacked]}>
          <FeedSummaryLine fillsRow={stacks} />
          {onOpenVaduvodu && <VaduvoduMastheadPool onOpen={onOpenVaduvodu} send={false} />}
          <LocationChip testID="location-chip" />
        </View>
        <View onLayout={onWeekLayout} testID="feed-masthead-week">
          <DaySelector fit="week" size="compact" tone="onDark" />
        </View>
      </SafeAreaView>
    </View>
  );
}

/**
 * The bottom padding equals the compact header's, which lines up the two week rows. With a
 * masthead of 250, a week of 50 and an inset of 47, the row begins at 190; scrolled by the
 * threshold of 99 it sits at 91, which is 47 + 44, right under the compact brand row.
 */
const styles = StyleSheet.create({
  content: {
    ...ContentColumn,
    paddingBottom: 10,
  },
  inset: { paddingHorizontal: Spacing.three },
  summary: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    // Room for two lines, so that nothing below moves when they arrive.
    minHeight: 2 * SaltmereType.meta.lineHeight + Spacing.two,
    paddingBottom: Spacing.two,
  },
  stacked: { flexWrap: 'wrap', justifyContent: 'flex-end', rowGap: 0 },
});
