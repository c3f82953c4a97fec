/*
 * Turns a variant, a size and a surface into colours, a minimum height and a touch margin, and
 * hands the result to two parts. The frame gets the states, the action and the box style, and
 * decides whether a press counts. The content draws icon or spinner and label in the ink chosen
 * here. Nothing is kept between renders, so the look follows from the props and the current
 * colours alone.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { ButtonContent } from '@/design/buttons/ButtonContent';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { type SymbolNames } from '@/design/Symbol';
import { type ColorRole, type ColorTable, SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export const BUTTON_MIN_TARGET = 48;
export const TEXT_BUTTON_MIN_TARGET = 44;
/**
 * The gap between these heights and the minimum targets is made up by the touch margin, so a
 * change here also changes the margin.
 */
export const BUTTON_HEIGHTS = {
  regular: { filled: 44, text: 40 },
  large: { filled: 48, text: 44 },
} as const;
const BUSY_OPACITY = 0.8;
const DISABLED_OPACITY = 0.45;

export type ButtonVariant = 'primary' | 'secondary' | 'text';
type ButtonSize = keyof typeof BUTTON_HEIGHTS;
export type ButtonSurface = 'page' | 'canvas' | 'workspace';

export interface ButtonProps {
  label: string;
  icon?: SymbolNames;
  onPress?: () => void;
  variant?: ButtonVariant;
  size?: ButtonSize;
  /** What the button stands on. */
  surface?: ButtonSurface;
  busy?: boolean;
  disabled?: boolean;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  testID?: string;
  labelTestID?: string;
  hitSlop?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * Only the text variant reads this table. It has no fill of its own, so its ink must suit whatever
 * lies behind it.
 */
const TEXT_INKS: Record<ButtonSurface, ColorRole> = {
  page: 'accentText',
  canvas: 'canvasLink',
  workspace: 'workspaceLink',
};

/**
 * Picks the ink together with the box it is drawn on, so that the two change as a pair.
 */
function lookOf(variant: ButtonVariant, surface: ButtonSurface, colors: ColorTable) {
  switch (variant) {
    case 'primary':
      return { ink: colors.onAccentStrong, box: { backgroundColor: colors.accentStrong } };
    case 'secondary':
      return {
        ink: colors.text,
        box: { backgroundColor: colors.surface, borderWidth: 1, borderColor: colors.border },
      };
    case 'text':
      return { ink: colors[TEXT_INKS[surface]], box: { backgroundColor: 'transparent' } };
  }
}

/** The margin that brings a button's touch area up to its minimum, or more when asked. */
function touchMargin(minHeight: number, minTarget: number, asked: number) {
  // Half the missing height goes to each side, rounded up so that an odd gap is still covered: 40
  // against 44 gives 2. A larger asked margin wins, so asking for 10 gives 10. At full height the
  // result is 0 and only the asked margin is left.
  const vertical = Math.max(Math.ceil((minTarget - minHeight) / 2), asked);
  return vertical === 0 && asked === 0
    ? undefined
    : { top: vertical, bottom: vertical, left: asked, right: asked };
}

export function Button({
  label,
  icon,
  onPress,
  variant = 'primary',
  size = 'regular',
  surface = 'page',
  busy = false,
  disabled = false,
  accessibilityLabel,
  accessibilityHint,
  testID,
  labelTestID,
  hitSlop = 0,
  style,
}: ButtonProps) {
  const colors = useSaltmereColors();
  const { ink, box } = lookOf(variant, surface, colors);
  // Primary and secondary share heights, padding and target; only text differs.
  const kind = variant === 'text' ? 'text' : 'filled';
  const minHeight = BUTTON_HEIGHTS[size][kind];
  const minTarget = kind === 'text' ? TEXT_BUTTON_MIN_TARGET : BUTTON_MIN_TARGET;

  // Later styles win. The caller's style may change the box and the minimum sizes, but the state's
  // opacity comes after it and holds. Only one of the two opacities is applied: a button both busy
  // and disabled gets 0.8.
  return (
    <ButtonFrame
      accessibilityHint={accessibilityHint}
      accessibilityLabel={accessibilityLabel ?? label}
      busy={busy}
      disabled={disabled}
      hitSlop={touchMargin(minHeight, minTarget, hitSlop)}
      onPress={onPress}
      style={[
        styles.button,
        styles[kind],
        { minHeight, minWidth: minTarget },
        box,
        style,
        busy && { opacity: BUSY_OPACITY },
        disabled && !busy && { opacity: DISABLED_OPACITY },
      ]}
      testID={testID}
    >
      <ButtonContent
        busy={busy}
        busyTestID={`${testID ?? 'button'}-busy`}
        icon={icon}
        ink={ink}
        label={label}
        labelTestID={labelTestID}
      />
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  button: { maxWidth: '100%', alignItems: 'center', justifyContent: 'center' },
  filled: {
    borderRadius: SaltmereRadius.pill,
    paddingHorizontal: Spacing.four - Spacing.one,
    paddingVertical: Spacing.two,
  },
  text: { paddingHorizontal: Spacing.two, paddingVertical: Spacing.two },
});
