import { type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

type ScrollListener = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

/**
 * The last word of a scroll comes late. The browser may have hidden the page by then, and all of it
 * would measure nothing.
 */
export function whileShown(listener: ScrollListener): ScrollListener {
  return (event) => {
    if (event.nativeEvent.layoutMeasurement.height > 0) listener(event);
  };
}
