import { type ContributionDetails } from '@/beacon/contribution/contribution-details';
import { type BusinessEventForm } from '@/business/composer/event-form';
import { eventFieldsOf } from '@/business/composer/event-rules';
import { type ComposerSubject } from '@/business/composer/open-composer';
import { beginSave } from '@/business/kit/save-turns';
import { isSpent, spendKey } from '@/business/kit/spent-keys';
import { mayHaveArrived } from '@/business/kit/unanswered';
import { AT_ONCE, changeInTurn, rememberChange } from '@/common/changes-under-way';
import { type AccessTokenGetter } from '@/data/backend/backend-request';
import { uploadBusinessPhoto } from '@/data/business/business-photos';
import {
  type BusinessEventFields,
  type DashboardEvent,
  listedDay,
} from '@/data/business/business-records';
import { type BusinessRepository } from '@/data/business/business-repository';
import { subjectsOf } from '@/data/business/change-subjects';
import { forgetPostponedDetails } from '@/data/business/postponed-details';
import { reasonText } from '@/data/business/reason-words';
import { announceListingChange } from '@/data/events/listing-changes';
import { newClientKey } from '@/platform/crypto/client-key';
import { type BusinessPhoto } from '@/platform/photos/business-picker';

export interface BusinessEventResult {
  outcome: 'live' | 'already-listed';
  details: ContributionDetails;
}

type Sent =
  | { eventId: string; outcome: BusinessEventResult['outcome'] }
  | { problem: string; isUnanswered?: boolean };

const GONE =
  'This event was published earlier, then cancelled or removed. Find it under Your business.';

const nameOf = (event: DashboardEvent) => ({ title: event.title, date: listedDay(event) });

/** What one open composer sends to the backend. Nothing here rejects. */
export function createEventPublisher(repository: BusinessRepository, subject: ComposerSubject) {
  const { member, businessId } = subject;
  let earlierEvents: DashboardEvent[] = [];
  let keyTriedHere: string | null = null;
  let wasUnanswered = false;
  /** They may have been used before. Only their first event takes its draft along by itself. */
  const usedKeys = new Set<string>();
  const spareKey = newClientKey();

  async function update(eventId: string, fields: BusinessEventFields): Promise<Sent> {
    const updated = await rememberChange(
      eventId,
      repository.updateEvent(businessId, eventId, fields),
    );
    if (!updated.ok) return { problem: reasonText(updated.reason) };
    // Those of a live event are from a try to postpone it that failed, and old by now.
    forgetPostponedDetails(member, businessId, eventId);
    return { eventId: updated.value.eventId, outcome: 'live' };
  }

  async function deletePublishedDrafts() {
    if (usedKeys.size === 0) return;
    const dashboard = await repository.dashboard(businessId, AT_ONCE);
    const drafts = dashboard.ok ? dashboard.value.drafts : [];
    for (const { id, clientKey } of drafts)
      if (usedKeys.has(clientKey)) await repository.deleteDraft(businessId, id);
  }

  async function publishUnder(
    { clientKey, unanswered }: BusinessEventForm,
    fields: BusinessEventFields,
  ) {
    if (clientKey !== keyTriedHere) {
      // The same form may have been sent from elsewhere after this composer opened.
      const dashboard = await repository.dashboard(businessId, AT_ONCE);
      if (!dashboard.ok) return dashboard;
      earlierEvents = dashboard.value.events;
      keyTriedHere = clientKey;
    }
    const answer = await repository.publish(businessId, clientKey, fields);
    if (!answer.ok || answer.value.status === 'already-listed') return answer;
    const isPublished = answer.value.status === 'published';
    const earlier = earlierEvents.find(({ eventId }) => eventId === answer.value.eventId);
    // Of an event that was removed, only what was sent is known.
    const names = earlier ? [nameOf(earlier)] : isPublished ? [] : unanswered;
    const isAnother = names.some(
      ({ title, date }) => title !== fields.title || date !== fields.date,
    );
    // The key was used before this composer opened, or in the other tab, and for another event.
    if (isAnother || (isPublished && !earlier && isSpent(clientKey))) {
      usedKeys.add(clientKey);
      return repository.publish(businessId, spareKey, fields);
    }
    if (earlier) wasUnanswered = true;
    return answer;
  }

  async function publishNew(form: BusinessEventForm, fields: BusinessEventFields): Promise<Sent> {
    const { clientKey } = form;
    const answer = await publishUnder(form, fields);
    if (!answer.ok) {
      const hasGoneOut = clientKey === keyTriedHere;
      const isUnanswered = hasGoneOut && mayHaveArrived(answer.reason);
      wasUnanswered ||= isUnanswered;
      return { problem: reasonText(answer.reason), isUnanswered };
    }
    const { status, eventId } = answer.value;
    if (status === 'published' && wasUnanswered) {
      // This may be the event of the earlier try, without what was changed since.
      const updated = await update(eventId, fields);
      if ('problem' in updated) return updated;
    }
    spendKey(clientKey);
    if (wasUnanswered || status !== 'published') usedKeys.add(clientKey);
    if (status !== 'published' && status !== 'already-listed') return { problem: GONE };
    await deletePublishedDrafts();
    return { eventId, outcome: status === 'published' ? 'live' : 'already-listed' };
  }

  return {
    async send(form: BusinessEventForm): Promise<Sent> {
      const fields = eventFieldsOf(form);
      const sent = await (subject.eventId
        ? update(subject.eventId, fields)
        : rememberChange(subjectsOf(businessId), publishNew(form, fields)));
      if ('outcome' in sent && sent.outcome === 'live') announceListingChange();
      return sent;
    },

    /** Also true when the event has a newer one. `turn` is that of the press on Publish. */
    async addPhoto(
      photo: BusinessPhoto,
      eventId: string,
      getAccessToken?: AccessTokenGetter,
      turn?: number,
    ): Promise<boolean> {
      const save = beginSave(eventId, turn);
      const token = await getAccessToken?.().catch(() => null);
      const url = await uploadBusinessPhoto(businessId, photo, token);
      const added = await changeInTurn(`photo ${eventId}`, async () => {
        if (!save.isDue('photo')) return true;
        if (!url || !(await repository.setEventImage(businessId, eventId, url)).ok) return false;
        save.noteArrival({ photo });
        return true;
      });
      // The Feed has read the event already, without its photo.
      if (added) announceListingChange();
      return added;
    },
  };
}
