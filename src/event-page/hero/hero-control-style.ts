/*
 * Builds the style of a round hero control from the colour table and its `on` state, as a function
 * that `Pressable` calls with the press state.
 */
import { type PressableProps } from 'react-native';

import { hexAlpha } from '@/design/color-alpha';
import { type ColorTable } from '@/design/tokens';

export const HERO_CONTROL_SIZE = 44;

/** The look of a round control on the hero, given to its `Pressable`. */
export function heroControlStyle(colors: ColorTable, on: boolean): PressableProps['style'] {
  // A press changes nothing but the opacity, so size and colours hold still under the finger.
  return ({ pressed }) => ({
    width: HERO_CONTROL_SIZE,
    height: HERO_CONTROL_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: HERO_CONTROL_SIZE / 2,
    borderColor: on ? colors.accentStrong : hexAlpha(colors.onAnchor, 0.28),
    backgroundColor: on ? colors.accentStrong : hexAlpha(colors.anchor, 0.62),
    opacity: pressed ? 0.7 : 1,
  });
}
