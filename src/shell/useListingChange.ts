import { NavigationContext } from 'expo-router/react-navigation';
import { use, useEffect, useEffectEvent } from 'react';

import { onListingChange } from '@/data/events/listing-changes';

interface Reading {
  /** What lists show has changed, and what was read of it is old. */
  outdate: () => void;
  /** Reads again what is old by now. */
  catchUp: () => void;
}

/**
 * For what a page reads of the listed events. It is to catch up at once on the page in front, and on
 * any other when it comes to the front.
 */
export function useListingChange(reading: Reading): void {
  // There is none around the pages, nor where a part of the app is drawn by itself.
  const page = use(NavigationContext);
  const outdate = useEffectEvent(reading.outdate);
  const catchUp = useEffectEvent(reading.catchUp);

  useEffect(
    () =>
      onListingChange(() => {
        outdate();
        if (page?.isFocused() ?? true) catchUp();
      }),
    [page],
  );
  useEffect(() => page?.addListener('focus', () => catchUp()), [page]);
}
