/*
 * Turns the query into one of four views: a placeholder while the place table loads, a notice with
 * a retry when it failed, a remark when nothing matches, or the rows found. The table's status is
 * settled first, and the search runs during render after that. PlaceFinder mounts this for a query
 * that is not blank, so an empty result means that nothing matched.
 */
import { StyleSheet, View } from 'react-native';

import { OFFLINE_ICON } from '@/design/destination/icons';
import { LoadingPlaceholder } from '@/design/destination/LoadingPlaceholder';
import { SkeletonBlock } from '@/design/destination/SkeletonBlock';
import { InlineNotice } from '@/design/notices/InlineNotice';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { PlaceRows } from '@/discovery/area-chooser/PlaceRows';
import { type PlaceResult } from '@/discovery/places/place-results';
import { PLACE_RESULT_LIMIT, searchPlaces } from '@/discovery/places/place-search';
import { type PlaceTable } from '@/discovery/places/usePlaceTable';

interface PlaceMatchesProps {
  query: string;
  table: PlaceTable;
  onPick: (result: PlaceResult) => void;
}

/** What was found for the text typed. */
export function PlaceMatches({ query, table, onPick }: PlaceMatchesProps) {
  // searchPlaces is not handed the table, so this early return and the next are what hold the
  // search back while the table is loading or has failed.
  if (table.status === 'loading') {
    return (
      <LoadingPlaceholder accessibilityLabel="Loading places" testID="area-places-loading">
        <SkeletonBlock height={56} radius={SaltmereRadius.tile} tone="quiet" width="100%" />
      </LoadingPlaceholder>
    );
  }
  if (table.status === 'failed') {
    return (
      <InlineNotice
        action={{ label: 'Try again', onPress: table.retry, testID: 'area-places-try-again' }}
        announce
        body="Check your connection and try again."
        icon={OFFLINE_ICON}
        testID="area-places-failed"
        title="Couldn't load places"
      />
    );
  }

  // One more than is shown tells whether there are more.
  const results = searchPlaces(query, PLACE_RESULT_LIMIT + 1);
  if (results.length === 0) {
    return (
      <Text
        accessibilityLiveRegion="polite"
        color="textMuted"
        style={styles.remark}
        testID="area-no-match"
        type="meta"
      >
        No U.S. town or city matches that. Check the spelling.
      </Text>
    );
  }
  // With a limit of 20, 21 results give 20 rows and the remark about more; exactly 20 give the
  // rows alone. The extra result is just a sign, so it is cut off before drawing.
  return (
    <View style={styles.found}>
      <PlaceRows
        onPick={onPick}
        results={results.slice(0, PLACE_RESULT_LIMIT)}
        rowTestID="area-place-"
      />
      {results.length > PLACE_RESULT_LIMIT && (
        <Text color="textMuted" style={styles.remark} testID="area-more" type="meta">
          More places match than these. Add a state to narrow it, like “Franklin, TN”.
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  found: { gap: Spacing.two },
  remark: { paddingHorizontal: Spacing.one },
});
