import { StyleSheet } from 'react-native';

import { Spacing } from '@/design/tokens';

export const importStyles = StyleSheet.create({
  section: { gap: Spacing.two },
  body: { gap: Spacing.three },
  actionRow: { gap: Spacing.one },
  start: { alignSelf: 'flex-start' },
  /** Lines a text button's words up with the text around it. */
  flush: { marginLeft: -Spacing.two },
  besideText: { columnGap: Spacing.three },
});
