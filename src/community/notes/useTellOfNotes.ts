import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { type FailedChange } from '@/common/failed-change';
import { type Comments, type EventConversation } from '@/community/notes/useEventConversation';

/** Once the page has closed, says why a change of its notes failed, unless they show it made. */
export function useTellOfNotes(repository: EventConversation['repository'], eventId: string) {
  const tellOnceClosed = useTellOnceClosed();
  return ({ says, isMadeIn }: FailedChange<Comments>) =>
    tellOnceClosed(says, async () => Boolean(isMadeIn?.(await repository!.listComments(eventId))));
}
