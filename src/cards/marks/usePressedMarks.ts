import { useRef } from 'react';

import { useEventWork } from '@/cards/marks/useEventWork';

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
  failure?: unknown;
}

interface PressedMarks<Value> {
  /** The time for an answer: take it before asking. */
  askNow: () => number;
  /** As pressed last, else as answered; undefined while nobody knows. */
  current: (eventId: string, answer: Answer<Value> | undefined) => Value | undefined;
  busy: (eventId: string) => boolean;
  /** The last press could not be sent; the next one clears it. */
  failed: (eventId: string) => boolean;
  /** What it was refused with. */
  failure: (eventId: string) => unknown;
  /** Resolves to whether it went through; to nothing while the last press is being sent. */
  press: (eventId: string, value: Value) => Promise<boolean | undefined>;
}

/**
 * The marks that one member presses on events. Each shows at once and is sent, one request per
 * event at a time; a failed one goes back. An answer asked for before a press was settled does not
 * undo it. `send` may resolve to what the backend made of the press.
 */
export function usePressedMarks<Value>(
  owner: unknown,
  send: (eventId: string, value: Value) => Promise<Value | void>,
): PressedMarks<Value> {
  const marks = useEventWork<Mark<Value>>(owner);
  const clock = useRef(0);

  async function press(eventId: string, value: Value) {
    if (owner === undefined) return undefined;
    const before = marks.of(eventId);
    const mark = await marks.start(eventId, { value, settledAt: Infinity }, () =>
      send(eventId, value).then<Mark<Value>, Mark<Value>>(
        (made) => ({ value: made ?? value, settledAt: ++clock.current }),
        (failure: unknown) => ({ settledAt: 0, ...before, failure }),
      ),
    );
    return mark && mark.failure === undefined;
  }

  return {
    askNow: () => ++clock.current,
    current: (eventId, answer) => {
      const mark = marks.of(eventId);
      const known = mark?.value !== undefined && mark.settledAt > (answer?.askedAt ?? 0);
      return known ? mark.value : answer?.value;
    },
    busy: (eventId) => marks.of(eventId)?.settledAt === Infinity,
    failed: (eventId) => marks.of(eventId)?.failure !== undefined,
    failure: (eventId) => marks.of(eventId)?.failure,
    press,
  };
}
