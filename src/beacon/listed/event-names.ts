import { type TypedBeaconListing } from '@/data/beacons/typed-beacon';

/** As the backend compares names: by their plain letters and digits alone. */
export function comparableEventName(name: string): string {
  return name.toLowerCase().replace(/[^a-z0-9]+/g, '');
}

export function listingNamed(
  name: string,
  listed: readonly TypedBeaconListing[],
): TypedBeaconListing | undefined {
  return listed.find(({ title }) => comparableEventName(title) === comparableEventName(name));
}
