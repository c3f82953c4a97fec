import { useState } from 'react';

import { openUrl } from '@/platform/outside/links';

/** Opens pages outside the app and tells when the last press opened none. */
export function useOutsideOpening() {
  const [failure, setFailure] = useState<string | null>(null);

  /** Goes on to the next address where nothing takes the one before. */
  async function open(what: string, ...addresses: string[]) {
    setFailure(null);
    for (const address of addresses) {
      try {
        return await openUrl(address);
      } catch {}
    }
    setFailure(`Couldn't open ${what}.`);
  }

  return { failure, open };
}
