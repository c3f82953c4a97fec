/**
 * Keeps the business categories in one list, from which the key type, the check and the label
 * lookup all follow, so an added entry reaches them without further changes.
 */
export const BUSINESS_CATEGORIES = [
  { key: 'restaurant-bar', label: 'Restaurant or bar' },
  { key: 'music-venue', label: 'Music or event venue' },
  { key: 'performer', label: 'Band or performer' },
  { key: 'organizer', label: 'Event organizer' },
  { key: 'arts-culture', label: 'Arts and culture' },
  { key: 'community', label: 'Community group' },
  { key: 'shop', label: 'Shop' },
  { key: 'recreation', label: 'Recreation or tours' },
  { key: 'other', label: 'Something else' },
] as const;

export type BusinessCategory = (typeof BUSINESS_CATEGORIES)[number]['key'];

export function isBusinessCategory(value: unknown): value is BusinessCategory {
  return BUSINESS_CATEGORIES.some(({ key }) => key === value);
}

/**
 * A missing key or one that is not in the list reads as 'Business'.
 */
export function businessCategoryLabel(category?: string | null): string {
  return BUSINESS_CATEGORIES.find(({ key }) => key === category)?.label ?? 'Business';
}
