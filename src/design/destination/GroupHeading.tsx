/*
 * Draws a muted heading row with an optional icon before the label and an optional note at the far
 * end. To a screen reader it is one header: the label's text carries the spoken words for both,
 * and the note itself is hidden.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface GroupHeadingProps {
  label: string;
  accessibilityLabel?: string;
  icon?: SymbolNames;
  /** A count or the like, at the far end of the row. */
  aside?: string;
  asideTestID?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

export function GroupHeading({
  label,
  accessibilityLabel,
  icon,
  aside,
  asideTestID,
  testID,
  style,
}: GroupHeadingProps) {
  const colors = useSaltmereColors();
  // A label "Saved" with an aside "3" is spoken as "Saved, 3". A given accessibilityLabel replaces
  // the whole phrase, so it has to contain the aside if that is to be heard.
  const spoken = accessibilityLabel ?? (aside ? `${label}, ${aside}` : label);

  return (
    <View style={[styles.row, style]}>
      {icon ? (
        <SymbolIcon color={colors.textMuted} names={icon} size={16} weight="semibold" />
      ) : null}
      <Text
        accessibilityLabel={spoken}
        accessibilityRole="header"
        style={[styles.label, { color: colors.textMuted }]}
        testID={testID}
      >
        {label}
      </Text>
      {aside !== undefined ? (
        <Text aria-hidden style={[styles.aside, { color: colors.textMuted }]} testID={asideTestID}>
          {aside}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * The automatic start margin takes up the free space and pushes the aside to the end of the row.
 * The row may wrap, so with a long label or large text the aside can move to a line below.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Spacing.two },
  label: {
    ...SaltmereType.label,
    flexShrink: 1,
    letterSpacing: 0.6,
    textTransform: 'uppercase',
  },
  aside: { ...SaltmereType.meta, marginStart: 'auto', fontWeight: '600' },
});
