import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface MapCardProps {
  children: ReactNode;
  testID?: string;
}

/** A card that lies over the map. What is too tall for a small screen scrolls within it. */
export function MapCard({ children, testID }: MapCardProps) {
  const colors = useSaltmereColors();
  return (
    <View
      style={[styles.card, { backgroundColor: colors.surface, borderColor: colors.border }]}
      testID={testID}
    >
      <ScrollView
        alwaysBounceVertical={false}
        contentInsetAdjustmentBehavior="never"
        style={styles.scroll}
      >
        {children}
      </ScrollView>
    </View>
  );
}

interface MapDockProps {
  edge: 'top' | 'bottom';
  bottomInset: number;
  children: ReactNode;
}

/** Holds a card at an edge of the map, and lets all touches beside it through. */
export function MapDock({ edge, bottomInset, children }: MapDockProps) {
  const justifyContent = edge === 'top' ? 'flex-start' : 'flex-end';
  return (
    <View style={[styles.dock, { bottom: bottomInset + Spacing.three, justifyContent }]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  dock: {
    position: 'absolute',
    // Clear of the map's credit, which has to stay readable.
    top: Spacing.five,
    left: Spacing.three,
    right: Spacing.three,
    pointerEvents: 'box-none',
  },
  card: {
    flexShrink: 1,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
    boxShadow: '0 4px 14px rgba(6, 24, 42, 0.22)',
  },
  scroll: { flexGrow: 0 },
});
