/*
 * Sets a part of the event page apart from what stands above it by a thin rule in the theme's
 * border colour, with equal space on either side of the rule.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export function Section({ testID, children }: { testID?: string; children: ReactNode }) {
  const colors = useSaltmereColors();
  return (
    <View style={[styles.section, { borderTopColor: colors.border }]} testID={testID}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: Spacing.three, borderTopWidth: 1, paddingTop: Spacing.three },
});
