/*
 * Lays out strings as a bulleted list whose long lines wrap beside the bullet, not under it.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

/**
 * The text itself is the React key, so no two items may be the same. The bullet is hidden from
 * screen readers.
 */
export function Bullets({ items, testID }: { items: readonly string[]; testID?: string }) {
  return (
    <View style={styles.list} testID={testID}>
      {items.map((item) => (
        <View key={item} style={styles.row}>
          <Text aria-hidden color="accentText" type="body">
            •
          </Text>
          <Text style={styles.text} type="body">
            {item}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: Spacing.two },
  row: { flexDirection: 'row', gap: Spacing.two },
  text: { flex: 1 },
});
