/*
 * Keeps the unfinished form of a new event on the device, under a key made of member and business.
 * Failures end here: a load gives null, while storing and removing return at once and drop their
 * errors.
 */
import { type BusinessEventForm, toEventForm } from '@/business/composer/event-form';
import { isUuid } from '@/common/uuid';
import { isRow } from '@/data/backend/row-fields';
import { newClientKey } from '@/platform/crypto/client-key';
import { createStoredRecords } from '@/platform/storage/stored-records';

/** The form of a brand-new event, one for each member and business. Nothing here rejects. */

export interface FormOwner {
  member: string;
  businessId: string;
}

const forms = createStoredRecords({
  read: (stored) =>
    isRow(stored)
      ? toEventForm(isUuid(stored.clientKey) ? stored.clientKey : newClientKey(), stored)
      : null,
});

export const eventFormKey = ({ member, businessId }: FormOwner) =>
  `saltmere.business-event.v1:${member}:${businessId}:new`;

const nothing = () => null;

export function loadEventForm(owner: FormOwner): Promise<BusinessEventForm | null> {
  return forms.load(eventFormKey(owner)).catch(nothing);
}

export function storeEventForm(owner: FormOwner, form: BusinessEventForm): void {
  forms.replace(eventFormKey(owner), form).catch(nothing);
}

/** Only the form with this client key: another is another event’s. */
export function removeEventForm(owner: FormOwner, clientKey: string): void {
  // Load and remove share one turn, so that no other form is stored between the comparison and the
  // removal.
  forms
    .inOneTurn(async ({ load, remove }) => {
      // If the read fails, the fallback carries the wanted key, so the record is removed anyway. A
      // record read as null is left alone.
      const stored = await load(eventFormKey(owner)).catch(() => ({ clientKey }));
      if (stored?.clientKey === clientKey) await remove(eventFormKey(owner));
    })
    .catch(nothing);
}
