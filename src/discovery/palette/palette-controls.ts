/*
 * Moves one animated value between closed and open, either by a timed animation or directly under
 * a finger. `expanded` changes as soon as a move begins, while `visible` stays true until closing
 * has run its course, so the panel can still be seen on its way out. `follow` should run before
 * `open`, which otherwise has no host to measure.
 */
import { type RefObject } from 'react';
import { Animated, Easing, PanResponder, Platform, type View } from 'react-native';

import { dragProgress, isClosingIntent, settlesOpen } from '@/discovery/palette/palette-rules';
import { motionDuration } from '@/platform/accessibility/reduce-motion';

const OPENING_MS = 220;
const CLOSING_MS = 180;
const REDUCED_MS = 120;
/** A finger that has rested this long before letting go has no speed left. */
const REST_MS = 100;

interface PaletteFacts {
  anchor: RefObject<View | null>;
  width: number;
  reduceMotion: boolean;
}

interface PaletteState {
  setVisible: (visible: boolean) => void;
  setExpanded: (expanded: boolean) => void;
  setAnchorTop: (top: number) => void;
}

/**
 * Opens, closes and follows the finger. Made once for each palette, or a panel drawn anew would
 * lose the drag that moves it; `follow` hands over what the latest drawing knows.
 */
export function createPaletteControls({ setVisible, setExpanded, setAnchorTop }: PaletteState) {
  /** From 0, closed, to 1, open. */
  const progress = new Animated.Value(0);
  let facts: PaletteFacts | undefined;

  const move = (toValue: 0 | 1, normalMs: number, onEnd?: (finished: boolean) => void) => {
    progress.stopAnimation();
    Animated.timing(progress, {
      toValue,
      duration: motionDuration(normalMs, facts?.reduceMotion ?? false, REDUCED_MS),
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    }).start(({ finished }) => onEnd?.(finished));
  };
  const expand = () => {
    setExpanded(true);
    move(1, OPENING_MS);
  };
  const close = () => {
    setExpanded(false);
    // An animation that is stopped by a new one or by a finger ends with `finished` false. Hiding
    // regardless would make a panel vanish that was opened again halfway.
    move(0, CLOSING_MS, (finished) => {
      if (finished) setVisible(false);
    });
  };
  const open = () => {
    facts?.anchor.current?.measureInWindow((_x, y) => setAnchorTop(y));
    setVisible(true);
    expand();
  };

  // A drag starts from 1, fully open: 90 points to the left on a width of 300 give 0.7.
  const dragged = (dx: number) => dragProgress(dx, facts?.width ?? 1, 1);
  let movedAt = 0;
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) => isClosingIntent(dx, dy),
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => progress.stopAnimation(),
    onPanResponderMove: ({ nativeEvent }, { dx }) => {
      movedAt = nativeEvent.timestamp;
      progress.setValue(dragged(dx));
    },
    onPanResponderRelease: ({ nativeEvent }, { dx, vx }) => {
      // `vx` keeps the speed of the last move however long the finger then rests, so the pause is
      // measured by the clock. A flick at -0.6 closes the panel, but after a rest of 400 ms it
      // counts as 0 and the position decides.
      const speed = nativeEvent.timestamp - movedAt < REST_MS ? vx : 0;
      if (settlesOpen(dragged(dx), speed)) expand();
      else close();
    },
    onPanResponderTerminate: expand,
  });

  return {
    progress,
    panHandlers,
    open,
    close,
    follow: (latest: PaletteFacts) => {
      facts = latest;
    },
  };
}
