import { useRef } from 'react';

import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { useEventWork } from '@/cards/marks/useEventWork';
import { type FailedChange, failureToSay } from '@/common/failed-change';

/** What the backend says of an event, and when it was asked for. */
interface Answer<Value> {
  askedAt: number;
  value: Value;
}

interface Mark<Value> {
  /** As pressed; absent after a first press that failed. */
  value?: Value;
  /** Answers asked for after this know of the press. Infinite while it is being sent. */
  settledAt: number;
  /** The last press, which could not be sent. */
  failed?: FailedChange<Answer<Value>>;
}

interface Failing<Value> {
  /** The page's sentence for a press that failed. */
  says: (problem: unknown) => string;
  /** What the backend holds, for a press that failed once its page had closed. */
  held: (eventId: string) => Promise<Value | undefined>;
  /** What a press changes of the value: all of it, unless given. */
  pressed?: (value: Value) => unknown;
}

interface PressedMarks<Value> {
  /** The time for an answer: take it before asking. */
  askNow: () => number;
  /** As pressed last, else as answered; undefined while nobody knows. */
  current: (eventId: string, answer: Answer<Value> | undefined) => Value | undefined;
  busy: (eventId: string) => boolean;
  /** What is left to say of a press that failed, until the next one or an answer that has it. */
  problem: (eventId: string, answer: Answer<Value> | undefined) => string | null;
  /** Resolves to whether it went through; to nothing while the last press is being sent. */
  press: (eventId: string, value: Value) => Promise<boolean | undefined>;
}

const itself = (value: unknown) => value;

/**
 * The marks that one member presses on events. Each shows at once and is sent, one request per
 * event at a time; a failed one goes back, until it is read again whether it arrived. An answer
 * asked for before a press was settled does not undo it. `send` may resolve to what the backend made
 * of the press.
 */
export function usePressedMarks<Value>(
  owner: unknown,
  send: (eventId: string, value: Value) => Promise<Value | void>,
  { says, held, pressed = itself }: Failing<Value>,
): PressedMarks<Value> {
  const tellOnceClosed = useTellOnceClosed();
  const marks = useEventWork<Mark<Value>>(owner);
  const clock = useRef(0);

  function failedPress(value: Value, problem: unknown): FailedChange<Answer<Value>> {
    const failedAt = ++clock.current;
    return {
      says: says(problem),
      isMadeIn: (answer) => answer.askedAt > failedAt && pressed(answer.value) === pressed(value),
    };
  }

  async function press(eventId: string, value: Value) {
    if (owner === undefined) return undefined;
    const before = marks.of(eventId);
    const mark = await marks.start(eventId, { value, settledAt: Infinity }, () =>
      send(eventId, value).then<Mark<Value>, Mark<Value>>(
        (made) => ({ value: made ?? value, settledAt: ++clock.current }),
        (problem: unknown) => ({
          settledAt: 0,
          ...before,
          failed: failedPress(value, problem),
        }),
      ),
    );
    if (mark?.failed) {
      tellOnceClosed(mark.failed.says, async () => {
        const now = await held(eventId);
        return now !== undefined && pressed(now) === pressed(value);
      });
    }
    return mark && !mark.failed;
  }

  return {
    askNow: () => ++clock.current,
    current: (eventId, answer) => {
      const mark = marks.of(eventId);
      const known = mark?.value !== undefined && mark.settledAt > (answer?.askedAt ?? 0);
      return known ? mark.value : answer?.value;
    },
    busy: (eventId) => marks.of(eventId)?.settledAt === Infinity,
    problem: (eventId, answer) => failureToSay(marks.of(eventId)?.failed, answer),
    press,
  };
}
