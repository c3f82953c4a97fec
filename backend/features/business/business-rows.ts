/*
 * Holds the tables of businesses and their event drafts, with the lookups and checks that work on
 * them. `ownBusiness` goes through `needMember`, so a caller who isn't signed in is refused before
 * any row is looked at. Refusals carry a short reason as their message, and the app tells them
 * apart by it.
 */
import {
  type BusinessEventFields,
  type BusinessFields,
  type DashboardEvent,
} from '@/data/business/business-records';

import { type Call, type MemberCall, type State, type Table } from '../../feature';
import { Refusal } from '../../refusal';
import { type EventRow, events, isOver } from '../events';
import { type VenueRow, venues } from '../places';

/**
 * Every field is present here, with null for what is blank, and the place is kept as a reference
 * to a venue instead.
 */
export interface BusinessRow extends Required<Omit<BusinessFields, 'place'>> {
  id: string;
  slug: string;
  owner_id: string;
  client_key: string;
  /** Its usual place. */
  venue_id: string | null;
  /** Of its Facebook Page. */
  connection_id: string | null;
}

export const businesses: Table<BusinessRow> = {
  name: 'business_profiles',
  columns: { id: 'uuid', slug: 'text', name: 'text' },
  key: ['id'],
  readers: 'everyone',
};

/**
 * Leaves out the id, slug, owner and client key, which have no blank value and must come from
 * elsewhere.
 */
export const BLANK_BUSINESS = {
  name: '',
  category: 'other',
  presence: 'place',
  description: null,
  phone: null,
  website: null,
  hours: null,
  serviceArea: null,
  street: null,
  city: null,
  region: null,
  postalCode: null,
  country: null,
  logoUrl: null,
  coverUrl: null,
  facebookUrl: null,
  venue_id: null,
  connection_id: null,
} as const;

interface DraftRow {
  id: string;
  business_id: string;
  client_key: string;
  fields: Partial<BusinessEventFields>;
}

export const drafts: Table<DraftRow> = { name: 'business_event_drafts', columns: {}, key: ['id'] };

/** The app knows a refusal by its message alone. */
export const refusal = (reason: string) => new Refusal(400, 'P0001', reason);

/**
 * The cast holds only because of the check before it.
 */
export function needMember(call: Call): MemberCall {
  if (!call.member) throw refusal('sign-in-required');
  return call as MemberCall;
}

/** Somebody else’s is not found either. */
export function ownBusiness(call: Call, id: string): BusinessRow {
  const { member } = needMember(call);
  const found = call.rows(businesses).find((row) => row.id === id && row.owner_id === member.id);
  if (!found) throw refusal('not-found');
  return found;
}

export function venueOf(
  state: State,
  { venue_id }: { venue_id: string | null },
): VenueRow | undefined {
  return state.rows(venues).find(({ id }) => id === venue_id);
}

/** Latest start first. */
export function eventsOf(state: State, business: BusinessRow): EventRow[] {
  // Filtering makes a new array, so the sort doesn't reorder the table itself.
  return state
    .rows(events)
    .filter(({ business_id }) => business_id === business.id)
    .sort((a, b) => Date.parse(b.starts_at) - Date.parse(a.starts_at));
}

export function whenOf(state: State, event: EventRow): DashboardEvent['when'] {
  // A status other than `listed` wins over time: a cancelled event stays cancelled after its date.
  if (event.status !== 'listed') return event.status;
  return isOver(event, state) ? 'past' : 'upcoming';
}

/** What its page and its dashboard both tell. */
export function detailsOf(business: BusinessRow) {
  // Names each field that is shown, so the owner's id and the client key stay out, and a new
  // column doesn't appear until it is added here.
  const { id, slug, name, category, description, phone, website, hours } = business;
  const { street, city, logoUrl, coverUrl } = business;
  return {
    id,
    slug,
    name,
    category,
    description,
    phone,
    website,
    hours,
    street,
    city,
    logoUrl,
    coverUrl,
  };
}
