/*
 * Draws a header in two bands over the top of the feed: a dark one with the mark, the place and
 * the week's days, and a canvas one with the mode row. It keeps no state and has no say in when it
 * shows; a choice in either band goes out through onSelect. useCompactHeader works out the dark
 * band's height from the same parts, so the two have to change together.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { MASTHEAD_LOCKUP_COMPACT, sizeFor } from '@/design/brand/brand-images';
import { ContentColumn, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { DaySelector } from '@/discovery/DaySelector';
import { LocationChip } from '@/discovery/location/LocationChip';
import { DiscoveryModeRow } from '@/discovery/modes/DiscoveryModeRow';
import { COMPACT_BRAND_ROW_HEIGHT } from '@/feed/masthead/useCompactHeader';
import { VaduvoduMastheadPool } from '@/vaduvodu/entrances/VaduvoduMastheadPool';

/**
 * Worked out once, when the module loads, as it depends on constants alone.
 */
export const COMPACT_LOCKUP_SIZE = sizeFor(MASTHEAD_LOCKUP_COMPACT, 32);

interface FeedCompactHeaderProps {
  /** After a day or mode was chosen here. */
  onSelect: () => void;
  /**
   * Without it the pool is left out and the place keeps that end of the row to itself.
   */
  onOpenVaduvodu?: () => void;
  /**
   * Handed on to the mode row as it is, undefined included.
   */
  onSignIn?: () => void;
}

/** Takes the masthead's place once that has scrolled away. */
export function FeedCompactHeader({ onSelect, onOpenVaduvodu, onSignIn }: FeedCompactHeaderProps) {
  const colors = useSaltmereColors();
  const { top, left, right } = useSafeAreaInsets();
  // Both bands take the side insets as padding, so their colours reach the screen's edges while
  // the content stays clear of a cutout. The top inset goes to the dark band alone.
  const sides = { paddingLeft: left, paddingRight: right };
  // The wrapper around the mark speaks its name as a heading, and the image inside is hidden from
  // screen readers so that the name isn't read twice. The test ids differ from the masthead's, so
  // a test can tell the two apart.
  return (
    <View style={styles.header} testID="feed-compact-header">
      <View style={{ backgroundColor: colors.anchor, paddingTop: top, ...sides }}>
        <View style={styles.content}>
          <View style={styles.brandRow}>
            <View accessible accessibilityLabel="Saltmere" accessibilityRole="header">
              <Image
                accessibilityLabel=""
                accessible={false}
                cachePolicy="memory-disk"
                contentFit="contain"
                source={MASTHEAD_LOCKUP_COMPACT.source}
                style={COMPACT_LOCKUP_SIZE}
                testID="feed-compact-lockup"
              />
            </View>
            <View style={styles.brandEnd}>
              {onOpenVaduvodu && (
                <VaduvoduMastheadPool
                  onOpen={onOpenVaduvodu}
                  send={false}
                  testID="vaduvodu-masthead-compact"
                />
              )}
              <LocationChip testID="location-chip-compact" />
            </View>
          </View>
          <View style={styles.week} testID="feed-compact-week">
            <DaySelector fit="week" onSelect={onSelect} size="compact" tone="onDark" />
          </View>
        </View>
      </View>
      <View
        style={[
          styles.filters,
          { backgroundColor: colors.canvas, borderBottomColor: colors.canvasRule, ...sides },
        ]}
        testID="feed-compact-filters"
      >
        <View style={styles.content}>
          <DiscoveryModeRow onSelect={onSelect} onSignIn={onSignIn} />
        </View>
      </View>
    </View>
  );
}

/**
 * Absolute placement keeps the header out of the layout flow, so showing it moves nothing beneath.
 * The fixed row height and the 10 points under the week are the 44 and 10 that useCompactHeader
 * adds to the top inset and the week's height; a change here alone would make it take over at the
 * wrong offset.
 */
const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  content: ContentColumn,
  brandRow: {
    height: COMPACT_BRAND_ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Spacing.two,
    paddingHorizontal: Spacing.three,
  },
  brandEnd: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  week: { paddingBottom: 10 },
  filters: { borderBottomWidth: StyleSheet.hairlineWidth },
});
