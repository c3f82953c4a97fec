import { StyleSheet } from 'react-native';

import { Spacing } from '@/design/tokens';

export const importStyles = StyleSheet.create({
  section: { gap: Spacing.two },
  body: { gap: Spacing.three },
  actionRow: { gap: Spacing.one },
  start: { alignSelf: 'flex-start' },
});
