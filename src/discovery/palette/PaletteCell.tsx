/*
 * Draws one choice of the category panel: a round picture, a label and a short descriptor, with a
 * check mark when selected. Selection shows in the border, the glow, the strength of the picture
 * and the check, and is also passed to the button itself. The words stand beside the picture, or
 * below it when the cell is narrow or the text large. The cell keeps no state: the host sets its
 * width, and a press is only reported.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { FittingText } from '@/design/FittingText';
import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { useLargeText } from '@/design/useLargeText';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type CategoryArt } from '@/discovery/category-art';

const CHECK_ICON = icon('checkmark', 'check');

/** In a narrower cell the words stand under the picture, where they have room. */
const LEAST_WIDTH_FOR_ROW = 146;

interface PaletteCellProps {
  /** The category's key, or "all". */
  id: string;
  label: string;
  accessibilityLabel?: string;
  /**
   * `glow` has to be a six-digit hex color, because the cell appends two digits of opacity: 55 is
   * about 33 percent for a selected cell, 22 about 13 percent for the others.
   */
  art: CategoryArt;
  isSelected: boolean;
  onPress: () => void;
  /**
   * Sets the drawn width and also chooses between the two layouts.
   */
  width: number;
}

export function PaletteCell({
  id,
  label,
  accessibilityLabel = label,
  art,
  isSelected,
  onPress,
  width,
}: PaletteCellProps) {
  const colors = useSaltmereColors();
  const testID = `category-palette-${id}`;
  // The hook must stay on the left of `||`. On the right it would be skipped in narrow cells, and
  // a change of width would then alter the number of hooks between renders, which React forbids.
  // With normal text, 145 stacks and 146 does not.
  const isStacked = useLargeText() || width < LEAST_WIDTH_FOR_ROW;
  // Shared by both texts so that they scale alike. The label of 14.5 can grow to about 18.1 with
  // the system's text size, and may shrink to about 12.3 to fit its two lines.
  const fitting = { maxFontSizeMultiplier: 1.25, minimumFontScale: 0.85, numberOfLines: 2 };
  // The outer view around the mark gives the check a corner to hang on, 3 points outside the
  // picture. The check's border has the cell's surface color, which makes it look cut out of the
  // picture. An unselected picture is dimmed to 0.45.
  return (
    <ButtonFrame
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      selected={isSelected}
      style={[
        styles.cell,
        isStacked && styles.stacked,
        {
          width,
          backgroundColor: colors.surface,
          borderColor: isSelected ? colors.accentStrong : colors.border,
        },
      ]}
      testID={testID}
    >
      <View>
        <View
          style={[
            styles.mark,
            { boxShadow: `0px 3px 8px ${art.glow}${isSelected ? '55' : '22'}` },
            !isSelected && styles.quietMark,
          ]}
          testID={`category-palette-dot-${id}`}
        >
          <Image
            accessibilityLabel=""
            accessible={false}
            contentFit="contain"
            source={art.icon}
            style={styles.picture}
          />
        </View>
        {isSelected && (
          <View
            style={[
              styles.check,
              { backgroundColor: colors.accentStrong, borderColor: colors.surface },
            ]}
            testID={`${testID}-check`}
          >
            <SymbolIcon color={colors.onAccentStrong} names={CHECK_ICON} size={10} weight="bold" />
          </View>
        )}
      </View>
      <View style={isStacked ? styles.wordsBelow : styles.words}>
        <FittingText {...fitting} style={[styles.label, { color: colors.text }]}>
          {label}
        </FittingText>
        <FittingText {...fitting} style={[styles.descriptor, { color: colors.textMuted }]}>
          {art.descriptor}
        </FittingText>
      </View>
    </ButtonFrame>
  );
}

/**
 * The cell has a least height rather than a fixed one, because two lines in both texts need more.
 * That makes 34 and 24 for the lines, 2 for the gap, 16 for padding and 3 for borders, 79 in all.
 * Stacking aligns children to the start, so `wordsBelow` has to stretch to give the texts the full
 * width.
 */
const styles = StyleSheet.create({
  cell: {
    minHeight: 74,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderWidth: 1.5,
    borderRadius: 18,
    paddingHorizontal: 8,
    paddingVertical: 8,
    boxShadow: '0px 2px 8px rgba(11, 34, 53, 0.07)',
  },
  stacked: { flexDirection: 'column', alignItems: 'flex-start' },
  mark: { width: 44, height: 44, borderRadius: 22 },
  quietMark: { opacity: 0.45 },
  picture: { width: 44, height: 44 },
  check: {
    position: 'absolute',
    right: -3,
    bottom: -3,
    width: 18,
    height: 18,
    borderRadius: 9,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  words: { flex: 1, gap: 2 },
  wordsBelow: { alignSelf: 'stretch', gap: 2 },
  label: { fontSize: 14.5, lineHeight: 17, fontWeight: '800', letterSpacing: -0.2 },
  descriptor: {
    fontSize: 9.5,
    lineHeight: 12,
    fontWeight: '600',
    letterSpacing: 0.3,
    textTransform: 'uppercase',
  },
});
