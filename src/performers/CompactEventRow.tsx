/*
 * Draws an event as a compact row: art on the left, then title, date with time, and, if given, the
 * place and a mark for the event the person came from. The row is one button with one spoken
 * label, put together from the same parts as the visible text. Its callers supply the art, the
 * place and the prefix of the test ids.
 */
import { StyleSheet, View } from 'react-native';

import { FeedArtWell } from '@/cards/art/FeedArtWell';
import { type FeedArt } from '@/cards/art/useFeedArt';
import { formatEventWhen, formatShortEventDate, keepTimesWhole } from '@/cards/event-words';
import { type Event } from '@/data/events/event';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { useRowRule } from '@/design/RowList';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { CATEGORY_ART } from '@/discovery/category-art';
import { useOptionalNow } from '@/shell/now';

export const COMPACT_ROW_ART = { width: 64, height: 64 };
/**
 * Shown as written, but spoken in lower case as the last part of the row's label.
 */
export const CAME_FROM_LABEL = 'You came from this event';

export interface EventRowProps {
  event: Event;
  /** The first row of its list has no rule above it. */
  first: boolean;
  cameFrom: boolean;
  /**
   * Left out, the row has no press handler and is disabled.
   */
  onOpenEvent?: (eventId: string) => void;
}

interface CompactEventRowProps extends EventRowProps {
  /** Begins the test ids. */
  name: string;
  art: FeedArt;
  /**
   * Left out where the place goes without saying, as in a venue's own list; both the line and its
   * spoken part then disappear.
   */
  where?: string;
}

/** One upcoming event in the list of a performer or a venue. */
export function CompactEventRow({
  event,
  first,
  cameFrom,
  onOpenEvent,
  name,
  art,
  where,
}: CompactEventRowProps) {
  const rule = useRowRule(first);
  // The hook may give null, while the formatter is handed undefined for an unknown time.
  const now = useOptionalNow() ?? undefined;
  const date = formatShortEventDate(event);
  const when = formatEventWhen(event, now, 'none');
  // Parts that are absent or false are filtered out before joining, so no stray commas are spoken:
  // "Low Tide Brass, Fri, Mar 6, 7:00 PM, you came from this event".
  const spoken = [event.title, date, when, where, cameFrom && CAME_FROM_LABEL.toLowerCase()];
  // A category without an entry in `CATEGORY_ART` borrows the icon of `other`, so the art well has
  // a mark to fall back on.
  return (
    <ButtonFrame
      accessibilityHint="Opens event details"
      accessibilityLabel={spoken.filter(Boolean).join(', ')}
      onPress={onOpenEvent && (() => onOpenEvent(event.id))}
      style={[styles.row, rule]}
      testID={`${name}-${event.id}`}
    >
      <FeedArtWell
        art={art}
        box={COMPACT_ROW_ART}
        event={event}
        fallbackMark={(CATEGORY_ART[event.category] ?? CATEGORY_ART.other).icon}
      />
      <View style={styles.words}>
        <Text lines={2} style={styles.bold} type="body">
          {event.title}
        </Text>
        <Text
          color="accentText"
          lines={2}
          style={styles.bold}
          testID={`${name}-when-${event.id}`}
          type="meta"
        >
          {keepTimesWhole(`${date} · ${when}`)}
        </Text>
        {where ? (
          <Text color="textMuted" lines={2} type="meta">
            {where}
          </Text>
        ) : null}
        {cameFrom && (
          <Text
            color="textMuted"
            style={styles.cameFrom}
            testID={`${name}-came-from-${event.id}`}
            type="caption"
          >
            {CAME_FROM_LABEL}
          </Text>
        )}
      </View>
    </ButtonFrame>
  );
}

/**
 * `words` takes the width beside the art, so long titles wrap there instead of pushing past the
 * edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three - Spacing.one,
    padding: Spacing.three - Spacing.one,
  },
  words: { flex: 1, gap: Spacing.half },
  bold: { fontWeight: '700' },
  cameFrom: { fontStyle: 'italic' },
});
