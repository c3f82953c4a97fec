/*
 * Gives the part button muted ink and padding with no fill or border, for an action that should
 * stand back beside others.
 */
import { StyleSheet } from 'react-native';

import { PartButton, type PartButtonProps } from '@/design/buttons/PartButton';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export function QuietButton(button: PartButtonProps) {
  const { textMuted } = useSaltmereColors();
  return <PartButton {...button} ink={textMuted} style={styles.quiet} />;
}

const styles = StyleSheet.create({
  quiet: { minWidth: 44, padding: Spacing.two },
});
