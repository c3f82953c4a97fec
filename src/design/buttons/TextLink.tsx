/*
 * Renders a pressable line of text on the shared button frame, with the action and its spoken
 * words supplied by the caller. The colour depends on the ground it stands on, the placement on
 * whether it is centred.
 */
import { StyleSheet, Text } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * Exported without the placement props, so another component can take an action as data and decide
 * itself where the link goes.
 */
export interface TextLinkAction {
  label: string;
  onPress: () => void;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  testID?: string;
}

interface TextLinkProps extends TextLinkAction {
  onWorkspace?: boolean;
  centered?: boolean;
}

export function TextLink({
  label,
  onPress,
  accessibilityLabel = label,
  accessibilityHint,
  testID,
  onWorkspace = false,
  centered = false,
}: TextLinkProps) {
  // The minimum height of 44 leaves no need for a margin above or below; the margin of 8 widens
  // the touch area at the sides only.
  const colors = useSaltmereColors();
  return (
    <ButtonFrame
      accessibilityHint={accessibilityHint}
      accessibilityLabel={accessibilityLabel}
      hitSlop={{ left: 8, right: 8 }}
      onPress={onPress}
      style={[styles.link, centered && styles.centered]}
      testID={testID}
    >
      <Text
        style={[
          styles.label,
          centered && styles.centeredLabel,
          { color: onWorkspace ? colors.workspaceLink : colors.accentText },
        ]}
      >
        {label}
      </Text>
    </ButtonFrame>
  );
}

/**
 * Links hug their text at the start of the column instead of stretching across it. Centring needs
 * both styles: one moves the link, the other aligns the lines of a label that wraps.
 */
const styles = StyleSheet.create({
  link: {
    minWidth: 44,
    maxWidth: '100%',
    minHeight: 44,
    alignSelf: 'flex-start',
    justifyContent: 'center',
    paddingVertical: Spacing.one,
  },
  centered: { alignSelf: 'center', alignItems: 'center' },
  label: { fontSize: 14, lineHeight: 20, fontWeight: '700' },
  centeredLabel: { textAlign: 'center' },
});
