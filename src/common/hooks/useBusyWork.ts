import { useState } from 'react';

import { useOneAtATime } from '@/common/hooks/useOneAtATime';

/** One piece of work at a time, for a control that shows that it is `busy`. */
export function useBusyWork() {
  const { isRunning, run } = useOneAtATime();
  const [busy, setBusy] = useState(false);
  return {
    busy,
    isRunning,
    run: (work: () => Promise<void>) =>
      run(() => {
        setBusy(true);
        return work().finally(() => setBusy(false));
      }),
  };
}
