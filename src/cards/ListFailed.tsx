/*
 * Shows a message about a list that failed to load, with a button to try again beneath it. The
 * wording and the retry come from the caller, and nothing is remembered here, so the block stays
 * until the caller stops drawing it.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { LiveText } from '@/platform/LiveText';
import { TouchMargin } from '@/platform/TouchMargin';

/**
 * Used twice, as the button's `hitSlop` and as the props of `TouchMargin`, so that both work with
 * the same margin around the small label.
 */
const TOUCH_MARGIN = {
  top: Spacing.three,
  right: Spacing.three,
  bottom: Spacing.three,
  left: Spacing.three,
};

interface ListFailedProps {
  /** Begins the test ids. */
  name: string;
  text: string;
  retryLabel: string;
  onRetry: () => void;
}

/** Says that a member's own list could not be read. */
export function ListFailed({ name, text, retryLabel, onRetry }: ListFailedProps) {
  const colors = useSaltmereColors();
  return (
    <View style={styles.block}>
      <LiveText style={[SaltmereType.body, { color: colors.textMuted }]} testID={`${name}-error`}>
        {text}
      </LiveText>
      <Pressable
        accessibilityRole="button"
        hitSlop={TOUCH_MARGIN}
        onPress={onRetry}
        style={({ pressed }) => pressed && styles.pressed}
        testID={`${name}-retry`}
      >
        <Text style={[SaltmereType.label, { color: colors.accentText }]}>{retryLabel}</Text>
        <TouchMargin {...TOUCH_MARGIN} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'flex-start', gap: Spacing.two },
  pressed: { opacity: 0.7 },
});
