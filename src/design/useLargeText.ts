import { useWindowDimensions } from 'react-native';

const LEAST_WIDTH = 330;

/** Whether text is so large for the screen that a line has no room for two things side by side. */
export function useLargeText(): boolean {
  const { width, fontScale } = useWindowDimensions();
  return width / fontScale < LEAST_WIDTH;
}
