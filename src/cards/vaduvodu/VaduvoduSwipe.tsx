/*
 * Wraps a card so that it can be dragged to the right over an underlay. The gesture is made once
 * and owns the animated values; React hears from it only when the phase changes, which shows or
 * hides the underlay and the cover over the card. The drag itself moves the card through the
 * animated offset, without a render.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { createSwipeGesture, type SwipePhase } from '@/cards/vaduvodu/swipe-gesture';
import { SWIPE_SURFACE } from '@/cards/vaduvodu/swipe-surface';
import { SwipeUnderlay } from '@/cards/vaduvodu/SwipeUnderlay';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useReduceMotion } from '@/platform/accessibility/reduce-motion';

interface VaduvoduSwipeProps {
  enabled: boolean;
  onAdd: () => void;
  testID?: string;
  /** The card. */
  children: ReactNode;
}

/** A swipe to the right adds the card's event. Screen readers use the card's corner instead. */
export function VaduvoduSwipe({ enabled, onAdd, testID, children }: VaduvoduSwipeProps) {
  const reduceMotion = useReduceMotion();
  const [phase, setPhase] = useState<SwipePhase>('resting');
  // The initializer runs on the first render only, so the gesture and its animated values last as
  // long as the component. A new gesture on a later render would lose a swipe in progress.
  const [swipe] = useState(() => createSwipeGesture(setPhase));
  // Without a dependency list this runs after every render. The gesture outlives the props, so it
  // has to be handed the latest onAdd and enabled each time.
  useEffect(() => swipe.follow({ enabled, onAdd, reduceMotion }));
  // Stays true while the card slides back, since the phase returns to resting only when that
  // animation has finished.
  const moving = phase !== 'resting';

  return (
    <View {...swipe.panHandlers} style={SWIPE_SURFACE} testID={testID}>
      {moving && (
        <SwipeUnderlay committing={phase === 'committing'} pulse={swipe.pulse} testID={testID} />
      )}
      <Animated.View
        style={{ transform: [{ translateX: swipe.offset }] }}
        testID={testID && `${testID}-card`}
      >
        {children}
        {enabled && <SwipeHint testID={testID && `${testID}-hint`} />}
        {/* A mouse that lets go over the card itself would click it. */}
        {moving && <View style={StyleSheet.absoluteFill} />}
      </Animated.View>
    </View>
  );
}

function SwipeHint({ testID }: { testID?: string }) {
  const colors = useSaltmereColors();
  return (
    <View aria-hidden style={[styles.hint, { backgroundColor: colors.anchor }]} testID={testID}>
      <View style={[styles.chevron, { borderColor: colors.accentStrong }]} />
    </View>
  );
}

/**
 * The hint's top edge lies at half the card's height, and a margin of -17, half of its own 34,
 * centres it. The chevron is a square with a top and a right border, turned until that corner
 * points right.
 */
const styles = StyleSheet.create({
  hint: {
    position: 'absolute',
    left: 0,
    top: '50%',
    width: 10,
    height: 34,
    marginTop: -17,
    justifyContent: 'center',
    borderTopRightRadius: 6,
    borderBottomRightRadius: 6,
    pointerEvents: 'none',
  },
  chevron: {
    width: 6,
    height: 6,
    borderTopWidth: 1.5,
    borderRightWidth: 1.5,
    transform: [{ rotate: '45deg' }],
  },
});
