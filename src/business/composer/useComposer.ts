import { useState } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { type BusinessEventForm } from '@/business/composer/event-form';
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
import { removeEventForm, storeEventForm } from '@/business/composer/form-store';
import { type ComposerSubject, type OpenedComposer } from '@/business/composer/open-composer';
import { pickUsablePhoto } from '@/business/kit/pick-usable-photo';
import { withUnspentKey } from '@/business/kit/spent-keys';
import { usePlaceSearch } from '@/business/kit/usePlaceSearch';
import { useLatestState } from '@/common/hooks/useLatestState';
import { type BusinessPlaceMatch } from '@/data/business/business-records';
import { type BusinessRepository } from '@/data/business/business-repository';
import { reasonText } from '@/data/business/reason-text';
import { announce } from '@/platform/accessibility/announcements';
import { useHardwareBack } from '@/platform/back-button';
import { type BusinessPhoto, WIDE_ASPECT } from '@/platform/photos/business-picker';

export interface ComposerRequest {
  repository: BusinessRepository;
  subject: ComposerSubject;
  opened: OpenedComposer;
  isFocused: boolean;
  onPublished: (eventId: string, result: BusinessEventResult) => void;
}

export type Composer = ReturnType<typeof useComposer>;

type Published = Parameters<ComposerRequest['onPublished']>;

export function useComposer({
  repository,
  subject,
  opened,
  isFocused,
  onPublished,
}: ComposerRequest) {
  const { getAccessToken } = useAuth();
  const [publisher] = useState(() => createEventPublisher(repository, subject, opened));
  const [form, setForm, formNow] = useLatestState(opened.form);
  const [busy, setBusy, isBusy] = useLatestState(false);
  const [reviewing, setReviewing] = useState(false);
  const [choosingPlace, setChoosingPlace] = useState(false);
  const [placeQuery, setPlaceQuery] = useState('');
  const [photo, setPhoto] = useState<BusinessPhoto | null>(null);
  const [withoutPhoto, setWithoutPhoto] = useState<Published | null>(null);
  const [said, say] = useState<{ problem?: string; note?: string }>({});
  const matches = usePlaceSearch(repository, placeQuery);
  const isEdit = Boolean(subject.eventId);
  const isBrandNew = !isEdit && !subject.draftKey;

  function keep(next: BusinessEventForm) {
    setForm(next);
    if (isBrandNew) storeEventForm(subject, next);
  }

  function change(changes: Partial<BusinessEventForm>) {
    keep(withUnspentKey({ ...formNow(), ...changes }));
    say({});
  }

  function choosePlace(venue: BusinessPlaceMatch) {
    change({ venue, newPlace: '', city: '' });
    setChoosingPlace(false);
  }

  async function choosePhoto() {
    const picked = await pickUsablePhoto(WIDE_ASPECT, (problem) => say({ problem }));
    if (!picked) return;
    setPhoto(picked);
    say({});
  }

  function isComplete(): boolean {
    const missing = whatIsMissing(formNow(), opened);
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
    setBusy(true);
    say({});
    const saved = await repository.saveDraft(
      subject.businessId,
      sent.clientKey,
      draftFieldsOf(sent),
    );
    setBusy(false);
    if (!saved.ok) return say({ problem: reasonText(saved.reason) });
    // What was typed meanwhile is on the phone alone.
    if (isBrandNew && formNow() === sent) removeEventForm(subject, sent.clientKey);
    say({ note: 'Draft saved. Find it under Your business.' });
  }

  async function publish() {
    if (isBusy() || !isComplete()) return;
    const details = eventDetailsOf(formNow(), opened);
    const { title, date } = eventFieldsOf(formNow());
    setBusy(true);
    const sent = await publisher.send(formNow());
    if ('problem' in sent) {
      if (sent.isUnanswered)
        keep({ ...formNow(), unanswered: [...formNow().unanswered, { title, date }] });
      setBusy(false);
      return say({ problem: sent.problem });
    }
    const { eventId, outcome } = sent;
    const lacksPhoto =
      photo && outcome === 'live' && !(await publisher.addPhoto(photo, eventId, getAccessToken));
    setBusy(false);
    if (lacksPhoto) setWithoutPhoto([eventId, { outcome, details }]);
    else onPublished(eventId, { outcome, details });
  }

  async function retryPhoto() {
    if (isBusy() || !withoutPhoto || !photo) return;
    setBusy(true);
    const added = await publisher.addPhoto(photo, withoutPhoto[0], getAccessToken);
    setBusy(false);
    if (added) onPublished(...withoutPhoto);
    else announce('The photo still could not be added.');
  }

  /** From the review to the form; from the photo problem on to the published event. */
  function leavePage() {
    if (isBusy()) return;
    if (withoutPhoto) onPublished(...withoutPhoto);
    else setReviewing(false);
  }

  const page = withoutPhoto ? 'photo-problem' : reviewing ? 'review' : 'form';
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
