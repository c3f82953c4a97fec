/*
 * Lays out one centred row with an optional leading mark and the label, all in a single ink passed
 * down by the button. The label stays in place while busy, so the button can still be read, and
 * only the mark before it changes.
 */
import { StyleSheet, Text, View } from 'react-native';

import { ButtonSpinner } from '@/design/buttons/ButtonSpinner';
import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { Spacing } from '@/design/tokens';

interface ButtonContentProps {
  label: string;
  ink: string;
  busy: boolean;
  /** The spinner takes its place. */
  icon?: SymbolNames;
  busyTestID?: string;
  labelTestID?: string;
}

/** What stands inside a button: its label, behind a spinner while it is busy. */
export function ButtonContent({
  label,
  ink,
  busy,
  icon,
  busyTestID,
  labelTestID,
}: ButtonContentProps) {
  return (
    <View style={styles.row}>
      {busy ? <ButtonSpinner color={ink} testID={busyTestID} /> : null}
      {icon && !busy ? <SymbolIcon color={ink} names={icon} size={18} weight="semibold" /> : null}
      <Text style={[styles.label, { color: ink }]} testID={labelTestID}>
        {label}
      </Text>
    </View>
  );
}

/**
 * The label may shrink, so a long one wraps inside the row instead of pushing the icon or spinner
 * out.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.two,
  },
  label: {
    flexShrink: 1,
    fontSize: 15,
    lineHeight: 20,
    fontWeight: '700',
    textAlign: 'center',
  },
});
