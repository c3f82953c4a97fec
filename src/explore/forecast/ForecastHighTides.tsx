/*
 * Shows a row of picked events under a title and subtitle worded for the chosen range and
 * categories. The picks are worked out anew at each render, so they follow the clock as well as
 * the events, and without any the whole block is absent.
 */
import { StyleSheet, View } from 'react-native';

import { formatShortEventDate } from '@/cards/event-words';
import { type DayRange } from '@/data/events/day-windows';
import { type Event } from '@/data/events/event';
import { ScrollRow } from '@/design/scrolling/ScrollRow';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { isAllCategories } from '@/discovery/categories';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { formatRange, spokenRange } from '@/discovery/ranges/range-words';
import { forecastHighTides } from '@/explore/forecast/forecast-high-tides';
import { DECK_HEAD_GAP } from '@/feed/deck/deck-rules';
import { deckSubtitle, deckTitle } from '@/feed/deck/deck-words';
import { DeckCard } from '@/feed/deck/DeckCard';
import { useNow } from '@/shell/now';

interface ForecastHighTidesProps {
  events: readonly Event[] | null;
  range: DayRange;
  /**
   * Without it the cards get no `onPress`.
   */
  onOpenEvent?: (id: string) => void;
}

/** Hears the minute clock, so that the forecast below it need not. */
export function ForecastHighTides({ events, range, onOpenEvent }: ForecastHighTidesProps) {
  const now = useNow();
  const { selectedCategories } = useDiscoverySession();
  const picks = events ? forecastHighTides(events, now) : [];
  // Has to come after the hooks above: React needs the same hooks on each render, and the picks
  // can vanish as time passes.
  if (picks.length === 0) return null;

  const lens = isAllCategories(selectedCategories) ? 'high-tides' : 'categories';
  // The row's key is the picked ids joined, such as 'a,b': other picks or another order mount a
  // new row, which starts at its beginning, while a tick that leaves them alone keeps the scroll
  // position. The spoken subtitle has a comma where the shown one has a dot.
  return (
    <View style={styles.deck} testID="forecast-high-tides">
      <View style={styles.head}>
        <Text
          accessibilityRole="header"
          style={styles.title}
          testID="forecast-high-tides-title"
          type="title"
        >
          {deckTitle(lens, selectedCategories)}
        </Text>
        <Text
          accessibilityLabel={deckSubtitle(lens, spokenRange(range)).replace(' · ', ', ')}
          color="textMuted"
          testID="forecast-high-tides-subtitle"
          type="meta"
        >
          {deckSubtitle(lens, formatRange(range))}
        </Text>
      </View>
      <ScrollRow contentContainerStyle={styles.cards} key={picks.map(({ id }) => id).join(',')}>
        {picks.map((event) => (
          <DeckCard
            dateLine={formatShortEventDate(event)}
            event={event}
            key={event.id}
            now={now}
            onPress={onOpenEvent && (() => onOpenEvent(event.id))}
          />
        ))}
      </ScrollRow>
    </View>
  );
}

/**
 * The deck reaches out by `Spacing.three` on both sides, and head and cards are padded by as much:
 * they begin in line with the content around the deck, yet the cards can scroll out past it.
 */
const styles = StyleSheet.create({
  deck: { marginHorizontal: -Spacing.three, marginBottom: Spacing.two, gap: DECK_HEAD_GAP },
  head: { paddingHorizontal: Spacing.three, gap: Spacing.half },
  title: { fontSize: 22, lineHeight: 27 },
  cards: { gap: 10, alignItems: 'stretch', paddingHorizontal: Spacing.three },
});
