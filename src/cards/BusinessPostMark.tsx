import { StyleSheet, View } from 'react-native';

import { MARK_NAME } from '@/cards/card-measures';
import { Text } from '@/design/Text';
import { SaltmereRadius, SaltmereType } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** A business posted this event from its own page. */
export function BusinessPostMark({ name, testID }: { name: string; testID?: string }) {
  const colors = useSaltmereColors();
  return (
    <View
      accessible
      accessibilityLabel={`Business post from ${name}`}
      accessibilityRole="text"
      style={styles.mark}
      testID={testID}
    >
      <View style={[styles.pill, { backgroundColor: colors.anchor, borderColor: colors.anchor }]}>
        <Text color="onAnchor" style={styles.label}>
          BUSINESS
        </Text>
      </View>
      <Text color="textMuted" lines={1} style={styles.name}>
        {name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', gap: 4, marginBottom: 2 },
  pill: { borderRadius: SaltmereRadius.card, borderWidth: 1, paddingHorizontal: 8 },
  label: { ...SaltmereType.caption, fontWeight: '700', letterSpacing: 0.6 },
  name: { ...SaltmereType.caption, ...MARK_NAME, flexShrink: 1 },
});
