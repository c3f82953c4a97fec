/*
 * Draws a button with a picture and a one-line label, in a full look for a mode and a smaller,
 * quieter one for the way to more categories. The `icon` key drives nearly everything: it picks
 * the picture, names the test ids and decides between the two looks. The tile holds no state, so
 * selection, expansion and stacking come from its host. Colors are worked out by `tileLook` on
 * each render from the current color table.
 */
import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { FittingText } from '@/design/FittingText';
import { gradient } from '@/design/paint/gradient';
import { mixColors } from '@/design/paint/mix-colors';
import { type ColorTable, SaltmereRadius } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type DiscoveryMode } from '@/discovery/modes/discovery-modes';
import { MODE_ICON_RATIO, MODE_ICONS } from '@/discovery/modes/mode-icons';

/** How far the labels grow with the system's text size. */
export const MODE_LABEL_MAX_SCALE = 1.2;

/**
 * Widens only the touch area: the tile is drawn 44 high but takes touches over 56, and 4 more on
 * each side.
 */
const MORE_TOUCH_MARGIN = { top: 6, right: 4, bottom: 6, left: 4 };

interface ModeTileProps {
  icon: DiscoveryMode | 'more';
  label: string;
  accessibilityLabel?: string;
  accessibilityHint: string;
  isSelected: boolean;
  /** Whether what the tile opens is open. */
  expanded?: boolean;
  /** The label stands under the picture. */
  isStacked: boolean;
  onPress: () => void;
}

/** A mode, or the way to every category: that one is smaller and quieter. */
export function ModeTile({
  icon,
  label,
  accessibilityLabel = label,
  accessibilityHint,
  isSelected,
  expanded,
  isStacked,
  onPress,
}: ModeTileProps) {
  const colors = useSaltmereColors();
  const testID = `discovery-mode-${icon}`;
  const isMore = icon === 'more';
  const touchMargin = isMore ? MORE_TOUCH_MARGIN : undefined;
  // The width follows from the height and the shared ratio: 15 gives 17.5, and 19 gives about
  // 22.2.
  const iconHeight = isMore ? 15 : 19;
  // Later entries of a style array win, so `stacked` must follow the tile style to replace its gap
  // and the row direction. The picture is hidden from screen readers, which leaves the button's
  // own label as the one thing to be read.
  return (
    <ButtonFrame
      accessibilityHint={accessibilityHint}
      accessibilityLabel={accessibilityLabel}
      aria-expanded={expanded}
      hitSlop={touchMargin}
      onPress={onPress}
      selected={isSelected}
      style={[
        styles.tile,
        isMore ? styles.moreTile : styles.modeTile,
        isStacked && styles.stacked,
        tileLook(colors, isSelected, isMore),
      ]}
      testID={testID}
    >
      <Image
        accessibilityLabel=""
        accessible={false}
        contentFit="contain"
        source={MODE_ICONS[icon]}
        style={{ height: iconHeight, width: iconHeight * MODE_ICON_RATIO }}
        testID={isMore ? undefined : `${testID}-badge`}
      />
      <FittingText
        maxFontSizeMultiplier={MODE_LABEL_MAX_SCALE}
        minimumFontScale={0.75}
        numberOfLines={1}
        style={
          isMore
            ? [styles.moreLabel, { color: isSelected ? colors.accentText : colors.moreSlate }]
            : [styles.modeLabel, isStacked && styles.stackedLabel, { color: colors.text }]
        }
        testID={`${testID}-label`}
      >
        {label}
      </FittingText>
    </ButtonFrame>
  );
}

/**
 * Selection is tested first, so a selected "more" tile gets the same accent colors as a selected
 * mode. Unselected, it has a tinted fill and no shadow, while a mode has the plain surface with a
 * faint one.
 */
function tileLook(colors: ColorTable, isSelected: boolean, isMore: boolean) {
  const { accentStrong, border, moreSlate, surface } = colors;
  // The flat fill lies about midway between the ends of the gradient, so both give a similar tone:
  // 0.18 and 0.46 average 0.32, while 0.07 and 0.16 average 0.115 against a fill of 0.12. Keep the
  // three weights in step when changing one.
  const washed = (color: string, weights: { fill: number; top: number; bottom: number }) => ({
    backgroundColor: mixColors(color, surface, weights.fill),
    ...gradient(
      `linear-gradient(180deg, ${mixColors(color, surface, weights.top)}, ` +
        `${mixColors(color, surface, weights.bottom)})`,
    ),
  });

  // The shadow appends two hex digits of opacity to the color, 66 being 102 of 255 or 40 percent.
  // `accentStrong` must therefore be a six-digit hex color; a name or an rgb() text would make the
  // shadow invalid.
  if (isSelected) {
    return {
      ...washed(accentStrong, { fill: 0.32, top: 0.18, bottom: 0.46 }),
      borderColor: accentStrong,
      boxShadow: `0px 3px 12px ${accentStrong}66`,
    };
  }
  if (isMore) {
    return {
      ...washed(moreSlate, { fill: 0.12, top: 0.07, bottom: 0.16 }),
      borderColor: mixColors(moreSlate, surface, 0.2),
    };
  }
  return {
    backgroundColor: surface,
    borderColor: border,
    boxShadow: '0px 2px 8px rgba(11, 34, 53, 0.08)',
  };
}

const styles = StyleSheet.create({
  tile: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: SaltmereRadius.pill,
  },
  modeTile: { flexGrow: 1, flexShrink: 1, minWidth: 0, gap: 3, paddingHorizontal: 6 },
  moreTile: { flexShrink: 0, gap: 3, paddingHorizontal: 8 },
  stacked: { flexDirection: 'column', gap: 0 },
  modeLabel: {
    flexShrink: 1,
    fontSize: 14,
    lineHeight: 18,
    fontWeight: '800',
    letterSpacing: -0.2,
  },
  stackedLabel: { fontSize: 12, lineHeight: 15 },
  moreLabel: { fontSize: 12, lineHeight: 16, fontWeight: '700' },
});
