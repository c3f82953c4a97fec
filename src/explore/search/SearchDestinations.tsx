/*
 * Puts a heading over the feed's destination tiles, in a size of their own for search, and hands
 * the actions on unchanged.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { type DestinationActions, FeedDestinations } from '@/feed/masthead/FeedDestinations';

export const SEARCH_DESTINATION_HEIGHT = 48;

const TILES = {
  name: 'search',
  height: SEARCH_DESTINATION_HEIGHT,
  iconSize: 20,
  border: 'border',
} as const;

export function SearchDestinations(actions: DestinationActions) {
  // With no action given there would be no tile to press, so the heading goes as well.
  if (!Object.values(actions).some(Boolean)) return null;
  return (
    <View style={styles.block}>
      <Text color="textMuted" type="label">
        Or look around
      </Text>
      <FeedDestinations {...actions} tiles={TILES} />
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: Spacing.two } });
