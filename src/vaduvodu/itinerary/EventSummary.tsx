/*
 * Lays out one event as a tile with its title, time, place and an optional note beside it. The
 * component returns a fragment, so the parent has to be the row; `summaryRowStyle` gives that
 * parent its direction, gap and padding. The time arrives as finished text, which
 * `vaduvoduWhenLine` can make, so no clock is read here.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { EventArtwork } from '@/cards/art/EventArtwork';
import { formatEventWhen, keepTimesWhole } from '@/cards/event-words';
import { type Event } from '@/data/events/event';
import { eventWhereLine } from '@/data/events/event-place';
import { Text } from '@/design/Text';
import { type ColorRole, Spacing } from '@/design/tokens';
import { useLargeText } from '@/design/useLargeText';

/**
 * Exported so that controls under a row can use the same inset as the row itself.
 */
export const ROW_PADDING = Spacing.three - Spacing.one;

/** The row that an `EventSummary` stands in. */
export const summaryRowStyle: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: ROW_PADDING,
  padding: ROW_PADDING,
};

/**
 * Callers hold a missing clock as null, while the formatter is given undefined for it.
 */
export function vaduvoduWhenLine(event: Event, now: Date | null, short = false): string {
  return formatEventWhen(event, now ?? undefined, short ? 'short' : 'long');
}

interface EventSummaryProps {
  event: Event;
  when: string;
  note?: string | null;
  noteColor?: ColorRole;
  noteTestID?: string;
}

/** An event's tile, and beside it what, when and where. */
export function EventSummary({
  event,
  when,
  note,
  noteColor = 'onUrgentSurface',
  noteTestID,
}: EventSummaryProps) {
  // With large text the place may take a second line instead of being cut after one.
  const wraps = useLargeText();
  return (
    <>
      <EventArtwork event={event} style={styles.tile} />
      <View style={styles.words}>
        <Text lines={2} style={styles.title} type="body">
          {event.title}
        </Text>
        <Text color="accentText" lines={2} style={styles.when} type="meta">
          {keepTimesWhole(when)}
        </Text>
        <Text color="textMuted" lines={wraps ? 2 : 1} type="meta">
          {eventWhereLine(event)}
        </Text>
        {note ? (
          <Text color={noteColor} testID={noteTestID} type="label">
            {note}
          </Text>
        ) : null}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  tile: { width: 64, height: 64 },
  words: { flex: 1, gap: Spacing.half },
  title: { fontWeight: '700' },
  when: { fontWeight: '600' },
});
