/*
 * Lays out a row of equal tiles that lead from the feed to other screens. The list of destinations
 * gives the order and the words, and the handlers passed in decide which of them appear: a
 * destination without a handler gets no tile. One look is shared by the whole row and also begins
 * its test ids.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { FittingText } from '@/design/FittingText';
import { SymbolIcon } from '@/design/Symbol';
import { type ColorRole, SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import {
  FEED_DESTINATION_GAP,
  FEED_DESTINATION_HEIGHT,
  FEED_DESTINATION_MIN_WIDTH,
  FEED_DESTINATIONS,
  type FeedDestination,
} from '@/feed/masthead/feed-destinations';

/**
 * Leaving a handler out is how a caller hides that tile.
 */
export interface DestinationActions {
  onOpenTonight?: () => void;
  onOpenWeekend?: () => void;
  onOpenMovies?: () => void;
  onOpenExplore?: () => void;
}

interface TileLook {
  /** Begins their test ids. */
  name: string;
  /**
   * Used as a minimum, so a tile can still grow with its content.
   */
  height: number;
  iconSize: number;
  /**
   * The name of a colour role, looked up when the tile is drawn, so it follows the current
   * colours.
   */
  border: ColorRole;
}

/**
 * Limits how far the system's text size enlarges a label, and must be the same number in both
 * places that use it below.
 */
const LABEL_MAX_SCALE = 1.3;

const ON_CANVAS: TileLook = {
  name: 'feed',
  height: FEED_DESTINATION_HEIGHT,
  iconSize: 22,
  border: 'canvasKeyline',
};

export function FeedDestinations({
  onOpenTonight,
  onOpenWeekend,
  onOpenMovies,
  onOpenExplore,
  tiles = ON_CANVAS,
}: DestinationActions & { tiles?: TileLook }) {
  // Needs an entry for each destination key, as the filter and the tiles look handlers up by it.
  const open = {
    tonight: onOpenTonight,
    weekend: onOpenWeekend,
    movies: onOpenMovies,
    explore: onOpenExplore,
  };
  // Keeps the list's order. It is also what makes the non-null assertion on onPress hold further
  // down.
  const offered = FEED_DESTINATIONS.filter(({ key }) => open[key]);
  // No row at all, so that a parent's spacing doesn't surround an empty one.
  if (offered.length === 0) return null;
  return (
    <View style={styles.row} testID={`${tiles.name}-destinations`}>
      {offered.map((destination) => (
        <DestinationTile
          destination={destination}
          key={destination.key}
          look={tiles}
          onPress={open[destination.key]!}
        />
      ))}
    </View>
  );
}

function DestinationTile({
  destination,
  look,
  onPress,
}: {
  destination: FeedDestination;
  look: TileLook;
  onPress: () => void;
}) {
  const colors = useSaltmereColors();
  const { fontScale } = useWindowDimensions();
  // With the default look this gives 'feed-destination-tonight', and the label adds '-label'.
  const testID = `${look.name}-destination-${destination.key}`;
  // The smallest font scale is divided by the enlargement in use, which keeps the floor in points
  // steady. At normal size it is 0.85, so 13 points shrink to 11.05 at the least; at a font scale
  // of 2 the cap makes it 0.85 / 1.3, and 13 × 1.3 × 0.654 is again about 11.05.
  return (
    <ButtonFrame
      accessibilityHint={destination.accessibilityHint}
      accessibilityLabel={destination.accessibilityLabel}
      onPress={onPress}
      style={[
        styles.tile,
        {
          backgroundColor: colors.surface,
          borderColor: colors[look.border],
          minHeight: look.height,
        },
      ]}
      testID={testID}
    >
      <SymbolIcon
        color={colors.accentText}
        names={destination.icon}
        size={look.iconSize}
        weight="semibold"
      />
      <FittingText
        maxFontSizeMultiplier={LABEL_MAX_SCALE}
        minimumFontScale={0.85 / Math.min(Math.max(1, fontScale), LABEL_MAX_SCALE)}
        numberOfLines={1}
        style={[styles.label, { color: colors.text }]}
        testID={`${testID}-label`}
      >
        {destination.label}
      </FittingText>
    </ButtonFrame>
  );
}

/**
 * An equal share of the row each, but no tile gets narrower than the minimum width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: FEED_DESTINATION_GAP },
  tile: {
    flex: 1,
    minWidth: FEED_DESTINATION_MIN_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.tile,
    paddingHorizontal: Spacing.one,
  },
  label: { fontSize: 13, lineHeight: 18, fontWeight: '700' },
});
