import { type Insets } from 'react-native';

/**
 * Stands in a pressable beside the same `hitSlop`: phones widen the touch area
 * by that alone.
 */
export function TouchMargin(_margin: Insets) {
  return null;
}
