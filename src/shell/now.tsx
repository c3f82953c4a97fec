import { createContext, type ReactNode, use, useEffect, useState } from 'react';

import { MINUTE } from '@/common/zoned-time';
import { onAppActiveChange } from '@/platform/app-state';

/** One clock for the whole app, which changes on the minute: what is on is the same everywhere. */
const NowContext = createContext<Date | null>(null);

export function msUntilNextMinute(epochMs: number): number {
  return MINUTE - (epochMs % MINUTE);
}

interface NowProviderProps {
  children: ReactNode;
  /** Holds the clock at one time. */
  now?: Date;
}

export function NowProvider({ children, now }: NowProviderProps) {
  const [clock, setClock] = useState(() => new Date());

  useEffect(() => {
    if (now) return;
    let timer: ReturnType<typeof setTimeout>;
    // Every tick aims anew at the whole minute: phones hold timers back while the app rests.
    const aim = () => {
      clearTimeout(timer);
      timer = setTimeout(tick, msUntilNextMinute(Date.now()));
    };
    const tick = () => {
      setClock(new Date());
      aim();
    };
    aim();
    const stopListening = onAppActiveChange((active) => {
      if (active) tick();
    });
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [now]);

  return <NowContext value={now ?? clock}>{children}</NowContext>;
}

/** The current time, or null outside a provider. */
export function useOptionalNow(): Date | null {
  return use(NowContext);
}

export function useNow(): Date {
  const now = useOptionalNow();
  if (!now) throw new Error('useNow must be used within a NowProvider.');
  return now;
}
