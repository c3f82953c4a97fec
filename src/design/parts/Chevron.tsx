import { StyleSheet } from 'react-native';

import { Text } from '@/design/Text';

/** At the end of what opens another page. */
export function Chevron() {
  return (
    <Text aria-hidden color="textMuted" style={styles.chevron}>
      ›
    </Text>
  );
}

const styles = StyleSheet.create({
  chevron: { fontSize: 22, lineHeight: 26, fontWeight: '500' },
});
