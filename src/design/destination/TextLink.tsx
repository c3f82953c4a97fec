/*
 * Draws a text link that acts as a button, with a touch area larger than its words. The caller
 * chooses its colour by the ground it stands on and whether it is centred.
 */
import { Pressable, StyleSheet, Text } from 'react-native';

import { useSaltmereColors } from '@/design/useSaltmereColors';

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

/**
 * The spoken label falls back to the visible one only when it is left out; an empty string is kept
 * as given.
 */
export function TextLink({
  label,
  onPress,
  accessibilityLabel = label,
  accessibilityHint,
  testID,
  onWorkspace = false,
  centered = false,
}: TextLinkProps) {
  const colors = useSaltmereColors();
  // hitSlop adds 8 on each side, so the narrowest link, 44 wide, answers across 60.
  return (
    <Pressable
      accessibilityHint={accessibilityHint}
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="button"
      hitSlop={{ left: 8, right: 8 }}
      onPress={onPress}
      style={({ pressed }) => [styles.link, centered && styles.centered, pressed && styles.pressed]}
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
    </Pressable>
  );
}

/**
 * centered must follow link in the style list, or flex-start would hold it at the edge.
 */
const styles = StyleSheet.create({
  link: { minWidth: 44, minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  centered: { alignSelf: 'center', alignItems: 'center' },
  pressed: { opacity: 0.7 },
  label: { fontSize: 14, lineHeight: 20, fontWeight: '700' },
  centeredLabel: { textAlign: 'center' },
});
