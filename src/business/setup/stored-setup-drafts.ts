/*
 * Reads setup drafts back from the phone's storage and builds the keys they are kept under. Stored
 * data is taken as unknown, so each field is checked or replaced by a default.
 */
import { storedPlaceMatch, storedRows, storedTexts } from '@/business/kit/stored-fields';
import {
  type BusinessSetupDraft,
  SETUP_STEPS,
  SETUP_TEXTS,
  setupCategoryOf,
} from '@/business/setup/setup-draft';
import { isUuid } from '@/common/uuid';
import { isRow, nonBlank } from '@/data/backend/row-fields';
import { newClientKey } from '@/platform/crypto/client-key';
import { type BusinessPhoto } from '@/platform/photos/business-picker';
import { findKeptPhoto } from '@/platform/photos/kept-photo';
import { createStoredRecords } from '@/platform/storage/stored-records';

/**
 * A row without an address counts as no photo.
 */
function storedPhoto(stored: unknown): BusinessPhoto | null {
  if (!isRow(stored) || !nonBlank(stored.uri)) return null;
  return findKeptPhoto(storedTexts(stored, ['uri', 'mimeType']));
}

/**
 * Only a missing row or an unknown step discards the whole draft. A valid `clientKey` must survive
 * the reading, since it is what keeps a repeated Finish to one business.
 */
export function readSetupDraft(stored: unknown): BusinessSetupDraft | null {
  if (!isRow(stored)) return null;
  const step = SETUP_STEPS.find((each) => each === stored.step);
  if (!step) return null;
  const { clientKey, presence, suggestion } = stored;
  return {
    ...storedTexts(stored, SETUP_TEXTS),
    clientKey: isUuid(clientKey) ? clientKey : newClientKey(),
    unanswered: storedRows(stored.unanswered),
    businessId: nonBlank(stored.businessId),
    step,
    category: setupCategoryOf(stored.category),
    presence: presence === 'multiple' || presence === 'service_area' ? presence : 'place',
    venue: storedPlaceMatch(stored.venue),
    logo: storedPhoto(stored.logo),
    cover: storedPhoto(stored.cover),
    suggestion: isRow(suggestion) ? suggestion : null,
  };
}

export const setupDrafts = createStoredRecords({ read: readSetupDraft });

/**
 * Each member has one draft per connection and one without: member 'm1' with no connection gets
 * 'saltmere.business-setup.v1:m1:manual'.
 */
export function setupDraftKey(memberId: string | undefined, connectionId: string | null): string {
  return `saltmere.business-setup.v1:${memberId ?? ''}:${connectionId ?? 'manual'}`;
}
