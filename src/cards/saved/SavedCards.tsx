import { StyleSheet, Text, View } from 'react-native';

import { useCardCommunity } from '@/cards/community/useCardCommunity';
import { formatShortEventDate } from '@/cards/event-wording';
import { EventCard } from '@/cards/EventCard';
import { useCardFavorites } from '@/cards/saved/useCardFavorites';
import { useCardThumbsUp } from '@/cards/thumbs-up/useCardThumbsUp';
import { type Event } from '@/data/event';
import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useNow } from '@/shell/now';

interface SavedCardsProps {
  events: readonly Event[];
  onOpenEvent?: (eventId: string) => void;
  reloadToken: number;
}

export function SavedCards({ events, onOpenEvent, reloadToken }: SavedCardsProps) {
  const colors = useSaltmereColors();
  const now = useNow();
  const saveOf = useCardFavorites(reloadToken);
  const communityOf = useCardCommunity(events, reloadToken);
  const thumbsUpOf = useCardThumbsUp(
    events.map(({ id }) => id),
    reloadToken,
  );

  return events.map((event) => (
    <View key={event.id} style={styles.item} testID={`favorite-${event.id}`}>
      <Text style={[styles.date, { color: colors.textMuted }]} testID={`favorite-date-${event.id}`}>
        {formatShortEventDate(event)}
      </Text>
      <EventCard
        community={communityOf(event.id)}
        event={event}
        now={now}
        onPress={onOpenEvent && (() => onOpenEvent(event.id))}
        save={saveOf(event.id)}
        thumbsUp={thumbsUpOf(event.id)}
      />
    </View>
  ));
}

const styles = StyleSheet.create({
  item: { gap: Spacing.two },
  date: { ...SaltmereType.label, textTransform: 'uppercase' },
});
