import { useRef, useState } from 'react';

/** An answer of the backend, and when it was asked for. */
interface Answer {
  askedAt: number;
  isSet: boolean;
}

interface Mark {
  /** As pressed; absent after a first press that failed. */
  isSet?: boolean;
  /** Answers asked for after this know of the press. */
  settledAt: number;
  busy: boolean;
  failed: boolean;
}

interface PressedMarks {
  /** The time for an answer: take it before asking. */
  askNow: () => number;
  /** As pressed last, else as answered; undefined while nobody knows. */
  isSet: (eventId: string, answer: Answer | undefined) => boolean | undefined;
  busy: (eventId: string) => boolean;
  /** The last press could not be sent; the next one clears it. */
  failed: (eventId: string) => boolean;
  press: (eventId: string, isSet: boolean) => void;
}

const NO_MARKS: ReadonlyMap<string, Mark> = new Map();

/**
 * The marks that one member presses on events. Each shows at once and is sent, one request per
 * event at a time; a failed one goes back. An answer asked for before a press was settled does not
 * undo it. With another owner everything starts anew.
 */
export function usePressedMarks(
  owner: object | undefined,
  send: (eventId: string, isSet: boolean) => Promise<void>,
): PressedMarks {
  const [held, setHeld] = useState({ owner, marks: NO_MARKS });
  const clock = useRef(0);
  const inFlight = useRef({ owner, ids: new Set<string>() });
  const marks = held.owner === owner ? held.marks : NO_MARKS;

  async function press(eventId: string, isSet: boolean) {
    if (inFlight.current.owner !== owner) inFlight.current = { owner, ids: new Set() };
    const { ids } = inFlight.current;
    if (!owner || ids.has(eventId)) return;
    ids.add(eventId);

    const before = marks.get(eventId);
    setHeld((now) => ({
      owner,
      marks: new Map(now.owner === owner ? now.marks : NO_MARKS).set(eventId, {
        isSet,
        settledAt: Infinity,
        busy: true,
        failed: false,
      }),
    }));
    let settled: Mark;
    try {
      await send(eventId, isSet);
      settled = { isSet, settledAt: ++clock.current, busy: false, failed: false };
    } catch {
      settled = { settledAt: 0, ...before, busy: false, failed: true };
    }
    ids.delete(eventId);
    setHeld((now) =>
      now.owner === owner ? { owner, marks: new Map(now.marks).set(eventId, settled) } : now,
    );
  }

  return {
    askNow: () => ++clock.current,
    isSet: (eventId, answer) => {
      const mark = marks.get(eventId);
      const known = mark?.isSet !== undefined && mark.settledAt > (answer?.askedAt ?? 0);
      return known ? mark.isSet : answer?.isSet;
    },
    busy: (eventId) => marks.get(eventId)?.busy ?? false,
    failed: (eventId) => marks.get(eventId)?.failed ?? false,
    press: (eventId, isSet) => void press(eventId, isSet),
  };
}
