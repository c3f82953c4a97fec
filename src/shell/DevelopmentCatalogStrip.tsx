/*
 * Lays a small label over the top right corner of the screen, just below the safe area, and lets
 * touches pass through to what lies beneath.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usesDevelopmentCatalog } from '@/data/backend/backend-config';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

/** Says on every screen that the events are made up. */
export function DevelopmentCatalogStrip() {
  const { top } = useSafeAreaInsets();
  // The function itself is handed over, so React calls it once, on mount: a later change of its
  // answer shows only after a remount.
  const [shown] = useState(usesDevelopmentCatalog);
  if (!shown) return null;

  return (
    <View style={[styles.strip, { top }]} testID="development-catalog-strip">
      <Text style={styles.text}>Development data</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    right: Spacing.two,
    paddingHorizontal: Spacing.two,
    paddingVertical: Spacing.half,
    borderRadius: 6,
    backgroundColor: '#7A4B00',
    opacity: 0.92,
    pointerEvents: 'none',
  },
  text: { color: '#FFFFFF', fontSize: 11, fontWeight: '700' },
});
