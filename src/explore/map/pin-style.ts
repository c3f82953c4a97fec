import { type EventCategory } from '@/data/events/event';
import { SaltmereColors } from '@/design/tokens';
import { type VenueMarker } from '@/explore/map/venue-markers';
import { type LiveTier } from '@/shell/live-state';

/** How pins and halos look. They lie on the map, not on the app's ground: one set of colours. */

export const PIN_PALETTE = SaltmereColors.light;

export interface PinGeometry {
  /** The side of the square that, rounded and turned, is the pin. */
  head: number;
  stroke: number;
  width: number;
  height: number;
  headLeft: number;
  headTop: number;
  tipY: number;
  /** Either of these puts the tip on the venue's point. */
  anchor: { x: number; y: number };
  centerOffset: { x: number; y: number };
}

export interface HaloStyle {
  size: number;
  fill: string;
  border: string;
  borderWidth: number;
}

export function pinGeometry(selected: boolean): PinGeometry {
  const head = selected ? 30 : 26;
  const headLeft = 7;
  const headTop = 5;
  const tipY = headTop + head / 2 + head / Math.SQRT2;
  const height = Math.ceil(tipY) + 1;
  return {
    head,
    stroke: selected ? 3 : 2,
    width: head + 2 * headLeft,
    height,
    headLeft,
    headTop,
    tipY,
    anchor: { x: 0.5, y: tipY / height },
    centerOffset: { x: 0, y: height / 2 - tipY },
  };
}

export function pinColors(selected: boolean): { fill: string; stroke: string } {
  const { anchor, accentStrong, background } = PIN_PALETTE;
  return { fill: anchor, stroke: selected ? accentStrong : background };
}

export function pinCountLabel(count: number): string | null {
  if (count <= 1) return null;
  return count > 9 ? '9+' : String(count);
}

export function pinCategory({ live, events }: VenueMarker): EventCategory {
  return (live.event ?? events[0]!).category;
}

const HALOS: Record<LiveTier, HaloStyle | null> = {
  none: null,
  'starting-soon': {
    size: 24,
    fill: `${PIN_PALETTE.accentStrong}4d`,
    border: PIN_PALETTE.accentStrong,
    borderWidth: 1.5,
  },
  live: {
    size: 34,
    fill: `${PIN_PALETTE.accentStrong}8c`,
    border: PIN_PALETTE.accentText,
    borderWidth: 2,
  },
  'ending-soon': {
    size: 34,
    fill: `${PIN_PALETTE.urgentSurface}bf`,
    border: PIN_PALETTE.urgentAccent,
    borderWidth: 2,
  },
};

export function haloFor(tier: LiveTier): HaloStyle | null {
  return HALOS[tier];
}

const TIER_RANKS: Record<LiveTier, number> = {
  none: 0,
  'starting-soon': 1,
  live: 2,
  'ending-soon': 3,
};
const SELECTED_RANK = 10;

/** Each pin lies right above its own halo, and both above all that ranks lower. */
export function markerZIndex(tier: LiveTier, selected: boolean): { halo: number; pin: number } {
  const rank = selected ? SELECTED_RANK : TIER_RANKS[tier];
  return { halo: 2 * rank, pin: 2 * rank + 1 };
}
