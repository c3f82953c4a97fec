import { Pressable, StyleSheet, Text } from 'react-native';

import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type DiscoverySession, useDiscoverySession } from '@/discovery/DiscoverySession';
import { originChipLabel, originDistancePhrase } from '@/discovery/location/discovery-origin';
import { TouchMargin } from '@/platform/TouchMargin';

const PIN_ICON: SymbolNames = {
  ios: 'mappin.and.ellipse',
  android: 'location_on',
  web: 'location_on',
};
const TOUCH_MARGIN = { top: 8, bottom: 8, left: 4, right: 4 };

/** Names the area in use, on the dark band of the mastheads; opens the choice of another. */
export function LocationChip({ testID = 'location-chip' }: { testID?: string }) {
  const colors = useSaltmereColors();
  const session = useDiscoverySession();
  const label = chipLabel(session);
  return (
    <Pressable
      accessibilityLabel={spokenLabel(session, label)}
      accessibilityRole="button"
      hitSlop={TOUCH_MARGIN}
      onPress={session.openAreaChooser}
      style={({ pressed }) => [
        styles.chip,
        { borderColor: colors.onAnchorMuted },
        pressed && styles.pressed,
      ]}
      testID={testID}
    >
      <SymbolIcon color={colors.onAnchor} names={PIN_ICON} size={14} weight="semibold" />
      <Text numberOfLines={1} style={[styles.label, { color: colors.onAnchor }]}>
        {label}
      </Text>
      <TouchMargin {...TOUCH_MARGIN} />
    </Pressable>
  );
}

function chipLabel({ origin, originStatus, locationStatus }: DiscoverySession): string {
  if (origin) return originChipLabel(origin);
  const isLooking =
    originStatus === 'restoring' || locationStatus === 'idle' || locationStatus === 'locating';
  return isLooking ? 'Locating…' : 'Set location';
}

function spokenLabel({ origin }: DiscoverySession, label: string): string {
  if (!origin) return `Discovery location: ${label}. Change location`;
  const place = origin.source === 'device' ? `${originDistancePhrase(origin)} (${label})` : label;
  return `Showing events within ${origin.radiusMiles} miles of ${place}. Change location`;
}

const styles = StyleSheet.create({
  chip: {
    maxWidth: 168,
    minHeight: 30,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.pill,
    paddingHorizontal: Spacing.two + Spacing.half,
    paddingVertical: Spacing.one,
  },
  pressed: { opacity: 0.7 },
  label: { flexShrink: 1, fontSize: 13, lineHeight: 18, fontWeight: '600' },
});
