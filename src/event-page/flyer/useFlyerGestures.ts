/*
 * Turns pinches, drags and taps into one zoom and one offset, kept in shared values that the
 * animated style reads. Pinch and pan each remember where they began and work out every update
 * from there, through the clamping functions, so the flyer stays within its limits while fingers
 * move. A double tap switches between the whole flyer and a closer look, and a single tap may
 * close the lens.
 */
import { Gesture, type PinchGestureHandlerEventPayload } from 'react-native-gesture-handler';
import {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { type Box } from '@/cards/art/feed-art';
import {
  clampTranslation,
  clampZoom,
  isOnFlyer,
  nextZoom,
  type Point,
  WHOLE_ZOOM,
  zoomAbout,
} from '@/event-page/flyer/flyer-zoom';

const SETTLE = { duration: 220, easing: Easing.out(Easing.cubic) };
/**
 * A single tap waits for the double tap to fail, so a longer delay here would also make closing
 * slower.
 */
const DOUBLE_TAP_MS = 250;

interface FlyerGestures {
  /** The whole flyer, in the middle of the area. */
  art: Box;
  area: Box & { focalOrigin: Point };
  failed: boolean;
  reduceMotion: boolean;
  onClose: () => void;
}

/**
 * Zooms and moves a flyer without leaving the animation thread. Every callback says so itself: once
 * the compiler has moved them out of the calls that take them, nothing else tells.
 */
export function useFlyerGestures({ art, area, failed, reduceMotion, onClose }: FlyerGestures) {
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const pinching = useSharedValue(false);
  // What the flyer and the fingers were like when the present hold began. `factor` is the
  // gesture's own scale at that moment, needed because a hold can be renewed in the middle of a
  // pinch.
  const pinchFrom = useSharedValue({ fingers: 0, factor: 1, scale: 1, x: 0, y: 0, focus: CENTRE });
  const panFrom = useSharedValue(CENTRE);

  const zoomed = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));

  // Offsets and zoom are counted from the middle of the area, touches from its corner.
  const fromMiddle = (px: number, py: number): Point => {
    'worklet';
    return { x: px - area.width / 2, y: py - area.height / 2 };
  };
  const settle = (value: SharedValue<number>, target: number) => {
    'worklet';
    value.set(reduceMotion ? target : withTiming(target, SETTLE));
  };
  const focusOf = (pinch: PinchGestureHandlerEventPayload): Point => {
    'worklet';
    return fromMiddle(pinch.focalX - area.focalOrigin.x, pinch.focalY - area.focalOrigin.y);
  };
  const takeHold = (pinch: PinchGestureHandlerEventPayload & { numberOfPointers: number }) => {
    'worklet';
    pinchFrom.set({
      fingers: pinch.numberOfPointers,
      factor: pinch.scale,
      scale: scale.get(),
      x: x.get(),
      y: y.get(),
      focus: focusOf(pinch),
    });
  };

  const pinch = Gesture.Pinch()
    .withTestId('flyer-lens-pinch')
    .enabled(!failed)
    .onStart((event) => {
      'worklet';
      pinching.set(true);
      takeHold(event);
    })
    .onUpdate((event) => {
      'worklet';
      // A finger that lifts or lands moves the centre: the flyer must not jump after it.
      if (event.numberOfPointers !== pinchFrom.get().fingers) takeHold(event);
      const from = pinchFrom.get();
      // Only the growth since the hold counts: taken at zoom 1.5 with a gesture scale of 1.2, a
      // gesture scale of 1.8 gives 1.5 * 1.8 / 1.2 = 2.25. The zoom is clamped before the offset
      // is worked out; otherwise the flyer would drift while the fingers spread past the limit.
      const zoom = clampZoom((from.scale * event.scale) / from.factor);
      const offset = clampTranslation(
        zoomAbout(from.focus, focusOf(event), from, from.scale, zoom),
        art,
        area,
        zoom,
      );
      scale.set(zoom);
      x.set(offset.x);
      y.set(offset.y);
    })
    .onEnd(() => {
      'worklet';
      // A flyer left larger than 1.01 stays where it is; one at or below that goes back to exactly
      // 1 and to the middle.
      if (scale.get() > WHOLE_ZOOM) return;
      settle(scale, 1);
      settle(x, 0);
      settle(y, 0);
    })
    .onFinalize(() => {
      'worklet';
      // Cleared here because this callback also runs for a pinch that never became active or was
      // cancelled. A flag left set would keep the pan from moving the flyer.
      pinching.set(false);
    });

  const pan = Gesture.Pan()
    .withTestId('flyer-lens-pan')
    .enabled(!failed)
    .maxPointers(1)
    .onStart(() => {
      'worklet';
      panFrom.set({ x: x.get(), y: y.get() });
    })
    .onUpdate(({ translationX, translationY }) => {
      'worklet';
      // Pinch and pan run together, and the pinch has the say over the offset. The pan meanwhile
      // shifts its start to match: with x at 40 and a translation of 25 the start becomes 15, so a
      // later translation of 30 gives 45, without a jump.
      if (pinching.get()) {
        panFrom.set({ x: x.get() - translationX, y: y.get() - translationY });
        return;
      }
      const from = panFrom.get();
      const target = { x: from.x + translationX, y: from.y + translationY };
      const offset = clampTranslation(target, art, area, scale.get());
      x.set(offset.x);
      y.set(offset.y);
    });

  const doubleTap = Gesture.Tap()
    .withTestId('flyer-lens-double-tap')
    .enabled(!failed)
    .numberOfTaps(2)
    .maxDelay(DOUBLE_TAP_MS)
    .onEnd((tap, success) => {
      'worklet';
      if (!success) return;
      const from = scale.get();
      const zoom = nextZoom(from);
      const focus = fromMiddle(tap.x, tap.y);
      // The tapped point stays under the finger unless the clamping forbids it. From zoom 1 to 2,
      // a tap 60 right of the middle gives 60 - 60 * 2 = -60.
      const offset =
        zoom === 1
          ? { x: 0, y: 0 }
          : clampTranslation(
              zoomAbout(focus, focus, { x: x.get(), y: y.get() }, from, zoom),
              art,
              area,
              zoom,
            );
      settle(scale, zoom);
      settle(x, offset.x);
      settle(y, offset.y);
    });

  const tap = Gesture.Tap()
    .withTestId('flyer-lens-tap')
    .onEnd((event, success) => {
      'worklet';
      // `isOnFlyer` counts from the corner, so the tap goes in as it comes. It only knows the
      // unzoomed frame, hence the check of the zoom first. `onClose` belongs to the React Native
      // thread and has to be scheduled there.
      const beside = scale.get() <= WHOLE_ZOOM && !isOnFlyer(event, art, area);
      if (success && (failed || beside)) scheduleOnRN(onClose);
    });

  const gesture = Gesture.Race(Gesture.Simultaneous(pinch, pan), Gesture.Exclusive(doubleTap, tap));
  return { gesture, zoomed };
}

/**
 * May stand below the hook that uses it, since it is read only when the hook runs, after the
 * module has been evaluated.
 */
const CENTRE: Point = { x: 0, y: 0 };
