/*
 * Draws the inside of the category panel: a close button, a count of what is on, a grid of cells
 * and a note about signing in. It holds no state of its own. The selection and both toggles come
 * from the discovery session, so a press changes the session, and the cells and the count follow
 * when this is drawn again. What comes after a pick, a close or a wish to sign in is left to the
 * parent's callbacks.
 */
import { StyleSheet, View } from 'react-native';

import { EVENT_CATEGORIES } from '@/data/events/event';
import { LighthouseSymbol } from '@/design/brand/LighthouseSymbol';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import {
  CATEGORY_CHOICES,
  categoryLabel,
  type CategorySelection,
  isAllCategories,
  isNoCategories,
} from '@/discovery/categories';
import { ALL_CATEGORIES_ART, CATEGORY_ART } from '@/discovery/category-art';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { paletteColumns } from '@/discovery/palette/palette-rules';
import { PaletteCell } from '@/discovery/palette/PaletteCell';
import { PaletteSignInNote } from '@/discovery/palette/PaletteSignInNote';

const CLOSE_ICON = icon('xmark', 'close');
interface PaletteContentProps {
  /** The panel's. */
  width: number;
  onClose: () => void;
  /**
   * Runs after the toggle for a press on a cell, the one for all categories included. It is not
   * told which cell it was, nor whether that went on or off.
   */
  onSelect?: () => void;
  onSignIn?: () => void;
}

export function PaletteContent({ width, onClose, onSelect, onSignIn }: PaletteContentProps) {
  const colors = useSaltmereColors();
  const { selectedCategories, toggleCategory, toggleAllCategories } = useDiscoverySession();
  // `width` is the whole panel's; padding and outline are taken off before the rest is split in
  // two. A panel of 328 gives cells of 146, which leaves 36 for the gap and both insets. The grid
  // must use this same `gap`: it wraps, so a wider one would push the second cell of a row onto
  // the next line.
  const { cell, gap } = paletteColumns(width);
  return (
    <View style={styles.content}>
      <View style={[styles.handle, { backgroundColor: colors.border }]} />

      <View style={styles.header}>
        <View style={styles.brand} testID="category-palette-brand">
          <LighthouseSymbol height={18} testID="category-palette-lighthouse" />
          <Text style={styles.wordMark}>Saltmere</Text>
        </View>
        <ButtonFrame
          accessibilityLabel="Close categories"
          hitSlop={8}
          onPress={onClose}
          style={[styles.close, { backgroundColor: colors.surface }]}
          testID="category-palette-close"
        >
          <SymbolIcon color={colors.textMuted} names={CLOSE_ICON} size={16} weight="semibold" />
        </ButtonFrame>
      </View>

      <View>
        <View style={styles.titleLine}>
          <Text accessibilityRole="header" style={styles.title}>
            More Categories
          </Text>
          <Text color="textMuted" testID="category-palette-count" type="meta">
            {countText(selectedCategories)}
          </Text>
        </View>
        <Text color="textMuted" style={styles.subtitle}>
          Explore more ways to discover.
        </Text>
      </View>

      <View style={[styles.grid, { gap }]}>
        <PaletteCell
          accessibilityLabel="All categories"
          art={ALL_CATEGORIES_ART}
          id="all"
          isSelected={isAllCategories(selectedCategories)}
          label="All Categories"
          onPress={() => {
            toggleAllCategories();
            onSelect?.();
          }}
          width={cell}
        />
        {CATEGORY_CHOICES.map((category) => (
          <PaletteCell
            art={CATEGORY_ART[category]}
            id={category}
            isSelected={selectedCategories.includes(category)}
            key={category}
            label={categoryLabel(category)}
            onPress={() => {
              toggleCategory(category);
              onSelect?.();
            }}
            width={cell}
          />
        ))}
      </View>

      <PaletteSignInNote
        onSignIn={
          onSignIn &&
          (() => {
            // The panel is told to close before sign-in is asked for. Without an `onSignIn` the
            // note gets undefined instead of this function, and that is how it knows to leave its
            // button out.
            onClose();
            onSignIn();
          })
        }
      />
    </View>
  );
}

/**
 * The full and the empty selection have wordings of their own, and whatever lies between is
 * counted against the total. That total is the length of `EVENT_CATEGORIES`, while the cells are
 * drawn from `CATEGORY_CHOICES`.
 */
function countText(selection: CategorySelection): string {
  if (isAllCategories(selection)) return `All ${EVENT_CATEGORIES.length} on`;
  if (isNoCategories(selection)) return 'None on';
  return `${selection.length} of ${EVENT_CATEGORIES.length} on`;
}

const styles = StyleSheet.create({
  content: { gap: Spacing.two },
  handle: { alignSelf: 'center', width: 40, height: 4, borderRadius: 2 },
  header: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  brand: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  wordMark: { fontSize: 15, lineHeight: 20, fontWeight: '800', letterSpacing: -0.2 },
  close: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
  },
  titleLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  title: { fontSize: 24, lineHeight: 30, fontWeight: '800', letterSpacing: -0.4 },
  subtitle: { fontSize: 14, lineHeight: 19, fontWeight: '500' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: Spacing.one },
});
