/*
 * Keeps the set of events a friend has marked and saves each change. A toggle flips the id in
 * `held.shown` at once, sends the change, and then writes the answer over it or restores the
 * earlier value with a problem text. The set also follows the inputs during render: a new `marked`
 * list replaces it, and leaving the plan empties it.
 */
import { useRef, useState } from 'react';

import { useTerms } from '@/auth/terms/terms-context';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { useIsShown } from '@/common/hooks/useIsShown';
import { orFoundMade } from '@/common/lost-answer';
import { type SharedVaduvodusRepository } from '@/data/vaduvodus/shared-vaduvodus-repository';
import { INTEREST_PROBLEM } from '@/vaduvodu/interest/interest-words';

export interface InterestInputs {
  vaduvoduId: string;
  repository: SharedVaduvodusRepository | null;
  /** The marks as last read. Another list, even an equal one, counts as a fresh read. */
  marked?: readonly string[];
  joined: boolean;
  /** The member's standing in the plan turned out to have changed. */
  onPlanChanged?: () => void;
}

/**
 * Outcomes that say the member's standing is no longer what the screen assumed, so the caller is
 * told.
 */
const PLAN_CHANGED = ['not-joined', 'not-found', 'revoked'];

/** A friend's marks: each flips at once, and flips back when it is refused. */
export function useInterestMarks(inputs: InterestInputs) {
  const { vaduvoduId, repository, marked, joined, onPlanChanged } = inputs;
  const terms = useTerms();
  const [held, setHeld] = useState({ marked, joined, shown: new Set(marked) });
  const [busyIds, setBusyIds] = useState<readonly string[]>([]);
  const [problem, setProblem] = useState<{ eventId: string; text: string } | null>(null);
  const [switchedOff, setSwitchedOff] = useState(false);
  // A ref, because it changes at once: a second tap on the same event before the next render would
  // still see the old `busyIds`. Different events may be in flight together.
  const inFlight = useRef(new Set<string>());
  const isShown = useIsShown();
  const tellOnceClosed = useTellOnceClosed();

  // Compared by identity and set during render, so old marks are never painted with a new list.
  // The caller has to keep the same array between renders, or each new one discards what was
  // flipped here.
  if (held.marked !== marked) setHeld({ marked, joined, shown: new Set(marked) });
  // Whoever leaves the plan loses their marks.
  else if (held.joined !== joined)
    setHeld({ marked, joined, shown: joined ? held.shown : new Set() });

  function show(eventId: string, interested: boolean) {
    // Works from the latest state and changes one id only, so answers for two events that overlap
    // don't undo each other.
    setHeld((now) => {
      const shown = new Set(now.shown);
      if (interested) shown.add(eventId);
      else shown.delete(eventId);
      return { ...now, shown };
    });
  }

  /** The answer that the mark would have had, if the copy has it. */
  async function findMark(eventId: string, interested: boolean) {
    // `toggle` has already returned when there is no repository. A copy without `myInterest`
    // counts as unmarked, so taking a mark back is then confirmed, while setting one gives null.
    const copy = await repository!.getSharedVaduvodu(vaduvoduId);
    if (copy.outcome !== 'found') return null;
    const isMarked = copy.vaduvodu.myInterest?.includes(eventId) ?? false;
    return isMarked === interested ? ({ outcome: 'saved', interested } as const) : null;
  }

  async function toggle(eventId: string) {
    const before = held.shown.has(eventId);
    if (!repository || inFlight.current.has(eventId)) return;
    // Only setting a mark needs the terms; taking one back goes through without them. Stopping
    // here leaves nothing flipped or busy.
    if (!before && !terms.ensureAccepted()) return;
    inFlight.current.add(eventId);
    setBusyIds([...inFlight.current]);
    setProblem(null);
    show(eventId, !before);

    const answer = await orFoundMade(
      repository.setVaduvoduInterest(vaduvoduId, eventId, !before),
      () => findMark(eventId, !before),
    );
    inFlight.current.delete(eventId);
    setBusyIds([...inFlight.current]);
    const { outcome } = answer;
    // On success the answer's own `interested` is shown, not the value that was asked for.
    show(eventId, answer.outcome === 'saved' ? answer.interested : before);
    // Nothing sets this back, so it holds as long as the hook is mounted.
    if (outcome === 'not-available') setSwitchedOff(true);
    else if (outcome !== 'saved') {
      const text = INTEREST_PROBLEM[outcome];
      setProblem({ eventId, text });
      tellOnceClosed(text);
    }
    // `isShown` is called after the wait, since the member may have gone elsewhere in the
    // meantime.
    if (outcome === 'terms-required' && isShown()) terms.requireAcceptance();
    if (PLAN_CHANGED.includes(outcome)) onPlanChanged?.();
  }

  return { shown: held.shown, busyIds, problem, switchedOff, toggle };
}
