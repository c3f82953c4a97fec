/*
 * Draws a small rounded tile that centres its children and clips them to its corners.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

import { SaltmereRadius } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** What stands at the start of a Vedude's row. */
export function ThumbnailSquare({ style, ...view }: ViewProps) {
  const { anchor } = useSaltmereColors();
  // The caller's `style` comes last so that it wins: a width of '100%' replaces the 56.
  return <View {...view} style={[styles.square, { backgroundColor: anchor }, style]} />;
}

const styles = StyleSheet.create({
  square: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: SaltmereRadius.tile,
  },
});
