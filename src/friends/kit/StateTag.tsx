/*
 * Shows a short label in a tinted pill. The colours come from the theme hook at render time, while
 * the shape is fixed in the style sheet. Its width stops at that of its parent, so a long label
 * can't push past it.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export function StateTag({ label, testID }: { label: string; testID?: string }) {
  const colors = useSaltmereColors();
  return (
    <View style={[styles.tag, { backgroundColor: colors.accentSurface }]} testID={testID}>
      <Text color="onAccentSurface" type="label">
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    maxWidth: '100%',
    paddingHorizontal: Spacing.three - Spacing.one,
    paddingVertical: Spacing.two - Spacing.half,
    borderRadius: SaltmereRadius.pill,
  },
});
