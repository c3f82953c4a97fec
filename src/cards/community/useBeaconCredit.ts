/*
 * Reads whether a member's posts carry a name and saves changes to it, keeping the two in order
 * with a counter. A reading is stamped when it is asked for and a save when it settles; the later
 * stamp decides which credit is shown. A failed save may still have arrived, so it starts a new
 * reading, and until that answers the state is unsure. Saves run one at a time for each
 * repository, and their outcome is kept per repository too.
 */
import { useEffect, useEffectEvent, useRef } from 'react';

import { useTerms } from '@/auth/terms/terms-context';
import { POSTING_RESTRICTED_NOTE } from '@/cards/community/community-words';
import { type FailedChange, failureToSay } from '@/common/failed-change';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { type BeaconFailure, isBeaconError } from '@/data/beacons/beacon-error';
import {
  type BeaconCreditChoice,
  type CommunityRepository,
} from '@/data/community/community-repository';

export interface BeaconCreditState {
  /**
   * Null until a reading or a save has given a value.
   */
  credit: BeaconCreditChoice | null;
  /**
   * True only while there is no credit to show; a failed repeat keeps the earlier one.
   */
  loadFailed: boolean;
  saving: boolean;
  /** A save failed, and nobody has read yet whether it arrived: any choice is worth sending. */
  unsure: boolean;
  /** What came of the last save. */
  message: string | null;
  save: (choice: BeaconCreditChoice, onFailed?: () => void) => void;
}

interface Saves {
  /** As saved last. Readings asked for after it know more. */
  saved?: { credit: BeaconCreditChoice; at: number };
  saving?: boolean;
  message?: string;
  /**
   * Keeps the test for whether the choice arrived after all, so that a later reading can withdraw
   * the message.
   */
  failed?: FailedChange<BeaconCreditChoice> & { at: number };
}

/**
 * Whether the member's posts name them, and the way to change it. With another `reloadToken`, what
 * could not be read is read again.
 */
export function useBeaconCredit(
  repository: CommunityRepository | undefined,
  reloadToken?: unknown,
): BeaconCreditState {
  const { requireAcceptance } = useTerms();
  // Counts steps, not time. A ref gives the new number at once, without a render.
  const clock = useRef(0);
  const load = useKeyedLoad({
    owner: repository,
    key: repository ? 'credit' : null,
    // The stamp is taken before the request goes out, since the answer may be older than a save
    // that settles meanwhile.
    read: async () => {
      const askedAt = ++clock.current;
      return { askedAt, credit: await repository!.readMyCredit() };
    },
  });
  // As an effect event this sees the latest load without making it a dependency. If load.failed
  // were one, a failed reading could set off the next by itself.
  const readAgain = useEffectEvent(() => load.failed && load.reload());
  useEffect(() => {
    readAgain();
  }, [reloadToken]);
  const [saves, setSaves] = useOwnedState<Saves>(repository, {});
  const savingFor = useRef<CommunityRepository>(undefined);
  const { saved, failed } = saves;
  const askedAt = load.value?.askedAt ?? 0;
  // With a reading asked for at 1 and a save settled at 2, the saved credit wins; a reading asked
  // for at 3 replaces it.
  const credit = (saved && saved.at > askedAt ? saved.credit : load.value?.credit) ?? null;

  const unsure = failed !== undefined && failed.at > askedAt;

  async function save(choice: BeaconCreditChoice, onFailed?: () => void) {
    // The ref stops a second call in the same tick, before saving has rendered. It holds the
    // repository, so a save still running for one member does not block the next.
    if (!repository || savingFor.current === repository) return;
    savingFor.current = repository;
    // Leaving out message and failed clears the last outcome, while saved stays so that the credit
    // does not jump back.
    setSaves({ saved, saving: true });
    const next = await repository.setMyCredit(choice).then(
      (made): Saves => ({
        saved: { credit: made, at: ++clock.current },
        message: savedMessage(made),
      }),
      (problem: unknown): Saves => {
        const failure = isBeaconError(problem) ? problem.failure : undefined;
        if (failure === 'terms-required') requireAcceptance();
        const isMadeIn = (held: BeaconCreditChoice) => isSameCredit(held, choice);
        return { saved, failed: { says: failureMessage(failure), isMadeIn, at: ++clock.current } };
      },
    );
    // By now another repository may hold the ref, and its running save must stay guarded.
    if (savingFor.current === repository) savingFor.current = undefined;
    setSaves(next);
    if (!next.failed) return;
    onFailed?.();
    // This reading gets a later stamp than failed.at, so its answer ends the doubt and shows
    // whether the choice arrived.
    load.reload();
  }

  return {
    credit,
    loadFailed: load.failed && !credit,
    saving: saves.saving ?? false,
    unsure,
    message: saves.message ?? failureToSay(failed, unsure ? null : credit),
    save: (choice, onFailed) => void save(choice, onFailed),
  };
}

/** A name that isn't shown makes no difference. */
function isSameCredit(one: BeaconCreditChoice, other: BeaconCreditChoice): boolean {
  if (one.showName !== other.showName) return false;
  // Two choices without a shown name are equal even if one has displayName 'Ana' and the other
  // null.
  return !one.showName || one.displayName === other.displayName;
}

function savedMessage({ showName, displayName }: BeaconCreditChoice): string {
  if (!showName) return 'Your Beacons show no name.';
  return displayName ? `Saved. Your Beacons now say “Posted by ${displayName}”.` : 'Saved.';
}

function failureMessage(failure: BeaconFailure | undefined): string {
  switch (failure) {
    case 'incomplete':
      return 'Use a name of up to 40 characters, not an email address.';
    case 'terms-required':
      return 'Accept the Saltmere Terms of Use, then save again.';
    case 'posting-restricted':
      return POSTING_RESTRICTED_NOTE;
    // Takes in failures that carry no BeaconError, such as a lost connection.
    default:
      return 'That didn’t save. Check your connection and try again.';
  }
}
