import { useNewsInSight } from '@/design/scrolling/NewsInSight';
import { Text } from '@/design/Text';

/** Tells how an action ended, to the screen reader too. Without a text it is not there. */
export function FriendsNote({ text, testID }: { text?: string | null; testID?: string }) {
  const ref = useNewsInSight(text);
  return text ? (
    <Text live ref={ref} testID={testID} type="meta">
      {text}
    </Text>
  ) : null;
}
