/*
 * Draws one liked event as a pressable row: a date tile coloured by category, the title, a line of
 * facts and, for a known category, its name. Everything is worked out on render from the event and
 * the moment handed in, and a press passes the event's id to onOpenEvent.
 */
import { StyleSheet, View } from 'react-native';

import { formatEventDate, formatEventTimeRange } from '@/cards/event-words';
import { shortMonthName } from '@/common/date-words';
import { lineOf } from '@/common/line-of';
import { eventLocalDate } from '@/data/events/chronology';
import { EVENT_CATEGORY_LABELS, isEventCategory } from '@/data/events/event';
import { type LikedEvent } from '@/data/members/member-records';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Chevron } from '@/design/parts/Chevron';
import { partStyles } from '@/design/parts/part-styles';
import { useRowRule } from '@/design/RowList';
import { Text } from '@/design/Text';
import { categoryTint, inkOnCategoryTint, SaltmereRadius, Spacing } from '@/design/tokens';
import { useLargeText } from '@/design/useLargeText';

interface LikedEventRowProps {
  event: LikedEvent;
  first: boolean;
  /**
   * Handed in and not read here, so that the rows of one list can word their times from the same
   * moment.
   */
  now: Date;
  /**
   * Without it the row still draws, and a press does nothing.
   */
  onOpenEvent?: (eventId: string) => void;
}

export function LikedEventRow({ event, first, now, onOpenEvent }: LikedEventRowProps) {
  const rule = useRowRule(first);
  // With large text the facts may run to three lines where they otherwise get one.
  const wraps = useLargeText();
  // Can come back empty: the tile then has a blank month and a '?' for the day, and keeps its
  // place in the row.
  const date = eventLocalDate(event);
  // Asked for before the category is checked, so the tile is drawn for an unknown one too. Only
  // the dot and the label wait for isEventCategory, since the label is looked up by category.
  const tint = { backgroundColor: categoryTint(event.category) };
  const ink = { color: inkOnCategoryTint(event.category) };
  const facts = [formatEventTimeRange(event, now), event.venueName, event.venueCity];

  return (
    <ButtonFrame
      accessibilityHint="Opens the event"
      accessibilityLabel={`${event.title}, ${formatEventDate(event)}`}
      onPress={() => onOpenEvent?.(event.eventId)}
      style={[styles.row, rule]}
      testID={`liked-event-${event.eventId}`}
    >
      <View style={[styles.tile, tint]}>
        <Text style={[styles.month, ink]}>
          {date ? shortMonthName(date.month).toUpperCase() : ''}
        </Text>
        <Text style={[styles.day, ink]}>{date?.day ?? '?'}</Text>
      </View>
      <View style={styles.lines}>
        <Text lines={2} style={partStyles.strong}>
          {event.title}
        </Text>
        <Text color="textMuted" lines={wraps ? 3 : 1} type="meta">
          {lineOf(...facts)}
        </Text>
        {isEventCategory(event.category) ? (
          <View style={styles.category}>
            <View style={[styles.dot, tint]} />
            <Text color="textMuted" type="caption">
              {EVENT_CATEGORY_LABELS[event.category]}
            </Text>
          </View>
        ) : null}
      </View>
      <Chevron />
    </ButtonFrame>
  );
}

/**
 * Used between the columns and also above and below the row, so both change together.
 */
const GAP = Spacing.three - Spacing.one;

/**
 * The tile has least sizes and not fixed ones, so enlarged text can stretch it. At normal size the
 * month and day take 14 + 24 = 38 of its 52, and the rest is shared above and below. The dot's
 * radius is half its side, which makes it round.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: GAP, paddingVertical: GAP },
  tile: {
    minWidth: 52,
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SaltmereRadius.tile,
  },
  month: { fontSize: 11, lineHeight: 14, fontWeight: '800', letterSpacing: 0.6 },
  day: { fontSize: 20, lineHeight: 24, fontWeight: '800' },
  lines: { flex: 1, gap: Spacing.half },
  category: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two - Spacing.half },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
