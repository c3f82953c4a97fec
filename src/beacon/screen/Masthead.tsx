/*
 * Puts a badge and the given title side by side in a hero band at the top of the beacon screen.
 * The title fills the width the badge leaves, and its header role lets screen readers find it as a
 * heading.
 */
import { StyleSheet } from 'react-native';

import { HeroBand } from '@/beacon/hero/HeroBand';
import { HarborBadge } from '@/design/brand/HarborBadge';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

export function Masthead({ title }: { title: string }) {
  return (
    <HeroBand contentStyle={styles.row}>
      <HarborBadge accessibilityLabel="Saltmere" size={40} />
      <Text
        accessibilityRole="header"
        color="onAnchor"
        style={styles.title}
        testID="beacon-heading"
        type="title"
      >
        {title}
      </Text>
    </HeroBand>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three - Spacing.one },
  title: { flex: 1, fontSize: 24, lineHeight: 30 },
});
