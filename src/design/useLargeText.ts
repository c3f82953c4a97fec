import { useWindowDimensions } from 'react-native';

/** Whether the phone's text is so large that a line has no room for two things side by side. */
export function useLargeText(): boolean {
  return useWindowDimensions().fontScale > 1.3;
}
