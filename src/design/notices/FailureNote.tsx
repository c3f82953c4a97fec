import { useNewsInSight } from '@/design/scrolling/NewsInSight';
import { Text } from '@/design/Text';

/** Says beside a control that its last press came to nothing. */
export function FailureNote({ text, testID }: { text: string | null; testID: string }) {
  const ref = useNewsInSight(text);
  if (!text) return null;
  return (
    <Text color="onUrgentSurface" live ref={ref} testID={testID} type="meta">
      {text}
    </Text>
  );
}
