import { useState } from 'react';

import { type Ask, askWithAlert } from '@/business-connections/kit/ask-with-alert';
import { deviceTimeZone } from '@/common/zoned-time';
import { announce as announceToScreenReader } from '@/platform/accessibility/announcements';
import { openUrl as openOutside } from '@/platform/outside/links';

/** What the screens of a Facebook Page need of the phone. */
export interface Surroundings {
  announce: (text: string) => void;
  ask: Ask;
  openUrl: (url: string) => Promise<void>;
  timeZone: string;
}

/** The phone’s own, where a screen is given no other. */
export function useSurroundings({
  announce = announceToScreenReader,
  ask = askWithAlert,
  openUrl = openOutside,
  timeZone,
}: Partial<Surroundings>): Surroundings {
  const [phoneZone] = useState(deviceTimeZone);
  return { announce, ask, openUrl, timeZone: timeZone ?? phoneZone };
}
