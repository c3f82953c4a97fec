/*
 * Shows a small heading in the muted colour. The string itself is turned into capitals, not just
 * its look, so tests must search for the capitals.
 */
import { StyleSheet, Text } from 'react-native';

import { useSaltmereColors } from '@/design/useSaltmereColors';

export function SectionHeading({ children }: { children: string }) {
  const colors = useSaltmereColors();
  return (
    <Text accessibilityRole="header" style={[styles.heading, { color: colors.textMuted }]}>
      {children.toUpperCase()}
    </Text>
  );
}

const styles = StyleSheet.create({
  heading: { fontSize: 12, lineHeight: 16, fontWeight: '800', letterSpacing: 1 },
});
