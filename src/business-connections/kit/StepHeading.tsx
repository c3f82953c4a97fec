/*
 * Puts a title, marked as a header for screen readers, under an optional smaller line.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

interface StepHeadingProps {
  step?: string | null;
  title: string;
  testID?: string;
}

/**
 * A null or empty `step` leaves no gap, since its line isn't rendered. The header role is on the
 * title alone.
 */
export function StepHeading({ step, title, testID }: StepHeadingProps) {
  return (
    <View style={styles.heading} testID={testID}>
      {step ? (
        <Text color="textMuted" type="label">
          {step}
        </Text>
      ) : null}
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { gap: Spacing.one },
  title: { fontSize: 20, lineHeight: 26, fontWeight: '700' },
});
