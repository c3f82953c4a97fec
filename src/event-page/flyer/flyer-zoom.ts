import { type Box, fittedSize } from '@/cards/art/feed-art';
import { Spacing } from '@/design/tokens';

/**
 * Where a zoomed flyer lies. A frame of the flyer's shape stands in the middle of a viewport; it is
 * shifted, then scaled about its own centre. All but `lensFrame` also runs on the animation thread.
 */

export const FLYER_MAX_ZOOM = 4;
export const FLYER_DOUBLE_TAP_ZOOM = 2;

/** Fingers seldom bring a flyer back to exactly 1. */
export const WHOLE_ZOOM = 1.01;

export interface Point {
  x: number;
  y: number;
}

export function clampZoom(scale: number): number {
  'worklet';
  return Number.isFinite(scale) ? Math.min(FLYER_MAX_ZOOM, Math.max(1, scale)) : 1;
}

/** What a double tap goes to. */
export function nextZoom(current: number): number {
  'worklet';
  return current > WHOLE_ZOOM ? 1 : FLYER_DOUBLE_TAP_ZOOM;
}

function clampAxis(value: number, reach: number): number {
  'worklet';
  return Math.min(reach, Math.max(-reach, value)) || 0;
}

/** Keeps the edges of a flyer that fills the viewport out of it, and a smaller one in the middle. */
export function clampTranslation(
  translation: Point,
  frame: Box,
  viewport: Box,
  scale: number,
): Point {
  'worklet';
  return {
    x: clampAxis(translation.x, Math.max(0, (frame.width * scale - viewport.width) / 2)),
    y: clampAxis(translation.y, Math.max(0, (frame.height * scale - viewport.height) / 2)),
  };
}

/** Puts under `focus`, at zoom `to`, what lay under `origin` at zoom `from`. */
export function zoomAbout(
  origin: Point,
  focus: Point,
  translation: Point,
  from: number,
  to: number,
): Point {
  'worklet';
  const ratio = to / from;
  return {
    x: focus.x - (origin.x - translation.x) * ratio,
    y: focus.y - (origin.y - translation.y) * ratio,
  };
}

/** Whether a point, counted from the viewport's corner, lies on the whole flyer. */
export function isOnFlyer(point: Point, frame: Box, viewport: Box): boolean {
  'worklet';
  const left = (viewport.width - frame.width) / 2;
  const top = (viewport.height - frame.height) / 2;
  return (
    left <= point.x &&
    point.x <= left + frame.width &&
    top <= point.y &&
    point.y <= top + frame.height
  );
}

export function lensFrame(viewport: Box, aspect?: number): Box {
  const box = {
    width: Math.max(0, viewport.width - 2 * Spacing.two),
    height: Math.max(0, viewport.height - 2 * Spacing.two),
  };
  return aspect !== undefined && Number.isFinite(aspect) && aspect > 0
    ? fittedSize(box, aspect)
    : box;
}
