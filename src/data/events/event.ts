/** The event record that every list, card, map pin and page shows. */

export const EVENT_CATEGORIES = [
  'live-music',
  'food-deals',
  'nightlife',
  'trivia-and-games',
  'sports',
  'markets-and-festivals',
  'arts-and-culture',
  'classes-and-workshops',
  'kids-and-family',
  'community',
  'other',
] as const;

export type EventCategory = (typeof EVENT_CATEGORIES)[number];

export const EVENT_CATEGORY_LABELS: Record<EventCategory, string> = {
  'live-music': 'Live Music',
  'food-deals': 'Food & Drink',
  nightlife: 'Nightlife',
  'trivia-and-games': 'Trivia & Games',
  sports: 'Sports',
  'markets-and-festivals': 'Markets & Festivals',
  'arts-and-culture': 'Arts & Culture',
  'classes-and-workshops': 'Classes & Workshops',
  'kids-and-family': 'Kids & Family',
  community: 'Community',
  other: 'Other',
};

export function isEventCategory(value: unknown): value is EventCategory {
  return (EVENT_CATEGORIES as readonly unknown[]).includes(value);
}

export function eventCategoryLabel(key: string): string {
  return isEventCategory(key) ? EVENT_CATEGORY_LABELS[key] : EVENT_CATEGORY_LABELS.other;
}

/** The categories among the primary key and the extra ones, each once, in display order. */
export function categoryMembership(
  primary: string,
  extras?: readonly string[] | null,
): EventCategory[] {
  return EVENT_CATEGORIES.filter((key) => key === primary || extras?.includes(key));
}

/** What a deck's hero picture shows. */
export const DECK_IMAGE_ROLES = ['event', 'performer', 'organizer', 'venue'] as const;

type DeckImageRole = (typeof DECK_IMAGE_ROLES)[number];

export interface EventVenue {
  id: string;
  slug: string;
  name: string;
  address: string | null;
  city: string;
  state: string;
  latitude: number;
  longitude: number;
  logoUrl?: string;
  photoUrl?: string;
  /** "venue", "address" or "area". */
  kind?: string;
  /** "exact" or "approximate". */
  locationPrecision?: string;
}

export interface Locality {
  id: string;
  name: string;
  state: string;
}

/** A place that the listing names, without a confirmed spot on the map. */
export interface StatedPlace {
  name: string;
  address: string | null;
  city: string;
  state: string;
  placeId: string;
  logoUrl?: string;
}

export interface SocialFind {
  postedBy: string;
  onFacebook?: true;
}

export interface EventBusiness {
  slug: string;
  name: string;
}

type CommunityStartStatus = 'supplied' | 'confirmed' | 'disputed';

/** A start time that members supplied for a listing without one. */
export interface CommunityStart {
  /** 24-hour clock, "19:30". */
  localStart: string;
  supporters: number;
  disputed: boolean;
  status: CommunityStartStatus;
  against: number;
}

export interface Event {
  id: string;
  title: string;
  category: EventCategory;
  categories?: EventCategory[];
  /** ISO 8601, as the backend wrote it: it may not parse. */
  startTime: string;
  startTimeKnown?: false;
  timeQualifier?: 'tonight';
  timeZone?: string;
  localDate?: string;
  origin?: 'community-beacon';
  communityEvidence?: 'photo' | 'typed';
  contributorLink?: string;
  awaitingConfirmation?: true;
  socialFind?: SocialFind;
  business?: EventBusiness;
  tags: string[];
  description?: string;
  endTime?: string;
  dealSummary?: string;
  priceOrCover?: string;
  imageUrl?: string;
  /** Width over height. */
  imageAspect?: number;
  imageCardUrl?: string;
  imageDetailUrl?: string;
  deckImageUrl?: string;
  deckImageAspect?: number;
  deckImageRole?: DeckImageRole;
  sourcePostUrl?: string;
  sourceTitle?: string;
  sourceCapturedAt?: string;
  ticketUrl?: string;
  startTimeSource?: 'community';
  communityStart?: CommunityStart;
  /** The confirmed venue; without one, both are null and `locality` is there. */
  venueId: string | null;
  venue: EventVenue | null;
  locality?: Locality;
  statedPlace?: StatedPlace;
}
