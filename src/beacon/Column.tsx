import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Spacing } from '@/design/tokens';

/** The parts of one view of a Vedude, from top to bottom. */
export function Column(view: { testID?: string; children: ReactNode }) {
  return <View {...view} style={styles.column} />;
}

const styles = StyleSheet.create({ column: { gap: Spacing.three } });
