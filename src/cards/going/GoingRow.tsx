/*
 * Draws one event of a list as two pressable areas: one shows title, place, date and time and
 * calls `onOpen`, the other calls `onRemove`. The row keeps no state of its own; the parent says
 * through `removing` that a removal is running, which marks the button busy and swaps its word for
 * a spinner. Text size steers the layout: large text puts place and date on separate lines, and
 * very large text moves the remove button beneath the rest.
 */
import { StyleSheet, View } from 'react-native';

import { formatEventDate, formatEventTimeRange } from '@/cards/event-words';
import { GOING_LIST_REMOVE, GOING_LIST_REMOVE_HINT } from '@/cards/going/going-words';
import { type Event } from '@/data/events/event';
import { eventPlaceName, LOCATION_NOT_CONFIRMED } from '@/data/events/event-place';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { ButtonSpinner } from '@/design/buttons/ButtonSpinner';
import { Text } from '@/design/Text';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useLargeText, useVeryLargeText } from '@/design/useLargeText';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useOptionalNow } from '@/shell/now';

interface GoingRowProps {
  event: Event;
  removing: boolean;
  onOpen?: () => void;
  onRemove: () => void;
}

export function GoingRow({ event, removing, onOpen, onRemove }: GoingRowProps) {
  const colors = useSaltmereColors();
  // Without a shared clock the time is read afresh at each render, so the time range then changes
  // only when something else redraws the row.
  const now = useOptionalNow() ?? new Date();
  const wraps = useLargeText();
  const stacks = useVeryLargeText();
  const lines = wraps ? 2 : 1;
  const date = formatEventDate(event);
  // A null or undefined place name gives way to fixed words, so that the place is not simply left
  // out.
  const place = eventPlaceName(event) ?? LOCATION_NOT_CONFIRMED;
  return (
    <View
      style={[
        styles.row,
        stacks && styles.stacked,
        { backgroundColor: colors.surface, borderColor: colors.border },
      ]}
      testID={`going-row-${event.id}`}
    >
      <ButtonFrame
        onPress={onOpen}
        style={[styles.open, stacks ? styles.above : styles.beside]}
        testID={`going-open-${event.id}`}
      >
        <Text lines={2} type="eventTitle">
          {event.title}
        </Text>
        <View style={!wraps && styles.detail}>
          <Text color="textMuted" lines={lines} style={styles.place}>
            {place}
          </Text>
          <Text color="textMuted" lines={lines} style={styles.date}>
            {wraps ? date : `\u00A0· ${date}`}
          </Text>
        </View>
        <Text color="accentText" lines={lines} type="label">
          {formatEventTimeRange(event, now)}
        </Text>
      </ButtonFrame>
      <ButtonFrame
        accessibilityHint={GOING_LIST_REMOVE_HINT}
        accessibilityLabel={`${GOING_LIST_REMOVE} ${event.title}`}
        busy={removing}
        onPress={onRemove}
        style={styles.remove}
        testID={`going-remove-${event.id}`}
      >
        {removing ? (
          <ButtonSpinner color={colors.textMuted} />
        ) : (
          <Text color="textMuted" type="label">
            {GOING_LIST_REMOVE}
          </Text>
        )}
      </ButtonFrame>
    </View>
  );
}

/**
 * `stacked` has to follow `row` in the style array, because it overrides both direction and
 * alignment. It aligns to the end, so `above` stretches the opening area back to full width while
 * the remove button stays at the edge.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'stretch',
    borderRadius: SaltmereRadius.card,
    borderWidth: 1,
    flexDirection: 'row',
  },
  stacked: { flexDirection: 'column', alignItems: 'flex-end' },
  open: { gap: Spacing.one, padding: Spacing.three },
  beside: { flex: 1, paddingRight: 0 },
  above: { alignSelf: 'stretch', paddingBottom: 0 },
  detail: { flexDirection: 'row' },
  // Gives way to the date.
  place: { ...SaltmereType.meta, flexShrink: 1 },
  date: { ...SaltmereType.meta, flexShrink: 0, maxWidth: '100%' },
  remove: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    minWidth: 84,
    paddingHorizontal: Spacing.three,
  },
});
