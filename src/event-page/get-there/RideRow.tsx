import { Pressable, StyleSheet, Text, View } from 'react-native';

import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { FailureNote } from '@/event-page/FailureNote';
import { type RideChoice } from '@/event-page/get-there/rides';
import { useOutsideOpening } from '@/event-page/useOutsideOpening';

export const RIDE_NOTE =
  'Opens the ride app with this place as the drop-off. You choose pickup and confirm the ride there.';

export function RideRow({ rides, placeName }: { rides: RideChoice[]; placeName: string }) {
  const colors = useSaltmereColors();
  const { failure, open } = useOutsideOpening();
  return (
    <View style={styles.column}>
      <View style={styles.row}>
        {rides.map(({ provider, links }) => (
          <Pressable
            accessibilityHint={`Opens ${provider} with ${placeName} as the drop-off. You choose the pickup and confirm the ride there.`}
            accessibilityLabel={`Ride with ${provider} to ${placeName}`}
            accessibilityRole="link"
            key={provider}
            onPress={() => open(provider, links.app, links.web)}
            style={({ pressed }) => [
              styles.button,
              { borderColor: colors.fieldBorder },
              pressed && styles.pressed,
            ]}
            testID={`event-ride-${provider.toLowerCase()}`}
          >
            <Text style={[styles.label, { color: colors.text }]}>{`${provider} ↗`}</Text>
          </Pressable>
        ))}
      </View>
      <Text style={[SaltmereType.caption, { color: colors.textMuted }]}>{RIDE_NOTE}</Text>
      <FailureNote testID="event-ride-failed" text={failure} />
    </View>
  );
}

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
  pressed: { opacity: 0.7 },
  label: { ...SaltmereType.body, fontWeight: '700' },
});
