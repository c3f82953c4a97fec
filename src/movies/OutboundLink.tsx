/*
 * Draws a link-like button that opens its url outside the app, with a failure note beneath it when
 * that does not work. useOutsideOpening supplies both the opening and the failure, so the
 * component keeps no state of its own. The tone sets the colours, while inRow and onDark fit the
 * button to its surroundings.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { FailureNote } from '@/design/notices/FailureNote';
import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useOutsideOpening } from '@/platform/outside/useOutsideOpening';

interface OutboundLinkProps {
  url: string;
  /**
   * The button adds a no-break space and an arrow to it, so the arrow cannot wrap onto a line
   * alone.
   */
  label: string;
  icon?: SymbolNames;
  /**
   * Screen readers speak this in place of the visible text, arrow included.
   */
  accessibilityLabel: string;
  accessibilityHint: string;
  /**
   * Appears only while the hook reports a failure.
   */
  failureNote: string;
  tone: 'primary' | 'secondary';
  /** Stands in a row of actions, and fills it. */
  inRow?: boolean;
  /** Stands on the anchor colour, where the usual failure note could not be read. */
  onDark?: boolean;
  /**
   * The failure note's test id is this with "-failed".
   */
  testID: string;
}

/** A button that leaves the app. */
export function OutboundLink(props: OutboundLinkProps) {
  const { url, label, icon, inRow = false, testID } = props;
  const colors = useSaltmereColors();
  const { open, failure } = useOutsideOpening();
  const primary = props.tone === 'primary';
  // This is a colour's name, not its value. Text takes the name as it is, while the icon needs it
  // looked up in colors.
  const ink = primary ? 'onAccentStrong' : 'accentText';
  return (
    <View style={[styles.area, inRow && styles.inRow]}>
      <ButtonFrame
        accessibilityHint={props.accessibilityHint}
        accessibilityLabel={props.accessibilityLabel}
        accessibilityRole="link"
        onPress={() => void open(label, url)}
        pressedStyle={primary ? styles.primaryPressed : undefined}
        style={[
          styles.button,
          (primary || inRow) && styles.tall,
          primary
            ? { backgroundColor: colors.accentStrong }
            : { borderWidth: 1, borderColor: colors.accentStrong, backgroundColor: 'transparent' },
        ]}
        testID={testID}
      >
        {icon && <SymbolIcon color={colors[ink]} names={icon} size={18} weight="semibold" />}
        <Text color={ink} style={[styles.label, primary && styles.primaryLabel]} type="body">
          {`${label}\u00a0↗`}
        </Text>
      </ButtonFrame>
      {failure !== null && (
        <View style={props.onDark && [styles.plate, { backgroundColor: colors.urgentSurface }]}>
          <FailureNote testID={`${testID}-failed`} text={props.failureNote} />
        </View>
      )}
    </View>
  );
}

/**
 * The button is at least 44 high, or 48 when it is primary or in a row. These are minimums and the
 * label may shrink in width, so a long or enlarged label wraps and the button grows with it.
 */
const styles = StyleSheet.create({
  area: { width: '100%', gap: Spacing.one },
  inRow: { flexGrow: 1 },
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.one,
    borderRadius: SaltmereRadius.pill,
  },
  tall: { minHeight: 48 },
  primaryPressed: { opacity: 0.8 },
  label: { flexShrink: 1, fontWeight: '700', textAlign: 'center' },
  primaryLabel: { fontWeight: '800' },
  plate: { padding: Spacing.two, borderRadius: SaltmereRadius.tag },
});
