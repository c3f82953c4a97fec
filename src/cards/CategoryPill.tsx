import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { eventCategoryLabel } from '@/data/events/event';
import { tintAlpha } from '@/design/paint/color-alpha';
import { Text } from '@/design/Text';
import { categoryTint, SaltmereRadius, Spacing } from '@/design/tokens';

interface CategoryPillProps {
  category: string;
  /** At most so many lines; any number where none is given. */
  lines?: number;
  onLayout?: (event: LayoutChangeEvent) => void;
  style?: StyleProp<ViewStyle>;
  testID: string;
}

/** What kind of event it is. */
export function CategoryPill({ category, lines, onLayout, style, testID }: CategoryPillProps) {
  return (
    <View
      onLayout={onLayout}
      style={[styles.pill, { borderColor: tintAlpha(category, 0.55) }, style]}
      testID={testID}
    >
      <View style={[styles.dot, { backgroundColor: categoryTint(category) }]} />
      <Text numberOfLines={lines} style={styles.label} type="caption">
        {eventCategoryLabel(category)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    borderRadius: SaltmereRadius.pill,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: Spacing.one,
  },
  dot: { borderRadius: 4, height: 8, width: 8 },
  label: { flexShrink: 1, fontWeight: '700' },
});
