import { useWindowDimensions } from 'react-native';

/** The screen's width as it would be with letters of the usual size. */
function useWidthForText(): number {
  const { width, fontScale } = useWindowDimensions();
  return width / fontScale;
}

/** Whether text is so large for the screen that a line has no room for two things side by side. */
export function useLargeText(): boolean {
  return useWidthForText() < 330;
}

/** Whether not even a name has room beside a picture or a button. Never so at the usual size. */
export function useVeryLargeText(): boolean {
  return useWidthForText() < 300;
}
