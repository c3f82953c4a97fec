/*
 * Draws one tile for each discovery mode and a last tile that opens the category panel. The
 * session's lens decides which tile is lit, so the row holds no selection of its own, and a tap on
 * a mode writes back to the same session. CategoryPalette wraps the row and hands it `open` and
 * `expanded` through a render function. In return the row lends its view as `anchor`, so that the
 * panel can stand level with the tiles.
 */
import { useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Spacing } from '@/design/tokens';
import {
  categoryLabel,
  type CategorySelection,
  isAllCategories,
  isNoCategories,
} from '@/discovery/categories';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import {
  DISCOVERY_MODE_HINTS,
  DISCOVERY_MODE_LABELS,
  DISCOVERY_MODES,
} from '@/discovery/modes/discovery-modes';
import { ModeTile, MODE_LABEL_MAX_SCALE } from '@/discovery/modes/ModeTile';
import { CategoryPalette } from '@/discovery/palette/CategoryPalette';
import { SELECTOR_STRIP_PADDING } from '@/discovery/selector-measures';

/** In a narrower window the words stand under the pictures, or they would be cut off. */
const LEAST_WIDTH_FOR_LINES = 372;

interface DiscoveryModeRowProps {
  /** After a mode was chosen, and after each choice made among the categories. */
  onSelect?: () => void;
  onSignIn?: () => void;
}

export function DiscoveryModeRow({ onSelect, onSignIn }: DiscoveryModeRowProps) {
  const { lens, selectMode, selectedCategories } = useDiscoverySession();
  const { width, fontScale } = useWindowDimensions();
  const anchor = useRef<View>(null);
  // The divisor stops where the labels stop growing. A window 390 wide keeps its labels in line at
  // scale 1, but at 1.2 it counts as 325 and stacks them; scale 2 gives 325 too.
  const isStacked = width / Math.min(fontScale, MODE_LABEL_MAX_SCALE) < LEAST_WIDTH_FOR_LINES;
  const showsCategories = lens === 'categories';

  // `collapsable={false}` keeps a native view behind `anchor`, since Android may otherwise drop a
  // view that only lays out its children.
  return (
    <CategoryPalette anchor={anchor} onSelect={onSelect} onSignIn={onSignIn}>
      {({ open, expanded }) => (
        <View collapsable={false} ref={anchor} style={styles.row} testID="discovery-mode-row">
          {DISCOVERY_MODES.map((mode) => (
            <ModeTile
              accessibilityHint={DISCOVERY_MODE_HINTS[mode]}
              icon={mode}
              isSelected={lens === mode}
              isStacked={isStacked}
              key={mode}
              label={DISCOVERY_MODE_LABELS[mode]}
              onPress={() => {
                // A tap on the mode already selected runs through here too, so `onSelect` does not
                // prove a change.
                selectMode(mode);
                onSelect?.();
              }}
            />
          ))}
          <ModeTile
            accessibilityHint="Opens every category"
            accessibilityLabel={
              showsCategories
                ? `More categories, showing ${selectionText(selectedCategories)}`
                : 'More categories'
            }
            expanded={expanded}
            icon="more"
            isSelected={showsCategories}
            isStacked={isStacked}
            label="More"
            onPress={open}
          />
        </View>
      )}
    </CategoryPalette>
  );
}

/**
 * `map` also passes the index to `categoryLabel`, which matters if that function ever takes a
 * second parameter.
 */
function selectionText(selection: CategorySelection): string {
  if (isAllCategories(selection)) return 'every category';
  if (isNoCategories(selection)) return 'no categories';
  return selection.map(categoryLabel).join(', ');
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.one + 1,
    paddingHorizontal: SELECTOR_STRIP_PADDING,
    paddingVertical: Spacing.one,
  },
});
