/*
 * Draws a symbol in the middle of a round, bordered disc; disc and symbol are sized separately,
 * and the symbol's colour is picked by its role.
 */
import { StyleSheet, View } from 'react-native';

import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { type ColorRole, SaltmereRadius } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface IconDiscProps {
  icon: SymbolNames;
  size: number;
  iconSize: number;
  tint: ColorRole;
}

export function IconDisc({ icon, size, iconSize, tint }: IconDiscProps) {
  const colors = useSaltmereColors();
  const look = { backgroundColor: colors.anchorSurface, borderColor: colors.accentStrong };
  return (
    <View style={[styles.disc, look, { width: size, height: size }]}>
      <SymbolIcon color={colors[tint]} names={icon} size={iconSize} />
    </View>
  );
}

/**
 * The border lies inside the given width and height, so a disc of size 40 has 37 left for the
 * symbol.
 */
const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: SaltmereRadius.pill,
  },
});
