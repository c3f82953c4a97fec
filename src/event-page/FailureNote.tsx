import { SaltmereType } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { LiveText } from '@/platform/LiveText';

/** Says beside a control that its last press came to nothing. */
export function FailureNote({ text, testID }: { text: string | null; testID: string }) {
  const colors = useSaltmereColors();
  if (!text) return null;
  return (
    <LiveText style={[SaltmereType.meta, { color: colors.onUrgentSurface }]} testID={testID}>
      {text}
    </LiveText>
  );
}
