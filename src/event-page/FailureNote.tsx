import { Text } from 'react-native';

import { SaltmereType } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** Says beside a control that its last press came to nothing. */
export function FailureNote({ text, testID }: { text: string | null; testID: string }) {
  const colors = useSaltmereColors();
  if (!text) return null;
  return (
    <Text
      aria-live="polite"
      style={[SaltmereType.meta, { color: colors.onUrgentSurface }]}
      testID={testID}
    >
      {text}
    </Text>
  );
}
