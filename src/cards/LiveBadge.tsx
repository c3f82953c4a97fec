/*
 * Draws a small pill that says where an event stands in time. The label decides whether there is a
 * badge at all, and the status only picks its colours.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/design/Text';
import { SaltmereRadius } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type EventLiveState, isActive, liveStatusLabel } from '@/shell/live-state';

/**
 * Holds names of palette colours, not the colours themselves, so each is looked up in the palette
 * in use at render. An undefined `dot` draws no dot, which sets an event that has yet to begin
 * apart from one that is on.
 */
const LOOKS = {
  live: { ground: 'primary', ink: 'onPrimary', dot: 'onPrimary' },
  'ending-soon': { ground: 'urgentSurface', ink: 'onUrgentSurface', dot: 'urgentAccent' },
  'starting-soon': { ground: 'accentSurface', ink: 'onAccentSurface', dot: undefined },
} as const;

/** "Live Now", "Ending in 20m", "Starting in 45m", or nothing. */
export function LiveBadge({ state }: { state: EventLiveState }) {
  const colors = useSaltmereColors();
  const label = liveStatusLabel(state);
  if (!label) return null;
  // A state with a label that is not active takes the starting-soon look, so the table needs no
  // further entries.
  const look = LOOKS[isActive(state) ? state.status : 'starting-soon'];
  return (
    <View style={[styles.badge, { backgroundColor: colors[look.ground] }]} testID="live-badge">
      {look.dot && <View style={[styles.dot, { backgroundColor: colors[look.dot] }]} />}
      <Text color={look.ink} style={styles.label}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    borderRadius: SaltmereRadius.pill,
    flexDirection: 'row',
    gap: 5,
    paddingHorizontal: 8,
    paddingVertical: 3,
  },
  dot: { borderRadius: 3, height: 6, width: 6 },
  label: { fontSize: 12, fontWeight: '700', lineHeight: 16 },
});
