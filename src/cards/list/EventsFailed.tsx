import { EmptyState } from '@/design/notices/EmptyState';

interface EventsFailedProps {
  title?: string;
  body?: string;
  onRetry: () => void;
  testID: string;
}

/** Stands in place of a list of events that could not be read. */
export function EventsFailed({
  title = "Couldn't load events",
  body = 'Check your connection and try again. Nothing here has gone anywhere.',
  onRetry,
  testID,
}: EventsFailedProps) {
  return (
    <EmptyState
      actions={[{ label: 'Try again', onPress: onRetry, testID: `${testID}-retry` }]}
      announce
      body={body}
      onWorkspace
      testID={testID}
      title={title}
    />
  );
}
