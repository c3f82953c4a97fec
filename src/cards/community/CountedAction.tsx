/*
 * Draws a label and a count bubble inside one ButtonFrame, so that the whole pill is a single
 * target. It holds no state: the caller passes the count and whether the action is selected, busy
 * or disabled. Selection changes the colours of pill, label and bubble together, while busy and
 * disabled change the opacity.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface CountedActionProps {
  label: string;
  count: number;
  /**
   * Replaces the visible label for screen readers, so the caller has to put the count into it.
   */
  accessibilityLabel: string;
  hint: string;
  onPress: () => void;
  testID: string;
  countTestID: string;
  selected?: boolean;
  /**
   * Can be set together with disabled: while a photo is sent, CardCommunityRow passes both.
   */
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
  // Colours depend on the theme and are therefore added at render; the style sheet below holds
  // what stays the same.
  const colors = useSaltmereColors();
  return (
    <ButtonFrame
      accessibilityHint={hint}
      accessibilityLabel={accessibilityLabel}
      busy={busy}
      disabled={disabled}
      hitSlop={Spacing.two}
      onPress={onPress}
      selected={selected}
      style={[
        styles.pill,
        selected
          ? { backgroundColor: colors.beaconContainer, borderColor: colors.beaconAction }
          : { backgroundColor: colors.surface, borderColor: colors.communityBorder },
        disabled && styles.disabled,
        busy && styles.busy,
      ]}
      testID={testID}
    >
      <Text color={selected ? 'beaconAction' : 'text'} style={styles.label} type="caption">
        {label}
      </Text>
      <View
        style={[
          styles.bubble,
          { backgroundColor: selected ? colors.beaconAction : colors.beaconContainer },
        ]}
      >
        <Text
          color={selected ? 'communitySurface' : 'beaconAction'}
          style={styles.count}
          testID={countTestID}
          type="caption"
        >
          {count}
        </Text>
      </View>
    </ButtonFrame>
  );
}

/**
 * Where disabled and busy are both set, the pill applies busy last, so its opacity is 0.7 and not
 * 0.75. The bubble's minWidth keeps counts of one digit from making it narrower than 24.
 */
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
  label: { fontWeight: '700', lineHeight: 17 },
  bubble: {
    alignItems: 'center',
    borderRadius: SaltmereRadius.pill,
    minWidth: 24,
    paddingHorizontal: Spacing.one,
  },
  count: { fontWeight: '800', lineHeight: 17 },
  disabled: { opacity: 0.75 },
  busy: { opacity: 0.7 },
});
