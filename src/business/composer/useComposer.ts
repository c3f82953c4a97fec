/*
 * Runs the event composer for a brand-new event, a saved draft or a published event under edit.
 * The form starts as the opened one with unsaved typing laid over it, and each change goes through
 * `change`, which keeps it in a way that depends on the mode. Saving and publishing take a
 * snapshot of the form before they wait, then compare or read the latest state afterwards, because
 * typing and photo picks go on meanwhile. The busy flag keeps saving, publishing, retrying a photo
 * and leaving the page from overlapping. A published event whose photo failed gets a page of its
 * own before `onPublished` is called.
 */
import { useRef, useState } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { useKeptTyping, useLateTyping } from '@/auth/useKeptTyping';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { type BusinessEventForm, toEventForm } from '@/business/composer/event-form';
import {
  type BusinessEventResult,
  createEventPublisher,
} from '@/business/composer/event-publisher';
import {
  draftFieldsOf,
  eventDetailsOf,
  eventFieldsOf,
  whatIsMissing,
} from '@/business/composer/event-rules';
import { eventFormKey, removeEventForm, storeEventForm } from '@/business/composer/form-store';
import { type ComposerSubject, type OpenedComposer } from '@/business/composer/open-composer';
import { pickUsablePhoto } from '@/business/kit/pick-usable-photo';
import { takeTurn } from '@/business/kit/save-turns';
import { isSpent, withUnspentKey } from '@/business/kit/spent-keys';
import { usePhotoPicks } from '@/business/kit/usePhotoPicks';
import { usePlaceSearch } from '@/business/kit/usePlaceSearch';
import { useWrittenForm } from '@/business/kit/useWrittenForm';
import { rememberChange } from '@/common/changes-under-way';
import { useIsShown } from '@/common/hooks/useIsShown';
import { useLatestState } from '@/common/hooks/useLatestState';
import { type BusinessPlaceMatch } from '@/data/business/business-records';
import { type BusinessRepository } from '@/data/business/business-repository';
import { dashboardSubject } from '@/data/business/change-subjects';
import { reasonText } from '@/data/business/reason-words';
import { announce } from '@/platform/accessibility/announcements';
import { useHardwareBack } from '@/platform/back-button';
import { newClientKey } from '@/platform/crypto/client-key';
import { type BusinessPhoto, WIDE_ASPECT } from '@/platform/photos/business-picker';

export interface ComposerRequest {
  repository: BusinessRepository;
  subject: ComposerSubject;
  opened: OpenedComposer;
  isFocused: boolean;
  onPublished: (eventId: string, result: BusinessEventResult) => void;
}

export type Composer = ReturnType<typeof useComposer>;

export const PHOTO_PROBLEM = 'We couldn’t add your photo. Everything else went through.';

/**
 * The arguments of `onPublished` as a tuple, so a publish that still lacks its photo can be held
 * in state and later spread into the callback unchanged.
 */
type Published = Parameters<ComposerRequest['onPublished']>;

export function useComposer({
  repository,
  subject,
  opened,
  isFocused,
  onPublished,
}: ComposerRequest) {
  const { getAccessToken } = useAuth();
  const createPublisher = () => createEventPublisher(repository, subject);
  const [publisher, setPublisher] = useState(createPublisher);
  const isEdit = Boolean(subject.eventId);
  // Separates a form with neither an event nor a draft behind it. Such a form is stored whole on
  // each change, while for a draft or an event just the typed fields are kept, to be laid over the
  // saved version.
  const isBrandNew = !isEdit && !subject.draftKey;

  const typingOf = `business event ${subject.eventId || subject.draftKey}`;
  const kept = useKeptTyping<Partial<BusinessEventForm>>(typingOf, { isForm: true });
  // Read once, on the first render, so that typing kept later does not count as given back.
  const [givenBack] = useState(() => kept.read() ?? {});
  /** Of a draft or an event, what was typed since it was saved is nowhere else. */
  const typedHere = useRef(givenBack);

  const [form, setForm, formNow] = useLatestState({ ...opened.form, ...givenBack });
  const [busy, setBusy, isBusy] = useLatestState(false);
  const [reviewing, setReviewing] = useState(false);
  const [choosingPlace, setChoosingPlace] = useState(false);
  const [placeQuery, setPlaceQuery] = useState('');
  const keptPhoto = useKeptTyping<BusinessPhoto>(
    `photo of event ${subject.eventId || form.clientKey}`,
    // What is typed into a new event is on the phone, and gives way to no press on a tab.
    { isForm: !isBrandNew },
  );
  const [photoBefore] = useState(() => keptPhoto.read() ?? null);
  const [photo, setPhoto, photoNow] = useLatestState(photoBefore);
  const isShown = useIsShown();
  const picks = usePhotoPicks();
  const [withoutPhoto, setWithoutPhoto] = useState<Published | null>(null);
  // The turn taken by the latest publish. It sits in a ref so that `retryPhoto` sends the photo
  // under the same turn as the publish it belongs to.
  const turn = useRef(0);
  const [said, say, saidNow] = useLatestState<{ problem?: string; note?: string }>({});
  const tellOnceClosed = useTellOnceClosed();
  const matches = usePlaceSearch(repository, placeQuery);
  const { write, isNewest } = useWrittenForm<BusinessEventForm>({
    since: opened.since,
    // A function, since the client key can change while the composer is open. A brand-new form
    // also goes by its subject's key, which is how it is known before any draft exists.
    names: () => [formNow().clientKey, ...(isBrandNew ? [eventFormKey(subject)] : [])],
    isFree: isFocused && !busy && !withoutPhoto,
    // Takes a newer version of the form, or an empty one under a fresh key when there is none, and
    // lays the unsaved typing over it. With a title typed here and a new date in the newer form,
    // both survive. A different client key means a different event, so the photo and the review of
    // the old one are dropped.
    takeOver(newer) {
      const next = { ...(newer ?? toEventForm(newClientKey())), ...typedHere.current };
      if (next.clientKey !== formNow().clientKey) {
        setPhoto(null);
        setReviewing(false);
      }
      setForm(next);
      // React calls a function given to a state setter, so this stores a newly built publisher,
      // not `createPublisher` itself.
      setPublisher(createPublisher);
      say({});
    },
  });

  function keepTyping(typed: Partial<BusinessEventForm>) {
    typedHere.current = typed;
    kept.keep(typed);
  }

  // Reports a failure on the page and through `tellOnceClosed`. For a draft or an event the
  // unsaved typing is kept again first, as a failed request leaves it nowhere else.
  function fail(problem: string) {
    if (!isBrandNew) keepTyping(typedHere.current);
    say({ problem });
    tellOnceClosed(problem);
  }

  // Shows the form and, for a brand-new event, also writes and stores it. Drafts and edits stop
  // after the first step, because `change` has already kept their typed fields.
  function keep(next: BusinessEventForm) {
    setForm(next);
    if (!isBrandNew) return;
    write(next);
    storeEventForm(subject, next);
  }

  // Merges into `formNow()`, not the rendered `form`, so two changes within one render both count.
  // The result is a new object each time, which `saveDraft` relies on to notice typing during a
  // save.
  function change(changes: Partial<BusinessEventForm>) {
    if (!isBrandNew) keepTyping({ ...typedHere.current, ...changes });
    keep(withUnspentKey({ ...formNow(), ...changes }));
    say({});
  }

  // Typing that arrives late goes underneath what was typed here since, so the later words win
  // where both touch a field.
  useLateTyping<Partial<BusinessEventForm>>(typingOf, (late) =>
    change({ ...late, ...typedHere.current }),
  );

  // A venue from the search replaces a place typed by hand, so both fields of the latter are
  // emptied in the same change.
  function choosePlace(venue: BusinessPlaceMatch) {
    change({ venue, newPlace: '', city: '' });
    setChoosingPlace(false);
  }

  function choosePhoto() {
    const prepare = () => pickUsablePhoto(WIDE_ASPECT, (problem) => say({ problem }));
    picks.add('photo', prepare, (picked) => {
      setPhoto(picked);
      if (isShown()) keptPhoto.keep(picked);
      say({});
    });
  }

  // More than a check: it shows what is missing or clears the last message, goes back from the
  // review to the form, and opens the place chooser when the place is what is missing.
  function isComplete(): boolean {
    const missing = whatIsMissing(formNow(), opened, isEdit ? opened.form : undefined);
    say({ problem: missing?.problem });
    if (missing) setReviewing(false);
    if (missing?.isPlace) setChoosingPlace(true);
    return !missing;
  }

  function review() {
    if (!isComplete()) return;
    setReviewing(true);
    announce('Review your event');
  }

  async function saveDraft() {
    if (isBusy()) return;
    const sent = formNow();
    const typedBefore = typedHere.current;
    // Emptied before the request so that it gathers just what is typed during it. If the save
    // fails, the earlier typing is put back underneath: title "A" before and "B" meanwhile gives
    // "B".
    typedHere.current = {};
    write(sent);
    setBusy(true);
    say({});
    const { businessId } = subject;
    const saved = await rememberChange(
      sent.clientKey,
      repository.saveDraft(businessId, sent.clientKey, draftFieldsOf(sent)),
    );
    setBusy(false);
    if (!saved.ok) {
      typedHere.current = { ...typedBefore, ...typedHere.current };
      return fail(reasonText(saved.reason));
    }
    // Compared by identity, so any change made during the save, even one typed back to the same
    // words, keeps the typing.
    if (formNow() === sent) kept.keep(undefined);
    // What was typed meanwhile is on the phone alone.
    if (formNow() === sent && isNewest()) {
      removeEventForm(subject, sent.clientKey);
      // A new event on the other tab begins empty, and this one goes on.
      if (isBrandNew) write(null, [eventFormKey(subject)]);
      write(sent, [sent.clientKey]);
    }
    say({ note: 'Draft saved. Find it under Your business.' });
  }

  // Waits for photo picks still being prepared. `isComplete` cleared the message before this ran,
  // so a problem found now stops the send; it is marked as answered because nothing was sent.
  async function sendOnceReady(sent: BusinessEventForm) {
    await picks.waitForAll();
    // The photo can’t be used.
    const { problem } = saidNow();
    return problem ? { problem, isUnanswered: false } : publisher.send(sent);
  }

  async function publish() {
    if (isBusy() || !isComplete()) return;
    const form = formNow();
    const details = eventDetailsOf(form, opened);
    const { title, date } = eventFieldsOf(form);
    turn.current = takeTurn();
    setBusy(true);
    const subjects = [subject.eventId || form.clientKey, dashboardSubject(subject.businessId)];
    const sent = await rememberChange(subjects, sendOnceReady(form));
    // Comes before the outcome is looked at, so a form whose key is spent leaves the phone even if
    // the send reports a problem. It must also precede the `keep` below, which stores a new
    // event's form again.
    if (isSpent(form.clientKey) && isNewest()) removeEventForm(subject, form.clientKey);
    if ('problem' in sent) {
      // With no answer the event may or may not exist, so the title and date that were sent are
      // noted on the form beside earlier unanswered ones.
      if (sent.isUnanswered && isNewest())
        keep({ ...form, unanswered: [...form.unanswered, { title, date }] });
      setBusy(false);
      return fail(sent.problem);
    }
    kept.keep(undefined);
    keptPhoto.keep(undefined);
    if (isNewest()) write(null);
    const { eventId, outcome } = sent;
    // Read after the send, as a photo may have been picked or prepared during the wait. It is
    // uploaded just for a live outcome; otherwise the event goes on to `onPublished` without the
    // upload.
    const chosen = photoNow();
    const lacksPhoto = chosen && outcome === 'live' && !(await addPhoto(chosen, eventId));
    setBusy(false);
    if (lacksPhoto) {
      setWithoutPhoto([eventId, { outcome, details }]);
      tellOnceClosed(PHOTO_PROBLEM);
    } else onPublished(eventId, { outcome, details });
  }

  const addPhoto = (chosen: BusinessPhoto, eventId: string) =>
    publisher.addPhoto(chosen, eventId, getAccessToken, turn.current);

  async function retryPhoto() {
    if (isBusy() || !withoutPhoto || !photo) return;
    setBusy(true);
    const added = await addPhoto(photo, withoutPhoto[0]);
    setBusy(false);
    if (added) return onPublished(...withoutPhoto);
    announce('The photo still could not be added.');
    tellOnceClosed(PHOTO_PROBLEM);
  }

  /** From the review to the form; from the photo problem on to the published event. */
  function leavePage() {
    if (isBusy()) return;
    if (withoutPhoto) onPublished(...withoutPhoto);
    else setReviewing(false);
  }

  // The photo problem comes first because `reviewing` is still true after publishing from the
  // review.
  const page = withoutPhoto ? 'photo-problem' : reviewing ? 'review' : 'form';
  // Returning true keeps the press from leaving the screen, even while busy, when `leavePage` does
  // nothing. On the plain form the handler is off and Back behaves as usual.
  useHardwareBack(
    () => {
      leavePage();
      return true;
    },
    isFocused && page !== 'form',
  );

  return {
    ...said,
    opened,
    isEdit,
    page,
    form,
    photo,
    busy,
    choosingPlace,
    placeQuery,
    matches,
    change,
    setChoosingPlace,
    setPlaceQuery,
    choosePlace,
    choosePhoto,
    review,
    saveDraft,
    publish,
    retryPhoto,
    leavePage,
  };
}
