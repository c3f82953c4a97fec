/*
 * Lays out a pressable row in three parts: a symbol on a disc, a column of words and an optional
 * end piece. The children join the title in the middle column, while the remaining button props
 * and the press go to ButtonFrame, so the whole row is one target.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonFrame, type ButtonFrameProps } from '@/design/buttons/ButtonFrame';
import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * `children` and `style` come from ButtonFrameProps, but the row uses them itself: the children
 * become lines under the title, and the style is applied after the row's own, so it wins where
 * both set a value.
 */
interface BadgeRowProps extends ButtonFrameProps {
  icon: SymbolNames;
  title: string;
  /** Stands after the words. */
  end?: ReactNode;
}

/** A row to press: a round symbol beside a title, with its children as the lines under that. */
export function BadgeRow({ icon, title, end, children, style, ...button }: BadgeRowProps) {
  const colors = useSaltmereColors();
  return (
    <ButtonFrame {...button} style={[styles.row, style]}>
      <View style={[styles.badge, { backgroundColor: colors.accentSurface }]}>
        <SymbolIcon color={colors.accentText} names={icon} size={18} />
      </View>
      <View style={styles.words}>
        <Text numberOfLines={2} style={styles.title} type="label">
          {title}
        </Text>
        {children}
      </View>
      {end}
    </ButtonFrame>
  );
}

/**
 * `flex: 1` on the words takes up the width left over, which makes long titles wrap and pushes
 * `end` to the far edge.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three - Spacing.one,
    paddingHorizontal: Spacing.three - Spacing.one,
    paddingVertical: Spacing.two + Spacing.half,
  },
  badge: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
  },
  words: { flex: 1, gap: Spacing.half },
  title: { fontSize: 15, lineHeight: 20, letterSpacing: 0 },
});
