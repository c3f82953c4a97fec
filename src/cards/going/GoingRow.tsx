import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

import { formatEventDate, formatEventTimeRange } from '@/cards/event-wording';
import { GOING_LIST_REMOVE, GOING_LIST_REMOVE_HINT } from '@/cards/going/going-words';
import { type Event } from '@/data/event';
import { eventPlaceName, LOCATION_NOT_CONFIRMED } from '@/data/event-place';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useLargeText } from '@/design/useLargeText';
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
  const now = useOptionalNow() ?? new Date();
  const wraps = useLargeText();
  const lines = wraps ? 2 : 1;
  const place = eventPlaceName(event) ?? LOCATION_NOT_CONFIRMED;
  return (
    <View
      style={[styles.row, { backgroundColor: colors.surface, borderColor: colors.border }]}
      testID={`going-row-${event.id}`}
    >
      <Pressable
        accessibilityRole="button"
        disabled={!onOpen}
        onPress={onOpen}
        style={({ pressed }) => [styles.open, pressed && styles.pressed]}
        testID={`going-open-${event.id}`}
      >
        <Text numberOfLines={2} style={[SaltmereType.eventTitle, { color: colors.text }]}>
          {event.title}
        </Text>
        <View style={[styles.detail, wraps && styles.wrapping]}>
          <Text numberOfLines={lines} style={[styles.place, { color: colors.textMuted }]}>
            {place}
          </Text>
          <Text numberOfLines={lines} style={[styles.date, { color: colors.textMuted }]}>
            {`\u00A0· ${formatEventDate(event)}`}
          </Text>
        </View>
        <Text numberOfLines={lines} style={[SaltmereType.label, { color: colors.accentText }]}>
          {formatEventTimeRange(event, now)}
        </Text>
      </Pressable>
      <Pressable
        accessibilityHint={GOING_LIST_REMOVE_HINT}
        accessibilityLabel={`${GOING_LIST_REMOVE} ${event.title}`}
        accessibilityRole="button"
        aria-busy={removing}
        aria-disabled={removing}
        disabled={removing}
        onPress={onRemove}
        style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
        testID={`going-remove-${event.id}`}
      >
        {removing ? (
          <ActivityIndicator color={colors.textMuted} size="small" />
        ) : (
          <Text style={[SaltmereType.label, { color: colors.textMuted }]}>{GOING_LIST_REMOVE}</Text>
        )}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'stretch',
    borderRadius: SaltmereRadius.card,
    borderWidth: 1,
    flexDirection: 'row',
  },
  open: { flex: 1, gap: Spacing.one, padding: Spacing.three, paddingRight: 0 },
  detail: { flexDirection: 'row' },
  wrapping: { flexWrap: 'wrap' },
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
  pressed: { opacity: 0.7 },
});
