/*
 * Draws one pressable row with a title, a detail, an optional state and a chevron. The row is
 * announced as a single control, so its label is put together from the title and the state, while
 * the hint tells where it leads.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Chevron } from '@/design/parts/Chevron';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** What waits behind a row: short parts joined by " · ". */
export interface AccountRowState {
  /**
   * The separator must be exactly " · ", since the spoken label is made by replacing it.
   */
  text: string;
  /** Something waits for the member. */
  attention: boolean;
}

export interface AccountRowProps {
  testID: string;
  title: string;
  detail: string;
  /**
   * Null and undefined both mean that nothing waits: no third line, and the title alone as the
   * label.
   */
  state?: AccountRowState | null;
  hint: string;
  onPress?: () => void;
  /** The first of its group has no rule above it. */
  first?: boolean;
  /** The row leaves the app, for a web page or a mail. */
  opensBrowser?: boolean;
}

export function AccountRow({
  testID,
  title,
  detail,
  state,
  hint,
  onPress,
  first = false,
  opensBrowser = false,
}: AccountRowProps) {
  const colors = useSaltmereColors();

  // The label stands in for the texts inside the row. The title "My Beacons" with the state "2
  // ready · 1 read" is announced as "My Beacons, 2 ready, 1 read".
  return (
    <ButtonFrame
      accessibilityHint={hint}
      accessibilityLabel={state ? `${title}, ${state.text.replaceAll(' · ', ', ')}` : title}
      accessibilityRole={opensBrowser ? 'link' : 'button'}
      onPress={onPress}
      style={[
        styles.row,
        !first && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
      ]}
      testID={testID}
    >
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text color="textMuted" type="meta">
          {detail}
        </Text>
        {state ? (
          <Text
            color={state.attention ? 'accentText' : 'textMuted'}
            style={styles.state}
            testID={`${testID}-state`}
            type="meta"
          >
            {state.text}
          </Text>
        ) : null}
      </View>
      <Chevron />
    </ButtonFrame>
  );
}

/**
 * A minimum and not a fixed height, so the row can grow when the detail wraps or the member uses
 * larger type.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three,
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.three - Spacing.one,
  },
  texts: { flex: 1, gap: Spacing.half },
  title: { fontSize: 16, lineHeight: 21, fontWeight: '700' },
  state: { fontWeight: '700' },
});
