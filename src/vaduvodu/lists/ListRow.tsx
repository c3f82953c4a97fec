/*
 * Draws one Vaduvodu as a single pressable row, with the caller's own texts as children. A screen
 * reader gets one label built from `spoken`, so whatever the children show has to be passed there
 * as well.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { VaduvoduMark } from '@/cards/vaduvodu/VaduvoduMark';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Chevron } from '@/design/parts/Chevron';
import { useRowRule } from '@/design/RowList';
import { Spacing } from '@/design/tokens';

interface ListRowProps {
  /** Begins the test ids. */
  prefix: string;
  /**
   * Just the fields the row reads itself, so records of different shapes fit.
   */
  vaduvodu: { id: string; status: string };
  /** Said one after the other, without those that are missing. */
  spoken: (string | null | undefined)[];
  /**
   * Handed to useRowRule, which styles the row by whether it opens the list.
   */
  first: boolean;
  onPress?: () => void;
  children: ReactNode;
}

/** A Vaduvodu in a list, between its mark and a chevron. */
export function ListRow({ prefix, vaduvodu, spoken, first, onPress, children }: ListRowProps) {
  // Missing parts drop out before joining: 'Friday', null and 'Link ready' are read as "Friday.
  // Link ready".
  return (
    <ButtonFrame
      accessibilityHint="Opens this Vaduvodu"
      accessibilityLabel={spoken.filter(Boolean).join('. ')}
      onPress={onPress}
      style={[styles.row, useRowRule(first)]}
      testID={`${prefix}-row-${vaduvodu.id}`}
    >
      <VaduvoduMark
        active={vaduvodu.status === 'active'}
        size={32}
        testID={`${prefix}-mark-${vaduvodu.id}`}
        tone="onLight"
      />
      <View style={styles.texts}>{children}</View>
      <Chevron />
    </ButtonFrame>
  );
}

/**
 * Serves both as the space between the parts and as the padding around them.
 */
const GAP = Spacing.three - Spacing.one;

const styles = StyleSheet.create({
  row: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: GAP, padding: GAP },
  texts: { flex: 1, gap: Spacing.half },
});
