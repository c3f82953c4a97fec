import { StyleSheet } from 'react-native';

import { Text } from '@/design/Text';

/** What a form asks, above the control that answers it. */
export function FieldLabel({ children }: { children: string }) {
  return (
    <Text style={styles.label} type="body">
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({ label: { fontWeight: '700' } });
