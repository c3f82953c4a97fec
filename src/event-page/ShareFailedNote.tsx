import { Text } from 'react-native';

import { SaltmereType } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export function ShareFailedNote() {
  const colors = useSaltmereColors();
  return (
    <Text
      aria-live="polite"
      style={[SaltmereType.meta, { color: colors.onUrgentSurface }]}
      testID="event-share-failed"
    >
      {"Couldn't open sharing."}
    </Text>
  );
}
