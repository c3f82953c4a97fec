/*
 * Gives the previews a common frame: an uppercase label as the header, the performer's name if
 * there is one, then the content.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

interface PreviewSectionProps {
  label: string;
  /**
   * Left out for content with no act to name, such as a film trailer; an empty name is treated the
   * same.
   */
  performer?: string;
  children: ReactNode;
}

export function PreviewSection({ label, performer, children }: PreviewSectionProps) {
  return (
    <View style={styles.section} testID="performance-preview">
      <Text accessibilityRole="header" color="textMuted" style={styles.label} type="label">
        {label}
      </Text>
      {performer ? (
        <Text testID="performance-performer" type="heading">
          {performer}
        </Text>
      ) : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: Spacing.three },
  label: { marginBottom: Spacing.half, textTransform: 'uppercase' },
});
