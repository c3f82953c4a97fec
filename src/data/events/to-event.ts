/*
 * Turns one backend row into an event, or into null when it lacks an id, a title or a usable
 * place. Columns are treated as unknown whatever their declared types, and small readers give
 * undefined or a plain default for a value of the wrong kind. `toEvent` settles id, title and
 * place first, then has `toEventFields` work out the rest, where several fields depend on one
 * another. `withoutMissing` finally strips undefined keys, so that a detail the row lacks is an
 * absent key.
 */
import { isValidPoint } from '@/common/geography';
import { isTimeZoneName, parseZonedDateKey } from '@/common/zoned-time';
import { parseEventTime } from '@/data/events/chronology';
import {
  categoryMembership,
  DECK_IMAGE_ROLES,
  type Event,
  type EventBusiness,
  isEventCategory,
  type SocialFind,
} from '@/data/events/event';
import { plainText } from '@/data/events/plain-text';

/** An event as the backend tells it. Columns that a backend lacks are missing. */
export interface EventRow {
  id: string;
  /**
   * Decides how the place is read: with a text here the venue must come along, otherwise
   * `locality` is used.
   */
  venue_id: string | null;
  title: string;
  description: string | null;
  category: string;
  categories: string[] | null;
  starts_at: string;
  /**
   * Only an explicit false makes the start unknown; a missing value counts as known.
   */
  start_time_known: boolean;
  time_zone?: string | null;
  local_date?: string | null;
  time_qualifier?: string | null;
  origin: string | null;
  ends_at: string | null;
  deal_summary: string | null;
  price_or_cover: string | null;
  image_url: string | null;
  image_aspect: number | string | null;
  image_card_url?: string | null;
  image_detail_url?: string | null;
  deck_image_url?: string | null;
  deck_image_aspect?: number | string | null;
  deck_image_role?: string | null;
  source_url: string | null;
  source_title: string | null;
  source_captured_at: string | null;
  /**
   * Only whether it is filled matters; the time itself is not passed on.
   */
  awaiting_confirmation_at?: string | null;
  community_start?: CommunityStartRow | null;
  ticket_url: string | null;
  tags: string[] | null;
  publication_basis?: string | null;
  social_posted_by?: string | null;
  community_evidence?: string | null;
  community_contributor_link?: string | null;
  venue: VenueRow | null;
  business?: { slug: string; name: string } | null;
  locality: LocalityRow | null;
}

interface CommunityStartRow {
  /**
   * Two-digit hours and minutes on a 24-hour clock: `07:30` is read, `7:30` is refused.
   */
  local_start: string;
  starts_at: string;
  supporters: number;
  disputed?: boolean;
  /**
   * When it is one of the known words it wins over the status worked out from supporters and
   * dispute.
   */
  status?: string;
  against?: number;
}

export interface VenueRow {
  id: string;
  slug: string;
  name: string;
  address: string | null;
  city: string;
  state: string;
  latitude: number | null;
  longitude: number | null;
  photo_url?: string | null;
  logo_url: string | null;
  kind: string | null;
  location_precision: string | null;
  /** Only in reads of an area. */
  discovery_latitude?: number | null;
  discovery_longitude?: number | null;
}

interface LocalityRow {
  id: string;
  name: string;
  state: string;
  /** Only in reads of an area. */
  anchor_latitude?: number | null;
  anchor_longitude?: number | null;
}

/** The row's types are the backend's promise: whatever breaks it reads as missing. */
type Unchecked<Row> = { readonly [Column in keyof Row]?: unknown };

/**
 * Lists pass as well; their named columns then read as undefined. The type parameter only names
 * the columns and checks none of their values.
 */
function recordOf<Row>(value: Row | unknown): Unchecked<Row> | null {
  return typeof value === 'object' && value !== null ? value : null;
}

/**
 * Keeps empty text. The two readers below differ there: `wordsOf` gives empty text for a missing
 * value too, while `filledTextOf` takes empty text as missing.
 */
const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

const wordsOf = (value: unknown) => textOf(value) ?? '';

const filledTextOf = (value: unknown) => textOf(value) || undefined;

/**
 * Returns the member of the list and not the value, so the result has the narrow type without a
 * cast.
 */
const oneOf = <T extends string>(allowed: readonly T[], value: unknown) =>
  allowed.find((each) => each === value);

/** Width over height, which some columns give as text. */
function aspectOf(value: unknown): number | undefined {
  // `Number` ignores blanks around the digits, so ` 1.5 ` gives 1.5, and turns empty text into 0,
  // which the test for more than 0 then refuses.
  const aspect = typeof value === 'string' ? Number(value) : value;
  return typeof aspect === 'number' && Number.isFinite(aspect) && aspect > 0 ? aspect : undefined;
}

/**
 * Fractions and values that are no number count as 0, and so do negative ones: both 1.5 and -3
 * give 0.
 */
const countOf = (value: unknown) => (Number.isInteger(value) ? Math.max(0, value as number) : 0);

function withoutMissing<T extends object>(record: T): T {
  const kept: Partial<T> = {};
  // Only undefined is dropped; null, false and empty text are values that an event may hold.
  for (const key in record) if (record[key] !== undefined) kept[key] = record[key];
  return kept as T;
}

const COMMUNITY_START_STATUSES = ['supplied', 'confirmed', 'disputed'] as const;

type CommunityTime = Required<Pick<Event, 'startTime' | 'startTimeSource' | 'communityStart'>>;

/** Nothing unless all that a start time needs is there. */
function readCommunityTime(value: unknown): CommunityTime | undefined {
  const given = recordOf<CommunityStartRow>(value);
  const startTime = textOf(given?.starts_at);
  const localStart = textOf(given?.local_start);
  const supporters = countOf(given?.supporters);
  const isClock = localStart !== undefined && /^([01]\d|2[0-3]):[0-5]\d$/.test(localStart);
  // A count of 0 fails here too, so a start that nobody supports is ignored.
  if (!given || !startTime || parseEventTime(startTime) === null || !isClock || !supporters) {
    return undefined;
  }
  const disputed = given.disputed === true;
  // A dispute outranks any number of supporters: 3 of them with a dispute give `disputed`, 2
  // without one `confirmed`, and 1 `supplied`.
  const status = disputed ? 'disputed' : supporters >= 2 ? 'confirmed' : 'supplied';
  return {
    startTime,
    startTimeSource: 'community',
    communityStart: {
      localStart,
      supporters,
      disputed,
      status: oneOf(COMMUNITY_START_STATUSES, given.status) ?? status,
      against: countOf(given.against),
    },
  };
}

/**
 * What stands before `facebook.com` must end in a dot and a slash must follow, so
 * `m.facebook.com/` matches and `notfacebook.com/` does not.
 */
const FACEBOOK_POST = /^https:\/\/(?:[a-z\d-]+\.)*facebook\.com\//i;

function readSocialFind(row: Unchecked<EventRow>): SocialFind | undefined {
  const postedBy = textOf(row.social_posted_by)?.trim();
  if (row.publication_basis !== 'social-find' || !postedBy) return undefined;
  return FACEBOOK_POST.test(wordsOf(row.source_url))
    ? { postedBy, onFacebook: true }
    : { postedBy };
}

function readBusiness(value: unknown): EventBusiness | undefined {
  const given = recordOf<EventBusiness>(value);
  const slug = textOf(given?.slug);
  const name = textOf(given?.name);
  return slug === undefined || name === undefined ? undefined : { slug, name };
}

type EventFields = Omit<Event, 'venueId' | 'venue' | 'locality' | 'statedPlace'>;

function toEventFields(row: Unchecked<EventRow>, id: string, title: string): EventFields {
  const category = isEventCategory(row.category) ? row.category : 'other';
  const untimed = row.start_time_known === false;
  // Read only for an untimed event, so a community start never replaces a start time that is
  // known.
  const communityTime = untimed ? readCommunityTime(row.community_start) : undefined;
  // False again once a community start is accepted, which then leaves out both `startTimeKnown`
  // and `timeQualifier`.
  const lacksStart = untimed && !communityTime;
  const timeZone = isTimeZoneName(row.time_zone) ? row.time_zone : undefined;
  const fromCommunity = row.origin === 'community-beacon';
  const evidence = fromCommunity ? oneOf(['photo', 'typed'], row.community_evidence) : undefined;
  const link = evidence === 'typed' ? textOf(row.community_contributor_link) : undefined;
  const description = textOf(row.description);
  const imageUrl = textOf(row.image_url);
  const deckImageUrl = filledTextOf(row.deck_image_url);
  const deckImageAspect = aspectOf(row.deck_image_aspect);
  const deckImageRole = oneOf(DECK_IMAGE_ROLES, row.deck_image_role);
  // Picture, aspect and role come together or not at all: an unknown role also removes a good
  // address and aspect.
  const hasDeckImage = deckImageUrl && deckImageAspect && deckImageRole;

  return withoutMissing<EventFields>({
    id,
    title,
    category,
    categories: categoryMembership(category, Array.isArray(row.categories) ? row.categories : []),
    startTime: communityTime?.startTime ?? wordsOf(row.starts_at),
    startTimeKnown: lacksStart ? false : undefined,
    timeQualifier: lacksStart ? oneOf(['tonight'], row.time_qualifier) : undefined,
    timeZone,
    localDate: timeZone && parseZonedDateKey(row.local_date) ? textOf(row.local_date) : undefined,
    origin: fromCommunity ? 'community-beacon' : undefined,
    communityEvidence: evidence,
    contributorLink: link && /^https:\/\//i.test(link) ? link : undefined,
    awaitingConfirmation:
      !fromCommunity && filledTextOf(row.awaiting_confirmation_at) ? true : undefined,
    socialFind: fromCommunity ? undefined : readSocialFind(row),
    business: fromCommunity ? undefined : readBusiness(row.business),
    tags: Array.isArray(row.tags) ? row.tags.filter((tag) => typeof tag === 'string') : [],
    description: (description && plainText(description)) || undefined,
    endTime: textOf(row.ends_at),
    dealSummary: textOf(row.deal_summary),
    priceOrCover: textOf(row.price_or_cover),
    imageUrl,
    imageAspect: aspectOf(row.image_aspect),
    imageCardUrl: imageUrl ? textOf(row.image_card_url) : undefined,
    imageDetailUrl: imageUrl ? textOf(row.image_detail_url) : undefined,
    deckImageUrl: hasDeckImage ? deckImageUrl : undefined,
    deckImageAspect: hasDeckImage ? deckImageAspect : undefined,
    deckImageRole: hasDeckImage ? deckImageRole : undefined,
    sourcePostUrl: textOf(row.source_url),
    sourceTitle: textOf(row.source_title),
    sourceCapturedAt: textOf(row.source_captured_at),
    ticketUrl: textOf(row.ticket_url),
    startTimeSource: communityTime?.startTimeSource,
    communityStart: communityTime?.communityStart,
  });
}

type PlaceFields = Pick<Event, 'venueId' | 'venue' | 'locality' | 'statedPlace'>;

/** A confirmed venue, a place that is stated without a spot on the map, or only a town. */
function readPlace(row: Unchecked<EventRow>): PlaceFields | null {
  const venueId = textOf(row.venue_id);
  if (venueId === undefined) {
    const town = recordOf<LocalityRow>(row.locality);
    const locality = town && {
      id: wordsOf(town.id),
      name: wordsOf(town.name),
      state: wordsOf(town.state),
    };
    // Passes null on when there is no town either, and the event is then dropped.
    return locality && { venueId: null, venue: null, locality };
  }
  const place = recordOf<VenueRow>(row.venue);
  // A venue id whose venue did not come gives no place, even if the row also has a town.
  if (!place) return null;
  const id = wordsOf(place.id);
  const stated = {
    name: wordsOf(place.name),
    address: textOf(place.address) ?? null,
    city: wordsOf(place.city),
    state: wordsOf(place.state),
  };
  const logoUrl = textOf(place.logo_url);
  const point = { latitude: place.latitude, longitude: place.longitude };
  if (!isValidPoint(point)) {
    // The row's venue id moves to `placeId` and `venueId` becomes null, so the event is tied to no
    // venue on the map. The town takes the place's own id with the name of its city.
    return {
      venueId: null,
      venue: null,
      locality: { id, name: stated.city, state: stated.state },
      statedPlace: withoutMissing({ ...stated, placeId: venueId, logoUrl }),
    };
  }
  return {
    venueId,
    venue: withoutMissing({
      id,
      slug: wordsOf(place.slug),
      ...stated,
      ...point,
      logoUrl,
      photoUrl: textOf(place.photo_url),
      kind: textOf(place.kind),
      locationPrecision: textOf(place.location_precision),
    }),
  };
}

/** Nothing for a row without a usable place: lists leave it out. */
export function toEvent(given: EventRow): Event | null {
  const row = recordOf<EventRow>(given);
  const id = filledTextOf(row?.id);
  const title = textOf(row?.title);
  const place = row && readPlace(row);
  // Empty text passes as a title but not as an id.
  if (!place || id === undefined || title === undefined) return null;
  // The place is spread last; its fields are left out of `EventFields`, so neither part overwrites
  // the other.
  return { ...toEventFields(row, id, title), ...place };
}
