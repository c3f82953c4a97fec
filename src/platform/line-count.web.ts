/*
 * Works out a text's line count from its height.
 */
import { type TextProps } from 'react-native';

/** The browser never calls `onTextLayout`. */
export function countingLines(
  lineHeight: number,
  report: (lines: number) => void,
): Pick<TextProps, 'onLayout' | 'onTextLayout'> {
  // Rounded because heights can be fractional: 59.6 at a line height of 20 gives 3.
  return {
    onLayout: ({ nativeEvent }) => report(Math.round(nativeEvent.layout.height / lineHeight)),
  };
}
