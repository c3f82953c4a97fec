/** The browser scrolls only up and down on it, and a dragging mouse selects no text. */
export const SWIPE_SURFACE = { touchAction: 'pan-y pinch-zoom', userSelect: 'none' };
