/*
 * Draws what lies behind a card while it is dragged: a mark, three drops around it and a label. It
 * keeps no state of its own. The committing flag picks the tints and whether the mark is filled,
 * and everything that moves is interpolated from the one pulse value its owner animates, so the
 * splash needs no renders.
 */
import { Animated, StyleSheet, View } from 'react-native';

import { VaduvoduMark } from '@/cards/vaduvodu/VaduvoduMark';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

const POOL_WIDTH = 34;

/**
 * Each drop ends its way drift points to the side and rise points higher. Its left also serves as
 * the React key, so no two drops may share one.
 */
const DROPS = [
  { left: 6, size: 5, drift: -6, rise: 14 },
  { left: 15, size: 6, drift: 1, rise: 19 },
  { left: 24, size: 4, drift: 7, rise: 12 },
];

interface SwipeUnderlayProps {
  /** Letting go now adds the event. */
  committing: boolean;
  /** Runs from 0 to 1 when it has been added. */
  pulse: Animated.Value;
  testID?: string;
}

/** What a swiped card uncovers. */
export function SwipeUnderlay({ committing, pulse, testID }: SwipeUnderlayProps) {
  const colors = useSaltmereColors();
  // Maps the pulse to a distance: upTo(-14) stands at -7 when the pulse is at 0.5, and a negative
  // translateY is upward.
  const upTo = (end: number) => pulse.interpolate({ inputRange: [0, 1], outputRange: [0, end] });
  // At pulse 0 the mark stands at 1.12 when committing and at 1 otherwise, so it grows as the
  // threshold is passed, before any animation. The pulse then swells it to 1.22 and brings it down
  // to 1.
  const scale = pulse.interpolate({
    inputRange: [0, 0.4, 1],
    outputRange: [committing ? 1.12 : 1, 1.22, 1],
  });
  // Zero at both ends, so the drops are unseen before the pulse starts and after it is done.
  const opacity = pulse.interpolate({ inputRange: [0, 0.15, 1], outputRange: [0, 1, 0] });
  return (
    <View
      aria-hidden
      style={[StyleSheet.absoluteFill, styles.underlay, { backgroundColor: colors.anchor }]}
      testID={testID && `${testID}-underlay`}
    >
      <View style={styles.pool}>
        <Animated.View style={{ transform: [{ scale }] }}>
          <VaduvoduMark
            active={committing}
            size={POOL_WIDTH}
            testID={testID && `${testID}-mark`}
            tone="onDark"
          />
        </Animated.View>
        {DROPS.map(({ left, size, drift, rise }) => (
          <Animated.View
            key={left}
            style={[
              styles.drop,
              {
                left,
                width: size,
                height: size,
                opacity,
                backgroundColor: colors.accentStrong,
                transform: [{ translateX: upTo(drift) }, { translateY: upTo(-rise) }],
              },
            ]}
          />
        ))}
      </View>
      <Text
        color={committing ? 'accentStrong' : 'onAnchorMuted'}
        numberOfLines={1}
        style={styles.label}
        testID={testID && `${testID}-label`}
      >
        + VADUVODU
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  underlay: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingLeft: Spacing.two + Spacing.half,
    borderRadius: SaltmereRadius.card,
    pointerEvents: 'none',
  },
  pool: { width: POOL_WIDTH },
  drop: { position: 'absolute', top: 2, borderRadius: SaltmereRadius.pill },
  label: { fontSize: 10, lineHeight: 14, fontWeight: '800' },
});
