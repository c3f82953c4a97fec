import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Spacing } from '@/design/tokens';

/** How long the second tap of a double one may take. */
export const SECOND_TAP_MS = 400;

interface SecondTapGuardProps {
  /** The guard is up again when this changes: other buttons have come under the finger. */
  since?: number;
  testID?: string;
  children: ReactNode;
}

/**
 * Lets no touch through when it has just come up. It may be the second tap of a double one, meant
 * for what stood here before. Nothing looks different meanwhile, and the keyboard works.
 */
export function SecondTapGuard({ since = 0, testID, children }: SecondTapGuardProps) {
  const [settled, setSettled] = useState<number>();

  useEffect(() => {
    const timer = setTimeout(() => setSettled(since), SECOND_TAP_MS);
    return () => clearTimeout(timer);
  }, [since]);

  return (
    <View
      // Without it phones would take the views inside apart and put them together once it is down.
      collapsable={false}
      style={[styles.column, settled !== since && styles.guarded]}
      testID={testID}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: Spacing.three },
  guarded: { pointerEvents: 'none' },
});
