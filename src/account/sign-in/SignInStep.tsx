/*
 * Lays out a sign-in step as a title, a muted text and then its controls, evenly spaced.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

interface SignInStepProps {
  title: string;
  /** What the visitor is asked for, or offered. */
  text: ReactNode;
  testID?: string;
  children: ReactNode;
}

export function SignInStep({ title, text, testID, children }: SignInStepProps) {
  return (
    <View style={styles.step} testID={testID}>
      <Text accessibilityRole="header" type="title">
        {title}
      </Text>
      <Text color="textMuted" type="body">
        {text}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ step: { gap: Spacing.three } });
