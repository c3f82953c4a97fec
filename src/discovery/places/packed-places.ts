import type * as Table from '@/discovery/places/generated/us-places-packed';

/** The table of places is part of the app, but takes no memory before it is first asked for. */
export function packedPlaces(): string {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- an import would run at start
  return (require('@/discovery/places/generated/us-places-packed') as typeof Table)
    .US_PLACES_PACKED;
}

export async function fetchPackedPlaces(): Promise<void> {}
