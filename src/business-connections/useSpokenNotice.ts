import { useState } from 'react';

import { useIsShown } from '@/common/hooks/useIsShown';

export interface PageNotice {
  tone: 'info' | 'problem';
  text: string;
}

export type SpokenNotice = ReturnType<typeof useSpokenNotice>;

/** The one notice of a screen. The screen reader says what is told. */
export function useSpokenNotice(announce: (text: string) => void) {
  const [notice, setNotice] = useState<PageNotice | null>(null);
  const isShown = useIsShown();
  return {
    notice,
    setNotice,
    tell(tone: PageNotice['tone'], text: string) {
      if (!isShown()) return;
      setNotice({ tone, text });
      announce(text);
    },
  };
}
