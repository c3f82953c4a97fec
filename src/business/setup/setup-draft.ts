import { storedPlaceMatch, storedRows, storedTexts } from '@/business/kit/stored-fields';
import { setupFieldsOf } from '@/business/setup/setup-fields';
import { isUuid } from '@/common/uuid';
import { isRow, nonBlank } from '@/data/backend/row-fields';
import { type BusinessCategory, isBusinessCategory } from '@/data/business/business-categories';
import {
  type BusinessFields,
  type BusinessPlaceMatch,
  type BusinessPresence,
} from '@/data/business/business-records';
import { type PageProfile } from '@/data/business/connection-records';
import { newClientKey } from '@/platform/crypto/client-key';
import { type BusinessPhoto } from '@/platform/photos/business-picker';
import { createStoredRecords } from '@/platform/storage/stored-records';

const SETUP_STEPS = ['who', 'where', 'about', 'review'] as const;

const TEXTS = [
  'name',
  'placeName',
  'street',
  'city',
  'serviceArea',
  'description',
  'phone',
  'website',
  'hours',
] as const;

/** Its texts are as they were typed. */
export interface BusinessSetupDraft extends Record<(typeof TEXTS)[number], string> {
  /** Goes with every Finish of this draft, so that it makes one business. */
  clientKey: string;
  /** What each Finish sent whose answer is not known: its business may exist. */
  unanswered: BusinessFields[];
  step: (typeof SETUP_STEPS)[number];
  category: BusinessCategory | '';
  presence: BusinessPresence;
  venue: BusinessPlaceMatch | null;
  logo: BusinessPhoto | null;
  cover: BusinessPhoto | null;
  /** The Facebook Page’s profile that it was filled from. */
  suggestion: PageProfile | null;
}

/** A Page names its category in Facebook’s words, which the backend would refuse. */
const categoryOf = (value: unknown) => (isBusinessCategory(value) ? value : '');

export function newSetupDraft(): BusinessSetupDraft {
  return {
    ...storedTexts({}, TEXTS),
    clientKey: newClientKey(),
    unanswered: [],
    step: 'who',
    category: '',
    presence: 'place',
    venue: null,
    logo: null,
    cover: null,
    suggestion: null,
  };
}

export function draftOfProfile(profile: PageProfile): BusinessSetupDraft {
  const texts = storedTexts({ ...profile }, [
    'name',
    'description',
    'phone',
    'website',
    'street',
    'city',
  ]);
  return {
    ...newSetupDraft(),
    ...texts,
    step: 'review',
    suggestion: profile,
    category: categoryOf(profile.category),
    placeName: texts.name,
    presence: profile.street !== undefined || profile.city !== undefined ? 'place' : 'multiple',
  };
}

function storedPhoto(stored: unknown): BusinessPhoto | null {
  return isRow(stored) && nonBlank(stored.uri) ? storedTexts(stored, ['uri', 'mimeType']) : null;
}

function readSetupDraft(stored: unknown): BusinessSetupDraft | null {
  if (!isRow(stored)) return null;
  const step = SETUP_STEPS.find((each) => each === stored.step);
  if (!step) return null;
  const { clientKey, presence, suggestion } = stored;
  const draft: BusinessSetupDraft = {
    ...storedTexts(stored, TEXTS),
    clientKey: isUuid(clientKey) ? clientKey : newClientKey(),
    unanswered: storedRows(stored.unanswered),
    step,
    category: categoryOf(stored.category),
    presence: presence === 'multiple' || presence === 'service_area' ? presence : 'place',
    venue: storedPlaceMatch(stored.venue),
    logo: storedPhoto(stored.logo),
    cover: storedPhoto(stored.cover),
    suggestion: isRow(suggestion) ? suggestion : null,
  };
  // Earlier versions stored only that a Finish went out: most likely with what is there now.
  return stored.unanswered === true ? { ...draft, unanswered: [setupFieldsOf(draft)] } : draft;
}

export const setupDrafts = createStoredRecords({ read: readSetupDraft });

export function setupDraftKey(memberId: string | undefined, connectionId: string | null): string {
  return `saltmere.business-setup.v1:${memberId ?? ''}:${connectionId ?? 'manual'}`;
}
