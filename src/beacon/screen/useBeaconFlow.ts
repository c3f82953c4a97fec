/*
 * Keeps the beacon screen's state for each member and offers the actions that move it: picking,
 * sending, opening, confirming and going back. An action sets the front state, and photos still to
 * be dealt with lie in a separate list that shows through whenever the front is the intro. Uploads
 * and confirmations end late, so their results go through updaters that first look at what is on
 * screen by then. An open request from outside is applied during render, once for each key, and
 * reported as over when the front leaves its submission.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { useTerms } from '@/auth/terms/terms-context';
import { photoAspect } from '@/beacon/photo/photo-aspect';
import { publicationOf } from '@/beacon/progress/publication';
import { type ReviewForm } from '@/beacon/review/review-form';
import { type BeaconOpenRequest } from '@/beacon/screen/open-request';
import {
  afterConfirming,
  afterPick,
  afterSigningIn,
  asConfirmed,
  type BeaconScreenState,
  hasSamePhoto,
  INTRO,
  isAboutNewerPhoto,
  isAtPhoto,
  isOpenFor,
  type LastConfirmed,
  type OpenState,
  waitingPhoto,
} from '@/beacon/screen/screen-state';
import { useMemberState } from '@/beacon/screen/useMemberState';
import { type BeaconPhoto } from '@/common/beacon-photo';
import { beaconFailureOf } from '@/data/beacons/beacon-error';
import { type BeaconFacts, type BeaconReading } from '@/data/beacons/beacon-reading';
import { type BeaconConfirmation, type BeaconRepository } from '@/data/beacons/beacon-repository';
import { type PhotoPicker, type PickOutcome } from '@/platform/photos/photo-picker';

interface Surroundings {
  repository: BeaconRepository | null;
  picker: PhotoPicker;
  hasCamera: () => boolean;
  openRequest: BeaconOpenRequest | null;
  /** The Vedude that was asked for has given way to something else, or its member has left. */
  onRequestOver?: () => void;
  onReturnToMyBeacons?: () => void;
  /** The member's list of Beacons is out of date. */
  onChanged: () => void;
}

/**
 * Shared constants keep the fallback value the same object from render to render.
 */
const NOTHING_UNSENT: readonly BeaconScreenState[] = [];
const NO_CORRECTIONS: ReadonlyMap<string, ReviewForm> = new Map();

export type BeaconFlow = ReturnType<typeof useBeaconFlow>;

/** The Vedude screen's one state, and the actions that move it. */
export function useBeaconFlow(surroundings: Surroundings) {
  const { repository, picker, hasCamera, openRequest, onReturnToMyBeacons, onChanged } =
    surroundings;
  const { status, user } = useAuth();
  const { requireAcceptance } = useTerms();
  const memberId = status === 'signed-in' ? user?.id : undefined;
  const [front, change] = useMemberState(memberId, INTRO);
  /**
   * Photos that failed, or that an older Vedude was opened over, until the member has seen to them:
   * they take the place of the intro.
   */
  const [unsent, changeUnsent] = useMemberState(memberId, NOTHING_UNSENT);
  const [corrections, changeCorrections] = useMemberState(memberId, NO_CORRECTIONS);
  const [lastConfirmed, changeLastConfirmed] = useMemberState<LastConfirmed | null>(memberId, null);
  // The newest unsent photo comes first. With A and B held and the front at the intro, B is shown;
  // going back from B drops it, and A appears next.
  const state = (front.kind === 'intro' && unsent.at(-1)) || front;
  // Leaving a view by this function counts as having seen to its photo, which is why the photo on
  // screen leaves the unsent list. Late results use `change` instead, so they don't discard a
  // photo the member hasn't dealt with.
  const show = (next: BeaconScreenState) => {
    changeUnsent((held) => held.filter((failed) => !hasSamePhoto(failed, state)));
    change(() => next);
  };

  const [lastMemberId, setLastMemberId] = useState(memberId);
  // State is set during render, so React renders again before anything of the former member is
  // shown. The comparison with the last id keeps this from looping.
  if (memberId !== lastMemberId) {
    setLastMemberId(memberId);
    change(afterSigningIn);
    changeUnsent((held) => held.map(afterSigningIn));
  }

  // A request that comes while nobody is signed in waits for the member.
  const [appliedKey, setAppliedKey] = useState<string>();
  // Comparing keys, not submissions, applies one press once and still lets a second press open the
  // same submission again.
  if (memberId !== undefined && openRequest && openRequest.key !== appliedKey) {
    const { submissionId, key, typed } = openRequest;
    setAppliedKey(key);
    const origin = 'my-beacons';
    // Not by `show`: a photo that waits has not been seen to.
    const waiting = waitingPhoto(front);
    if (waiting) changeUnsent((held) => [...held, waiting]);
    // A confirmation under way on this submission keeps its state. A fresh open state would lose
    // `confirming`, and with it the hold on Back.
    change((now) =>
      isOpenFor(now, submissionId) && now.confirming
        ? { ...now, origin }
        : { kind: 'open', submissionId, justSent: false, origin, requestKey: key, typed },
    );
  }

  // A confirmed state has a submission id too, so confirming doesn't end the request. Going to the
  // intro does, and so does signing out, since the front is then the guest's.
  const isRequestOver =
    openRequest !== null &&
    openRequest.key === appliedKey &&
    !('submissionId' in front && front.submissionId === openRequest.submissionId);
  const tellRequestOver = useEffectEvent(() => surroundings.onRequestOver?.());
  useEffect(() => {
    if (isRequestOver) tellRequestOver();
  }, [isRequestOver]);

  // Does nothing once the screen has moved on to another submission or another kind of state.
  const changeOpen = (submissionId: string, fields: Partial<OpenState>) =>
    change((now) => (isOpenFor(now, submissionId) ? { ...now, ...fields } : now));

  const picked = (outcome: PickOutcome, fallback: BeaconScreenState) =>
    show(afterPick(outcome, fallback));

  /** The submissions that still wait for their photo, and the photos on their way. */
  const unfinished = useRef(new WeakMap<BeaconPhoto, string>());
  // A ref changes at once, so a second press before the next render already finds the photo here.
  const underWay = useRef(new Set<BeaconPhoto>());

  async function upload(through: BeaconRepository, photo: BeaconPhoto): Promise<string> {
    // If creating succeeded but the upload failed, a retry with the same photo object reuses the
    // id and makes no second submission. That is why the id is stored before the upload and
    // removed only after it.
    const id = unfinished.current.get(photo) ?? (await through.createSubmission(photo.captureMode));
    unfinished.current.set(photo, id);
    await through.uploadPhoto(id, photo);
    unfinished.current.delete(photo);
    return id;
  }

  async function send(photo: BeaconPhoto) {
    if (!repository) return show({ kind: 'failed', photo, failure: 'needs-account' });
    if (underWay.current.has(photo)) return;
    underWay.current.add(photo);
    show({ kind: 'sending', photo });
    // Leaves the screen alone when the member has turned to another photo; the failure is still
    // kept in the unsent list below.
    const showEnd = (next: BeaconScreenState) =>
      change((now) => (isAboutNewerPhoto(now, photo) ? now : next));
    await upload(repository, photo).then(
      (submissionId) => {
        const localPreview = { uri: photo.uri, aspect: photoAspect(photo.width, photo.height) };
        showEnd({
          kind: 'open',
          submissionId,
          justSent: true,
          origin: 'drop-beacon',
          localPreview,
        });
        onChanged();
      },
      (error: unknown) => {
        const failure = beaconFailureOf(error);
        if (failure === 'terms-required') requireAcceptance();
        const failed = { kind: 'failed', photo, failure } as const;
        changeUnsent((held) => [...held, failed]);
        showEnd(failed);
      },
    );
    underWay.current.delete(photo);
  }

  /** Rejects with the repository's error, for the review to word. */
  async function confirm(
    submissionId: string,
    sent: BeaconConfirmation,
    facts: BeaconFacts | null,
  ) {
    // Shows the publishing progress and holds Back until the answer is in. A refusal clears the
    // flag again, so the review can be tried once more.
    changeOpen(submissionId, { confirming: true });
    const said = await repository!.confirmBeacon(submissionId, sent).catch((error: unknown) => {
      changeOpen(submissionId, { confirming: false });
      throw error;
    });
    // The confirmation has already been accepted here, so a failed read must not reject. With
    // null, the result is built from what was sent.
    const readBack = await repository!.readBeacon(submissionId).catch(() => null);
    const confirmation = asConfirmed(sent, facts);
    const repeated = said === 'already-confirmed';
    // Recorded even if the member has gone to a photo meanwhile, so that the publication is still
    // followed.
    changeLastConfirmed(() => ({ submissionId, publication: publicationOf(readBack) }));
    change((now) =>
      isAtPhoto(now)
        ? now
        : { ...afterConfirming(now, submissionId, confirmation, readBack), repeated },
    );
    onChanged();
  }

  /** Whether the press was dealt with. What is under way is never cancelled. */
  function goBack(): boolean {
    // False leaves the press to the caller. This looks at the shown state, so an unsent photo over
    // the intro takes a Back of its own.
    if (state.kind === 'intro') return false;
    if (state.kind === 'sending' || (state.kind === 'open' && state.confirming)) return true;
    show(state.kind === 'camera' ? state.fallback : INTRO);
    if ('origin' in state && state.origin === 'my-beacons') onReturnToMyBeacons?.();
    return true;
  }

  async function takePhoto(fallback: BeaconScreenState) {
    if (hasCamera()) show({ kind: 'camera', fallback });
    else picked(await picker.takePhoto(), fallback);
  }

  return {
    state,
    lastConfirmed,
    /** By submission: what the member typed outlasts the review, and a sign-in that ran out. */
    corrections,
    // A new Map is made because React skips an update that returns the same object.
    correct: (submissionId: string, form: ReviewForm) =>
      changeCorrections((held) => new Map(held).set(submissionId, form)),
    takePhoto,
    choosePhoto: async (fallback: BeaconScreenState) =>
      picked(await picker.choosePhoto(), fallback),
    picked,
    send,
    confirm,
    goBack,
    reset: () => show(INTRO),
    openBeacon: (submissionId: string) =>
      show({ kind: 'open', submissionId, justSent: false, origin: 'drop-beacon' }),
    answerTyped(submissionId: string, typedReading: BeaconReading) {
      changeOpen(submissionId, { typedReading });
      onChanged();
    },
  };
}
