/*
 * Runs the progress value above the views and hands it to their panel through a context.
 * `children` are the same elements when only the value ticks, so React skips them and redraws just
 * what reads the context.
 */
import { createContext, type ReactNode, use } from 'react';

import {
  BeaconProgressPanel,
  type BeaconProgressPanelProps,
} from '@/beacon/progress/BeaconProgressPanel';
import { type ProgressBand } from '@/beacon/progress/progress-bands';
import { useBeaconProgress } from '@/beacon/progress/useBeaconProgress';

export interface ProgressDrive {
  sequence: string;
  key: string;
  /**
   * Without a band nothing creeps, and the value starts at 0 unless `complete` is set.
   */
  band: ProgressBand | null;
  complete: boolean;
}

const ProgressContext = createContext({ progress: 0, reduceMotion: false });

interface RunningProgressProps {
  drive: ProgressDrive;
  reduceMotion: boolean;
  children: ReactNode;
}

/** Keeps the value from one view's panel to the next. A tick redraws the panel and nothing else. */
export function RunningProgress({ drive, reduceMotion, children }: RunningProgressProps) {
  const { sequence, key, band, complete } = drive;
  const progress = useBeaconProgress(sequence, key, band, complete, reduceMotion);
  return <ProgressContext value={{ progress, reduceMotion }}>{children}</ProgressContext>;
}

export function RunningProgressPanel(
  words: Pick<BeaconProgressPanelProps, 'title' | 'steps' | 'note'>,
) {
  const running = use(ProgressContext);
  // `running` is spread last, so the number and the motion setting come from the context.
  return <BeaconProgressPanel {...words} {...running} />;
}
