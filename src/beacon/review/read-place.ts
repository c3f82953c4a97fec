/*
 * Joins what a flyer says of its place into one line, leaving out a part that another already
 * contains.
 */
import { PLACE_MAX } from '@/beacon/venue/venue-answer';
import { type BeaconFacts } from '@/data/beacons/beacon-reading';

const normalize = (text: string) =>
  text
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, ' ')
    .trim();

const contains = (text: string, part: string) => normalize(text).includes(normalize(part));

/**
 * The spaces on both sides make it match whole words: “12 Portside Way” doesn't name the town
 * “Port”, but “4 Main St Port” does.
 */
export function namesTown(text: string, town: string): boolean {
  return ` ${normalize(text)} `.includes(` ${normalize(town)} `);
}

function joined(name: string | null, address: string): string {
  if (!name || contains(address, name)) return address;
  return contains(name, address) ? name : `${name}, ${address}`;
}

/** The name, street and town of a flyer as one line that says none of them twice. */
export function placeFromReading(
  facts: Pick<BeaconFacts, 'place' | 'streetAddress' | 'city'> | null,
): string | null {
  if (!facts?.streetAddress) return facts?.place ?? null;
  const { place, streetAddress, city } = facts;
  const address =
    city && !namesTown(streetAddress, city) ? `${streetAddress}, ${city}` : streetAddress;
  const line = joined(place, address);
  // If the line is too long, the name alone has to do or, without one, the start of the address.
  return line.length <= PLACE_MAX ? line : (place ?? address.slice(0, PLACE_MAX));
}
