/*
 * Turns untyped input into values that can be stored, or throws a refusal with a reason. textFrom
 * underlies both linkFrom and venueIdFrom, so its length limit and its rule that blank means null
 * hold there too.
 */
import { sourceLinkFor } from '@/common/web-addresses';
import { isRow, type Row } from '@/data/backend/row-fields';

import { type State } from '../../feature';
import { plain } from '../beacons/beacon-publishing';
import { addStatedVenue, localities, venues } from '../places';
import { refusal } from './business-rows';

/** Checks what an owner sent. */

const LONGEST_TEXT = 2000;

export function fieldsFrom(given: unknown): Row {
  if (!isRow(given)) throw refusal('fields-invalid');
  return given;
}

/** Null for a blank one. */
export function textFrom(given: unknown): string | null {
  if (given === undefined || given === null) return null;
  // The length is measured before trimming, so 2001 spaces are refused and not read as blank.
  if (typeof given !== 'string' || given.length > LONGEST_TEXT) throw refusal('fields-invalid');
  return given.trim() || null;
}

/** People leave out the "https://". */
export function linkFrom(given: unknown, reason: string): string | null {
  const text = textFrom(given);
  if (text === null) return null;
  // The text is tried as it stands first, so an address that already has its scheme does not get a
  // second one.
  const link = sourceLinkFor(text) ?? sourceLinkFor(`https://${text}`);
  if (!link) throw refusal(reason);
  return link.url;
}

/** The id of a known venue, or of one that this adds. So ask for it after all other checks. */
export function venueIdFrom(state: State, given: unknown): string {
  const place = fieldsFrom(given);
  const known = state.rows(venues).filter(({ published }) => published);
  // A given venueId decides alone: name and city are not read, and an unknown or unpublished id is
  // refused, not added.
  if (place.venueId !== undefined) {
    const found = known.find(({ id }) => id === place.venueId);
    if (!found) throw refusal('venue-unknown');
    return found.id;
  }
  const [name, city] = [textFrom(place.name), textFrom(place.city)];
  if (!name || !city) throw refusal('place-required');
  // Just the part before the first comma is compared, so "Saltmere, East" looks for "Saltmere".
  const town = state
    .rows(localities)
    .find((each) => plain(each.name) === plain(city.split(',')[0]!));
  if (!town) throw refusal('city-not-covered');
  const same = known.find((venue) => venue.city === town.name && plain(venue.name) === plain(name));
  return (same ?? addStatedVenue(state, name, town, textFrom(place.street))).id;
}
