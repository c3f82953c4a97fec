import { useAuth } from '@/auth/AuthProvider';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { type MarkKind, nextMoment, useSharedWork } from '@/cards/marks/useSharedWork';
import { type FailedChange, failureToSay, lookAgain } from '@/common/failed-change';

export interface MarkTally {
  /** How many members have left the mark: null when the backend withholds it, absent where nobody asked. */
  count?: number | null;
  /** This member has. */
  mine: boolean;
}

/** What the backend says of an event, and when it was asked for. */
export interface MarkAnswer {
  askedAt: number;
  tally: MarkTally;
}

/** Of a list that tells nothing of others. */
export const ownAnswer = (askedAt: number, mine: boolean): MarkAnswer => ({
  askedAt,
  tally: { mine },
});

export interface Mark {
  /** As pressed, then as counted; absent after a first press that failed. */
  tally?: MarkTally;
  /** Answers asked for after this know of the press. Infinite while it is being sent. */
  settledAt: number;
  /** The last press, which could not be sent. */
  failed?: FailedChange<MarkAnswer>;
}

interface MarkPage {
  send: (eventId: string, mine: boolean) => Promise<void>;
  /** What the backend holds of the event. */
  read: (eventId: string) => Promise<MarkTally | undefined>;
  /** The page's sentence for a press that failed. */
  says: (problem: unknown) => string;
  /** The backend has the press, even if its answer was lost. */
  onArrived?: (eventId: string, mine: boolean) => void;
}

interface PressedMarks {
  /** As pressed last, on whichever screen, else as answered; undefined while nobody knows. */
  current: (eventId: string, answer: MarkAnswer | undefined) => MarkTally | undefined;
  busy: (eventId: string) => boolean;
  /** What is left to say of a press here that failed, until the next one or an answer that has it. */
  problem: (eventId: string, answer: MarkAnswer | undefined) => string | null;
  /**
   * Resolves to whether it went through; to nothing while the last press is being sent. Given the
   * answer that the page shows, it counts again: others may have pressed since.
   */
  press: (eventId: string, mine: boolean, answer?: MarkAnswer) => Promise<boolean | undefined>;
}

function withMark({ count, mine }: MarkTally, next: boolean): MarkTally {
  const moves = typeof count === 'number' && mine !== next;
  return { count: moves ? Math.max(0, count + (next ? 1 : -1)) : count, mine: next };
}

/**
 * The marks that the member presses on events. Each shows at once on every screen and is sent, one
 * request per event at a time; one that has not arrived goes back. An answer asked for before a
 * press was settled does not undo it.
 */
export function usePressedMarks(
  kind: MarkKind,
  { send, read, says, onArrived }: MarkPage,
): PressedMarks {
  const { user, getAccessToken } = useAuth();
  const tellOnceClosed = useTellOnceClosed();
  const marks = useSharedWork<Mark>(kind);

  function current(eventId: string, answer: MarkAnswer | undefined) {
    const { tally, settledAt = 0 } = marks.of(eventId)?.state ?? {};
    if (!tally || settledAt <= (answer?.askedAt ?? 0)) return answer?.tally;
    // Pressed where nobody asked how many there are.
    return tally.count === undefined && answer ? withMark(answer.tally, tally.mine) : tally;
  }

  /** What the backend holds by now. Of whoever has signed out it would say that nothing is marked. */
  const look = (eventId: string) =>
    lookAgain(async () => ((await getAccessToken?.()) ? read(eventId) : undefined));

  async function press(eventId: string, mine: boolean, answer?: MarkAnswer) {
    if (!user) return undefined;
    const before = marks.of(eventId)?.state;
    const tally = withMark(current(eventId, answer) ?? { mine }, mine);
    const mark = await marks.start(eventId, { tally, settledAt: Infinity }, async () => {
      let held: MarkTally | undefined;
      try {
        await send(eventId, mine);
      } catch (problem) {
        // Only the answer may have been lost.
        held = await look(eventId);
        if (held?.mine !== mine) {
          const failedAt = nextMoment();
          const isMadeIn = (now: MarkAnswer) => now.askedAt > failedAt && now.tally.mine === mine;
          const known = held ? { tally: held, settledAt: failedAt } : { settledAt: 0, ...before };
          return { ...known, failed: { says: says(problem), isMadeIn } };
        }
      }
      onArrived?.(eventId, mine);
      if (answer && !held) held = await look(eventId);
      return { tally: held ?? tally, settledAt: nextMoment() };
    });
    if (mark?.failed) tellOnceClosed(mark.failed.says);
    return mark && !mark.failed;
  }

  return {
    current,
    busy: (eventId) => marks.of(eventId)?.endedAt === Infinity,
    problem(eventId, answer) {
      const work = marks.of(eventId);
      return work?.isOwn ? failureToSay(work.state.failed, answer) : null;
    },
    press,
  };
}
