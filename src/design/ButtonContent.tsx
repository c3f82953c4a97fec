/*
 * Sets a label in a centred row and puts a spinner before it while busy. The label stays, so the
 * button still tells what it does.
 */
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { Spacing } from '@/design/tokens';

interface ButtonContentProps {
  label: string;
  /**
   * Colours the spinner and the label alike.
   */
  ink: string;
  busy: boolean;
  busyTestID?: string;
  labelTestID?: string;
}

/** What stands inside a button: its label, behind a spinner while it is busy. */
export function ButtonContent({ label, ink, busy, busyTestID, labelTestID }: ButtonContentProps) {
  return (
    <View style={styles.row}>
      {busy ? <ActivityIndicator color={ink} size="small" testID={busyTestID} /> : null}
      <Text style={[styles.label, { color: ink }]} testID={labelTestID}>
        {label}
      </Text>
    </View>
  );
}

/**
 * `flexShrink` lets a long label wrap within the row, leaving room for the spinner.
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
