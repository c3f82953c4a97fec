import { Stack } from 'expo-router';

import { TabPages } from '@/shell/TabPages';
import { useStayingOpen } from '@/shell/useDetours';

interface TabStackProps {
  /** Whether a swipe goes back wherever it begins, not only from the edge. */
  fullScreenGestureEnabled?: boolean;
}

/** The pages of a tab, one above the other. */
export function TabStack({ fullScreenGestureEnabled }: TabStackProps) {
  return (
    <TabPages>
      <Stack
        screenListeners={useStayingOpen()}
        screenOptions={{ headerShown: false, fullScreenGestureEnabled }}
      />
    </TabPages>
  );
}
