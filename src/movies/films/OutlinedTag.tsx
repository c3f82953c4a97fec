/*
 * Draws one line of text in a small outlined box, passing its other text props through.
 */
import { StyleSheet } from 'react-native';

import { Text, type TextProps } from '@/design/Text';
import { SaltmereRadius } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** A rating, or a word like it, on the anchor colour. */
export function OutlinedTag({ style, ...text }: TextProps) {
  const colors = useSaltmereColors();
  // The spread lets a caller replace the colour or the line limit, while style is merged last, so
  // a caller can add a position or background and keep the outline.
  return (
    <Text
      color="onAnchor"
      numberOfLines={1}
      {...text}
      style={[styles.tag, { borderColor: colors.onAnchorMuted }, style]}
    />
  );
}

const styles = StyleSheet.create({
  tag: {
    overflow: 'hidden',
    paddingHorizontal: 6,
    borderWidth: 1,
    borderRadius: SaltmereRadius.tag,
    fontSize: 11,
    lineHeight: 16,
    fontWeight: '800',
    letterSpacing: 0.3,
  },
});
