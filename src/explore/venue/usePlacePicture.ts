/*
 * Chooses which of a venue's images to show and hands back ready props for it, moving on when one
 * fails to load.
 */
import { useState } from 'react';

import { type EventVenue } from '@/data/events/event';
import { useReduceMotion } from '@/platform/accessibility/reduce-motion';

export interface PlacePicture {
  kind: 'photo' | 'logo';
  /** For an `ArtPicture`. */
  image: {
    uri: string;
    recyclingKey: string;
    fit: 'cover' | 'contain';
    fades: boolean;
    onError: () => void;
  };
}

/** A venue's photo, else its logo: the first that has not failed to load. */
export function usePlacePicture({ id, photoUrl, logoUrl }: EventVenue): PlacePicture | null {
  // These flags are not cleared when the venue changes; only a fresh mount starts them again.
  const [failed, setFailed] = useState({ photo: false, logo: false });
  const reduceMotion = useReduceMotion();
  const kind = photoUrl && !failed.photo ? 'photo' : 'logo';
  const uri = kind === 'photo' ? photoUrl : logoUrl;
  // With both addresses present, a failed photo turns `kind` to 'logo', and a failed logo then
  // ends here with null. Without a logo the first failure is enough.
  if (!uri || failed[kind]) return null;
  return {
    kind,
    image: {
      uri,
      recyclingKey: `${id}-${kind}`,
      fit: kind === 'photo' ? 'cover' : 'contain',
      fades: !reduceMotion,
      // The updater form keeps the other image's flag when one is set.
      onError: () => setFailed((before) => ({ ...before, [kind]: true })),
    },
  };
}
