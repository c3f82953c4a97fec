import { Dimensions, Keyboard, type NativeMethods, type ScrollView } from 'react-native';

import { findOnPage } from '@/design/scrolling/find-on-page';
import { Spacing } from '@/design/tokens';

export interface Sight {
  /** The height of what lies over the page there. */
  top: number;
  bottom: number;
  animated: boolean;
}

/** Moves a page no further than it takes to show that part of it, and not at all if it shows. */
export function bringIntoSight(
  page: ScrollView | null,
  part: NativeMethods,
  { top, bottom, animated }: Sight,
): void {
  findOnPage(page, part, (place) =>
    part.measureInWindow((_x, y, _width, height) => {
      const end = Dimensions.get('window').height - bottom;
      const below = y + height - Math.min(end, Keyboard.metrics()?.screenY ?? end);
      if (y >= top && below <= 0) return;
      const way = below > 0 ? below + Spacing.three : y - top - Spacing.three;
      page?.scrollTo({ y: Math.max(0, place - y + way), animated });
    }),
  );
}
