/*
 * Holds what a preview's box shows, and beside it whether the last try failed to reach the player.
 * Covering the box or leaving the screen resets only the first; `showPlayer` clears the second as
 * a new try begins.
 */
import { useState } from 'react';

import { type PlayerFailure, type VideoFailure } from '@/performers/video/player-failures';
import { useCloseOnLeave } from '@/performers/video/useCloseOnLeave';

export type PreviewMode = 'thumbnail' | 'player' | VideoFailure;

/** What a preview's box shows. Whatever hides the box puts the thumbnail back. */
export function usePreviewMode(covered: boolean) {
  const [mode, setMode] = useState<PreviewMode>('thumbnail');
  const [unreachable, setUnreachable] = useState(false);
  const [wasCovered, setWasCovered] = useState(covered);
  // Compared while rendering, so React starts over with the thumbnail before it draws any
  // children; an effect would let the player be drawn under the cover first. Updating `wasCovered`
  // is what ends the repetition.
  if (covered !== wasCovered) {
    setWasCovered(covered);
    if (covered) setMode('thumbnail');
  }

  const showThumbnail = () => setMode('thumbnail');
  useCloseOnLeave(showThumbnail);

  return {
    mode,
    unreachable,
    showThumbnail,
    showPlayer() {
      setUnreachable(false);
      setMode('player');
    },
    showFailure(failure: PlayerFailure) {
      // 'unreachable' is no mode: it becomes the thumbnail plus this mark, whereas 'unavailable'
      // becomes the mode itself and clears the mark.
      setUnreachable(failure === 'unreachable');
      setMode(failure === 'unreachable' ? 'thumbnail' : failure);
    },
  };
}
