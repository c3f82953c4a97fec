/*
 * Shows a fixed failure note for sharing that couldn't be opened.
 */
import { FailureNote } from '@/design/notices/FailureNote';

export function ShareFailedNote() {
  return <FailureNote testID="event-share-failed" text="Couldn't open sharing." />;
}
