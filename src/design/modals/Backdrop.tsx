import { type GestureResponderEvent, StyleSheet, View, type ViewProps } from 'react-native';

interface BackdropProps extends Pick<ViewProps, 'style' | 'testID'> {
  onPress: () => void;
}

/**
 * Fills what lies behind a sheet or a question, for a press outside to put it aside. The keyboard and
 * screen readers pass it by.
 */
export function Backdrop({ onPress, style, testID }: BackdropProps) {
  function release(event: GestureResponderEvent) {
    // In a browser a click follows the touch, and would land on what has come into sight beneath.
    event.preventDefault();
    onPress();
  }

  return (
    <View
      aria-hidden
      onResponderRelease={release}
      onStartShouldSetResponder={() => true}
      style={[StyleSheet.absoluteFill, style]}
      testID={testID}
    />
  );
}
