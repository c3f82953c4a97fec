import { Pressable, StyleSheet, Text } from 'react-native';

import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { openUrl } from '@/platform/links';
import { TouchMargin } from '@/platform/TouchMargin';

interface OutsideLinkProps {
  url: string;
  label: string;
  accessibilityLabel: string;
  accessibilityHint?: string;
  testID?: string;
}

const TOUCH_MARGIN = {
  top: Spacing.two,
  right: Spacing.two,
  bottom: Spacing.two,
  left: Spacing.two,
};

/** A text that opens a page outside the app. Nothing is said when no browser takes it. */
export function OutsideLink({
  url,
  label,
  accessibilityLabel,
  accessibilityHint,
  testID,
}: OutsideLinkProps) {
  const colors = useSaltmereColors();
  return (
    <Pressable
      accessibilityHint={accessibilityHint}
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="link"
      hitSlop={TOUCH_MARGIN}
      onPress={() => openUrl(url).catch(() => {})}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
      testID={testID}
    >
      <Text style={[SaltmereType.label, { color: colors.accentText }]}>{label}</Text>
      <TouchMargin {...TOUCH_MARGIN} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { minHeight: 32, alignSelf: 'flex-start', justifyContent: 'center' },
  pressed: { opacity: 0.7 },
});
