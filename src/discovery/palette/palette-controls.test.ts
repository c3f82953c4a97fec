/*
 * Drives the palette's controls without drawing anything: a plain object records what the setters
 * are told, and fake timers carry the animations on. Drags are played by calling the pan handlers
 * with made-up touch events, in the order in which React Native would call them. The tests then
 * look at `visible` and `expanded`, which part ways while the panel closes.
 */
import { type GestureResponderEvent, type View } from 'react-native';

import { createPaletteControls } from '@/discovery/palette/palette-controls';

const WIDTH = 300;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Returns a palette that has finished opening, since 300 ms outlast the 220 of the animation.
 * `follow` has to come before `open`, which measures the host through the facts it was given.
 */
function openPalette({ reduceMotion = false } = {}) {
  const state = { visible: false, expanded: false, top: 0 };
  const controls = createPaletteControls({
    setVisible: (visible) => (state.visible = visible),
    setExpanded: (expanded) => (state.expanded = expanded),
    setAnchorTop: (top) => (state.top = top),
  });
  const host = { measureInWindow: (tell: (x: number, y: number) => void) => tell(0, 210) };
  controls.follow({ anchor: { current: host as unknown as View }, width: WIDTH, reduceMotion });
  controls.open();
  jest.advanceTimersByTime(300);

  /** Moves a finger to the left within `ms`, and lets go after a rest. */
  const push = (distance: number, ms: number, restMs = 0) => {
    const steps = 10;
    const touch = (step: number, lateMs = 0) => {
      // The finger moves evenly: 60 points in 100 ms are 6 every 10 ms, a speed of -0.6, whereas
      // 210 in 3000 ms make only -0.07.
      const at = (each: number) => ({
        x: 300 - (distance * each) / steps,
        time: 1000 + (ms * each) / steps + lateMs,
      });
      const now = at(step);
      const before = at(Math.max(0, step - 1));
      // PanResponder works out distance and speed from this touch history, not from the native
      // event, so each step needs its place and time along with those of the step before.
      const track = {
        touchActive: true,
        currentPageX: now.x,
        currentPageY: 400,
        currentTimeStamp: now.time,
        previousPageX: before.x,
        previousPageY: 400,
        previousTimeStamp: before.time,
      };
      return {
        nativeEvent: { touches: [{}], timestamp: now.time },
        touchHistory: {
          touchBank: [track],
          numberActiveTouches: 1,
          indexOfSingleActiveTouch: 0,
          mostRecentTimeStamp: now.time,
        },
      } as unknown as GestureResponderEvent;
    };
    const { panHandlers } = controls;
    panHandlers.onStartShouldSetResponderCapture!(touch(0));
    const isClaimed = Array.from({ length: steps }, (_, step) => touch(step + 1)).reduce(
      (claimed, move) => {
        if (claimed) panHandlers.onResponderMove!(move);
        else if (panHandlers.onMoveShouldSetResponderCapture!(move)) {
          // The grant sets `dx` back to 0, so the way up to the claim does not count. A push of
          // 210 is claimed at its first step of 21 and drags the other 189, down to 0.37 of the
          // way open; one of 150 drags 135, down to 0.55.
          panHandlers.onResponderGrant!(move);
          return true;
        }
        return claimed;
      },
      false,
    );
    if (isClaimed) panHandlers.onResponderRelease!(touch(steps, restMs));
    jest.advanceTimersByTime(300);
    return isClaimed;
  };
  return { state, controls, push };
}

it('opens level with its host, and hides once it has closed', () => {
  const { state, controls } = openPalette();
  expect(state).toEqual({ visible: true, expanded: true, top: 210 });

  controls.close();
  expect(state).toMatchObject({ visible: true, expanded: false });
  jest.advanceTimersByTime(300);
  expect(state.visible).toBe(false);
});

it('stays when it is opened again while it closes', () => {
  const { state, controls } = openPalette();
  controls.close();
  // 60 ms is well within the 180 of closing, so the closing animation is cut short and must not
  // hide the panel when it ends.
  jest.advanceTimersByTime(60);
  controls.open();
  jest.advanceTimersByTime(500);
  expect(state).toMatchObject({ visible: true, expanded: true });
});

it.each([
  { what: 'a slow push of 70 %', push: [210, 3000, 0], open: false },
  { what: 'a slow push of half the way', push: [150, 3000, 0], open: true },
  { what: 'a flick', push: [60, 100, 0], open: false },
  { what: 'a flick that ends in a rest', push: [60, 100, 400], open: true },
] as const)('after $what it is open: $open', ({ push: [distance, ms, restMs], open }) => {
  const { state, push } = openPalette();
  expect(push(distance, ms, restMs)).toBe(true);
  expect(state).toMatchObject({ visible: open, expanded: open });
});

it('fades faster than it slides when motion is reduced', () => {
  const { state, controls } = openPalette({ reduceMotion: true });
  controls.close();
  // 150 ms lies between the reduced 120 and the normal 180, so this holds only if the shorter time
  // was used.
  jest.advanceTimersByTime(150);
  expect(state.visible).toBe(false);
});
