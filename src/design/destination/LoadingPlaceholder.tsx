import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Spacing } from '@/design/tokens';

interface LoadingPlaceholderProps {
  /** What is loading. */
  accessibilityLabel: string;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Stands in for content that is still loading; screen readers meet one busy element. */
export function LoadingPlaceholder({
  accessibilityLabel,
  children,
  style,
  testID,
}: LoadingPlaceholderProps) {
  return (
    <View
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="progressbar"
      accessible
      aria-busy
      style={style}
      testID={testID}
    >
      <View aria-hidden style={styles.shapes}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ shapes: { gap: Spacing.three - Spacing.one } });
