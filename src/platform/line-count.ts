import { type TextProps } from 'react-native';

/** Properties that make a text report how many lines it shows. */
export function countingLines(
  _lineHeight: number,
  report: (lines: number) => void,
): Pick<TextProps, 'onLayout' | 'onTextLayout'> {
  return { onTextLayout: ({ nativeEvent }) => report(nativeEvent.lines.length) };
}
