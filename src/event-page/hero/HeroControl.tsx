/*
 * Draws the round button used over the hero's art, in a filled look or a see-through one. It
 * decides colours, shape and content, and hands everything else, such as the press handler and
 * labels, on to the button frame.
 */
import { StyleSheet } from 'react-native';

import { ButtonFrame, type ButtonFrameProps } from '@/design/buttons/ButtonFrame';
import { ButtonSpinner } from '@/design/buttons/ButtonSpinner';
import { hexAlpha } from '@/design/paint/color-alpha';
import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { HERO_CONTROL_SIZE } from '@/event-page/hero/hero-layout';

/**
 * `style` and `children` are left out because the control sets both itself.
 */
interface HeroControlProps extends Omit<ButtonFrameProps, 'style' | 'children'> {
  icon: SymbolNames;
  iconSize?: number;
  /** Filled, as what it stands for is done or open. */
  on?: boolean;
}

/** A round button over an event's art. */
export function HeroControl({ icon, iconSize = 20, on = false, ...button }: HeroControlProps) {
  const colors = useSaltmereColors();
  // The ink colours the symbol and the spinner alike, so it must suit whichever background `on`
  // picks.
  const ink = on ? colors.onAccentStrong : colors.onAnchor;
  const look = on
    ? { borderColor: colors.accentStrong, backgroundColor: colors.accentStrong }
    : {
        borderColor: hexAlpha(colors.onAnchor, 0.28),
        backgroundColor: hexAlpha(colors.anchor, 0.62),
      };
  // While `aria-busy` is set, a spinner takes the symbol's place. The fixed size of the control
  // keeps its neighbours from moving.
  return (
    <ButtonFrame {...button} style={[styles.control, look]}>
      {button['aria-busy'] ? (
        <ButtonSpinner color={ink} testID={`${button.testID}-busy`} />
      ) : (
        <SymbolIcon color={ink} names={icon} size={iconSize} weight="semibold" />
      )}
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  control: {
    width: HERO_CONTROL_SIZE,
    height: HERO_CONTROL_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: HERO_CONTROL_SIZE / 2,
  },
});
