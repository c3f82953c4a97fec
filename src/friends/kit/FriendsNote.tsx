import { Text } from '@/design/Text';

/** Tells how an action ended, to the screen reader too. Without a text it is not there. */
export function FriendsNote({ text, testID }: { text?: string | null; testID?: string }) {
  return text ? (
    <Text live testID={testID} type="meta">
      {text}
    </Text>
  ) : null;
}
