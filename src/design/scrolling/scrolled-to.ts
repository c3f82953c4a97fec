import { type LayoutChangeEvent } from 'react-native';

/**
 * How far a scroll view is scrolled as it is laid out. Only the browser says so, and only there it
 * is needed: it may hide a page before it has told of the last scroll.
 */
export function scrolledTo({ nativeEvent }: LayoutChangeEvent): number | undefined {
  return (nativeEvent as { target?: { scrollTop?: number } }).target?.scrollTop;
}
