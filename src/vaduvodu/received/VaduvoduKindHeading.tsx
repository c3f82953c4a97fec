/*
 * Shows what kind of Vaduvodu was received, as a header with a line of detail under it, both
 * looked up by the kind.
 */
import { View } from 'react-native';

import { type VaduvoduKind } from '@/data/vaduvodus/vaduvodu-records';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { VADUVODU_KIND_COPY } from '@/vaduvodu/naming/naming-words';
import { FRIEND_KIND_DETAIL } from '@/vaduvodu/received/received-words';

export function VaduvoduKindHeading({ kind, testID }: { kind?: VaduvoduKind; testID: string }) {
  // The kind is optional, and the two lookups below need one to index with.
  if (!kind) return null;
  return (
    <View style={{ gap: Spacing.one }} testID={testID}>
      <Text accessibilityRole="header" type="heading">
        {VADUVODU_KIND_COPY[kind].label}
      </Text>
      <Text color="textMuted" type="body">
        {FRIEND_KIND_DETAIL[kind]}
      </Text>
    </View>
  );
}
