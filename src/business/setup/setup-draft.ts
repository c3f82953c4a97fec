import { storedTexts } from '@/business/kit/stored-fields';
import { type BusinessCategory, isBusinessCategory } from '@/data/business/business-categories';
import {
  type BusinessFields,
  type BusinessPlaceMatch,
  type BusinessPresence,
} from '@/data/business/business-records';
import { type PageProfile } from '@/data/business/connection-records';
import { newClientKey } from '@/platform/crypto/client-key';
import { type BusinessPhoto } from '@/platform/photos/business-picker';

export const SETUP_STEPS = ['who', 'where', 'about', 'review'] as const;

export const SETUP_TEXTS = [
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
export interface BusinessSetupDraft extends Record<(typeof SETUP_TEXTS)[number], string> {
  /** Goes with every Finish of this draft, so that it makes one business. */
  clientKey: string;
  /** What each Finish sent whose answer is not known: its business may exist. */
  unanswered: BusinessFields[];
  /** Once its business is made: only the pictures are still to be added. */
  businessId: string | null;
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
export const setupCategoryOf = (value: unknown) => (isBusinessCategory(value) ? value : '');

export function newSetupDraft(): BusinessSetupDraft {
  return {
    ...storedTexts({}, SETUP_TEXTS),
    clientKey: newClientKey(),
    unanswered: [],
    businessId: null,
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
    category: setupCategoryOf(profile.category),
    placeName: texts.name,
    presence: profile.street !== undefined || profile.city !== undefined ? 'place' : 'multiple',
  };
}
