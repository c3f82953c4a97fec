/*
 * Keeps one member's answer about one event, starting from a keyed reading and going over to what
 * sending returns. A toggle works out whether the word is given or withdrawn, checks the terms for
 * a new answer, then sends it as work filed under the event's id. Success replaces the answer;
 * failure keeps the earlier one and adds a problem.
 */
import { useTerms } from '@/auth/terms/terms-context';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { EVENT_CONFIRMATION_PROBLEM } from '@/community/signals/confirmation-rules';
import { useEventWork } from '@/community/useEventWork';
import {
  type EventConfirmationAnswer,
  EventConfirmationError,
  type EventConfirmationFailure,
  type EventConfirmationRepository,
} from '@/data/community/confirmation-repository';

interface Answering {
  /** What the backend said stands, after the member answered here. It outranks any reading. */
  given?: EventConfirmationAnswer | null;
  busy?: EventConfirmationAnswer;
  thanks?: boolean;
  problem?: EventConfirmationFailure;
}

/** Resolves to the answer that stands. After a lost answer, a reading tells whether it arrived. */
async function send(
  repository: EventConfirmationRepository,
  eventId: string,
  word: EventConfirmationAnswer,
  active: boolean,
): Promise<EventConfirmationAnswer | null> {
  try {
    return await repository.answer(eventId, word, active);
  } catch (error) {
    // Another known failure is a definite refusal and needs no reading. 'unavailable' or an
    // unknown error leaves open whether the answer arrived.
    if (error instanceof EventConfirmationError && error.failure !== 'unavailable') throw error;
    // A failed reading becomes undefined, not null: null means that no answer stands and would
    // pass for a successful undo.
    const stands = await repository.myAnswer(eventId).catch(() => undefined);
    if (stands !== (active ? word : null)) throw error;
    return stands;
  }
}

/** One member’s word on whether one event is on. Nothing changes before the backend answers. */
export function useMyConfirmationAnswer(repository: EventConfirmationRepository, eventId: string) {
  const { ensureAccepted, requireAcceptance } = useTerms();
  const tellOnceClosed = useTellOnceClosed();
  const read = useKeyedLoad(
    { owner: repository, key: eventId, read: () => repository.myAnswer(eventId) },
    { newKey: 'clear' },
  );
  const work = useEventWork<Answering>(repository);
  const { given, busy, thanks, problem } = work.of(eventId) ?? {};
  // Null in given is a withdrawn answer and must hide the older reading, so only undefined falls
  // back to it.
  const answer = given === undefined ? (read.value ?? null) : given;

  function toggle(word: EventConfirmationAnswer) {
    const active = word !== answer;
    // Taking an answer back skips the terms check. A press during sending is ignored.
    if (busy || (active && !ensureAccepted())) return;
    void work.start(eventId, { given, thanks, busy: word }, () =>
      send(repository, eventId, word, active).then(
        (stands) => ({ given: stands, thanks: active && stands === word }),
        (error: unknown) => {
          const failure = error instanceof EventConfirmationError ? error.failure : 'unavailable';
          if (failure === 'terms-required') requireAcceptance();
          tellOnceClosed(EVENT_CONFIRMATION_PROBLEM[failure]);
          return { given, thanks, problem: failure };
        },
      ),
    );
  }

  return { answer, busy, thanks, problem, toggle };
}
