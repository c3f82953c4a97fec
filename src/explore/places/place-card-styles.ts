/*
 * Gives the measures of a place card: a rounded frame that clips its content, a padded body, a
 * centred row, and a lower part set off by a hairline.
 */
import { StyleSheet } from 'react-native';

import { SaltmereRadius, Spacing } from '@/design/tokens';

export const PLACE_MARK_SIZE = 56;

/** A place's card and its skeleton have one shape. */
export const placeCardStyles = StyleSheet.create({
  card: { overflow: 'hidden', borderWidth: 1, borderRadius: SaltmereRadius.card },
  body: { gap: Spacing.three - Spacing.one, padding: Spacing.three },
  identity: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three - Spacing.one },
  next: { paddingTop: Spacing.three - Spacing.one, borderTopWidth: StyleSheet.hairlineWidth },
});
