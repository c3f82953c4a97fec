import { useMemo, useState } from 'react';

import { type Instant, zonedDateKey, zonedDateOf } from '@/common/zoned-time';
import { buildDiscoveryWindow, type DiscoveryDay } from '@/data/events/day-windows';
import { useNow } from '@/shell/now';

interface DiscoveryDays {
  /** The first is today. */
  days: readonly DiscoveryDay[];
  selectedDay: DiscoveryDay;
  selectDay: (key: string) => void;
}

/** The days to choose from in a zone. They roll on by themselves at its midnight. */
export function useDiscoveryDays(timeZone: string, reference?: Instant): DiscoveryDays {
  const now = useNow();
  const today = zonedDateKey(zonedDateOf(now, timeZone));
  const [week, setWeek] = useState(() => ({
    today,
    timeZone,
    days: buildDiscoveryWindow(reference ?? now, timeZone),
  }));
  if (week.today !== today || week.timeZone !== timeZone) {
    setWeek({ today, timeZone, days: buildDiscoveryWindow(now, timeZone) });
  }
  const { days } = week;
  // Today until the member chooses. Its key would not do: it may be tomorrow's in the next zone.
  const [selectedKey, selectDay] = useState<string | null>(null);
  return useMemo(
    () => ({
      days,
      selectedDay: days.find(({ key }) => key === selectedKey) ?? days[0]!,
      selectDay,
    }),
    [days, selectedKey],
  );
}
