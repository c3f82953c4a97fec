/*
 * Carries out what a member decides about a Page’s place, its checks and its single items. Actions
 * on an item go through managedItem, which looks at access, then management, then status, before
 * the item is changed. setPlace and checkNow are handed an imports row and don’t ask who is
 * calling, so their caller must have settled that. What becomes of an item after an answer or a
 * new place is left to decide.
 */
import { parseZonedDateKey } from '@/common/zoned-time';
import { nonBlank, type Row } from '@/data/backend/row-fields';
import { type PlaceSuggestion } from '@/data/business/imports-records';

import { type MemberCall, type State } from '../../feature';
import { plain } from '../beacons/beacon-publishing';
import { venueOf } from '../business/business-rows';
import { findEvent } from '../events';
import { addStatedVenue, localities, venues } from '../places';
import { decide, startCheck, takeDown } from './checking';
import {
  developmentEvents,
  type ImportsRow,
  type ItemRow,
  items,
  managedImports,
  ownConnections,
  refuse,
} from './page-rows';
import { venueOfPage } from './posts';

/** What the member who manages a Page’s imports decides. */

const REVIEW_MS = 60_000;
/**
 * How long after the last check another may be asked for, in milliseconds: two minutes.
 */
const CHECKS_APART_MS = 120_000;
const MOST_SUGGESTIONS = 6;

export function suggestions(state: State, page: string, query: string): PlaceSuggestion[] {
  const own = venueOfPage(state, page);
  // Without a query only the Page’s own venue is offered, or nothing if it has none. A query that
  // plain leaves empty is replaced by a hyphen, because every name contains the empty string.
  return state
    .rows(venues)
    .filter((venue) =>
      query ? venue.published && plain(venue.name).includes(plain(query) || '-') : venue === own,
    )
    .slice(0, MOST_SUGGESTIONS)
    .map(({ id: venueId, name, address, city }) => {
      const match = venueId === own?.id ? 'page-address' : 'search';
      return { venueId, name, address, city, match };
    });
}

function knownVenueId(state: State, given: unknown): string {
  const venue = venueOf(state, { venue_id: nonBlank(given) });
  if (!venue) throw refuse('bad_request');
  return venue.id;
}

function placeFrom(state: State, given: Row): Partial<ImportsRow> {
  const { kind: place_kind } = given;
  // Both ready kinds set review_ends to null, which also ends the wait for a new place given
  // earlier.
  if (place_kind === 'organizer') return { place_kind, venue_id: null, review_ends: null };
  if (place_kind === 'place')
    return { place_kind, venue_id: knownVenueId(state, given.venueId), review_ends: null };

  const [name, street, city] = [given.name, given.street, given.city].map(nonBlank);
  if (place_kind !== 'new-place' || !name || !street || !city) throw refuse('bad_request');
  const towns = state.rows(localities);
  // A city that contains no known locality’s name falls back to the first locality.
  const town = towns.find((each) => plain(city).includes(plain(each.name))) ?? towns[0]!;
  const review_ends = state.now().getTime() + REVIEW_MS;
  return { place_kind, venue_id: addStatedVenue(state, name, town, street).id, review_ends };
}

export function setPlace(state: State, imports: ImportsRow, given: Row) {
  // The place is written before the loop, so that decide judges the waiting items by the new one.
  Object.assign(imports, placeFrom(state, given));
  for (const item of state.rows(items)) {
    if (item.page === imports.page && item.status === 'waiting-place') decide(state, imports, item);
  }
  return { status: imports.review_ends === null ? 'confirmed' : 'awaiting-review' };
}

export function checkNow(state: State, imports: ImportsRow): void {
  // A Page never checked counts from zero, so its first check is let through. A last check 90
  // seconds ago gives 90,000, under 120,000, and is refused; at exactly 120,000 it passes. The
  // limit is not applied while a check is under way.
  const since = state.now().getTime() - (imports.last_checked ?? 0);
  if (imports.check_ends === null && since < CHECKS_APART_MS) throw refuse('rate_limited');
  startCheck(state, imports);
}

function seesPage(call: MemberCall, page: string): boolean {
  return ownConnections(call).some((row) => row.page === page && row.status !== 'disconnected');
}

function managedItem(call: MemberCall, id: string, status: ItemRow['status']) {
  // An item of a Page the member can’t see is reported as not found, just like an unknown id.
  const item = call.rows(items).find((row) => row.id === id && seesPage(call, row.page));
  if (!item) throw refuse('not_found');
  const imports = managedImports(call, item.page);
  // An item that has moved on, such as one already dismissed, gives a conflict.
  if (item.status !== status) throw refuse('conflict');
  return { item, imports };
}

export function answerItem(call: MemberCall, id: string, given: Row) {
  const { item, imports } = managedItem(call, id, 'needs-detail');
  const [title, date, start] = [given.title, given.date, given.startTime].map(nonBlank);
  // Both are checked only when given. Hours need two digits, so 07:30 passes while 7:30 and 24:00
  // are refused.
  if ((date && !parseZonedDateKey(date)) || (start && !/^([01]\d|2[0-3]):[0-5]\d$/.test(start)))
    throw refuse('bad_request');
  // What isn’t given keeps its value. An answer can set untimed but not clear it.
  Object.assign(item, {
    venue_id: given.venueId === undefined ? item.venue_id : knownVenueId(call, given.venueId),
    title: title ?? item.title,
    date: date ?? item.date,
    start: start ?? item.start,
    untimed: given.untimed === true || item.untimed,
  });
  decide(call, imports, item);
  return { status: item.status, eventId: item.event_id };
}

export function dismissItem(call: MemberCall, id: string): void {
  managedItem(call, id, 'needs-detail').item.status = 'dismissed';
}

export function removeItem(call: MemberCall, id: string): void {
  takeDown(call, managedItem(call, id, 'published').item, 'suppressed');
}

export function importedEvent(call: MemberCall, eventId: string) {
  const isOwn = call
    .rows(items)
    .some((row) => row.event_id === eventId && seesPage(call, row.page));
  const event =
    call.rows(developmentEvents).find(({ id }) => id === eventId) ?? findEvent(call, eventId);
  if (!isOwn || !event) throw refuse('not_found');
  return { event: { ...event, venue: venueOf(call, event) } };
}
