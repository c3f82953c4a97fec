/*
 * Lays out one step of a form: a title announced as a header, a muted text, then the caller's
 * children, with the same gap between all of them. Colours come from a hook at render, so they
 * stay out of the static stylesheet.
 */
import { type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface SignInStepProps {
  title: string;
  /** What the visitor is asked for, or offered. */
  text: ReactNode;
  testID?: string;
  children: ReactNode;
}

export function SignInStep({ title, text, testID, children }: SignInStepProps) {
  const colors = useSaltmereColors();
  return (
    <View style={styles.step} testID={testID}>
      <Text accessibilityRole="header" style={[SaltmereType.title, { color: colors.text }]}>
        {title}
      </Text>
      <Text style={[SaltmereType.body, { color: colors.textMuted }]}>{text}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ step: { gap: Spacing.three } });
