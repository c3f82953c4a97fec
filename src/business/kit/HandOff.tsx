import { useEffect, useEffectEvent } from 'react';

import { useMoveInFront } from '@/shell/useMoveInFront';

/** Takes a page's place once its work is done, and moves on when the member is there to see it. */
export function HandOff({ move }: { move: () => void }) {
  const moveInFront = useMoveInFront();
  const moveOn = useEffectEvent(() => moveInFront(move));
  useEffect(() => moveOn(), []);
  return null;
}
