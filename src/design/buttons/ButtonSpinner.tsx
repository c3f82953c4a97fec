import { ActivityIndicator } from 'react-native';

/** Turns inside a busy button. It is a progress bar to screen readers, which needs a name. */
export function ButtonSpinner({ color, testID }: { color: string; testID?: string }) {
  return (
    <ActivityIndicator accessibilityLabel="Working" color={color} size="small" testID={testID} />
  );
}
