/*
 * Draws text that is pressed like a button but presented to screen readers as a link.
 */
import { StyleSheet } from 'react-native';

import { ButtonFrame, type ButtonFrameProps } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';

type LinkButtonProps = Omit<ButtonFrameProps, 'children' | 'style'> & { label: string };

/**
 * A caller may override the spoken label and the role, since its props come after them. The style
 * comes last and stays fixed.
 */
export function LinkButton({ label, ...frame }: LinkButtonProps) {
  return (
    <ButtonFrame accessibilityLabel={label} accessibilityRole="link" {...frame} style={styles.link}>
      <Text color="accentText" style={styles.label}>
        {label}
      </Text>
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  link: { minWidth: 44, minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  label: { fontSize: 15, lineHeight: 20, fontWeight: '700' },
});
