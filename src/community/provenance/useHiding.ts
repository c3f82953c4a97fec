import { useEventWork } from '@/cards/marks/useEventWork';
import { NOT_SENT } from '@/community/failure-words';
import {
  type BeaconHidingRepository,
  type HideFailure,
  isHideError,
} from '@/data/community/hiding-repository';

const HIDE_PROBLEM: Readonly<Record<HideFailure, string>> = {
  'own-beacon': 'This is your own Vedude.',
  'not-hideable': 'This Vedude’s member can’t be hidden. The Vedude may have been taken down.',
  'needs-account': 'Your sign-in has run out. Sign in again to hide Beacons from a member.',
  unavailable: NOT_SENT,
};

interface Hiding {
  step: 'confirm' | 'working' | 'hidden' | 'shown-again';
  /** The poster is hidden by what was done here. */
  stands?: boolean;
  problem?: string;
}

const UNASKED: Hiding = { step: 'confirm' };

/** Hides the poster of one event, and undoes it. It outlives the sheet, as an answer may. */
export function useHiding(
  repository: BeaconHidingRepository | undefined,
  eventId: string,
  onChanged?: () => void,
) {
  const work = useEventWork<Hiding>(repository);
  const state = work.of(eventId) ?? UNASKED;
  const { stands } = state;

  function setHidden(hidden: boolean) {
    if (!repository) return;
    void work.start(eventId, { step: 'working', stands }, () =>
      repository[hidden ? 'hideMember' : 'showMember'](eventId).then(
        (): Hiding => {
          onChanged?.();
          return { step: hidden ? 'hidden' : 'shown-again', stands: hidden };
        },
        (error: unknown): Hiding => {
          const problem = HIDE_PROBLEM[isHideError(error) ? error.failure : 'unavailable'];
          return { step: 'confirm', stands, problem };
        },
      ),
    );
  }

  return { ...state, setHidden, startAfresh: () => work.forget(eventId) };
}
