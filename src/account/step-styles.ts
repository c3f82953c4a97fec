import { StyleSheet } from 'react-native';

import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';

/** What the steps of signing in share. */
export const stepStyles = StyleSheet.create({
  step: { gap: Spacing.three },
  title: SaltmereType.title,
  text: SaltmereType.body,
  field: {
    minHeight: 52,
    paddingHorizontal: Spacing.three,
    borderWidth: 1,
    borderRadius: SaltmereRadius.tile,
    fontSize: 17,
  },
});
