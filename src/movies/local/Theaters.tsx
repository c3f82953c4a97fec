/*
 * Lists theater cards in two parts, those near and those farther away, from the order useTheaters
 * gives. Filtering keeps that order within each part. Farther theaters wait behind a link while
 * there are near ones, and show at once when there are none.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TextLink } from '@/design/buttons/TextLink';
import { GroupHeading } from '@/design/destination/GroupHeading';
import { InlineNotice } from '@/design/notices/InlineNotice';
import { Spacing } from '@/design/tokens';
import { FEED_DESTINATION_ICONS } from '@/feed/masthead/feed-destinations';
import { FARTHER_AWAY_HEADING } from '@/movies/local/local-words';
import { type TheaterEntry } from '@/movies/theaters/theater-order';
import { TheaterCard } from '@/movies/theaters/TheaterCard';
import { useTheaters } from '@/movies/theaters/useTheaters';

/** The cinemas inside the area, and those farther away on request or when it has none. */
export function Theaters({ onOpenTheater }: { onOpenTheater: (theaterId: string) => void }) {
  const { ordered, from, radiusMiles } = useTheaters();
  // Only ever set to true, so the farther list stays open until the component unmounts.
  const [expanded, setExpanded] = useState(false);
  // Tests for false rather than for true, so a theater whose place in the area is undecided counts
  // as near and is not hidden behind the link.
  const near = ordered.filter(({ inArea }) => inArea !== false);
  const farther = ordered.filter(({ inArea }) => inArea === false);
  const card = (entry: TheaterEntry) => (
    <TheaterCard entry={entry} from={from} key={entry.theater.id} onOpenTheater={onOpenTheater} />
  );

  // With 2 near and 3 farther, the link reads "Show 3 farther cinemas". With none near and 5
  // farther, all 5 cards show without a press, below a notice if a radius is set.
  return (
    <>
      {near.map(card)}
      {near.length === 0 && radiusMiles !== null && (
        <InlineNotice
          body={`Saltmere lists no movie theaters within ${radiusMiles} mi of ${from ?? 'here'}.`}
          icon={FEED_DESTINATION_ICONS.movies}
          onWorkspace
          testID="movies-theaters-none-nearby"
        />
      )}
      {farther.length === 0 ? null : expanded || near.length === 0 ? (
        <View style={styles.farther} testID="movies-theaters-farther">
          <GroupHeading label={FARTHER_AWAY_HEADING} style={styles.heading} />
          {farther.map(card)}
        </View>
      ) : (
        <TextLink
          label={`Show ${farther.length} farther ${farther.length === 1 ? 'cinema' : 'cinemas'}`}
          onPress={() => setExpanded(true)}
          onWorkspace
          testID="movies-theaters-show-farther"
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  farther: { gap: Spacing.three - Spacing.one },
  heading: { marginTop: Spacing.two },
});
