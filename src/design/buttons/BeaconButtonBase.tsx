/*
 * Builds the frame, icon and label that both contribution buttons share. Callers' props pass
 * through, while the wrapping button supplies the colours and any icon.
 */
import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SaltmereRadius, Spacing } from '@/design/tokens';

/** What the two buttons for contributions have in common. */
export interface BeaconButtonBaseProps {
  label: string;
  onPress?: () => void;
  testID?: string;
  disabled?: boolean;
}

/**
 * Kept apart from the exported props, so that the wrapping buttons do not offer these to their own
 * callers.
 */
interface BeaconButtonLook {
  style: StyleProp<ViewStyle>;
  labelStyle: StyleProp<TextStyle>;
  icon?: ReactNode;
}

export function BeaconButtonBase({
  label,
  onPress,
  testID,
  disabled = false,
  style,
  labelStyle,
  icon,
}: BeaconButtonBaseProps & BeaconButtonLook) {
  // The wrapper's style comes after the shared one and can override it; dimming comes last, so a
  // disabled button fades whatever its look.
  return (
    <ButtonFrame
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, style, disabled && styles.dimmed]}
      testID={testID}
    >
      {icon}
      <Text style={[styles.label, labelStyle]}>{label}</Text>
    </ButtonFrame>
  );
}

/**
 * A minimum height and a label that may shrink let long or enlarged text wrap and the button grow.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.two,
    paddingVertical: Spacing.three - Spacing.half,
    paddingHorizontal: Spacing.four,
    borderRadius: SaltmereRadius.pill,
  },
  dimmed: { opacity: 0.7 },
  label: { flexShrink: 1, fontSize: 15, lineHeight: 20, fontWeight: '700', textAlign: 'center' },
});
