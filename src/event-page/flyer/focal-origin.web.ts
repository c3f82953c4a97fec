import { type LayoutRectangle } from 'react-native';

import { type Point } from '@/event-page/flyer/flyer-zoom';

/** In the browser, a pinch counts from the window's corner. */
export function focalOrigin(view: LayoutRectangle): Point {
  const { left, top } = view as LayoutRectangle & { left: number; top: number };
  return { x: left, y: top };
}
