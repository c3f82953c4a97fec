/*
 * Draws one symbol centred on a filled circle and hands the press, the spoken label and the test
 * id on to ButtonFrame. The caller picks both colours, so the button can sit on any ground.
 */
import { StyleSheet } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { Spacing } from '@/design/tokens';

interface RoundButtonProps {
  accessibilityLabel: string;
  icon: SymbolNames;
  iconSize?: number;
  ink: string;
  fill: string;
  onPress: () => void;
  testID: string;
}

/** A symbol on a disc: the way out of a page, a sheet or a trailer. */
export function RoundButton({ icon, iconSize = 18, ink, fill, ...button }: RoundButtonProps) {
  return (
    <ButtonFrame {...button} hitSlop={Spacing.two} style={[styles.disc, { backgroundColor: fill }]}>
      <SymbolIcon color={ink} names={icon} size={iconSize} weight="bold" />
    </ButtonFrame>
  );
}

/**
 * The radius is half of the 44 point side, which makes the square a circle; change the three
 * numbers together.
 */
const styles = StyleSheet.create({
  disc: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22 },
});
