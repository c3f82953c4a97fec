/*
 * Draws one selectable chip in two layouts, a day with up to two lines of text and a mark, or a
 * pill holding one word. The tone is first turned into a set of colour roles, and selection and
 * quietness then decide which of those roles or accent colours reach the frame and the text. A day
 * chip hands its props and the chosen ink to an inner component, while a pill draws its dot and
 * label in place. The chip keeps no state: whether it is selected comes from the parent, and a
 * press is passed straight back to it.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { FittingText } from '@/design/FittingText';
import { Text } from '@/design/Text';
import { type ColorTable, SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** What a chip stands on. */
export type ChipTone = 'onLight' | 'onDark';
export type ChipSize = 'regular' | 'compact';

interface SelectorChipProps {
  label: string;
  /** The second line of a day chip. */
  sublabel?: string;
  isSelected: boolean;
  onPress: () => void;
  /**
   * Decides the layout, the touch margin and whether the chip can be filled while unselected.
   */
  variant: 'day' | 'category';
  tone?: ChipTone;
  /** Day chips only. */
  size?: ChipSize;
  /** Takes an equal share of its row instead of its own width. */
  fitted?: boolean;
  /** How far a day chip's touch area reaches beyond its sides. */
  hitSlop?: number;
  /** Day chips only; absent until known. */
  hasEvents?: boolean;
  /** Category chips only: draws a dot before the label. */
  dotColor?: ColorValue;
  accessibilityLabel?: string;
  testID?: string;
}

/** How far the name of a day may shrink to fit its chip. */
export const SMALLEST_WEEKDAY = 0.8;

/**
 * Adds 6 above and 6 below the pill's minimum height of 34, so that a finger has at least 46 to
 * hit while the row stays slim.
 */
const CATEGORY_TOUCH_MARGIN = { top: 6, bottom: 6 };

/**
 * Both branches must return the same keys, because the chip reads them without knowing the tone.
 * `dotRing` matches what lies behind the dot.
 */
export function toneRoles(tone: ChipTone, colors: ColorTable) {
  return tone === 'onDark'
    ? {
        fill: colors.anchorSurface,
        border: colors.anchorBorder,
        text: colors.onAnchor,
        mutedText: colors.onAnchorMuted,
        dotRing: colors.anchor,
      }
    : {
        fill: colors.surface,
        border: colors.border,
        text: colors.text,
        mutedText: colors.textMuted,
        dotRing: colors.surface,
      };
}

/** The chip of every row of choices: a day, or a pill with a word. */
export function SelectorChip(props: SelectorChipProps) {
  const { isSelected, variant, tone = 'onLight', fitted = false, hitSlop = 0 } = props;
  const colors = useSaltmereColors();
  const roles = toneRoles(tone, colors);
  const isDay = variant === 'day';
  // Compares with `false` on purpose: while `hasEvents` is still undefined a day keeps its filled
  // look, and it fades once it is known to be empty. Unselected category pills are quiet in every
  // case.
  const isQuiet = isDay ? props.hasEvents === false : true;
  // The `hitSlop` prop reaches day chips alone and widens them sideways; a pill ignores it and
  // grows up and down instead.
  const touchMargin = isDay ? { left: hitSlop, right: hitSlop } : CATEGORY_TOUCH_MARGIN;

  // Selection wins over quietness, so a selected day without events still gets the full accent
  // fill.
  const look = isSelected
    ? { fill: colors.accentStrong, border: colors.accentStrong, text: colors.onAccentStrong }
    : {
        fill: isQuiet ? 'transparent' : roles.fill,
        border: roles.border,
        text: isQuiet ? roles.mutedText : roles.text,
      };

  // Later styles override earlier ones: `fitted` has to follow the day styles to replace their
  // minimum width of 58 or 50 with 0, which lets chips in a narrow row shrink to equal shares.
  return (
    <ButtonFrame
      accessibilityLabel={props.accessibilityLabel}
      hitSlop={touchMargin}
      onPress={props.onPress}
      selected={isSelected}
      style={[
        styles.chip,
        isDay ? [styles.day, props.size === 'compact' && styles.compactDay] : styles.category,
        fitted && styles.fitted,
        { backgroundColor: look.fill, borderColor: look.border },
      ]}
      testID={props.testID}
    >
      {isDay ? (
        <DayLines
          {...props}
          ink={look.text}
          markColor={isSelected ? colors.onAccentStrong : colors.accentStrong}
        />
      ) : (
        <>
          {props.dotColor !== undefined && (
            <View
              style={[
                styles.categoryDot,
                {
                  backgroundColor: props.dotColor,
                  borderColor: isSelected ? colors.onAccentStrong : roles.dotRing,
                },
              ]}
              testID={props.testID && `${props.testID}-dot`}
            />
          )}
          <Text numberOfLines={1} style={[styles.categoryLabel, { color: look.text }]}>
            {props.label}
          </Text>
        </>
      )}
    </ButtonFrame>
  );
}

interface DayLinesProps extends SelectorChipProps {
  ink: ColorValue;
  markColor: ColorValue;
}

/**
 * The mark's view is rendered even without events and merely stays uncoloured, so chips in a row
 * keep the same height and do not jump when `hasEvents` becomes known. Its test ID exists just
 * while the mark is coloured.
 */
function DayLines({ label, sublabel, size, hasEvents, testID, ink, markColor }: DayLinesProps) {
  const isCompact = size === 'compact';
  return (
    <>
      <FittingText
        minimumFontScale={SMALLEST_WEEKDAY}
        numberOfLines={1}
        style={[styles.weekday, isCompact && styles.compactWeekday, { color: ink }]}
      >
        {label}
      </FittingText>
      {sublabel !== undefined && (
        <Text
          numberOfLines={1}
          style={[styles.date, isCompact && styles.compactDate, { color: ink }]}
        >
          {sublabel}
        </Text>
      )}
      <View
        style={[
          styles.mark,
          isCompact && styles.compactMark,
          hasEvents && { backgroundColor: markColor },
        ]}
        testID={hasEvents && testID ? `day-dot-${testID}` : undefined}
      />
    </>
  );
}

/**
 * The compact entries hold what differs and are laid over the regular ones. With both lines at
 * normal text size, a regular day adds up to 6 + 14 + 21 + 2 + 5 + 6 = 54 plus borders, a compact
 * one to 5 + 13 + 19 + 2 + 4 + 5 = 48.
 */
const styles = StyleSheet.create({
  chip: { alignItems: 'center', justifyContent: 'center', borderWidth: 1 },

  day: {
    minWidth: 58,
    borderRadius: SaltmereRadius.dayChip,
    paddingHorizontal: Spacing.two,
    paddingVertical: 6,
  },
  compactDay: { minWidth: 50, paddingVertical: 5 },
  fitted: { flex: 1, minWidth: 0, paddingHorizontal: 2 },
  weekday: {
    fontSize: 11,
    lineHeight: 14,
    fontWeight: '700',
    letterSpacing: 0.4,
    textTransform: 'uppercase',
  },
  compactWeekday: { fontSize: 10, lineHeight: 13 },
  date: { fontSize: 17, lineHeight: 21, fontWeight: '700' },
  compactDate: { fontSize: 16, lineHeight: 19 },
  mark: { width: 5, height: 5, borderRadius: 3, marginTop: 2 },
  compactMark: { width: 4, height: 4 },

  category: {
    flexDirection: 'row',
    gap: 6,
    minHeight: 34,
    borderRadius: SaltmereRadius.pill,
    paddingHorizontal: Spacing.three - Spacing.one,
    paddingVertical: 6,
  },
  categoryDot: { width: 9, height: 9, borderRadius: 5, borderWidth: 1.5 },
  categoryLabel: { fontSize: 13, lineHeight: 18, fontWeight: '600' },
});
