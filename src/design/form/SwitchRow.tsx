/*
 * Lays out a label and an optional hint beside a switch. The row holds no state: the switch shows
 * value and reports a change through onChange, so it settles in its new position only once the
 * caller passes that back.
 */
import { StyleSheet, View } from 'react-native';

import { FieldLabel } from '@/design/form/FieldLabel';
import { ToggleSwitch } from '@/design/form/ToggleSwitch';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

interface SwitchRowProps {
  label: string;
  /** Under the label: what the switch means as it stands. */
  hint?: string;
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
  /** A change is under way. */
  busy?: boolean;
  accessibilityHint?: string;
  /** Of the switch; the hint’s is this with "-hint". */
  testID: string;
}

/**
 * A busy switch is also disabled, so no second change can start while one is under way. The
 * visible label is a separate text, so it is passed to the switch again as its spoken name. With
 * the testID "alerts", the hint is found as "alerts-hint".
 */
export function SwitchRow(props: SwitchRowProps) {
  const { label, hint, value, onChange, disabled, busy, accessibilityHint, testID } = props;
  return (
    <View style={styles.row}>
      <View style={styles.words}>
        <FieldLabel>{label}</FieldLabel>
        {hint ? (
          <Text color="textMuted" testID={`${testID}-hint`} type="caption">
            {hint}
          </Text>
        ) : null}
      </View>
      <ToggleSwitch
        accessibilityHint={accessibilityHint}
        accessibilityLabel={label}
        aria-busy={busy}
        disabled={disabled || busy}
        onValueChange={onChange}
        testID={testID}
        value={value}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: Spacing.three },
  words: { flex: 1, gap: Spacing.half },
});
