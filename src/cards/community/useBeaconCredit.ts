import { useRef } from 'react';

import { useTerms } from '@/auth/terms/TermsProvider';
import { POSTING_RESTRICTED_NOTE } from '@/cards/community/community-words';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { type BeaconFailure, isBeaconError } from '@/data/beacons/beacon-error';
import {
  type BeaconCreditChoice,
  type CommunityRepository,
} from '@/data/community/community-repository';

export interface BeaconCreditState {
  credit: BeaconCreditChoice | null;
  loadFailed: boolean;
  saving: boolean;
  /** What came of the last save. */
  message: string | null;
  save: (choice: BeaconCreditChoice) => void;
}

interface Saves {
  /** As saved last. */
  credit?: BeaconCreditChoice;
  saving?: boolean;
  message?: string;
}

/** Whether the member's posts name them, and the way to change it. */
export function useBeaconCredit(repository: CommunityRepository | undefined): BeaconCreditState {
  const { requireAcceptance } = useTerms();
  const load = useKeyedLoad({
    owner: repository,
    key: repository ? 'credit' : null,
    read: () => repository!.readMyCredit(),
  });
  const [saves, setSaves] = useOwnedState<Saves>(repository, {});
  const savingFor = useRef<CommunityRepository>(undefined);

  async function save(choice: BeaconCreditChoice) {
    if (!repository || savingFor.current === repository) return;
    savingFor.current = repository;
    setSaves({ credit: saves.credit, saving: true });
    try {
      const credit = await repository.setMyCredit(choice);
      setSaves({ credit, message: savedMessage(credit) });
    } catch (problem) {
      const failure = isBeaconError(problem) ? problem.failure : undefined;
      if (failure === 'terms-required') requireAcceptance();
      setSaves({ credit: saves.credit, message: failureMessage(failure) });
    }
    if (savingFor.current === repository) savingFor.current = undefined;
  }

  return {
    credit: saves.credit ?? load.value ?? null,
    loadFailed: load.failed && !saves.credit,
    saving: saves.saving ?? false,
    message: saves.message ?? null,
    save: (choice) => void save(choice),
  };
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
    default:
      return 'That didn’t save. Check your connection and try again.';
  }
}
