import { useEffect, useEffectEvent, useRef } from 'react';

/** The newest form under each name, or null once it has been sent off. They rise in number. */
const writings = new Map<string, { number: number; form: unknown }>();
let count = 0;

export const countWritings = () => count;

interface OpenForm<Form> {
  /** `countWritings` as the form began to load, where that takes a while. */
  since?: number;
  /** Where it is stored and its client key, as far as another form may share them. */
  names: () => string[];
  /** In front, with nothing under way. */
  isFree: boolean;
  /** Null when the other has sent its form off. */
  takeOver: (newer: Form | null) => void;
}

/**
 * The same form can be open on two tabs. One that comes to the front goes on from what the other
 * has written since: otherwise its next letter, or its next save, would undo that.
 */
export function useWrittenForm<Form>({ since = count, names, isFree, takeOver }: OpenForm<Form>) {
  const seen = useRef(since);

  function findNewer() {
    const known = names().flatMap((name) => writings.get(name) ?? []);
    const newest = known.sort((one, other) => other.number - one.number)[0];
    return newest && newest.number > seen.current ? newest : null;
  }

  const catchUp = useEffectEvent(() => {
    const newer = findNewer();
    if (!newer) return;
    seen.current = newer.number;
    takeOver(newer.form as Form | null);
  });
  useEffect(() => {
    if (isFree) catchUp();
  }, [isFree]);

  return {
    write(form: Form | null, under = names()) {
      count += 1;
      seen.current = count;
      for (const name of under) writings.set(name, { number: count, form });
    },
    /** Work that ends in the background must not undo what was written in front. */
    isNewest: () => !findNewer(),
  };
}
