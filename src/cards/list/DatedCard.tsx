/*
 * Puts the event's short date above a `ListCard`, passing on the card's own props and keeping the
 * two test ids for itself.
 */
import { StyleSheet, View } from 'react-native';

import { formatShortEventDate } from '@/cards/event-words';
import { ESTIMATED_CARD_HEIGHT, ListCard, type ListCardProps } from '@/cards/list/ListCard';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

/**
 * Adds `Spacing.four` to a plain card's estimate as room for the date line and the gap beneath it,
 * so a change to either belongs here too.
 */
export const ESTIMATED_DATED_CARD_HEIGHT = ESTIMATED_CARD_HEIGHT + Spacing.four;

interface DatedCardProps extends ListCardProps {
  testID?: string;
  dateTestID?: string;
}

/** A card under its date, for lists that mix days. */
export function DatedCard({ testID, dateTestID, ...card }: DatedCardProps) {
  return (
    <View style={styles.entry} testID={testID}>
      <Text color="textMuted" style={styles.date} testID={dateTestID} type="label">
        {formatShortEventDate(card.event)}
      </Text>
      <ListCard {...card} />
    </View>
  );
}

const styles = StyleSheet.create({
  entry: { gap: Spacing.two },
  date: { textTransform: 'uppercase' },
});
