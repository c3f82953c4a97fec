/*
 * Shows the day's picks as a sideways row of cards under a title. `DiscoveryDeck` lets nothing
 * through for a missing or empty list, so `Deck` can count on events. `Deck` keeps its picks in
 * state and chooses again only for a new list or lens, while `now` still flows to the cards and
 * keeps their times current. `DeckHead` measures itself to decide whether the aside fits beside
 * the title.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { useGrowingCount } from '@/cards/list/useGrowingCount';
import { type Event } from '@/data/events/event';
import { ScrollRow } from '@/design/scrolling/ScrollRow';
import { Text } from '@/design/Text';
import { MaxContentWidth, Spacing } from '@/design/tokens';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { deckFor, type DiscoveryLens } from '@/discovery/modes/discovery-modes';
import { DECK_ART, DECK_HEAD_GAP, deckHeadStacked } from '@/feed/deck/deck-rules';
import { deckEmptyText, deckTitle, feedDeckSubtitle } from '@/feed/deck/deck-words';
import { DeckCard } from '@/feed/deck/DeckCard';
import { TitleWave } from '@/feed/masthead/TitleWave';
import { isDefinitivelyEnded } from '@/shell/live-state';

interface DiscoveryDeckProps {
  events: readonly Event[] | null;
  /**
   * Moves on with the clock. It updates the cards on each tick, but does not by itself cause a new
   * choice.
   */
  now: Date;
  onOpenEvent?: (id: string) => void;
  /** Stands at the end of the head. */
  aside?: ReactNode;
}

/**
 * The list and lens are kept with the cards chosen from them, so that `Deck` can see when the
 * choice is out of date.
 */
interface Picks {
  events: readonly Event[];
  lens: DiscoveryLens;
  cards: readonly Event[];
  /** There were picks today, and they have all ended. */
  over: boolean;
}

/**
 * Chooses twice: first leaving ended events to `deckFor`'s test, then without that test. If
 * today's three picks have all ended, the first gives 0 cards and the second 3, so `over` is true;
 * if neither finds a card, it is false. On another day `over` is false whatever the lists hold.
 */
function pick(events: readonly Event[], lens: DiscoveryLens, isToday: boolean, now: Date): Picks {
  const cards = deckFor(lens, events, (event) => isDefinitivelyEnded(event, now));
  const over = isToday && cards.length === 0 && deckFor(lens, events).length > 0;
  return { events, lens, cards, over };
}

/** The day's picks. They are chosen once per list, so that no card moves while the clock ticks. */
export function DiscoveryDeck({ events, now, onOpenEvent, aside }: DiscoveryDeckProps) {
  return events && events.length > 0 ? (
    <Deck aside={aside} events={events} now={now} onOpenEvent={onOpenEvent} />
  ) : null;
}

/**
 * A component of its own because hooks may not stand behind a condition. When the list becomes
 * empty it unmounts and its picks go with it.
 */
function Deck({
  events,
  now,
  onOpenEvent,
  aside,
}: DiscoveryDeckProps & { events: readonly Event[] }) {
  const { lens, selectedCategories, selectedDay } = useDiscoverySession();
  const [picks, setPicks] = useState(() => pick(events, lens, selectedDay.isToday, now));
  // Setting state while rendering makes React render again at once, before cards from the old list
  // reach the screen. The condition is what stops a loop: the new picks hold the current `events`
  // and `lens`, so it is false the next time. Both are compared by reference, so a new array with
  // the same events is picked from afresh.
  if (picks.events !== events || picks.lens !== lens) {
    setPicks(pick(events, lens, selectedDay.isToday, now));
  }

  // On a wide screen the row still runs from edge to edge, past the column that it stands in.
  const { width } = useWindowDimensions();
  // The space on either side of the column. With a column of 800 in a window of 1000 it is 100; in
  // a narrower window it is 0. The row's negative margin reaches out by this much and its padding
  // adds it back, so the first card still lines up with the column.
  const beside = Math.max(0, (width - MaxContentWidth) / 2);
  const row = useRef<ScrollView>(null);
  // Names what the row is showing. It leaves out the events and the time, so a refresh or a tick
  // does not throw the person back to the first card.
  const shown = [lens, selectedCategories.join(','), selectedDay.key].join('|');
  useEffect(() => {
    // The ref is empty when the deck shows its text and no row, hence the `?.`. There is no
    // animation, as the row holds different cards now.
    row.current?.scrollTo({ x: 0, animated: false });
  }, [shown]);
  // The last argument is how many picture widths it takes to fill the window, rounded up: 400 /
  // 228 gives 2. Only the first `drawn` cards are rendered.
  const drawn = useGrowingCount(shown, picks.cards.length, Math.ceil(width / DECK_ART.width));

  return (
    <View style={styles.deck} testID="discovery-deck">
      <DeckHead
        aside={aside}
        subtitle={feedDeckSubtitle(lens, selectedDay)}
        title={deckTitle(lens, selectedCategories)}
      />
      {picks.cards.length > 0 ? (
        <ScrollRow
          contentContainerStyle={[styles.cards, { paddingHorizontal: Spacing.three + beside }]}
          ref={row}
          style={{ marginHorizontal: -beside }}
          testID="discovery-deck-cards"
        >
          {picks.cards.slice(0, drawn).map((event) => (
            <DeckCard
              event={event}
              key={event.id}
              now={now}
              onPress={onOpenEvent && (() => onOpenEvent(event.id))}
            />
          ))}
        </ScrollRow>
      ) : (
        <Text color="canvasMuted" style={styles.empty} testID="discovery-deck-empty" type="body">
          {deckEmptyText(lens, picks.over)}
        </Text>
      )}
    </View>
  );
}

interface DeckHeadProps {
  title: string;
  subtitle: string;
  aside?: ReactNode;
}

/**
 * Both widths are 0 until the first layout, and `deckHeadStacked` then answers false, so an aside
 * starts out beside the title. With a head of 358 and a title of 170, 358 - 170 - 12 = 176 is just
 * enough to stay there; a title of 180 leaves 166 and sends it below. The side padding is taken
 * off because the measured width includes it.
 */
function DeckHead({ title, subtitle, aside }: DeckHeadProps) {
  const [headWidth, setHeadWidth] = useState(0);
  const [titleWidth, setTitleWidth] = useState(0);
  const beside = aside != null && !deckHeadStacked(headWidth, titleWidth);
  return (
    <View
      onLayout={({ nativeEvent }) => setHeadWidth(nativeEvent.layout.width - 2 * Spacing.three)}
      style={[styles.head, beside ? styles.headRow : styles.headStacked]}
      testID="discovery-deck-head"
    >
      <View
        onLayout={({ nativeEvent }) => setTitleWidth(nativeEvent.layout.width)}
        style={styles.words}
      >
        <Text
          accessibilityRole="header"
          style={styles.title}
          testID="discovery-deck-title"
          type="title"
        >
          {title}
        </Text>
        <TitleWave />
        <Text
          color="canvasMuted"
          numberOfLines={2}
          style={styles.subtitle}
          testID="discovery-deck-subtitle"
          type="meta"
        >
          {subtitle}
        </Text>
      </View>
      {aside == null ? null : (
        <View style={beside ? styles.asideBeside : styles.asideBelow}>{aside}</View>
      )}
    </View>
  );
}

/**
 * `deck` cancels the padding of the list around it, and the head, the cards and the empty text
 * each put it back. That way the cards scroll to the edge while the words stay in line with the
 * rest of the feed.
 */
const styles = StyleSheet.create({
  deck: { marginHorizontal: -Spacing.three, gap: DECK_HEAD_GAP },
  head: { paddingHorizontal: Spacing.three },
  headRow: { flexDirection: 'row', alignItems: 'center', gap: DECK_HEAD_GAP },
  // The words stay only as wide as they need to be: that tells whether there is room beside them.
  headStacked: { alignItems: 'flex-start', gap: Spacing.two },
  words: { flexShrink: 0, maxWidth: '100%' },
  asideBeside: { flex: 1, alignItems: 'flex-end' },
  asideBelow: { alignSelf: 'flex-end' },
  title: { fontSize: 22, lineHeight: 27 },
  subtitle: { marginTop: Spacing.one },
  cards: { gap: 10, alignItems: 'stretch' },
  empty: { paddingHorizontal: Spacing.three },
});
