/*
 * Draws a dashed box with an icon beside its first line of text. A title takes that place when
 * there is one and the body moves below it; without a title the body stands beside the icon
 * itself. The second text and the link are indented to line up with the first line.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { TextLink, type TextLinkAction } from '@/design/buttons/TextLink';
import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useLiveRegion } from '@/platform/accessibility/live-region';

/**
 * Used for the icon and again for the indent. The indent adds Spacing.two, the gap of the head
 * row, so a change of either size must reach both places.
 */
const ICON_SIZE = 18;

interface InlineNoticeProps {
  icon: SymbolNames;
  title?: string;
  body?: string;
  action?: TextLinkAction;
  /** Read out when the notice is shown. */
  announce?: boolean;
  /**
   * Passed on to the link alone; the box doesn't change with it.
   */
  onWorkspace?: boolean;
  /**
   * Comes last in the box's style list, so it wins over the padding and border set here.
   */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A short remark inside a list. */
export function InlineNotice({
  icon,
  title,
  body,
  action,
  announce = false,
  onWorkspace = false,
  style,
  testID,
}: InlineNoticeProps) {
  const colors = useSaltmereColors();
  // The filter removes whichever part is missing before the join, so a notice with only a body is
  // read as that body, with no leading ". ".
  useLiveRegion(announce ? [title, body].filter(Boolean).join('. ') : null);

  return (
    <View
      accessibilityLiveRegion={announce ? 'polite' : undefined}
      style={[styles.box, { borderColor: colors.border }, style]}
      testID={testID}
    >
      <View style={styles.head}>
        <SymbolIcon color={colors.textMuted} names={icon} size={ICON_SIZE} weight="semibold" />
        {title ? (
          <Text style={styles.title}>{title}</Text>
        ) : (
          <Text color="textMuted" style={styles.headText} type="meta">
            {body}
          </Text>
        )}
      </View>
      {title && body ? (
        <Text color="textMuted" style={styles.indented} type="meta">
          {body}
        </Text>
      ) : null}
      {action ? (
        <View style={[styles.indented, styles.action]}>
          <TextLink {...action} onWorkspace={onWorkspace} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    padding: Spacing.three,
    gap: Spacing.one,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: SaltmereRadius.card,
  },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: Spacing.two },
  headText: { flex: 1 },
  title: { ...SaltmereType.body, flex: 1, fontWeight: '700' },
  indented: { marginStart: ICON_SIZE + Spacing.two },
  // A link's touch area is taller than its words, which would leave the box too deep.
  action: { marginBottom: -(Spacing.three - Spacing.one) },
});
