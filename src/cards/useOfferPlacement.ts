import { useState } from 'react';
import { type LayoutChangeEvent } from 'react-native';

import { Spacing } from '@/design/tokens';

interface FooterWidths {
  row: number;
  category: number;
  /** 0 when there is nothing to do. */
  actions: number;
  offer: number;
}

/**
 * The offer stands beside the category until that would push it onto a second line. Then it moves
 * under the whole row, unless the actions have left that line anyway.
 */
function offerStandsBelow({ row, category, actions, offer }: FooterWidths): boolean {
  if (!row || !category || !offer) return false;
  const room = row - (actions && actions + Spacing.two);
  return category <= room && category + Spacing.two + offer > room;
}

export function useOfferPlacement(offer: string | null) {
  const [widths, setWidths] = useState({ row: 0, category: 0, actions: 0 });
  /** Another offer is measured afresh. */
  const [measured, setMeasured] = useState({ offer, width: 0 });

  // Measuring takes time, and without an offer nothing depends on it. A width that repeats changes
  // nothing, or it would never end; nor does the 0 of a page that the browser hides, or its cards
  // would come back in another shape.
  const measure = (part: keyof typeof widths) =>
    offer === null
      ? undefined
      : ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
          setWidths((now) =>
            [0, now[part]].includes(layout.width) ? now : { ...now, [part]: layout.width },
          );

  return {
    below: offerStandsBelow({ ...widths, offer: measured.offer === offer ? measured.width : 0 }),
    rowWidth: widths.row,
    categoryWidth: widths.category,
    measureRow: measure('row'),
    measureCategory: measure('category'),
    measureActions: measure('actions'),
    measureOffer: ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      setMeasured((now) =>
        layout.width === 0 || (now.offer === offer && now.width === layout.width)
          ? now
          : { offer, width: layout.width },
      ),
  };
}
