import { type ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

/** Stands around the whole app: on phones no gesture is recognised outside it. */
export function GestureRoot({ children }: { children: ReactNode }) {
  return <GestureHandlerRootView>{children}</GestureHandlerRootView>;
}
