/*
 * Checks the progress arithmetic, the step states and the running value on screen. The first two
 * call pure functions; the last renders the provider with a panel and reads the percentage as fake
 * time passes.
 */
import { act, screen } from '@testing-library/react-native';

import { progressInBand, PUBLISHING_BANDS, READING_BANDS } from '@/beacon/progress/progress-bands';
import { type ProgressStep, publishingSteps, readingSteps } from '@/beacon/progress/progress-steps';
import {
  type ProgressDrive,
  RunningProgress,
  RunningProgressPanel,
} from '@/beacon/progress/RunningProgress';
import { render } from '@test/render';

it.each(Object.entries({ ...READING_BANDS, ...PUBLISHING_BANDS }))(
  'shows less than the ceiling of %s however long it lasts',
  (_, band) => {
    expect(progressInBand(band, -5)).toBe(band.floor);
    expect(Math.round(progressInBand(band, Infinity))).toBe(band.ceiling - 1);
  },
);

// The 'held' row shows that an eligibility of 'public' marks the check done, where the stage alone
// would leave it active.
it.each<[ProgressStep[], string]>([
  [readingSteps('sending'), 'active upcoming upcoming upcoming'],
  [readingSteps('reading'), 'done done active upcoming'],
  [readingSteps('ready'), 'done done done done'],
  [publishingSteps('confirming', null), 'active upcoming upcoming'],
  [publishingSteps('placing', null), 'done active'],
  [publishingSteps('placing', 'closer-look'), 'done active active'],
  [publishingSteps('held', 'public'), 'done done upcoming'],
])('marks the steps of case %#', (steps, states) => {
  expect(steps.map(({ state }) => state).join(' ')).toBe(states);
});

describe('the running value', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  // A sibling that doesn't read the context; its call count reveals whether ticks redraw more than
  // the panel.
  const Beside = jest.fn(() => null);
  const reading = (stage: keyof typeof READING_BANDS) => ({
    key: stage,
    band: READING_BANDS[stage],
  });
  const running = (drive: Partial<ProgressDrive>, reduceMotion = false) => (
    <RunningProgress
      drive={{ sequence: 'reading', key: '', band: null, complete: false, ...drive }}
      reduceMotion={reduceMotion}
    >
      <Beside />
      <RunningProgressPanel steps={[]} title="Reading" />
    </RunningProgress>
  );
  // Advances the clock inside `act`, so that the ticks are drawn before the text is read.
  function after(ms: number) {
    act(() => jest.advanceTimersByTime(ms));
    return screen.getByTestId('beacon-progress-percent').props.children;
  }

  it('creeps, jumps to the next floor, and falls only with a new sequence', () => {
    const { rerender } = render(running(reading('sending')));
    // One time constant covers about 63% of the band: 19.5 × 0.632 is 12.3.
    expect(after(2500)).toBe('12%');
    expect(Beside).toHaveBeenCalledTimes(1);
    rerender(running(reading('reading')));
    expect([after(0), after(20_000)]).toEqual(['35%', '73%']);
    // The 'received' band tops out below 35, so the value stays at 73 rather than falling.
    rerender(running(reading('received')));
    expect(after(20_000)).toBe('73%');
    rerender(running({ sequence: 'publishing' }));
    expect(after(1000)).toBe('0%');
    rerender(running({ sequence: 'publishing', complete: true }));
    expect(after(0)).toBe('100%');
  });

  // No timer runs here, so the floor of 20 is still shown after 20 seconds.
  it('stands on each floor with reduced motion', () => {
    render(running(reading('received'), true));
    expect(after(20_000)).toBe('20%');
  });
});
