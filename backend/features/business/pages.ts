/*
 * Serves the business pages: creating and updating a business, its public page, venue search and
 * claims, and its link to a Facebook connection. Creation and update share change, which checks
 * the input field by field on a copy before it touches the row. The functions that act for an
 * owner go through needMember or ownBusiness first, while the public page is found by slug.
 * Refusals are thrown, so a step placed after a check can rely on it.
 */
import { randomUUID } from 'node:crypto';

import { isRow } from '@/data/backend/row-fields';
import { isBusinessCategory } from '@/data/business/business-categories';
import { type BusinessPage } from '@/data/business/business-records';
import { type BusinessRelease } from '@/data/business/business-release';

import { type Call, type Feature, forEveryone, type State, type Table } from '../../feature';
import { plain } from '../beacons/beacon-publishing';
import { findEvent } from '../events';
import { localities, venues } from '../places';
import {
  BLANK_BUSINESS,
  businesses,
  type BusinessRow,
  detailsOf,
  eventsOf,
  needMember,
  ownBusiness,
  refusal,
  venueOf,
  whenOf,
} from './business-rows';
import { businessOfConnection, linkPage } from './facebook-page';
import { fieldsFrom, linkFrom, textFrom, venueIdFrom } from './given-fields';
import { pictureFrom } from './media';

/** Which of the features for businesses are open to everybody. */
const release: Table<BusinessRelease> = { name: 'business_release', columns: {}, key: [] };

/**
 * A claim records that a business says a venue is its own, with an optional note. Nothing in these
 * functions reads the claims back or changes the venue because of one.
 */
const claims: Table<{ business_id: string; venue_id: string; note: string | null }> = {
  name: 'business_venue_claims',
  columns: {},
  key: ['business_id', 'venue_id'],
};

/**
 * Caps on what is sent back: venues for one search, and event ids for each of the two lists on a
 * page.
 */
const MOST_MATCHES = 6;
const MOST_PAGE_EVENTS = 30;

const TEXTS = [
  'description',
  'phone',
  'serviceArea',
  'street',
  'city',
  'region',
  'postalCode',
  'country',
];
const PRESENCES: unknown[] = ['place', 'multiple', 'service_area'];

/**
 * Null clears the hours. Otherwise each value must be text, but neither the keys nor the wording
 * of the times is checked.
 */
const isHours = (given: unknown) =>
  given === null ||
  (isRow(given) && Object.values(given).every((text) => typeof text === 'string'));

/**
 * Picks the check by the field's name and returns the value to store. Text, links and pictures
 * come back trimmed, or null when blank; category, presence and hours come back as they were
 * given.
 */
function valueFrom(state: State, key: string, given: unknown): unknown {
  if (key === 'name' || TEXTS.includes(key)) return textFrom(given);
  if (key === 'website' || key === 'facebookUrl') return linkFrom(given, `${key}-invalid`);
  if (key === 'logoUrl' || key === 'coverUrl') return pictureFrom(state, given, `${key}-invalid`);
  const fits =
    (key === 'category' && isBusinessCategory(given)) ||
    (key === 'presence' && PRESENCES.includes(given)) ||
    (key === 'hours' && isHours(given));
  // An unknown key ends here too. That keeps a caller from setting columns such as owner_id or
  // slug, since the result is spread over the business row.
  if (!fits) throw refusal('fields-invalid');
  return given;
}

/** Changes all that is given, or nothing. */
function change(state: State, business: BusinessRow, given: unknown): void {
  // The place is taken out of the fields because it becomes venue_id, and because resolving it can
  // add a venue, which has to wait for the other checks.
  const { place, ...fields } = fieldsFrom(given);
  const values = Object.entries(fields).map(([key, value]) => [key, valueFrom(state, key, value)]);
  // Works on a copy: a refusal further down leaves the real row as it was. Fields that were not
  // sent keep their old values.
  const changed: BusinessRow = { ...business, ...Object.fromEntries(values) };
  // Tested on the merged copy, so an update may leave the name out but cannot blank it, and a new
  // business has to bring one.
  if (!changed.name) throw refusal('name-required');
  // Three cases: a missing place keeps the venue, null removes it, and an object is looked up or
  // added.
  if (place !== undefined) changed.venue_id = place === null ? null : venueIdFrom(state, place);
  // The venue's address fills in a street that is still null, and a street the owner gave stays.
  // The venue is sure to exist here, as venueIdFrom has just returned its id.
  if (isRow(place)) changed.street ??= venueOf(state, changed)!.address;
  Object.assign(business, changed);
}

/**
 * Makes a web name from the letters a to z and digits of the business name. "Joe's Bar & Grill"
 * gives "joes-bar-grill"; if that is taken, the next tries are "joes-bar-grill-2" and
 * "joes-bar-grill-3". A name without such characters starts from "business".
 */
function freeSlug(state: State, name: string): string {
  const stem =
    name
      .toLowerCase()
      .replace(/['’]/g, '')
      .match(/[a-z\d]+/g)
      ?.join('-') ?? 'business';
  for (let turn = 1; ; turn += 1) {
    const slug = turn === 1 ? stem : `${stem}-${turn}`;
    if (!state.rows(businesses).some((other) => other.slug === slug)) return slug;
  }
}

function pageOf(call: Call, business: BusinessRow): BusinessPage {
  const { presence, region, serviceArea, facebookUrl } = business;
  const venue = venueOf(call, business);
  // Ids of the events whose whenOf answer equals `when`, in the order eventsOf gives them. The
  // upcoming list is reversed before it is cut to 30, so it keeps the events from the far end of
  // that order; the past list keeps those from the near end.
  const idsOf = (when: string) =>
    eventsOf(call, business).flatMap((event) => (whenOf(call, event) === when ? [event.id] : []));
  return {
    ...detailsOf(business),
    presence,
    region,
    serviceArea,
    facebookUrl,
    usualPlace: venue
      ? {
          address: venue.address,
          city: venue.city,
          state: venue.state,
          latitude: venue.latitude,
          longitude: venue.longitude,
        }
      : null,
    canManage: business.owner_id === call.member?.id,
    upcomingEventIds: idsOf('upcoming').reverse().slice(0, MOST_PAGE_EVENTS),
    pastEventIds: idsOf('past').slice(0, MOST_PAGE_EVENTS),
  };
}

export const businessPages: Feature = {
  tables: [businesses, release, claims],
  functions: {
    business_release_state: forEveryone({}, (_given, call) => call.rows(release)[0]),

    my_businesses: forEveryone({}, (_given, call) => {
      const { member } = needMember(call);
      return call
        .rows(businesses)
        .filter(({ owner_id }) => owner_id === member.id)
        .map(({ id, name, category }) => ({ id, name, category }));
    }),

    business_create: forEveryone(
      { p_fields: 'json', p_client_key: 'uuid', p_connection: 'text?' },
      ({ p_fields, p_client_key: client_key, p_connection }, call) => {
        const owner_id = needMember(call).member.id;
        const rows = call.rows(businesses);
        // A repeated create with the same client key returns the business made the first time and
        // ignores the new fields. The key counts per owner, so two members may use the same one.
        const earlier = rows.find(
          (row) => row.owner_id === owner_id && row.client_key === client_key,
        );
        if (earlier) return detailsOf(earlier);

        // The row stays out of the table until the checks and the linking are done, so a refusal
        // leaves no half-made business behind. The blank slug is filled in once the name is known.
        const business: BusinessRow = {
          ...BLANK_BUSINESS,
          id: randomUUID(),
          slug: '',
          owner_id,
          client_key,
        };
        change(call, business, p_fields);
        // Set at creation alone: business_update does not touch the slug, so a page keeps its
        // reference when the business is renamed.
        business.slug = freeSlug(call, business.name);
        if (p_connection) linkPage(needMember(call), business, p_connection);
        rows.push(business);
        return detailsOf(business);
      },
    ),

    business_update: forEveryone({ p_business: 'text', p_fields: 'json' }, (given, call) =>
      change(call, ownBusiness(call, given.p_business), given.p_fields),
    ),

    business_page: forEveryone({ p_ref: 'text' }, ({ p_ref }, call) => {
      const business = call.rows(businesses).find(({ slug }) => slug === p_ref);
      if (!business) throw refusal('not-found');
      return pageOf(call, business);
    }),

    business_place_search: forEveryone({ p_query: 'text' }, ({ p_query }, call) =>
      call
        .rows(venues)
        .filter(({ name, published }) => published && plain(name).includes(plain(p_query) || '-'))
        .slice(0, MOST_MATCHES)
        .map(({ id, name, address, city, state }) => ({
          venue_id: id,
          name,
          address,
          city,
          state,
        })),
    ),

    business_localities: forEveryone({}, (_given, call) =>
      call.rows(localities).map(({ id, name, state }) => ({ id, name, state })),
    ),

    business_claim_venue: forEveryone(
      { p_business: 'text', p_venue: 'uuid', p_note: 'text?' },
      ({ p_business, p_venue, p_note }, call) => {
        const business_id = ownBusiness(call, p_business).id;
        // Passing just a venueId means the venue must already be known; a claim cannot add one.
        const venue_id = venueIdFrom(call, { venueId: p_venue });
        call.rows(claims).push({ business_id, venue_id, note: p_note });
      },
    ),

    business_for_connection: forEveryone({ p_connection: 'text' }, ({ p_connection }, call) => {
      const { member } = needMember(call);
      // Gives undefined when the connection is not the caller's or its Page has no business. The
      // business found may belong to another member, which managedHere tells.
      const found = businessOfConnection(needMember(call), p_connection);
      return (
        found && {
          id: found.id,
          name: found.name,
          slug: found.slug,
          managedHere: found.owner_id === member.id,
        }
      );
    }),

    business_link_connection: forEveryone(
      { p_business: 'text', p_connection: 'text' },
      (given, call) =>
        linkPage(needMember(call), ownBusiness(call, given.p_business), given.p_connection),
    ),

    event_business: forEveryone({ p_event: 'uuid' }, (given, call) => {
      // An unknown event, or one without a business, matches no row and gives null.
      const owner = findEvent(call, given.p_event)?.business_id;
      const found = call.rows(businesses).find(({ id }) => id === owner);
      return found ? { name: found.name, slug: found.slug } : null;
    }),
  },
  seed(state) {
    state.rows(release).push({ pages: true, facebook: true });
  },
};
