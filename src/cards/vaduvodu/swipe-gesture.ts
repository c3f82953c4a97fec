import { Animated, Easing, PanResponder, Platform } from 'react-native';

import { isRightwardIntent, swipeCommits, swipeOffset } from '@/cards/vaduvodu/swipe-rules';
import { motionDuration } from '@/platform/accessibility/reduce-motion';

/** "committing" is past the threshold, until the card has settled. */
export type SwipePhase = 'resting' | 'revealing' | 'committing';

interface Wanted {
  enabled: boolean;
  onAdd: () => void;
  reduceMotion: boolean;
}

const useNativeDriver = Platform.OS !== 'web';

/** Made once for a card. It moves the card by its animated values and tells only of a new phase. */
export function createSwipeGesture(onPhase: (phase: SwipePhase) => void) {
  const offset = new Animated.Value(0);
  const pulse = new Animated.Value(0);
  let wanted: Wanted | undefined;
  let phase: SwipePhase = 'resting';
  /** The responder counts from the claim, and the finger has come this far before it. */
  let lead = 0;

  function enter(next: SwipePhase) {
    if (next === phase) return;
    phase = next;
    onPhase(next);
  }

  function moveTo(dx: number) {
    offset.setValue(swipeOffset(dx));
    enter(swipeCommits(dx) ? 'committing' : 'revealing');
  }

  function settle(added: boolean) {
    const reduceMotion = wanted?.reduceMotion === true;
    const splash = Animated.timing(pulse, {
      toValue: 1,
      duration: 260,
      easing: Easing.out(Easing.quad),
      useNativeDriver,
    });
    const slideBack = Animated.timing(offset, {
      toValue: 0,
      duration: motionDuration(220, reduceMotion, 120),
      easing: Easing.out(Easing.cubic),
      useNativeDriver,
    });
    Animated.sequence(added && !reduceMotion ? [splash, slideBack] : [slideBack]).start(
      ({ finished }) => {
        // Unfinished, a new swipe has taken the card over.
        if (!finished) return;
        pulse.setValue(0);
        enter('resting');
      },
    );
  }

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponderCapture(_, { dx, dy }) {
      const claims = wanted?.enabled === true && isRightwardIntent(dx, dy);
      if (claims) lead = dx;
      return claims;
    },
    onPanResponderGrant() {
      pulse.setValue(0);
      moveTo(lead);
    },
    onPanResponderMove: (_, { dx }) => moveTo(lead + dx),
    onPanResponderTerminationRequest: () => false,
    onShouldBlockNativeResponder: () => true,
    onPanResponderRelease(_, { dx }) {
      const adds = wanted?.enabled === true && swipeCommits(lead + dx);
      if (adds) wanted?.onAdd();
      settle(adds);
    },
    onPanResponderTerminate: () => settle(false),
  });

  return {
    offset,
    pulse,
    panHandlers,
    follow(next: Wanted) {
      wanted = next;
    },
  };
}
