/*
 * Draws a row of links to ride services, one button for each choice, above a shared note on what
 * happens next. A press hands both of that choice's links to `open`, the app's first and the web's
 * second.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { FailureNote } from '@/design/notices/FailureNote';
import { Text } from '@/design/Text';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type RideChoice } from '@/event-page/get-there/rides';
import { useOutsideOpening } from '@/platform/outside/useOutsideOpening';

export const RIDE_NOTE =
  'Opens the ride app with this place as the drop-off. You choose pickup and confirm the ride there.';

/**
 * `provider` is the React key and part of the test ID, so it must not occur twice in `rides`;
 * 'Lyft' becomes `event-ride-lyft`. `placeName` is the drop-off's name and is only spoken, in the
 * label and the hint.
 */
export function RideRow({ rides, placeName }: { rides: RideChoice[]; placeName: string }) {
  const colors = useSaltmereColors();
  // One call serves the whole row, so the buttons share a single failure note.
  const { failure, open } = useOutsideOpening();
  return (
    <View style={styles.column}>
      <View style={styles.row}>
        {rides.map(({ provider, links }) => (
          <ButtonFrame
            key={provider}
            accessibilityHint={`Opens ${provider} with ${placeName} as the drop-off. You choose the pickup and confirm the ride there.`}
            accessibilityLabel={`Ride with ${provider} to ${placeName}`}
            accessibilityRole="link"
            onPress={() => open(provider, links.app, links.web)}
            style={[styles.button, { borderColor: colors.fieldBorder }]}
            testID={`event-ride-${provider.toLowerCase()}`}
          >
            <Text style={styles.label}>{`${provider} ↗`}</Text>
          </ButtonFrame>
        ))}
      </View>
      <Text color="textMuted" type="caption">
        {RIDE_NOTE}
      </Text>
      <FailureNote testID="event-ride-failed" text={failure} />
    </View>
  );
}

/**
 * With `flex: 1` the buttons share the width equally, and a lone one fills the row.
 */
const styles = StyleSheet.create({
  column: { gap: Spacing.one },
  row: { flexDirection: 'row', gap: Spacing.two },
  button: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: SaltmereRadius.pill,
    paddingHorizontal: Spacing.two,
  },
  label: { ...SaltmereType.body, fontWeight: '700' },
});
