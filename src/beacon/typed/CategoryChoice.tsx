/*
 * Lets one event category be picked from a wrapping row of chips, built from EVENT_CATEGORIES in
 * its order. It keeps no selection of its own: a press hands the category to onChange, and the
 * mark moves only when the parent passes the new value back in.
 */
import { StyleSheet, View } from 'react-native';

import { EVENT_CATEGORIES, EVENT_CATEGORY_LABELS, type EventCategory } from '@/data/events/event';
import { ChoiceChip } from '@/design/buttons/ChoiceChip';
import { Spacing } from '@/design/tokens';

interface CategoryChoiceProps {
  value: EventCategory;
  onChange: (category: EventCategory) => void;
  /** The stem of each chip's id. */
  testID: string;
}

export function CategoryChoice({ value, onChange, testID }: CategoryChoiceProps) {
  return (
    <View accessibilityLabel="Category" accessibilityRole="radiogroup" style={styles.chips}>
      {EVENT_CATEGORIES.map((category) => (
        <ChoiceChip
          key={category}
          label={EVENT_CATEGORY_LABELS[category]}
          onPress={() => onChange(category)}
          radio
          selected={category === value}
          testID={`${testID}-${category}`}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
});
