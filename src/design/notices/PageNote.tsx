import { Text } from '@/design/Text';

interface PageNoteProps {
  text: string;
  testID?: string;
  /** Read out as it appears. */
  live?: boolean;
}

/** A quiet sentence about where a page stands. */
export function PageNote({ text, testID, live }: PageNoteProps) {
  const look = { color: 'textMuted', type: 'body', testID } as const;
  return live ? (
    <Text {...look} live>
      {text}
    </Text>
  ) : (
    <Text {...look}>{text}</Text>
  );
}
