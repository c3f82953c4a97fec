import { Pressable, StyleSheet, Text, View } from 'react-native';

import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { TouchMargin } from '@/platform/TouchMargin';

const TOUCH_MARGIN = { top: 8, right: 8, bottom: 8, left: 8 };

interface CountedActionProps {
  label: string;
  count: number;
  accessibilityLabel: string;
  hint: string;
  onPress: () => void;
  testID: string;
  countTestID: string;
  selected?: boolean;
  busy?: boolean;
  disabled?: boolean;
}

/** A pill that does something and shows how many did the same. */
export function CountedAction({
  label,
  count,
  accessibilityLabel,
  hint,
  onPress,
  testID,
  countTestID,
  selected = false,
  busy = false,
  disabled = false,
}: CountedActionProps) {
  const colors = useSaltmereColors();
  return (
    <Pressable
      accessibilityHint={hint}
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="button"
      aria-busy={busy}
      aria-disabled={busy || disabled}
      aria-selected={selected}
      disabled={busy || disabled}
      hitSlop={TOUCH_MARGIN}
      onPress={onPress}
      style={({ pressed }) => [
        styles.pill,
        selected
          ? { backgroundColor: colors.beaconContainer, borderColor: colors.beaconAction }
          : { backgroundColor: colors.surface, borderColor: colors.communityBorder },
        disabled && styles.disabled,
        (pressed || busy) && styles.pressed,
      ]}
      testID={testID}
    >
      <Text style={[styles.label, { color: selected ? colors.beaconAction : colors.text }]}>
        {label}
      </Text>
      <View
        style={[
          styles.bubble,
          { backgroundColor: selected ? colors.beaconAction : colors.beaconContainer },
        ]}
      >
        <Text
          style={[
            styles.count,
            { color: selected ? colors.communitySurface : colors.beaconAction },
          ]}
          testID={countTestID}
        >
          {count}
        </Text>
      </View>
      <TouchMargin {...TOUCH_MARGIN} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    borderRadius: SaltmereRadius.pill,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 6,
    // Two of them fit side by side on the narrowest phones.
    paddingLeft: Spacing.two,
    paddingRight: Spacing.one,
    paddingVertical: 3,
  },
  label: { ...SaltmereType.caption, fontWeight: '700', lineHeight: 17 },
  bubble: {
    alignItems: 'center',
    borderRadius: SaltmereRadius.pill,
    minWidth: 24,
    paddingHorizontal: Spacing.one,
  },
  count: { ...SaltmereType.caption, fontWeight: '800', lineHeight: 17 },
  disabled: { opacity: 0.75 },
  pressed: { opacity: 0.7 },
});
