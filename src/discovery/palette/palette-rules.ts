import { BottomTabInset, Spacing } from '@/design/tokens';

export const PALETTE_PADDING = Spacing.three - Spacing.one;
const PALETTE_GAP = Spacing.two + Spacing.half;
/** From the window's edges. */
export const PALETTE_MARGIN = Spacing.two;

const OUTLINE = 1;
const INSET = PALETTE_PADDING + OUTLINE;
const WIDEST = 340 + PALETTE_GAP + 2 * INSET;

/** A slowly released drag settles open from here on, of the way from 0 (closed) to 1 (open). */
export const OPEN_AT = 0.4;
/** Points per millisecond; a faster release decides by itself. */
const FLICK_SPEED = 0.3;
const LEAST_PUSH = 10;

export function paletteWidth(windowWidth: number): number {
  return Math.min(windowWidth - 2 * Spacing.three, WIDEST);
}

export function paletteColumns(width: number): { content: number; cell: number; gap: number } {
  const content = width - 2 * INSET;
  return { content, cell: (content - PALETTE_GAP) / 2, gap: PALETTE_GAP };
}

interface Room {
  height: number;
  safeTop: number;
  safeBottom: number;
}

/** Level with the control that opened it, unless the panel's foot would reach the tab bar. */
export function paletteTop(anchorTop: number | null, panelHeight: number, room: Room): number {
  const highest = room.safeTop + PALETTE_MARGIN;
  const wanted = (anchorTop ?? highest) - PALETTE_MARGIN;
  const lowest = room.height - room.safeBottom - BottomTabInset - panelHeight - PALETTE_MARGIN;
  return Math.max(highest, Math.min(wanted, lowest));
}

export function paletteContentHeight({ height, safeTop, safeBottom }: Room): number {
  return height - safeTop - safeBottom - BottomTabInset - 3 * PALETTE_MARGIN - 2 * INSET;
}

/** A move to the left that is no scrolling. */
export function isClosingIntent(dx: number, dy: number): boolean {
  return dx <= -LEAST_PUSH && -dx >= 2 * Math.abs(dy);
}

export function dragProgress(dx: number, width: number, start: number): number {
  return Math.min(1, Math.max(0, start + dx / width));
}

export function settlesOpen(progress: number, speed: number): boolean {
  if (Math.abs(speed) >= FLICK_SPEED) return speed > 0;
  return progress >= OPEN_AT;
}
