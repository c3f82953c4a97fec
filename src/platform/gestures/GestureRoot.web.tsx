import { type ReactNode } from 'react';
import { View } from 'react-native';

/** A browser's gestures need no root, so the gesture handler is not run until a screen uses it. */
export function GestureRoot({ children }: { children: ReactNode }) {
  return <View style={{ flex: 1 }}>{children}</View>;
}
