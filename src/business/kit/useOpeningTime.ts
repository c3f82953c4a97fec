import { useState } from 'react';

import { useOptionalNow } from '@/shell/now';

/** The time at which the screen opened. It does not move on. */
export function useOpeningTime(): Date {
  const now = useOptionalNow();
  const [opened] = useState(() => now ?? new Date());
  return opened;
}
