import { useAuth } from '@/auth/AuthProvider';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { type MarkKind, nextMoment, useSharedWork } from '@/cards/marks/useSharedWork';
import { type FailedChange, failureToSay } from '@/common/failed-change';

export interface MarkTally {
  /** How many members have left the mark; null where that is not told. */
  count: number | null;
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
  tally: { count: null, mine },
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
  /** May resolve to what the backend counts afterwards. */
  send: (eventId: string, mine: boolean) => Promise<MarkTally | undefined | void>;
  /** The page's sentence for a press that failed. */
  says: (problem: unknown) => string;
  /** Whether the backend holds the mark, for a press that failed once its page had closed. */
  isMarked: (eventId: string) => Promise<boolean | undefined>;
  /** Reads again what the page shows: a press failed on some screen, or only its answer was lost. */
  reload: () => void;
}

interface PressedMarks {
  /** As pressed last, on whichever screen, else as answered; undefined while nobody knows. */
  current: (eventId: string, answer: MarkAnswer | undefined) => MarkTally | undefined;
  busy: (eventId: string) => boolean;
  /** What is left to say of a press here that failed, until the next one or an answer that has it. */
  problem: (eventId: string, answer: MarkAnswer | undefined) => string | null;
  /** Resolves to whether it went through; to nothing while the last press is being sent. */
  press: (eventId: string, mine: boolean, answer?: MarkAnswer) => Promise<boolean | undefined>;
}

function withMark({ count, mine }: MarkTally, next: boolean): MarkTally {
  const moves = count !== null && mine !== next;
  return { count: moves ? Math.max(0, count + (next ? 1 : -1)) : count, mine: next };
}

/**
 * The marks that the member presses on events. Each shows at once on every screen and is sent, one
 * request per event at a time; a failed one goes back, until it is read again whether it arrived.
 * An answer asked for before a press was settled does not undo it.
 */
export function usePressedMarks(
  kind: MarkKind,
  { send, says, isMarked, reload }: MarkPage,
): PressedMarks {
  const hasMember = useAuth().user !== undefined;
  const tellOnceClosed = useTellOnceClosed();
  const marks = useSharedWork<Mark>(kind, ({ state }) => {
    if (state.failed) reload();
  });

  function current(eventId: string, answer: MarkAnswer | undefined) {
    const { tally, settledAt = 0 } = marks.of(eventId)?.state ?? {};
    if (!tally || settledAt <= (answer?.askedAt ?? 0)) return answer?.tally;
    // Pressed where nobody knew how many there are.
    return tally.count === null && answer ? withMark(answer.tally, tally.mine) : tally;
  }

  async function press(eventId: string, mine: boolean, answer?: MarkAnswer) {
    if (!hasMember) return undefined;
    const before = marks.of(eventId)?.state;
    const tally = withMark(current(eventId, answer) ?? { count: null, mine }, mine);
    const mark = await marks.start(eventId, { tally, settledAt: Infinity }, () =>
      send(eventId, mine).then<Mark, Mark>(
        (counted) => ({ tally: counted ?? tally, settledAt: nextMoment() }),
        (problem: unknown) => {
          const failedAt = nextMoment();
          const isMadeIn = (now: MarkAnswer) => now.askedAt > failedAt && now.tally.mine === mine;
          return { settledAt: 0, ...before, failed: { says: says(problem), isMadeIn } };
        },
      ),
    );
    if (mark?.failed)
      tellOnceClosed(mark.failed.says, async () => (await isMarked(eventId)) === mine);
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
