/*
 * Draws a sideways strip of chips, "All" first and then one for each category choice. It keeps no
 * selection itself: the discovery session says what is selected and takes each tap, so all strips
 * under one provider agree.
 */
import { StyleSheet } from 'react-native';

import { ScrollRow } from '@/design/scrolling/ScrollRow';
import { categoryTint, Spacing } from '@/design/tokens';
import { CATEGORY_CHOICES, categoryLabel, isAllCategories } from '@/discovery/categories';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { SELECTOR_STRIP_PADDING } from '@/discovery/selector-measures';
import { type ChipTone, SelectorChip } from '@/discovery/SelectorChip';

export function CategorySelector({ tone = 'onLight' }: { tone?: ChipTone }) {
  // None selected is a state of its own and not the same as all. From all, toggling one category
  // leaves that one alone, and toggling it again leaves none.
  const { selectedCategories, toggleCategory, toggleAllCategories } = useDiscoverySession();
  return (
    <ScrollRow contentContainerStyle={styles.strip} testID="category-strip">
      <SelectorChip
        accessibilityLabel="All categories"
        isSelected={isAllCategories(selectedCategories)}
        label="All"
        onPress={toggleAllCategories}
        testID="category-chip-all"
        tone={tone}
        variant="category"
      />
      {CATEGORY_CHOICES.map((category) => (
        <SelectorChip
          dotColor={categoryTint(category)}
          isSelected={selectedCategories.includes(category)}
          key={category}
          label={categoryLabel(category)}
          onPress={() => toggleCategory(category)}
          testID={`category-chip-${category}`}
          tone={tone}
          variant="category"
        />
      ))}
    </ScrollRow>
  );
}

/**
 * The gap comes to 8 - 2 = 6 points.
 */
const styles = StyleSheet.create({
  strip: { gap: Spacing.two - Spacing.half, paddingHorizontal: SELECTOR_STRIP_PADDING },
});
