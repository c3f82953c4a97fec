import { useEffect, useEffectEvent, useId, useRef, useSyncExternalStore } from 'react';

import { noteLateChange } from '@/business/kit/useLateChanges';
import { createListeners } from '@/common/listeners';
import { type BusinessResult } from '@/data/business/business-repository';

export interface MadeBusiness {
  id: string;
}

interface End {
  draft: string;
  business: MadeBusiness;
  isSeen: boolean;
}

/** By stored draft, the page on which Finish was pressed. */
const underWay = new Map<string, string>();
export const isUnderWay = (draft: string) => underWay.has(draft);

const changes = createListeners();
const ends = createListeners<End>();

async function whileUnderWay<Answer>(draft: string, page: string, work: () => Promise<Answer>) {
  underWay.set(draft, page);
  changes.notify();
  try {
    return await work();
  } finally {
    underWay.delete(draft);
    changes.notify();
  }
}

/**
 * A draft has one Finish at a time, which goes on once its page has closed. All pages of the draft
 * know of it, and go on with the business at its end: an empty form would ask for a second one.
 */
export function useFinish(
  draft: string,
  isFocused: boolean,
  onFinished: (business: MadeBusiness) => void,
) {
  const page = useId();
  const pressedOn = useSyncExternalStore(changes.subscribe, () => underWay.get(draft));
  const isOver = useRef(false);

  const goOn = useEffectEvent((end: End) => {
    if (end.draft !== draft) return;
    if (isFocused) end.isSeen = true;
    isOver.current = true;
    onFinished(end.business);
  });
  useEffect(() => ends.subscribe((end) => goOn(end)), []);

  return {
    finishing: pressedOn && (pressedOn === page ? 'here' : 'elsewhere'),
    /** Or has ended, and another page is about to take the place of this one. */
    isFinishing: () => isUnderWay(draft) || isOver.current,

    /** `isSeen`: a page in front went on with the business. */
    begin: (send: () => Promise<BusinessResult<MadeBusiness>>) =>
      whileUnderWay(draft, page, async () => {
        const made = await send();
        if (!made.ok) return { made, isSeen: false };
        noteLateChange();
        const end = { draft, business: made.value, isSeen: false };
        ends.notify(end);
        return { made, isSeen: end.isSeen };
      }),
  } as const;
}
