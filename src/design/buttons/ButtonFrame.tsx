import { type ReactNode, type Ref } from 'react';
import {
  type Insets,
  Pressable,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';

import { pressKeys } from '@/platform/accessibility/press-keys';
import { selectedButtonState } from '@/platform/accessibility/selected-button';
import { TouchMargin } from '@/platform/accessibility/TouchMargin';

export const BUTTON_PRESSED_OPACITY = 0.7;
const FADED = { opacity: BUTTON_PRESSED_OPACITY };

export interface ButtonFrameProps extends Omit<
  PressableProps,
  'aria-selected' | 'children' | 'hitSlop' | 'style'
> {
  ref?: Ref<View>;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Lies over `style` during a press, in place of the usual fading; null for no change. */
  pressedStyle?: StyleProp<ViewStyle>;
  /** Works in the browser too, unless `style` hides the overflow. */
  hitSlop?: number | Insets;
  /** For toggles and choices; left out on a plain button. */
  selected?: boolean;
  /** Takes no presses meanwhile. `aria-busy` alone tells the state and leaves it pressable. */
  busy?: boolean;
}

/** What every pressable shares, whatever its look: role, states, touch margin, pressed look. */
export function ButtonFrame({
  accessibilityRole = 'button',
  busy,
  children,
  disabled,
  hitSlop,
  pressedStyle = FADED,
  selected,
  style,
  ...pressable
}: ButtonFrameProps) {
  const inert = Boolean(disabled || busy || !pressable.onPress);
  const selection =
    accessibilityRole === 'button' ? selectedButtonState(selected) : { 'aria-selected': selected };

  return (
    <Pressable
      accessibilityRole={accessibilityRole}
      aria-busy={busy}
      aria-disabled={inert}
      disabled={inert}
      hitSlop={hitSlop}
      style={({ pressed }) => [style, pressed && !inert && pressedStyle]}
      {...selection}
      {...pressKeys(accessibilityRole)}
      {...pressable}
    >
      {hitSlop ? <TouchMargin {...insetsOf(hitSlop)} /> : null}
      {children}
    </Pressable>
  );
}

function insetsOf(margin: number | Insets): Insets {
  return typeof margin === 'number'
    ? { top: margin, right: margin, bottom: margin, left: margin }
    : margin;
}
