import { useEffect, useRef, useState } from 'react';

import { type CategoryPreferenceRepository } from '@/data/members/category-preference-repository';
import {
  ALL_CATEGORIES,
  type CategorySelection,
  exclusionsForSelection,
  selectionFromExclusions,
} from '@/discovery/categories';

/** The longest that lists wait for a member's saved categories. */
export const CATEGORY_PREFERENCE_HOLD_MS = 3000;

export interface MemberCategories {
  selected: CategorySelection;
  update: (next: CategorySelection | ((current: CategorySelection) => CategorySelection)) => void;
  /** False while a member's saved categories are awaited. */
  settled: boolean;
}

interface Reading {
  member: string | null;
  /** "late" is still being read, and no longer waited for. After "unavailable" nothing is saved. */
  status: 'reading' | 'late' | 'ready' | 'unavailable';
}

/** What one member's saved categories are on the backend, as far as this phone knows. */
interface Ledger {
  /** The exclusions read or sent last: null for none, undefined once a lost answer leaves it open. */
  sent: string | null | undefined;
  sends: number;
}

const keyOf = (exclusions: readonly string[]) => exclusions.join(',');

/** The categories to show, kept in step with what the member has saved on the backend. */
export function useMemberCategories(
  memberId: string | null,
  repository: CategoryPreferenceRepository | null,
  holdMs: number = CATEGORY_PREFERENCE_HOLD_MS,
): MemberCategories {
  const member = repository ? memberId : null;
  const [selected, update] = useState<CategorySelection>(ALL_CATEGORIES);
  const [reading, setReading] = useState<Reading>({ member: null, status: 'ready' });
  const ledger = useRef<Ledger | null>(null);
  const lastSave = useRef(Promise.resolve());

  if (reading.member !== member) {
    // A visitor's choice goes along into an account; a member's stays with the member.
    if (reading.member !== null) update(ALL_CATEGORIES);
    setReading({ member, status: member === null ? 'ready' : 'reading' });
  }

  const isReading = reading.status === 'reading' || reading.status === 'late';
  useEffect(() => {
    if (member === null || !repository || !isReading) return;
    let current = true;
    const hold = setTimeout(
      () => setReading((now) => (now.status === 'reading' ? { member, status: 'late' } : now)),
      holdMs,
    );
    repository.readMine().then(
      (exclusions) => {
        if (!current) return;
        const stored = exclusions && selectionFromExclusions(exclusions);
        ledger.current = {
          sent: stored && keyOf(exclusionsForSelection(stored)),
          sends: 0,
        };
        if (stored) update(stored);
        setReading({ member, status: 'ready' });
      },
      () => {
        if (current) setReading({ member, status: 'unavailable' });
      },
    );
    return () => {
      current = false;
      clearTimeout(hold);
    };
  }, [member, repository, isReading, holdMs]);

  // Whoever leaves takes along what is still waiting to be saved.
  useEffect(
    () => () => {
      ledger.current = null;
    },
    [member],
  );

  const isReady = member !== null && reading.status === 'ready';
  useEffect(() => {
    const own = ledger.current;
    if (!isReady || !repository || !own) return;
    const exclusions = exclusionsForSelection(selected);
    const key = keyOf(exclusions);
    if (key === own.sent) return;
    own.sent = key;
    own.sends += 1;
    const turn = own.sends;
    lastSave.current = lastSave.current.then(async () => {
      if (ledger.current !== own) return;
      try {
        await repository.saveMine(exclusions);
      } catch {
        // It may have arrived all the same: the next change is sent, whatever it is.
        if (own.sends === turn) own.sent = undefined;
      }
    });
  }, [isReady, repository, selected]);

  return { selected, update, settled: reading.status !== 'reading' };
}
