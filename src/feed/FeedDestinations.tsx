/*
 * Draws a row of tiles that lead to other parts of the app, one for each destination that has a
 * handler. FEED_DESTINATIONS settles the order, words and icons, while the props settle only which
 * tiles appear and what a press does.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { FittingText } from '@/design/FittingText';
import { SymbolIcon } from '@/design/Symbol';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import {
  FEED_DESTINATION_GAP,
  FEED_DESTINATION_HEIGHT,
  FEED_DESTINATION_MIN_WIDTH,
  FEED_DESTINATIONS,
  type FeedDestination,
} from '@/feed/feed-destinations';

/**
 * Leaving a handler out is how a caller hides its tile.
 */
interface FeedDestinationsProps {
  onOpenTonight?: () => void;
  onOpenWeekend?: () => void;
  onOpenMovies?: () => void;
  onOpenExplore?: () => void;
}

export function FeedDestinations({
  onOpenTonight,
  onOpenWeekend,
  onOpenMovies,
  onOpenExplore,
}: FeedDestinationsProps) {
  // These names must match the `key` values in FEED_DESTINATIONS, since both the filter and the
  // tiles look handlers up by them.
  const open = {
    tonight: onOpenTonight,
    weekend: onOpenWeekend,
    movies: onOpenMovies,
    explore: onOpenExplore,
  };
  // With handlers for only movies and explore, two tiles remain and share the width evenly. This
  // filter is also what entitles the tiles below to assert that their handler exists.
  const offered = FEED_DESTINATIONS.filter(({ key }) => open[key]);
  // Returning null keeps an empty row from taking up a gap in the parent's layout.
  if (offered.length === 0) return null;
  return (
    <View style={styles.row} testID="feed-destinations">
      {offered.map((destination) => (
        <DestinationTile
          destination={destination}
          key={destination.key}
          onPress={open[destination.key]!}
        />
      ))}
    </View>
  );
}

/**
 * The label has to fit one line of a narrow tile, so its growth with the system font size is
 * capped: 13 becomes at most 16.9. The icon does not scale with it. The label's test id is built
 * from the tile's, so renaming a destination key changes both.
 */
function DestinationTile({
  destination,
  onPress,
}: {
  destination: FeedDestination;
  onPress: () => void;
}) {
  const colors = useSaltmereColors();
  const testID = `feed-destination-${destination.key}`;
  return (
    <Pressable
      accessibilityHint={destination.accessibilityHint}
      accessibilityLabel={destination.accessibilityLabel}
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [
        styles.tile,
        { backgroundColor: colors.surface, borderColor: colors.canvasKeyline },
        pressed && styles.pressed,
      ]}
      testID={testID}
    >
      <SymbolIcon color={colors.accentText} names={destination.icon} size={22} weight="semibold" />
      <FittingText
        maxFontSizeMultiplier={1.3}
        minimumFontScale={0.85}
        numberOfLines={1}
        style={[styles.label, { color: colors.text }]}
        testID={`${testID}-label`}
      >
        {destination.label}
      </FittingText>
    </Pressable>
  );
}

/**
 * `flex: 1` gives the tiles equal widths however many are offered. The height is a minimum, so a
 * larger label can stretch a tile instead of being cut off.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: FEED_DESTINATION_GAP },
  tile: {
    flex: 1,
    minWidth: FEED_DESTINATION_MIN_WIDTH,
    minHeight: FEED_DESTINATION_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.tile,
    paddingHorizontal: Spacing.one,
  },
  pressed: { opacity: 0.7 },
  label: { fontSize: 13, lineHeight: 18, fontWeight: '700' },
});
