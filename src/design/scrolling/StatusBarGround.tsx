import { Animated, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useSaltmereColors } from '@/design/useSaltmereColors';

/** The way, in points, that a page moves until the ground is all there. */
const FADE = 24;

interface StatusBarGroundProps {
  /** How far the page is scrolled, where its own top shows behind the clock until it moves. */
  scrolled?: Animated.Value;
}

/**
 * The phone's clock is white, for the dark bands at the top of pages. This stands behind it once
 * the band has scrolled away.
 */
export function StatusBarGround({ scrolled }: StatusBarGroundProps) {
  const colors = useSaltmereColors();
  const { top } = useSafeAreaInsets();
  const opacity = scrolled?.interpolate({
    inputRange: [-FADE, 0, FADE],
    outputRange: [1, 0, 1],
    extrapolate: 'clamp',
  });
  return (
    <Animated.View
      style={[styles.ground, { height: top, backgroundColor: colors.anchor, opacity }]}
      testID="status-bar-ground"
    />
  );
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
});
