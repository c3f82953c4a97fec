/*
 * Shows a sentence about what is already on, followed by a card for each listed event with its
 * title and time. The list comes from the caller and is drawn in the order given; nothing is
 * loaded or sorted here.
 */
import { StyleSheet, View } from 'react-native';

import { formatContributionTime } from '@/beacon/contribution/contribution-details';
import { listedSentence } from '@/beacon/listed/listed-words';
import { type TypedBeaconListing } from '@/data/beacons/typed-beacon';
import { Button } from '@/design/buttons/Button';
import { Card } from '@/design/parts/Card';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useVeryLargeText } from '@/design/useLargeText';

interface ListedEventsProps {
  /**
   * TypedListedOffer renders this with at least one entry. An empty list would still draw the
   * sentence, worded with "these" and no cards below it.
   */
  listed: readonly TypedBeaconListing[];
  place: string;
  date: string;
  /**
   * Without this callback the cards are plain information and have no button. The buttons share
   * the label "Open", so the accessibility label adds the title to tell them apart.
   */
  onOpenEvent?: (eventId: string) => void;
}

/** What is on at a place on a day already. */
export function ListedEvents({ listed, place, date, onOpenEvent }: ListedEventsProps) {
  // With very large text the button moves below the words, which then have the card's full width.
  const isStacked = useVeryLargeText();
  return (
    <View style={styles.list}>
      <Text live type="body">
        {listedSentence(listed.length, place, date)}
      </Text>
      {listed.map(({ id, title, startTime, endTime }) => (
        <Card key={id} testID={`community-listed-${id}`}>
          <View style={isStacked ? styles.stack : styles.row}>
            <View style={[styles.words, !isStacked && styles.beside]}>
              <Text type="heading">{title}</Text>
              <Text color="textMuted" type="meta">
                {formatContributionTime(startTime, endTime)}
              </Text>
            </View>
            {onOpenEvent ? (
              <Button
                accessibilityLabel={`Open ${title}`}
                label="Open"
                onPress={() => onOpenEvent(id)}
                testID={`community-listed-open-${id}`}
                variant="secondary"
              />
            ) : null}
          </View>
        </Card>
      ))}
    </View>
  );
}

/**
 * The flex of beside is applied in the row alone, where it gives the words the width that the
 * button leaves. In the stack it would act on the height instead.
 */
const styles = StyleSheet.create({
  list: { gap: Spacing.three - Spacing.one },
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three },
  stack: { gap: Spacing.two },
  words: { gap: Spacing.half },
  beside: { flex: 1 },
});
