import { StyleSheet } from 'react-native';

import { Spacing } from '@/design/tokens';

/** Shared by form-like pages. The text styles carry no colour: callers add a role of their own. */
export const partStyles = StyleSheet.create({
  body: { fontSize: 15, lineHeight: 21, fontWeight: '500' },
  small: { fontSize: 13, lineHeight: 18, fontWeight: '500' },
  strong: { fontSize: 16, lineHeight: 21, fontWeight: '700' },
  buttonRow: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  stack: { gap: Spacing.two },
});
