import { type LayoutRectangle } from 'react-native';

import { type Point } from '@/event-page/flyer/flyer-zoom';

/** The point from which a pinch on a view counts where it is centred: the view's corner. */
export function focalOrigin(_view: LayoutRectangle): Point {
  return { x: 0, y: 0 };
}
