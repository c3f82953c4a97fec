import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Spacing } from '@/design/tokens';

/** How long the second tap of a double one may take. */
export const SECOND_TAP_MS = 400;

interface SecondTapGuardProps {
  /** The guard is up again when this changes: other buttons have come under the finger. */
  since?: unknown;
  /** False for what is opened to be pressed: the guard is up only once `since` has changed. */
  fromStart?: boolean;
  /** In place of the usual column. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/**
 * Lets no touch through when it has just come up. It may be the second tap of a double one, meant
 * for what stood here before. Nothing looks different meanwhile, and the keyboard works.
 */
export function SecondTapGuard({
  since = 0,
  fromStart = true,
  style = styles.column,
  testID,
  children,
}: SecondTapGuardProps) {
  const [settled, setSettled] = useState(fromStart ? undefined : since);

  useEffect(() => {
    const timer = setTimeout(() => setSettled(since), SECOND_TAP_MS);
    return () => clearTimeout(timer);
  }, [since]);

  return (
    <View
      // Without it phones would take the views inside apart and put them together once it is down.
      collapsable={false}
      style={[style, settled !== since && styles.guarded]}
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
