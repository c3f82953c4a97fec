/*
 * Runs the shelf's animation in JavaScript and lets CSS scroll snapping centre the posters in
 * browsers.
 */
import { type ViewStyle } from 'react-native';

export const HAS_NATIVE_DRIVER = false;

/** The browser ignores `snapToInterval`. */
export const SNAP_STYLES = {
  shelf: { scrollSnapType: 'x mandatory' } as ViewStyle,
  point: { scrollSnapAlign: 'center', scrollSnapStop: 'always' } as ViewStyle,
};
