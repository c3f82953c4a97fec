import {
  type BusinessEventForm,
  formOfDraft,
  formOfEvent,
  formOfPostponed,
  toEventForm,
} from '@/business/composer/event-form';
import { draftFieldsOf, type KnownPlaces } from '@/business/composer/event-rules';
import { type FormOwner, loadEventForm, removeEventForm } from '@/business/composer/form-store';
import { countWritings } from '@/business/kit/useWrittenForm';
import { AT_ONCE, waitForChange } from '@/common/changes-under-way';
import { type AccessTokenGetter } from '@/data/backend/backend-request';
import { listedDay } from '@/data/business/business-records';
import { type BusinessRepository } from '@/data/business/business-repository';
import { readPostponedDetails } from '@/data/business/postponed-details';
import { reasonText } from '@/data/business/reason-words';
import { createDefaultEventRepository } from '@/data/events/event-repository';
import { newClientKey } from '@/platform/crypto/client-key';

/** With an event id it edits that event; with a draft key it goes on from that draft. */
export interface ComposerSubject extends FormOwner {
  eventId?: string;
  draftKey?: string;
}

export interface OpenedComposer extends KnownPlaces {
  /** `countWritings` as the composer began to open. */
  since: number;
  businessName: string;
  postponed: { earlierDay: string; hasDetails: boolean } | null;
  form: BusinessEventForm;
}

const savesAs = (form: BusinessEventForm) => JSON.stringify(draftFieldsOf(form));

/** What the composer starts from, or the sentence that says why it can’t. */
export async function openComposer(
  repository: BusinessRepository,
  subject: ComposerSubject,
  getAccessToken?: AccessTokenGetter,
): Promise<OpenedComposer | { problem: string }> {
  const { member, businessId, eventId, draftKey } = subject;
  const since = countWritings();
  const onPhone = await loadEventForm(subject);
  const change = await waitForChange(eventId || draftKey || onPhone?.clientKey);
  // Nobody knows yet what it leaves on the phone, and what is saved over it could be lost.
  if (change === 'under-way') return { problem: reasonText('network') };
  const dashboard = await repository.dashboard(businessId, AT_ONCE);
  if (!dashboard.ok) return { problem: reasonText(dashboard.reason) };

  const { business, drafts, events } = dashboard.value;
  const clientKey = draftKey || newClientKey();
  const opened = {
    since,
    businessName: business.name,
    usualPlace: business.usualPlace ?? null,
    currentPlace: null,
    postponed: null,
  };

  if (!eventId) {
    const typed = await loadEventForm(subject);
    const draft = drafts.find((each) => each.clientKey === (draftKey || typed?.clientKey));
    const saved = draft && formOfDraft(draft, opened.usualPlace);
    if (!draftKey && typed && saved && savesAs(typed) === savesAs(saved)) {
      // Its answer was lost, and the next event must not be saved over it.
      removeEventForm(subject, typed.clientKey);
      return { ...opened, form: toEventForm(clientKey) };
    }
    // What is on the phone was typed after its draft was saved.
    const isTyped = !draftKey || typed?.clientKey === draftKey;
    return { ...opened, form: (isTyped ? typed : saved) ?? toEventForm(clientKey) };
  }

  const listed = events.find((each) => each.eventId === eventId);
  if (listed?.when === 'postponed') {
    const earlierDay = listedDay(listed);
    const details = await readPostponedDetails(member, businessId, eventId, earlierDay);
    return {
      ...opened,
      currentPlace: listed.venueName,
      postponed: { earlierDay, hasDetails: details !== null },
      form: formOfPostponed(clientKey, listed, details),
    };
  }

  const event = await createDefaultEventRepository(undefined, getAccessToken)
    .getEvent(eventId)
    .catch(() => null);
  if (!event) return { problem: 'Couldn’t open this event. Try again.' };
  const currentPlace = (event.venue ?? event.statedPlace ?? event.locality)?.name ?? null;
  return { ...opened, currentPlace, form: formOfEvent(clientKey, event) };
}
