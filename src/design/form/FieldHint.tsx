/*
 * Draws muted text in the meta type, passing children and testID straight through.
 */
import { type ReactNode } from 'react';

import { Text } from '@/design/Text';

export function FieldHint(hint: { children: ReactNode; testID?: string }) {
  return <Text {...hint} color="textMuted" type="meta" />;
}
