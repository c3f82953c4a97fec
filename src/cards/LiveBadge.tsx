import { StyleSheet, Text, View } from 'react-native';

import { SaltmereRadius } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type EventLiveState, isActive, liveStatusLabel } from '@/shell/live-state';

/** "Live Now", "Ending in 20m", "Starting in 45m", or nothing. */
export function LiveBadge({ state }: { state: EventLiveState }) {
  const colors = useSaltmereColors();
  const label = liveStatusLabel(state);
  if (!label) return null;
  const look = {
    live: { ground: colors.primary, ink: colors.onPrimary, dot: colors.onPrimary },
    'ending-soon': {
      ground: colors.urgentSurface,
      ink: colors.onUrgentSurface,
      dot: colors.urgentAccent,
    },
    'starting-soon': { ground: colors.accentSurface, ink: colors.onAccentSurface, dot: undefined },
  }[isActive(state) ? state.status : 'starting-soon'];
  return (
    <View style={[styles.badge, { backgroundColor: look.ground }]} testID="live-badge">
      {look.dot && <View style={[styles.dot, { backgroundColor: look.dot }]} />}
      <Text style={[styles.label, { color: look.ink }]}>{label}</Text>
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
