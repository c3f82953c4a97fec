import { NOT_SENT } from '@/community/failure-words';
import { useEventWork } from '@/community/useEventWork';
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

/** Resolves to why it failed, or to nothing once the backend holds it. */
export async function changeHiding(
  repository: BeaconHidingRepository,
  eventId: string,
  hidden: boolean,
): Promise<HideFailure | undefined> {
  const send = () =>
    (hidden ? repository.hideMember(eventId) : repository.showMember(eventId)).then(
      () => undefined,
      (error: unknown) => (isHideError(error) ? error.failure : 'unavailable'),
    );
  const failure = await send();
  // The answer may have been lost. The list of hidden members doesn’t tell: it names each by the
  // event that they were hidden from first. What holds already is answered as done.
  return failure === 'unavailable' ? send() : failure;
}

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

  /** Resolves to what there is to say of a failure. */
  async function setHidden(hidden: boolean): Promise<string | undefined> {
    if (!repository) return undefined;
    const ended = await work.start(eventId, { step: 'working', stands }, async () => {
      const failure = await changeHiding(repository, eventId, hidden);
      if (failure) return { step: 'confirm', stands, problem: HIDE_PROBLEM[failure] };
      onChanged?.();
      return { step: hidden ? 'hidden' : 'shown-again', stands: hidden };
    });
    return ended?.problem;
  }

  return { ...state, setHidden, startAfresh: () => work.forget(eventId) };
}
