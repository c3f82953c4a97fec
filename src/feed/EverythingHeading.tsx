import { StyleSheet, Text } from 'react-native';

import { SaltmereType } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { discoveryDayLabel } from '@/discovery/day-labels';
import { useDiscoverySession } from '@/discovery/DiscoverySession';

export function EverythingHeading() {
  const colors = useSaltmereColors();
  const { selectedDay } = useDiscoverySession();
  return (
    <Text
      accessibilityRole="header"
      style={[styles.heading, { color: colors.canvasMuted }]}
      testID="feed-everything-heading"
    >
      {`Everything on ${discoveryDayLabel(selectedDay)}`}
    </Text>
  );
}

const styles = StyleSheet.create({
  heading: { ...SaltmereType.label, letterSpacing: 0.8, textTransform: 'uppercase' },
});
