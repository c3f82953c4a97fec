/*
 * Draws a thin bar filled by the elapsed share of an event that is on, and announces it as a
 * progress bar.
 */
import { StyleSheet, View } from 'react-native';

import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type EventLiveState, isActive } from '@/shell/live-state';

/** How much of an event that is on has passed; nothing at other times. */
export function LiveProgressBar({ state }: { state: EventLiveState }) {
  const colors = useSaltmereColors();
  if (!isActive(state)) return null;
  // Turns a fraction into a whole percentage: 0.426 becomes 43. The announced value and the drawn
  // width both use it, so they can't disagree.
  const percent = Math.round(state.progress * 100);
  return (
    <View
      accessible
      accessibilityLabel="Time elapsed"
      accessibilityRole="progressbar"
      aria-valuemax={100}
      aria-valuemin={0}
      aria-valuenow={percent}
      style={[styles.track, { backgroundColor: colors.accentSurface }]}
    >
      <View
        style={{
          backgroundColor: state.status === 'ending-soon' ? colors.urgentAccent : colors.accentText,
          height: '100%',
          width: `${percent}%`,
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { borderRadius: 2, height: 3, overflow: 'hidden' },
});
