/*
 * Lays out a member as a line of avatar, names and actions, with room for more content beneath.
 * The names become a button when there is something to open, and a plain view otherwise. Text size
 * decides how many lines the name may take and whether the actions move under the line.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Named, shownName } from '@/data/members/member-names';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { partStyles } from '@/design/parts/part-styles';
import { useRowRule } from '@/design/RowList';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useLargeText, useVeryLargeText } from '@/design/useLargeText';

interface MemberRowProps {
  /**
   * A null or empty handle drops both the line under the name and the handle in the button's
   * spoken label.
   */
  member: Named & { handle: string | null };
  /** Stands right under the name, before the handle. */
  subtitle?: ReactNode;
  detail?: string;
  /** The group’s own border closes the first row. */
  first?: boolean;
  testID?: string;
  /** Where it is not the row’s own with "-open". */
  openTestID?: string;
  actions?: ReactNode;
  /** Puts the actions on a line of their own. */
  stackActions?: boolean;
  below?: ReactNode;
  avatar?: ReactNode;
  onOpen?: () => void;
}

/** One member in a list. */
export function MemberRow({
  member,
  subtitle,
  detail,
  first = false,
  testID,
  openTestID,
  actions,
  stackActions = false,
  below,
  avatar,
  onOpen,
}: MemberRowProps) {
  const rule = useRowRule(first);
  const wraps = useLargeText();
  // The hook stands first on purpose: behind `stackActions ||` it would be skipped whenever that
  // is true, and React needs the same hooks on every render.
  const stacks = useVeryLargeText() || stackActions;
  const name = shownName(member);
  const who = (
    <>
      {avatar}
      <View style={styles.names}>
        <Text lines={wraps ? 2 : 1} style={[partStyles.strong, styles.name]}>
          {name}
        </Text>
        {subtitle}
        {member.handle ? (
          <Text color="textMuted" lines={1} style={styles.handle} type="meta">
            {`@${member.handle}`}
          </Text>
        ) : null}
        {detail ? (
          <Text color="textMuted" type="caption">
            {detail}
          </Text>
        ) : null}
      </View>
    </>
  );
  // Built once and placed in one of two spots below, beside the names or under them. Without
  // actions it is null, so no empty row takes up a gap.
  const buttons = actions ? <View style={partStyles.buttonRow}>{actions}</View> : null;

  return (
    <View style={[styles.row, rule]} testID={testID}>
      <View style={styles.line}>
        {onOpen ? (
          <ButtonFrame
            accessibilityHint="Opens their profile"
            accessibilityLabel={member.handle ? `${name}, @${member.handle}` : name}
            onPress={onOpen}
            style={styles.who}
            testID={openTestID ?? (testID && `${testID}-open`)}
          >
            {who}
          </ButtonFrame>
        ) : (
          <View style={styles.who}>{who}</View>
        )}
        {stacks ? null : buttons}
      </View>
      {stacks ? buttons : null}
      {below}
    </View>
  );
}

/**
 * Shared by the row's vertical padding and the space between avatar and names, so the two change
 * together.
 */
const GAP = Spacing.three - Spacing.one;

const styles = StyleSheet.create({
  row: { gap: Spacing.two, paddingHorizontal: Spacing.three, paddingVertical: GAP },
  line: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  who: { flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: GAP },
  names: { flex: 1 },
  // A right-to-left name stays beside its photo.
  name: { textAlign: 'left' },
  handle: { fontWeight: '600' },
});
