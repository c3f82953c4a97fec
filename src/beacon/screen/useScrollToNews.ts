import { useEffect, useRef, useState } from 'react';
import { type ScrollView, useWindowDimensions } from 'react-native';

import { type BeaconScreenState } from '@/beacon/screen/screen-state';

/** Brings into sight what a step has led to. */
export function useScrollToNews(state: BeaconScreenState, isLanded: boolean) {
  const scroll = useRef<ScrollView>(null);
  const { height } = useWindowDimensions();
  const [bodyOffset, onBodyLayout] = useState(0);

  // The button that leads to the next view often stands far down in the one before.
  const subject = 'submissionId' in state ? state.submissionId : null;
  const preview = state.kind === 'preview' ? state : null;
  useEffect(() => {
    scroll.current?.scrollTo({ y: 0, animated: false });
  }, [state.kind, subject, preview, isLanded]);

  // The intro's notice stands under a hero as tall as the screen.
  const noticed = state.kind === 'intro' && state.notice ? state : null;
  useEffect(() => {
    if (noticed)
      scroll.current?.scrollTo({ y: Math.max(0, bodyOffset - height * 0.6), animated: false });
  }, [noticed, bodyOffset, height]);

  return { scroll, onBodyLayout };
}
