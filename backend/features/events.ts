/*
 * Holds the events table and turns the planned events of the program into its rows. seed plans
 * events around the current time and passes each through toEventRow, which sets defaults and then
 * lays source, picture and deck columns over them. Other features share the table: they look rows
 * up with findEvent, test them with isOver, build them with toEventRow and recompute
 * community_start with startFromMembers. The sees rule is separate from findEvent, so code that
 * looks up a row has to check visibility itself where it matters.
 */
import { parseZonedDateKey, zonedInstant } from '@/common/zoned-time';

import { type Call, type Feature, forEveryone, type State, type Table } from '../feature';
import { ids } from '../ids';
import { MEMBERS } from '../program/people';
import { LOCALITIES, VENUES } from '../program/places';
import { type PlannedEvent, planEvents } from '../program/plan';
import { isHiddenFrom } from './community/hidden-members';

/**
 * disputed and status both follow from supporters and against, so build a new one with
 * startFromMembers rather than changing a count in place.
 */
export interface CommunityStart {
  local_start: string;
  starts_at: string;
  supporters: number;
  disputed: boolean;
  status: 'supplied' | 'confirmed' | 'disputed';
  against: number;
}

interface FlyerColumns extends Pick<PlannedEvent, 'art' | 'repeats'> {
  name: string;
  aspect: number;
}

export interface EventRow {
  id: string;
  venue_id: string | null;
  locality_id: string | null;
  business_id: string | null;
  title: string;
  description: string | null;
  category: string;
  categories: string[];
  starts_at: string;
  start_time_known: boolean;
  time_zone: string | null;
  local_date: string | null;
  time_qualifier: string | null;
  origin: string | null;
  ends_at: string | null;
  deal_summary: string | null;
  price_or_cover: string | null;
  image_url: string | null;
  image_aspect: number | null;
  image_card_url: string | null;
  image_detail_url: string | null;
  deck_image_url: string | null;
  deck_image_aspect: number | null;
  deck_image_role: string | null;
  source_url: string | null;
  source_title: string | null;
  source_captured_at: string | null;
  awaiting_confirmation_at: string | null;
  community_start: CommunityStart | null;
  ticket_url: string | null;
  tags: string[];
  publication_basis: string | null;
  social_posted_by: string | null;
  community_evidence: string | null;
  community_contributor_link: string | null;

  /** Only listed events are found; the others are known to those who saved them. */
  status: 'listed' | 'cancelled' | 'postponed';
  status_message: string | null;
  /** The member who posted it. */
  posted_by: string | null;
  /** Posted through the app since the backend started. */
  just_posted?: true;
  /** The start that others had supplied before anybody signed in here. */
  first_start: CommunityStart | null;
  /** When tickets go on sale; "over" when there are none any more. */
  sale: string | null;
  /** Its flyer, which listings that come back share. */
  flyer: FlyerColumns | null;
}

export const events: Table<EventRow> = {
  name: 'events',
  columns: {
    id: 'uuid',
    venue_id: 'uuid',
    title: 'text',
    description: 'text',
    category: 'text',
    categories: 'texts',
    starts_at: 'time',
    start_time_known: 'boolean',
    time_zone: 'text',
    local_date: 'text',
    time_qualifier: 'text',
    origin: 'text',
    ends_at: 'time',
    deal_summary: 'text',
    price_or_cover: 'text',
    image_url: 'text',
    image_aspect: 'number',
    image_card_url: 'text',
    image_detail_url: 'text',
    deck_image_url: 'text',
    deck_image_aspect: 'number',
    deck_image_role: 'text',
    source_url: 'text',
    source_title: 'text',
    source_captured_at: 'time',
    awaiting_confirmation_at: 'time',
    community_start: 'json',
    ticket_url: 'text',
    tags: 'texts',
    publication_basis: 'text',
    social_posted_by: 'text',
    community_evidence: 'text',
    community_contributor_link: 'text',
  },
  key: ['id'],
  joins: { venues: 'venue_id', business_profiles: 'business_id', localities: 'locality_id' },
  readers: 'everyone',
  // isHiddenFrom answers false for a signed-out caller and for an event without a poster, so in
  // these cases status alone decides.
  sees: (event, call) => event.status === 'listed' && !isHiddenFrom(call, event.posted_by),
};

/**
 * The given id is lower-cased, so a uuid in capitals still finds its row. Events of every status
 * are returned, including those hidden from the caller; undefined means there is no such row.
 */
export function findEvent(state: State, id: string): EventRow | undefined {
  return state.rows(events).find((event) => event.id === id.toLowerCase());
}

/** An event without an end lasts until its day is over, like one without a time. */
export function isOver(event: EventRow, state: State): boolean {
  // Without an end, 24 hours are added to the start: an event that starts at 20:00 counts as over
  // from 20:00 the next day. With an end, it is over at that very instant.
  const end = event.ends_at ?? event.starts_at;
  const spare = event.ends_at ? 0 : 86_400_000;
  return Date.parse(end) + spare <= state.now().getTime();
}

export function statusNotice(event: EventRow) {
  const venue = Object.entries(VENUES).find(([slug]) => ids.venue(slug) === event.venue_id)?.[1];
  return {
    id: event.id,
    title: event.title,
    localDate: event.local_date,
    venueName: venue?.name ?? null,
    kind: event.status,
    message: event.status_message,
  };
}

/**
 * An instant on a whole second ends as in 18:00:00+00:00, while one with milliseconds keeps its
 * fraction and its Z, so compare parsed times and not the texts.
 */
export const timestamp = (instant: number) =>
  new Date(instant).toISOString().replace('.000Z', '+00:00');

/**
 * flyer is the aspect ratio as well as the sign that there is a flyer. Columns left out here keep
 * the null that toEventRow gave them.
 */
function pictureColumns(planned: PlannedEvent, origin: string) {
  const { flyer, flyerName, more = {} } = planned;
  if (!flyer) return {};
  const address = `${origin}/pictures/${more.lostFlyer ? 'lost' : 'flyers'}/${flyerName}`;
  if (more.plainFlyer) return { image_url: `${address}.png` };
  return {
    image_url: `${address}.png`,
    image_aspect: flyer,
    image_card_url: `${address}-card.png`,
    image_detail_url: `${address}-detail.png`,
  };
}

const DECK_ASPECT = 1.5;

/** The deck's cards cut into most flyers, title and all: those come with a picture without words. */
function deckColumns({ flyer = 0, flyerName, more, place }: PlannedEvent, origin: string) {
  // An aspect of 1 is cut and gets a deck picture; 0.7 falls outside the range and 1.5 already
  // fits the card, so neither does unless deckPicture asks for it. A missing flyer counts as 0 and
  // is not cut.
  const isCut = flyer >= 0.9 && flyer <= 2 && flyer !== DECK_ASPECT;
  const role = more?.deckPicture ?? (isCut ? 'event' : null);
  if (!role) return {};
  const picture = role === 'venue' ? `venues/${place}` : `decks/${flyerName}`;
  return {
    deck_image_url: `${origin}/pictures/${picture}.png`,
    deck_image_aspect: DECK_ASPECT,
    deck_image_role: role,
  };
}

/** Where the listing was found. */
function sourceColumns(planned: PlannedEvent, now: number) {
  const { key, more = {}, place } = planned;
  const found = { source_captured_at: timestamp(now - 26 * 3_600_000) };
  if (more.postedBy) {
    const name = more.postedBy.replaceAll(' ', '').toLowerCase();
    return {
      ...found,
      source_url: more.facebook
        ? `https://www.facebook.com/${name}/posts/${key}`
        : `https://${name}.example/${key}`,
      source_title: more.postedBy,
      publication_basis: 'social-find',
      social_posted_by: more.postedBy,
    };
  }
  const venue = VENUES[place];
  // A Beacon, or a place without a website, has no page to name here, so the source columns keep
  // their null.
  if (more.beacon || !venue?.website) return {};
  return {
    ...found,
    source_url: `https://${place}.example/events`,
    source_title: `${venue.name}: what’s on`,
    publication_basis: more.business ? 'business' : 'listing',
  };
}

/** What members agree on, or not. */
export function startFromMembers(
  { day, timeZone }: Pick<PlannedEvent, 'day' | 'timeZone'>,
  localStart: string,
  supporters: number,
  against: number,
): CommunityStart {
  const [hour, minute] = localStart.split(':').map(Number) as [number, number];
  // The hour and minute are read in the given time zone, so the same local start gives different
  // instants in different zones. day has to be a valid date key, as the parser's result is used
  // without a check.
  const start = zonedInstant(parseZonedDateKey(day)!, hour, minute, 0, timeZone);
  // One objection outweighs any number of supporters: 3 for and 1 against is disputed, 2 and 0 is
  // confirmed, 1 and 0 is supplied.
  return {
    local_start: localStart,
    starts_at: timestamp(start),
    supporters,
    disputed: against > 0,
    status: against > 0 ? 'disputed' : supporters > 1 ? 'confirmed' : 'supplied',
    against,
  };
}

function communityStart(planned: PlannedEvent): CommunityStart | null {
  const given = planned.more?.communityStart;
  return given ? startFromMembers(planned, given.at, given.supporters, given.against ?? 0) : null;
}

function saleOf({ more }: PlannedEvent, now: number): string | null {
  // Compared with undefined because 0 is a usable value: it puts the sale at this moment, and 2
  // puts it 48 hours from now.
  if (more?.sale === undefined) return null;
  return more.sale === 'over' ? 'over' : timestamp(now + more.sale * 86_400_000);
}

/**
 * Builds a complete row, with null where the plan says nothing. The spreads of source, picture and
 * deck columns must stay last, or the null defaults would overwrite them. community_start and
 * first_start begin equal but are separate objects: members' reports replace the former and add
 * their counts to the latter's.
 */
export function toEventRow(planned: PlannedEvent, origin: string, now: number): EventRow {
  const { more = {}, category, also = [], place, at } = planned;
  const isVenue = place in VENUES;
  const { beacon } = more;
  return {
    id: planned.id ?? ids.event(planned.key, planned.day),
    venue_id: isVenue ? ids.venue(place) : null,
    locality_id: place in LOCALITIES ? ids.locality(place) : null,
    business_id: more.business ? ids.business(more.business) : null,
    title: planned.title,
    description: planned.text ?? null,
    category: more.newCategory ?? category,
    categories: [category, ...also],
    starts_at: timestamp(planned.startsAt),
    start_time_known: at !== undefined,
    // A find on social media says neither.
    time_zone: more.postedBy ? null : planned.timeZone,
    local_date: more.postedBy ? null : planned.day,
    time_qualifier: more.tonight ? 'tonight' : null,
    origin: beacon ? 'community-beacon' : 'listing',
    ends_at: planned.endsAt === null ? null : timestamp(planned.endsAt),
    deal_summary: planned.deal ?? null,
    price_or_cover: planned.price ?? null,
    image_url: null,
    image_aspect: null,
    image_card_url: null,
    image_detail_url: null,
    deck_image_url: null,
    deck_image_aspect: null,
    deck_image_role: null,
    source_url: null,
    source_title: null,
    source_captured_at: null,
    awaiting_confirmation_at: more.awaitingConfirmation ? timestamp(now - 7_200_000) : null,
    community_start: communityStart(planned),
    ticket_url: planned.tickets ?? null,
    tags: planned.price === 'Free' ? ['free'] : [],
    publication_basis: null,
    social_posted_by: null,
    community_evidence: beacon?.evidence ?? null,
    community_contributor_link: beacon?.link ?? null,
    status: more.status ?? 'listed',
    status_message: more.statusMessage ?? null,
    posted_by: beacon ? ids.member(MEMBERS[beacon.by].email) : null,
    first_start: communityStart(planned),
    sale: saleOf(planned, now),
    flyer: planned.flyer
      ? {
          name: planned.flyerName,
          aspect: planned.flyer,
          art: planned.art,
          repeats: planned.repeats,
        }
      : null,
    ...sourceColumns(planned, now),
    ...pictureColumns(planned, origin),
    ...deckColumns(planned, origin),
  };
}

/**
 * Notices are read from the rows without the sees rule, because that rule drops the cancelled and
 * postponed events they are about.
 */
export const eventListings: Feature = {
  tables: [events],
  functions: {
    event_status_notices_for: forEveryone({ p_ids: 'uuids' }, ({ p_ids }, call: Call) =>
      call
        .rows(events)
        .filter(({ id, status }) => status !== 'listed' && p_ids.includes(id))
        .map(statusNotice),
    ),
  },
  seed(state) {
    // The clock is read once, so that the plan and the columns reckoned from now, such as sale and
    // source_captured_at, agree on the same moment.
    const now = state.now();
    const rows = planEvents(now).map((each) => toEventRow(each, state.origin, now.getTime()));
    state.rows(events).push(...rows);
  },
};
