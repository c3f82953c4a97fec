/*
 * Draws the symbol of an event's category in the middle of a see-through circle.
 */
import { StyleSheet, View } from 'react-native';

import { categorySymbol } from '@/cards/art/category-symbols';
import { type Event } from '@/data/events/event';
import { hexAlpha } from '@/design/paint/color-alpha';
import { SymbolIcon } from '@/design/Symbol';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface CategoryRingProps {
  event: Event;
  /**
   * Width and height of the ring, border included. Half of it is the corner radius, which makes
   * the circle: 48 gives a radius of 24.
   */
  size: number;
  /**
   * Set apart from `size` and not derived from it, so the caller has to keep the symbol smaller
   * than the ring.
   */
  symbolSize: number;
  /**
   * Begins both test ids; the ring's ends with the event's id, the symbol's with the category.
   */
  testIdPrefix?: string;
}

/** The category's icon in a ring, at the heart of generated art. */
export function CategoryRing({
  event,
  size,
  symbolSize,
  testIdPrefix = 'feed-editorial',
}: CategoryRingProps) {
  const colors = useSaltmereColors();
  return (
    <View
      style={[
        styles.ring,
        {
          backgroundColor: hexAlpha(colors.anchor, 0.2),
          borderColor: hexAlpha(colors.onAnchor, 0.5),
          borderRadius: size / 2,
          height: size,
          width: size,
        },
      ]}
      testID={`${testIdPrefix}-mark-${event.id}`}
    >
      <SymbolIcon
        color={colors.onAnchor}
        names={categorySymbol(event.category)}
        size={symbolSize}
        testID={`${testIdPrefix}-symbol-${event.category}`}
        weight="semibold"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', borderWidth: 1.5, justifyContent: 'center' },
});
