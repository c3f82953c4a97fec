/** Sizes and opacities that every picture of an event in a list is drawn with. */

export const FEED_WELL_SIZE = 104;
export const FEED_WELL_RADIUS = 12;
export const FEED_WELL_MARK_SIZE = 52;
export const FEED_WELL_MEDALLION_SIZE = 64;

export const FEED_ART_WIDTH = 124;
export const ART_CORNER_RADIUS = 7;
export const EDITORIAL_MARK_SIZE = 62;
export const EDITORIAL_SYMBOL_SIZE = 31;

/** The blur of a picture that stands behind itself. */
export const EVENT_ATMOSPHERE_BLUR = 10;

/** The glows of generated art: how strong each is, and where the lantern may hang. */
export const EDITORIAL_FIELD = {
  seaGlass: 0.42,
  seaGlassMid: 0.14,
  lantern: 0.3,
  accent: 0.3,
  lanternX: [40, 70, 100],
} as const;

export const EVENT_ATMOSPHERE_VEIL = { base: 0.12, stops: [0, 0.14, 0.46, 0.54] } as const;

export const VENUE_ATMOSPHERE = {
  overhang: { vertical: '-35%', horizontal: '-6%' },
  opacity: 0.55,
  blur: 2,
  veil: [0, 0.1, 0.32, 0.4],
} as const;

export interface Box {
  width: number;
  height: number;
}

/** A picture close to square fills its well; any other is shown whole over its own blur. */
export function eventArtFit(aspect: number | undefined): 'fill' | 'whole' {
  return aspect !== undefined && aspect >= 0.9 && aspect <= 1.25 ? 'fill' : 'whole';
}

/** The largest box of the aspect (width over height) that fits. */
export function fittedSize(box: Box, aspect: number): Box {
  const width = Math.min(box.width, box.height * aspect);
  return { width, height: width / aspect };
}

export function wellMarkSizes(box: Box) {
  const side = Math.min(box.width, box.height);
  const mark = Math.min(FEED_WELL_MARK_SIZE, Math.round(side / 2));
  return {
    /** The ring's diameter. */
    mark,
    symbol: Math.round(mark / 2),
    medallion: Math.min(FEED_WELL_MEDALLION_SIZE, Math.round(side * 0.62)),
    /** Shrinks the glows with a small well. */
    light: Math.min(1, side / FEED_WELL_SIZE),
  };
}

export function feedArtWidth(): number {
  return FEED_ART_WIDTH;
}
