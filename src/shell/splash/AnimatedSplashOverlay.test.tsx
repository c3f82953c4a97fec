/*
 * Runs the overlay on fake timers and samples the two curves directly. The rendered cases move the
 * clock in steps and count calls to the mocked hideAsync, which must stay at one whichever of
 * image report, timeout or unmount comes first. They then look for the overlay by its test ID to
 * see whether the curtain has ended. The timeline cases render nothing and compare opacity and
 * scale at chosen moments.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { hideAsync } from 'expo-splash-screen';

import { AnimatedSplashOverlay } from '@/shell/splash/AnimatedSplashOverlay';
import { splashOpacity, splashScale } from '@/shell/splash/splash-curves';
import { LAUNCH_TIMELINE, REDUCED_MOTION_TIMELINE } from '@/shell/splash/splash-timeline';

// The mock has to return a promise, because the overlay chains `then` on it.
jest.mock('expo-splash-screen', () => ({ hideAsync: jest.fn(async () => {}) }));

const hide = jest.mocked(hideAsync);
/**
 * The curtain is hidden from accessibility, so queries would pass over it without this option.
 */
const hidden = { includeHiddenElements: true };
const overlay = () => screen.queryByTestId('animated-splash-overlay', hidden);
const mark = () => screen.getByTestId('splash-mark', hidden);
/**
 * The async form lets promise callbacks run too: the curtain starts only once hideAsync has
 * settled.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  jest.useFakeTimers();
  hide.mockClear();
});
afterEach(() => jest.useRealTimers());

describe('AnimatedSplashOverlay', () => {
  it.each(['load', 'error'])('takes over in the frame after the mark’s %s', async (report) => {
    render(<AnimatedSplashOverlay />);
    await pass(80);
    fireEvent(mark(), report, { nativeEvent: {} });
    expect(hide).not.toHaveBeenCalled();
    await pass(20);
    expect(hide).toHaveBeenCalledTimes(1);
    // The clock reaches 500 ms: the 400 ms fallback has passed, but the 650 ms timeline, begun
    // after 80 ms, is still running. At 900 ms it is over.
    await pass(400);
    expect(overlay()).toBeTruthy();
    await pass(400);
    expect(overlay()).toBeNull();
    expect(hide).toHaveBeenCalledTimes(1);
  });

  it('takes over after 400 ms when the mark never reports, even if hiding fails', async () => {
    hide.mockRejectedValueOnce(new Error('no splash'));
    render(<AnimatedSplashOverlay />);
    await pass(399);
    expect(hide).not.toHaveBeenCalled();
    await pass(1);
    expect(hide).toHaveBeenCalledTimes(1);
    await pass(800);
    expect(overlay()).toBeNull();
  });

  it('hides the phone’s splash when it goes before its time', async () => {
    const { unmount } = render(<AnimatedSplashOverlay />);
    unmount();
    // The cleanup hides the splash at once, and the next 1000 ms show that no timer does so again.
    expect(hide).toHaveBeenCalledTimes(1);
    await pass(1000);
    expect(hide).toHaveBeenCalledTimes(1);
  });
});

describe('the timeline', () => {
  const at = (ms: number, timeline = LAUNCH_TIMELINE) => {
    const progress = ms / timeline.total;
    return [splashOpacity(progress, timeline), splashScale(progress, timeline)].map(
      (value) => Math.round(value * 1000) / 1000,
    );
  };

  // At 300 ms the rise is (300 - 150) / 500 = 0.3 through, eased to 2 × 0.3² = 0.18, so the scale
  // is 1 + 0.06 × 0.18 ≈ 1.011.
  it('holds, grows the mark and fades', () => {
    expect([0, 150, 300, 400, 475, 650].map((ms) => at(ms))).toEqual([
      [1, 1],
      [1, 1],
      [1, 1.011],
      [expect.closeTo(0.85, 1), 1.03],
      [0.5, expect.any(Number)],
      [0, 1.06],
    ]);
  });

  it('only fades when motion is reduced', () => {
    expect([0, 150, 300, 450].map((ms) => at(ms, REDUCED_MOTION_TIMELINE))).toEqual([
      [1, 1],
      [1, 1],
      [0.5, 1],
      [0, 1],
    ]);
  });
});
