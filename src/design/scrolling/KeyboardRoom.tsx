import { KeyboardAvoidingView, Platform, View, type ViewProps } from 'react-native';

/**
 * The view around a scroll view with fields. `automaticallyAdjustKeyboardInsets` works on iOS only,
 * and an edge-to-edge Android window doesn't shrink for the keyboard.
 */
export function KeyboardRoom({ enabled, ...view }: ViewProps & { enabled?: boolean }) {
  return enabled && Platform.OS === 'android' ? (
    <KeyboardAvoidingView {...view} behavior="padding" />
  ) : (
    <View {...view} />
  );
}
