/*
 * Tells the reader, in fixed words, that sharing couldn't be opened.
 */
import { FailureNote } from '@/event-page/FailureNote';

export function ShareFailedNote() {
  return <FailureNote testID="event-share-failed" text="Couldn't open sharing." />;
}
