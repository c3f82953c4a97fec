/*
 * Draws a header in the masthead's colour, alone or in a row behind an icon.
 * CompactMastheadContext, not a prop, decides the size of both text and icon.
 */
import { type ReactNode, use } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { CompactMastheadContext } from '@/design/destination/masthead-form';
import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export const MASTHEAD_ICON_SIZE = 26;
export const MASTHEAD_COMPACT_ICON_SIZE = 20;

interface MastheadTitleProps {
  children?: ReactNode;
  icon?: SymbolNames;
  testID?: string;
}

export function MastheadTitle({ children, icon, testID }: MastheadTitleProps) {
  const colors = useSaltmereColors();
  const compact = use(CompactMastheadContext);

  const title = (
    <Text
      accessibilityRole="header"
      style={[styles.title, compact && styles.compactTitle, { color: colors.onAnchor }]}
      testID={testID}
    >
      {children}
    </Text>
  );
  // Without an icon the text is returned bare, so no row or gap surrounds it.
  if (!icon) return title;

  return (
    <View style={styles.row}>
      <SymbolIcon
        color={colors.accentStrong}
        names={icon}
        size={compact ? MASTHEAD_COMPACT_ICON_SIZE : MASTHEAD_ICON_SIZE}
        weight="semibold"
      />
      {title}
    </View>
  );
}

/**
 * compactTitle is listed after title where it is used, so its 22 and 26 win over the larger type.
 * flexShrink lets a long title wrap beside the icon.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  title: { ...SaltmereType.title, flexShrink: 1 },
  compactTitle: { fontSize: 22, lineHeight: 26 },
});
