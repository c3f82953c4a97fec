import { useState } from 'react';

import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { type FailedChange, failureToSay } from '@/common/failed-change';
import { useIsShown } from '@/common/hooks/useIsShown';

export interface PageNotice {
  tone: 'info' | 'problem';
  text: string;
}

export type SpokenNotice = ReturnType<typeof useSpokenNotice>;

/**
 * The one notice of a screen. The screen reader says what is told. A problem whose change a reading
 * shows as made is one no longer. `readNow` is for a screen that has closed and reads no more.
 */
export function useSpokenNotice<Reading>(
  announce: (text: string) => void,
  reading?: Reading | null,
  readNow: () => Promise<Reading | null> = async () => null,
) {
  const [notice, setNotice] = useState<(PageNotice & { failed?: FailedChange<Reading> }) | null>(
    null,
  );
  const isShown = useIsShown();
  const tellOnceClosed = useTellOnceClosed();
  const isOver = notice?.failed && failureToSay(notice.failed, reading) === null;
  return {
    notice: isOver ? null : notice,
    setNotice,
    tell(tone: PageNotice['tone'], text: string, isMadeIn?: FailedChange<Reading>['isMadeIn']) {
      const failed = { says: text, isMadeIn };
      const hasArrived = async () => failureToSay(failed, await readNow()) === null;
      if (tone === 'problem') tellOnceClosed(text, hasArrived);
      if (!isShown()) return;
      setNotice({ tone, text, failed });
      announce(text);
    },
  };
}
