import { StyleSheet } from 'react-native';

import { Text } from '@/design/Text';

/** A few muted capitals that name what stands below them. */
export function Eyebrow({ children }: { children: string }) {
  return (
    <Text color="textMuted" style={styles.eyebrow} type="label">
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({ eyebrow: { textTransform: 'uppercase' } });
